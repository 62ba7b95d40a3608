import { useState } from 'react'
import {
  useAnimatedStyle,
  useSharedValue,
  withSpring,
  type WithSpringConfig,
  withTiming,
  type WithTimingConfig,
} from 'react-native-reanimated'

type Options = { value: number } & (
  { type: 'spring'; config?: WithSpringConfig } | { type: 'timing'; config?: WithTimingConfig }
)

const PRESS: Options = { type: 'spring', value: 0.96, config: { mass: 1, damping: 17, stiffness: 250 } }

/** Shrinks an element a little while it is pressed. Later changes of the options are ignored. */
export function useScaleAnimation(options: Options = PRESS) {
  const [motion] = useState(options)
  const scale = useSharedValue(1)

  function moveTo(value: number) {
    scale.set(motion.type === 'spring' ? withSpring(value, motion.config) : withTiming(value, motion.config))
  }

  return {
    handlers: { onPressIn: () => moveTo(motion.value), onPressOut: () => moveTo(1) },
    animatedStyle: useAnimatedStyle(() => ({ transform: [{ scale: scale.get() }] })),
  }
}
