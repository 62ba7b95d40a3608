import { StyleSheet, View, type ViewProps } from 'react-native'
import Animated, { css } from 'react-native-reanimated'

import { PALETTE } from './tokens'

/** A light grey placeholder. It isn't animated, since a screen shows many at once. */
export const Skeleton = ({ style, ...props }: ViewProps) => <View {...props} style={[styles.block, style]} />

/** Fades a group of placeholders in and out. */
export const Pulse = ({ style, ...props }: ViewProps) => (
  <Animated.View {...props} style={[style, motion.pulse]} />
)

const motion = css.create({
  pulse: {
    animationName: { from: { opacity: 1 }, to: { opacity: 0.45 } },
    animationDuration: '700ms',
    animationIterationCount: 'infinite',
    animationDirection: 'alternate',
  },
})

const styles = StyleSheet.create({ block: { borderRadius: 4, backgroundColor: PALETTE.GREY_100 } })
