import { Image, StyleSheet, View } from 'react-native'

import { AppButton } from '#/design/AppButton'
import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { Screen } from '#/design/Screen'
import { COLORS, horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { byLanguage } from '#/i18n/byLanguage'
import { translate } from '#/i18n/translate'
import { navigate } from '#/navigation/navigate'

import { useStartListing } from './useStartListing'

/** The sell tab of somebody who knows how selling works. */
export function StartSellNow() {
  const startListing = useStartListing()
  const bubbles = [
    byLanguage(Images.firstChatBoxEN, Images.firstChatBoxAR),
    byLanguage(Images.secondChatBoxEN, Images.secondChatBoxAR),
    byLanguage(Images.thirdChatBoxEN, Images.thirdChatBoxAR),
  ]

  return (
    <Screen testID="screenStartSellNow" style={styles.content}>
      <View style={styles.bubbles}>
        {bubbles.map((source, index) => (
          <Image key={index} source={source} style={styles.bubble} />
        ))}
      </View>
      <View style={styles.box}>
        <AppText accessibilityRole="header" size={20} weight="bold" align="center">
          {`${translate('startSellNow.dontWorrySelling')} ${translate('startSellNow.onVelmo')}`}
        </AppText>
        <AppText align="center" color={PALETTE.grey_500}>
          {translate('startSellNow.joinUs')}
        </AppText>
        <AppButton
          testID="SellNow"
          title={translate('startSellNow.sellNow')}
          onPress={startListing}
          style={styles.button}
        />
        <AppButton
          testID="Back"
          variant="plain"
          title={translate('startSellNow.back')}
          onPress={() => navigate('ProductsScreen')}
          style={styles.button}
        />
      </View>
    </Screen>
  )
}

const styles = StyleSheet.create({
  content: { justifyContent: 'space-between', paddingHorizontal: horizontalScale(16) },
  bubbles: { flex: 1, justifyContent: 'center', gap: verticalScale(12), paddingTop: verticalScale(24) },
  bubble: { width: '100%', height: verticalScale(130), resizeMode: 'contain' },
  box: {
    gap: verticalScale(8),
    padding: horizontalScale(16),
    marginVertical: verticalScale(16),
    borderWidth: 1,
    borderRadius: 16,
    borderColor: COLORS.border,
  },
  button: { width: '100%', height: 50 },
})
