import { StyleSheet, View } from 'react-native'

import { translate } from '#/i18n/translate'

import { Animation } from './Animation'
import { Images } from './images'
import { Overlay } from './Overlay'
import { horizontalScale, verticalScale } from './tokens'

/** Covers the screen while a request runs, and blocks touches and the back button. */
export const VelmoLoader = ({ isVisible }: { isVisible: boolean }) => (
  <Overlay
    isVisible={isVisible}
    duration={500}
    backdrop="rgba(246, 248, 248, 0.85)"
    accessibilityLabel={translate('loading')}
    style={styles.content}
  >
    <View accessible accessibilityRole="progressbar" accessibilityLabel={translate('loading')}>
      <Animation source={Images.velmoLogo} autoPlay loop style={styles.logo} />
    </View>
  </Overlay>
)

const styles = StyleSheet.create({
  content: { alignItems: 'center', justifyContent: 'center' },
  logo: { width: horizontalScale(48), height: verticalScale(48) },
})
