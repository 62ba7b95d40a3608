import { Image, StyleSheet } from 'react-native'

import { useDraft } from '#/data/useDraft'
import { AppButton } from '#/design/AppButton'
import { AppText } from '#/design/AppText'
import { ListingImages } from '#/design/images'
import { Screen } from '#/design/Screen'
import { APP_COLORS, horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'
import { navigate } from '#/navigation/navigate'
import { windowSize } from '#/platform/window'

/** Says that the device is on sale. */
export function ListingSuccess() {
  const product_id = useDraft()?.answer?.product_id
  return (
    <Screen
      testID="screenListingSuccess"
      background={APP_COLORS.appBackground}
      style={styles.content}
      footer={
        <AppButton
          testID="btnGoToProduct"
          title={translate('goToProduct')}
          onPress={() => navigate('CongratsScreen', { product_id })}
          style={styles.button}
        />
      }
    >
      <Image source={ListingImages.listingSuccess} style={styles.picture} />
      <AppText accessibilityRole="header" size={18} weight="bold" align="center">
        {translate('perfectList').trim()}
      </AppText>
      <AppText size={16} align="center" color={PALETTE.grey_600}>
        {translate('youCanCheck')}
      </AppText>
    </Screen>
  )
}

const styles = StyleSheet.create({
  content: {
    justifyContent: 'center',
    gap: verticalScale(20),
    paddingHorizontal: horizontalScale(24),
  },
  picture: { width: '100%', height: windowSize.height * 0.4, resizeMode: 'contain' },
  button: {
    width: '85%',
    alignSelf: 'center',
    marginBottom: verticalScale(32),
    borderRadius: 150,
  },
})
