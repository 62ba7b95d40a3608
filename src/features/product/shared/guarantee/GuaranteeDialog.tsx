/*
 * Draws a titled dialog over a dimmed screen, with the caller's content scrolling between a fixed
 * head and a fixed button. It keeps no state of its own. The back action, a press outside, the
 * close icon and the button at the bottom all call the same onClose, and the dialog goes only when
 * the caller then turns isVisible off.
 */
import type { ReactNode } from 'react'
import { Image, StyleSheet, View } from 'react-native'

import { AppButton } from '#/design/AppButton'
import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { Overlay } from '#/design/Overlay'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { COLORS, horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'
import { ScrollView } from '#/platform/lists'

type Props = {
  isVisible: boolean
  onClose: () => void
  title: string
  /** The title of the button that closes it. */
  button: string
  /**
   * Laid out in a column inside the scroller, with a gap between the children, so callers need no
   * outer margins.
   */
  children: ReactNode
}

/** What a guarantee promises, in the middle of the screen. */
export const GuaranteeDialog = ({ isVisible, onClose, title, button, children }: Props) => (
  <Overlay
    isVisible={isVisible}
    duration={300}
    backdrop={COLORS.rgbaBlack(0.6)}
    onBack={onClose}
    onPressOutside={onClose}
    hasClose
    style={styles.middle}
  >
    <View style={styles.dialog}>
      <View style={styles.head}>
        <PressNativeTouchable
          testID="btnClose"
          accessibilityLabel={translate('close')}
          onPress={onClose}
          style={styles.close}
        >
          <Image source={Images.close} style={styles.closeIcon} />
        </PressNativeTouchable>
        <AppText
          testID="txtVelmoGuaranteeTitle"
          accessibilityRole="header"
          size={16}
          weight="bold"
          color={PALETTE.BRAND_COLOR}
          align="center"
          style={styles.title}
        >
          {title}
        </AppText>
      </View>
      <ScrollView
        tabIndex={0}
        bounces={false}
        overScrollMode="never"
        style={styles.scroller}
        contentContainerStyle={styles.body}
      >
        {children}
      </ScrollView>
      <AppButton testID="btnOk" title={button} onPress={onClose} style={styles.button} />
    </View>
  </Overlay>
)

/**
 * Side of the square that takes the press for closing; the 14 wide icon is centred in it, with 15
 * free on each side. The head's end padding is built from the same number, so changing it here
 * keeps the title centred.
 */
const REACH = 44

/**
 * The dialog takes at most 80% of the height. As the scroller does not grow, a short text gives a
 * short dialog instead of a stretched one. Hidden overflow cuts the content to the rounded
 * corners.
 */
const styles = StyleSheet.create({
  middle: { justifyContent: 'center', paddingHorizontal: horizontalScale(24) },
  dialog: { maxHeight: '80%', overflow: 'hidden', borderRadius: 12, backgroundColor: PALETTE.WHITE },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: verticalScale(56),
    // As wide as the button at the other side, so that the title stands in the middle.
    paddingEnd: REACH + horizontalScale(6),
    paddingStart: horizontalScale(6),
    borderBottomWidth: 1,
    borderColor: COLORS.border,
  },
  close: { width: REACH, height: REACH, alignItems: 'center', justifyContent: 'center' },
  closeIcon: { width: 14, height: 14 },
  title: { flex: 1 },
  scroller: { flexGrow: 0 },
  body: {
    gap: verticalScale(16),
    paddingVertical: verticalScale(20),
    paddingHorizontal: horizontalScale(20),
  },
  button: { width: 'auto', alignSelf: 'stretch', marginHorizontal: horizontalScale(20), marginBottom: 20 },
})
