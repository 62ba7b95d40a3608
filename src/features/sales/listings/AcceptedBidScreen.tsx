/*
 * Static confirmation with a picture, a heading and a short text. It reads no params and loads
 * nothing; the one way on that it offers is the button in the footer, which navigates to the sales
 * screen.
 */
import { StyleSheet } from 'react-native'

import { AppButton } from '#/design/AppButton'
import { AppImage } from '#/design/AppImage'
import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { Screen } from '#/design/Screen'
import { horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'
import { navigate } from '#/navigation/navigate'

/** A bid is accepted, and its bidder has yet to pay. */
export const AcceptedBidScreen = () => (
  <Screen
    testID="screenAcceptedBid"
    style={styles.content}
    footer={
      <AppButton
        testID="btnDone"
        title={translate('done')}
        onPress={() => navigate('MySalesScreen')}
        style={styles.button}
      />
    }
  >
    <AppImage source={Images.doneIcon} contentFit="contain" style={styles.picture} />
    <AppText accessibilityRole="header" size={20} weight="bold">
      {translate('congrats')}
    </AppText>
    <AppText size={16} align="center" color={PALETTE.grey_600}>
      {translate('congratsInfo')}
    </AppText>
  </Screen>
)

/**
 * Centres the content on both axes. The picture has a fixed box, and contentFit contain keeps its
 * proportions within it.
 */
const styles = StyleSheet.create({
  content: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: verticalScale(16),
    paddingHorizontal: horizontalScale(24),
  },
  picture: { width: 212, height: 123 },
  button: { marginBottom: verticalScale(24) },
})
