import { StyleSheet, View } from 'react-native'

import type { Subject } from '#/data/paymentState'
import { Animation } from '#/design/Animation'
import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { Overlay } from '#/design/Overlay'
import { COLORS, horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'
import { goBack } from '#/navigation/navigate'

import { useIsChecking } from '../shared/settle'

/** Covers a screen that pays while the marketplace is asked whether it is paid. Going back starts nothing anew. */
export const PaymentCheck = ({ subject }: { subject: Subject }) => (
  <Overlay
    isVisible={useIsChecking(subject)}
    duration={200}
    backdrop={COLORS.rgbaBlack(0.5)}
    onBack={() => goBack()}
    accessibilityLabel={translate('checkingPayment')}
    style={styles.content}
  >
    <View style={styles.card}>
      <Animation source={Images.velmoLogo} autoPlay loop style={styles.logo} />
      <AppText accessibilityRole="alert" weight="semi_bold" align="center">
        {translate('checkingPayment')}
      </AppText>
    </View>
  </Overlay>
)

const SIZE = horizontalScale(48)
const styles = StyleSheet.create({
  content: { justifyContent: 'center', alignItems: 'center' },
  card: {
    alignItems: 'center',
    gap: verticalScale(16),
    padding: horizontalScale(28),
    borderRadius: 16,
    backgroundColor: PALETTE.WHITE,
  },
  logo: { width: SIZE, height: SIZE },
})
