import { Image, StyleSheet, View } from 'react-native'

import { COMPANY } from '#/constants/company'
import { AppText } from '#/design/AppText'
import { HeaderWithBack } from '#/design/HeaderWithBack'
import { Images } from '#/design/images'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { Screen } from '#/design/Screen'
import { verticalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'
import { goBack } from '#/navigation/navigate'
import { crash } from '#/platform/crash'
import { openURL } from '#/platform/linking'

export const FollowUs = () => (
  <Screen
    testID="screenFollowUs"
    header={<HeaderWithBack title={translate('followUs')} onBackPressHandler={() => goBack()} />}
    style={styles.content}
  >
    <AppText testID="headerFollowUs" accessibilityRole="header" size={16} weight="bold" align="center">
      {translate('followUsHeader')}
    </AppText>
    <View style={styles.buttons}>
      <Network name="Twitter" icon={Images.twitter} url={COMPANY.twitter} />
      <Network name="Instagram" icon={Images.instagram} url={COMPANY.instagram} />
    </View>
  </Screen>
)

const Network = ({ name, icon, url }: { name: string; icon: number; url: string }) => (
  <PressNativeTouchable
    testID={`btn${name}`}
    accessibilityRole="link"
    onPress={() => openURL(url).catch(crash.recordError)}
    style={styles.button}
  >
    <Image testID={`img${name}`} source={icon} style={styles.icon} />
    <AppText testID={`txt${name}`} size={12}>
      {name}
    </AppText>
  </PressNativeTouchable>
)

const styles = StyleSheet.create({
  content: { gap: verticalScale(30), paddingHorizontal: '5%', paddingTop: verticalScale(45) },
  buttons: { flexDirection: 'row', justifyContent: 'space-evenly' },
  button: { minWidth: 88, alignItems: 'center', gap: 8 },
  icon: { width: 40, height: 40, resizeMode: 'contain' },
})
