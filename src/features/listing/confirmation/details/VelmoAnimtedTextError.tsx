import { useEffect } from 'react'
import { StyleSheet } from 'react-native'
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withSequence,
  withTiming,
} from 'react-native-reanimated'

import { AppText } from '#/design/AppText'
import { RED_INK } from '#/design/inks'
import { verticalScale } from '#/design/tokens'

/** An error that shakes as it appears. */
export function VelmoAnimtedTextError({ children }: { children: string }) {
  const shift = useSharedValue(0)

  useEffect(() => {
    shift.set(
      withSequence(
        withTiming(17, { duration: 150 }),
        withTiming(0, { duration: 1000, easing: Easing.bounce }),
      ),
    )
  }, [shift])

  const shaken = useAnimatedStyle(() => ({ transform: [{ translateX: shift.get() }] }))
  return (
    <Animated.View style={[styles.line, shaken]}>
      <AppText testID="txtError" accessibilityRole="alert" align="center" color={RED_INK}>
        {children}
      </AppText>
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  // Nearer to the card that it is about than to the next one.
  line: { alignItems: 'center', bottom: verticalScale(12), marginBottom: verticalScale(10) },
})
