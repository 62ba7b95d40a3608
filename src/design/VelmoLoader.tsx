import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import Animated, { css } from 'react-native-reanimated'

import { translate } from '#/i18n/translate'

import { Animation } from './Animation'
import { AppButton } from './AppButton'
import { AppText } from './AppText'
import { Images } from './images'
import { Overlay } from './Overlay'
import { horizontalScale, PALETTE, SHADOWS, verticalScale } from './tokens'

type Props = {
  isVisible: boolean
  /** Nothing is being written: the loader leaves the screen free, so that the user can go back. */
  isReading?: boolean
  /** What the user waits for, where that needs saying. */
  text?: string
  /** For a wait that the user may give up. Without it the back button is blocked too. */
  onBack?: () => void
  backTitle?: string
}

/** Covers the screen while a request runs, and blocks touches. */
export function VelmoLoader({ isVisible, isReading = false, onBack, backTitle, ...props }: Props) {
  // It keeps its text while it fades out.
  const [text, setText] = useState(props.text)
  if (isVisible && text !== props.text) setText(props.text)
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
      onBack={onBack}
      accessibilityLabel={text ?? translate('loading')}
      style={styles.content}
    >
      {text || onBack ? (
        <View style={styles.card}>
          {logo}
          {text && (
            <AppText accessibilityRole="alert" weight="semi_bold" align="center">
              {text}
            </AppText>
          )}
          {onBack && (
            <AppButton
              variant="plain"
              title={backTitle ?? translate('back')}
              onPress={onBack}
              style={styles.back}
            />
          )}
        </View>
      ) : (
        logo
      )}
    </Overlay>
  )
}

const motion = css.create({
  enter: { animationName: { from: { opacity: 0 } }, animationDuration: '500ms' },
})

const DISC = horizontalScale(88)

const styles = StyleSheet.create({
  content: { alignItems: 'center', justifyContent: 'center' },
  card: {
    ...SHADOWS.S_SHADOW,
    alignItems: 'center',
    gap: verticalScale(16),
    paddingTop: verticalScale(28),
    paddingBottom: verticalScale(12),
    paddingHorizontal: horizontalScale(28),
    borderRadius: 16,
    backgroundColor: PALETTE.WHITE,
  },
  back: { width: horizontalScale(120), height: 44 },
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
