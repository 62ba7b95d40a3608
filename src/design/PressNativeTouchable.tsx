import { useRef } from 'react'
import { Platform, Pressable, type PressableProps, type StyleProp, type ViewStyle } from 'react-native'

import { COLORS } from './tokens'

export type TouchableProps = Omit<PressableProps, 'onPress' | 'style'> & {
  /** May return a promise: presses before it settles are not passed on. */
  onPress?: () => unknown
  style?: StyleProp<ViewStyle>
  /** Opacity while pressed, where the system draws no ripple. */
  activeOpacity?: number
}

/** Whatever can be pressed in the app answers through this. */
export function PressNativeTouchable({ onPress, style, activeOpacity = 0.6, ...props }: TouchableProps) {
  const press = useOneAtATime(onPress)
  return (
    <Pressable
      accessibilityRole="button"
      {...ariaState(props)}
      android_ripple={{ color: COLORS.touchGray }}
      {...props}
      onPress={press}
      style={({ pressed }) => [style, pressed && Platform.OS !== 'android' && { opacity: activeOpacity }]}
    />
  )
}

/** React Native for the web doesn't read `accessibilityState`, and a browser's buttons are pressed, not selected. */
function ariaState({ accessibilityState = {}, accessibilityRole }: TouchableProps) {
  const { checked, selected, expanded, busy } = accessibilityState
  const chosen = accessibilityRole === 'tab' ? 'aria-selected' : 'aria-pressed'
  return { 'aria-checked': checked, 'aria-expanded': expanded, 'aria-busy': busy, [chosen]: selected }
}

/** Lets no second press through while the work of the first is under way. */
function useOneAtATime(action?: () => unknown) {
  const busy = useRef(false)
  if (!action) return undefined
  return () => {
    if (busy.current) return
    const work = action()
    if (!(work instanceof Promise)) return
    busy.current = true
    void work.finally(() => (busy.current = false))
  }
}
