import { StyleSheet, View } from 'react-native'
import Animated, { css } from 'react-native-reanimated'

import { translate } from '#/i18n/translate'

import { Animation } from './Animation'
import { Images } from './images'
import { Overlay } from './Overlay'
import { horizontalScale, PALETTE, SHADOWS, verticalScale } from './tokens'

type Props = {
  isVisible: boolean
  /** Nothing is being written: the loader leaves the screen free, so that the user can go back. */
  isReading?: boolean
}

/** Covers the screen while a request runs, and blocks touches and the back button. */
export function VelmoLoader({ isVisible, isReading = false }: Props) {
  const logo = (
    <View accessible accessibilityRole="progressbar" accessibilityLabel={translate('loading')}>
      <Animation source={Images.velmoLogo} autoPlay loop style={styles.logo} />
    </View>
  )
  if (isReading) {
    return (
      isVisible && (
        <Animated.View pointerEvents="none" style={[styles.free, motion.enter]}>
          <View style={styles.disc}>{logo}</View>
        </Animated.View>
      )
    )
  }
  return (
    <Overlay
      isVisible={isVisible}
      duration={500}
      backdrop="rgba(246, 248, 248, 0.85)"
      accessibilityLabel={translate('loading')}
      style={styles.content}
    >
      {logo}
    </Overlay>
  )
}

const motion = css.create({
  enter: { animationName: { from: { opacity: 0 } }, animationDuration: '500ms' },
})

const DISC = horizontalScale(88)

const styles = StyleSheet.create({
  content: { alignItems: 'center', justifyContent: 'center' },
  free: { ...StyleSheet.absoluteFill, zIndex: 1, alignItems: 'center', justifyContent: 'center' },
  disc: {
    ...SHADOWS.S_SHADOW,
    width: DISC,
    height: DISC,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: DISC / 2,
    backgroundColor: PALETTE.WHITE,
  },
  logo: { width: horizontalScale(48), height: verticalScale(48) },
})
