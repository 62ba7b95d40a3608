/*
 * Introduces the wallet with three cards, on the wallet itself, the on hold balance and the
 * available balance, and leads on to WalletDetail. The texts come from the translations, and no
 * balance is read. Nothing here records that the screen has been seen, so showing it just once is
 * up to whoever opens it.
 */
import { StyleSheet, View } from 'react-native'

import { AppButton } from '#/design/AppButton'
import { AppImage } from '#/design/AppImage'
import { AppText } from '#/design/AppText'
import { HeaderWithTitle } from '#/design/HeaderWithTitle'
import { Images } from '#/design/images'
import { Screen } from '#/design/Screen'
import { COLORS, horizontalScale, verticalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'
import { goBack, navigate } from '#/navigation/navigate'
import { windowSize } from '#/platform/window'

/** Explains the wallet to somebody who opens it for the first time. */
export const WalletWalkthrough = () => (
  <Screen
    testID="screenWalletWalkthrough"
    header={<HeaderWithTitle hasBackButton onBackPressHandler={() => goBack()} />}
    footer={
      <AppButton
        testID="btnGotIt"
        title={translate('wallet.gotItButton')}
        onPress={() => navigate('WalletDetail')}
        style={styles.button}
      />
    }
    style={styles.content}
  >
    <Card
      isTinted
      question={translate('wallet.velmoWalletLine1')}
      answer={translate('wallet.velmoWalletLine2')}
      picture={Images.walletCreditCard}
    />
    <Card
      question={translate('wallet.onHoldLine1')}
      answer={translate('wallet.onHoldLine2')}
      picture={Images.walletOnholdLock}
    />
    <Card
      isTinted
      question={translate('wallet.availableLine1')}
      answer={translate('wallet.availableLine2')}
      picture={Images.walletAvailableCash}
    />
  </Screen>
)

/**
 * Both texts arrive translated. Without isTinted a card has no background, which sets the middle
 * one apart from its neighbours.
 */
type CardProps = { question: string; answer: string; picture: number; isTinted?: boolean }

/**
 * A missing isTinted puts undefined into the style list, and React Native skips it.
 */
const Card = ({ question, answer, picture, isTinted }: CardProps) => (
  <View style={[styles.card, isTinted && styles.tinted]}>
    <View style={styles.words}>
      <AppText weight="bold" color={COLORS.primaryBlue}>
        {question}
      </AppText>
      <AppText>{answer}</AppText>
    </View>
    <AppImage source={picture} contentFit="contain" style={styles.picture} />
  </View>
)

/**
 * Words and picture share the row 3 to 2, so 300 of inner width gives 180 and 120. The card's
 * height is a minimum, 176 for a window of 800, so a long translation makes it grow. The button
 * sits at the start edge with square corners on that side; start follows the reading direction, so
 * in a right to left layout this is the right side.
 */
const styles = StyleSheet.create({
  content: { gap: verticalScale(12), padding: horizontalScale(15) },
  card: {
    minHeight: windowSize.height * 0.22,
    flexDirection: 'row',
    alignItems: 'center',
    padding: horizontalScale(16),
    borderRadius: 16,
  },
  tinted: { backgroundColor: COLORS.aliceBlue },
  words: { flex: 3, gap: verticalScale(6) },
  picture: { flex: 2, height: '80%' },
  button: {
    width: horizontalScale(180),
    height: verticalScale(55),
    alignSelf: 'flex-start',
    marginBottom: verticalScale(24),
    borderTopStartRadius: 0,
    borderBottomStartRadius: 0,
  },
})
