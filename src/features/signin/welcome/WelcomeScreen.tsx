import { StyleSheet, View } from 'react-native'

import { MixpanelParams } from '#/constants/events'
import { AppButton } from '#/design/AppButton'
import { Images } from '#/design/images'
import { normalizeFontSize, verticalScale } from '#/design/tokens'
import { leaveApp, useBackButton } from '#/design/useBackButton'
import { translate } from '#/i18n/translate'
import { navigate } from '#/navigation/navigate'
import { mixpanel } from '#/platform/analytics'
import { crash } from '#/platform/crash'

import { Scene } from './Scene'

const TEST_IDS = { image: 'welcomeImage', title: 'tryOutText', description: 'youDonotText' }

export function WelcomeScreen() {
  useBackButton(leaveApp)

  function signIn() {
    navigate('PhoneNumberScreen')
    mixpanel.track(MixpanelParams.Selected_SignIn_SignUp)
    crash.log(MixpanelParams.Selected_SignIn_SignUp)
  }

  function browse() {
    navigate('Home')
    crash.log(MixpanelParams.Continue_as_Guest)
  }

  return (
    <View testID="welcomeScreen" style={styles.screen}>
      <Scene
        image={Images.welcomeImage}
        title={translate('tryOutTheProducts')}
        description={translate('youDonotLike')}
        testIDs={TEST_IDS}
      >
        <View style={styles.buttons}>
          <AppButton
            testID="registerLoginBtn"
            title={translate('registerNLogin')}
            onPress={signIn}
            titleStyle={styles.title}
          />
          <AppButton
            testID="browseAsGuestBtn"
            variant="plain"
            title={translate('browseAsGuest')}
            onPress={browse}
          />
        </View>
      </Scene>
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  buttons: { flex: 1, justifyContent: 'center', gap: verticalScale(8) },
  title: { fontSize: normalizeFontSize(20) },
})
