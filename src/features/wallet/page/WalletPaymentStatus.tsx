/*
 * Tells the user that a transfer has been sent and offers one button, which leads back to the
 * menu. It takes no parameters and checks nothing itself, so it must be opened only after the
 * transfer has been settled, as WalletDetail does.
 */
import { StyleSheet } from 'react-native'

import { AppButton } from '#/design/AppButton'
import { AppImage } from '#/design/AppImage'
import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { Screen } from '#/design/Screen'
import { horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'
import { backToMenu } from '#/navigation/backToMenu'
import { windowSize } from '#/platform/window'

/** Says that the transfer to the bank is on its way. */
export const WalletPaymentStatus = () => (
  <Screen testID="screenWalletPaymentStatus" style={styles.content}>
    <AppImage source={Images.walletPaymentStatus} contentFit="contain" style={styles.picture} />
    <AppText accessibilityRole="header" size={20} weight="medium" align="center">
      {translate('wallet.paymentSuccessHeading')}
    </AppText>
    <AppText size={16} align="center" color={PALETTE.grey_600}>
      {translate('wallet.paymentSuccessLine1')}
    </AppText>
    <AppButton
      testID="btnDone"
      title={translate('wallet.nextButton')}
      onPress={backToMenu}
      style={styles.button}
    />
  </Screen>
)

/**
 * The picture's height is worked out once, when the module loads: a window of 800 gives 240. The
 * top margin of the button adds to the gap of the content, which sets it apart from the text.
 */
const styles = StyleSheet.create({
  content: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: verticalScale(24),
    paddingHorizontal: horizontalScale(24),
  },
  picture: { width: '70%', height: windowSize.height * 0.3 },
  button: { marginTop: verticalScale(40) },
})
