/*
 * Thanks the seller once a trade-in request is through, with a looping animation, the success
 * message, the instruction to bring the device and one button. It keeps no state: the ref goes
 * straight to Modalize so that the caller can open the sheet, and the caller's onFollow decides
 * where the button leads.
 */
import type { Ref } from 'react'
import { StyleSheet, View } from 'react-native'

import { Animation } from '#/design/Animation'
import { AppButton } from '#/design/AppButton'
import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { GREEN_INK } from '#/design/inks'
import { Modalize, type ModalizeRef } from '#/design/Modalize'
import { COLORS, verticalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'

/** Says that the device is expected at the office. Its button is the only way on. */
export const SentSheet = ({ ref, onFollow }: { ref: Ref<ModalizeRef>; onFollow: () => void }) => (
  <Modalize ref={ref} disableTouchOutsideToClose={false}>
    <View style={styles.corner} />
    <View style={styles.content}>
      <Animation source={Images.celebrateSuccess} loop autoPlay style={styles.animation} />
      <AppText size={16}>{translate('tradeIn.requestSent')}</AppText>
      <AppText accessibilityRole="header" size={22} weight="bold" color={GREEN_INK}>
        {translate('tradeIn.successfully')}
      </AppText>
      <AppText align="center">
        {`${translate('tradeIn.bringDeviceLine1')} ${translate('tradeIn.bringDeviceLine2')}`}
      </AppText>
      <AppButton
        testID="btnFollowTradeIn"
        title={translate('tradeIn.followOrderBtn')}
        onPress={onFollow}
        style={styles.button}
      />
    </View>
  </Modalize>
)

/**
 * Side and radius have to be equal: a 100 by 100 box with a radius of 100 at its bottom start is a
 * quarter disc around the top end corner.
 */
const CORNER = 100

/**
 * The corner is placed with end and start, so it mirrors in right-to-left, and being absolute it
 * takes no room from the content.
 */
const styles = StyleSheet.create({
  corner: {
    position: 'absolute',
    top: 0,
    end: 0,
    width: CORNER,
    height: CORNER,
    borderBottomStartRadius: CORNER,
    backgroundColor: COLORS.babyGreen,
  },
  content: { alignItems: 'center', gap: verticalScale(6), padding: 20 },
  animation: { width: 150, height: 150 },
  button: { marginTop: verticalScale(12) },
})
