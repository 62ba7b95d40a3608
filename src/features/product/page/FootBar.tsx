import type { ReactNode } from 'react'
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import Animated, { css } from 'react-native-reanimated'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

import { horizontalScale, PALETTE, verticalScale } from '#/design/tokens'

type Props = { testID?: string; style?: StyleProp<ViewStyle>; children: ReactNode }

/** Lies over the foot of the product's page, and rises into it a little after the page. */
export function FootBar({ testID, style, children }: Props) {
  const { bottom } = useSafeAreaInsets()
  const room = { paddingBottom: Math.max(bottom, FOOT_GAP) }
  return (
    <Animated.View testID={testID} style={[styles.bar, room, motion.enter, style]}>
      {children}
    </Animated.View>
  )
}

/** The room below the bar's content, unless the phone needs more. */
export const FOOT_GAP = verticalScale(16)

const motion = css.create({
  enter: {
    animationName: { from: { opacity: 0, transform: [{ translateY: 25 }] } },
    animationDuration: '500ms',
    animationDelay: '500ms',
    animationFillMode: 'backwards',
  },
})

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    bottom: 0,
    width: '100%',
    paddingTop: verticalScale(10),
    paddingHorizontal: horizontalScale(16),
    backgroundColor: PALETTE.WHITE,
    shadowColor: PALETTE.SHADOW_COLOR,
    shadowOffset: { width: 0, height: -4 },
    shadowOpacity: 0.08,
    shadowRadius: 12,
    elevation: 12,
  },
})
