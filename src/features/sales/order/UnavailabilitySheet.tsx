import type { RefObject } from 'react'
import { Image, StyleSheet, View } from 'react-native'

import { AppButton } from '#/design/AppButton'
import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { Modalize, type ModalizeRef } from '#/design/Modalize'
import { horizontalScale, verticalScale } from '#/design/tokens'
import { RED_INK } from '#/features/checkout/shared/inks'
import { translate } from '#/i18n/translate'

type Props = { ref: RefObject<ModalizeRef | null>; onConfirm: () => unknown }

/** Asks a seller before the sale is cancelled. */
export const UnavailabilitySheet = ({ ref, onConfirm }: Props) => (
  <Modalize ref={ref}>
    <View style={styles.sheet}>
      <Image source={Images.above} style={styles.icon} />
      <AppText accessibilityRole="header" size={16} weight="bold" color={RED_INK} align="center">
        {translate('confirmUnavailability')}
      </AppText>
      <AppText align="center">{translate('confirmUnavailabilityMessage')}</AppText>
      <AppText weight="bold" align="center">
        {translate('confirmUnavailabilityNote')}
      </AppText>
      <AppButton
        testID="btnBack"
        variant="outline"
        title={translate('orderPageBtn')}
        onPress={() => ref.current?.close()}
      />
      <AppButton
        testID="btnCancelSale"
        variant="danger"
        title={translate('productUnavailabilityBtn')}
        onPress={() => ref.current?.close(onConfirm)}
      />
    </View>
  </Modalize>
)

const styles = StyleSheet.create({
  sheet: {
    alignItems: 'center',
    gap: verticalScale(12),
    paddingVertical: verticalScale(24),
    paddingHorizontal: horizontalScale(24),
  },
  icon: { width: 48, height: 48 },
})
