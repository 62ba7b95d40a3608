import { Image, StyleSheet, View } from 'react-native'

import { AppButton } from '#/design/AppButton'
import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { APP_COLORS, FONTS, normalizeFontSize } from '#/design/tokens'
import { translate } from '#/i18n/translate'
import { backTo } from '#/navigation/navigate'
import { windowSize } from '#/platform/window'

/** Ends a registration. */
export function AccountVerified() {
  return (
    <View testID="accountCreatedScreen" style={styles.screen}>
      <View testID="imgNewUser" style={styles.band}>
        <Image source={Images.AccountCreatedImage} style={styles.picture} />
      </View>
      <AppText
        testID="accountCreated"
        accessibilityRole="header"
        size={20}
        weight="bold"
        align="center"
        style={styles.text}
      >
        {translate('accountCreated')}
      </AppText>
      <AppButton
        testID="continueBtn"
        titleTestID="continueTxt"
        title={translate('continue')}
        onPress={() => backTo('ProductsScreen')}
        style={styles.button}
        titleStyle={styles.title}
      />
    </View>
  )
}

const { height } = windowSize

const styles = StyleSheet.create({
  screen: { flex: 1, overflow: 'hidden', backgroundColor: APP_COLORS.white },
  band: { height: height * 0.3, alignItems: 'center', backgroundColor: APP_COLORS.appBackground },
  picture: { width: 400, height: 400, marginTop: height * 0.25 - 180, resizeMode: 'contain' },
  text: {
    width: '80%',
    marginTop: height * 0.3 - 50,
    alignSelf: 'center',
    lineHeight: normalizeFontSize(30),
  },
  button: {
    position: 'absolute',
    bottom: 50,
    width: '85%',
    height: 50,
    backgroundColor: APP_COLORS.secondary,
  },
  title: { ...FONTS.bold, fontSize: normalizeFontSize(20) },
})
