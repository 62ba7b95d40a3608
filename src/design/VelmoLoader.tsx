import { StyleSheet } from 'react-native'

import { Animation } from './Animation'
import { Images } from './images'
import { Overlay } from './Overlay'
import { horizontalScale, verticalScale } from './tokens'

/** Covers the screen while a request runs, and blocks touches and the back button. */
export function VelmoLoader({ isVisible }: { isVisible: boolean }) {
  return (
    <Overlay isVisible={isVisible} duration={500} backdrop="rgba(246, 248, 248, 0.85)" style={styles.content}>
      <Animation source={Images.velmoLogo} autoPlay loop style={styles.logo} />
    </Overlay>
  )
}

const styles = StyleSheet.create({
  content: { alignItems: 'center', justifyContent: 'center' },
  logo: { width: horizontalScale(48), height: verticalScale(48) },
})
