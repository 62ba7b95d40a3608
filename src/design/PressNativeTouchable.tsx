import { useRef } from 'react'
import { Platform, Pressable, type PressableProps, type StyleProp, type ViewStyle } from 'react-native'

import { COLORS } from './tokens'

export type TouchableProps = Omit<PressableProps, 'onPress' | 'style'> & {
  /** May return a promise: further presses are ignored until it settles. */
  onPress?: () => unknown
  style?: StyleProp<ViewStyle>
  /** Opacity while pressed, on platforms without a ripple. */
  activeOpacity?: number
}

/** The app's pressable, with a ripple on Android and a lower opacity elsewhere. */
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

/** react-native-web ignores `accessibilityState`, and ARIA allows `aria-selected` on tabs but not on buttons. */
function ariaState({ accessibilityState = {}, accessibilityRole }: TouchableProps) {
  const { checked, selected, expanded, busy } = accessibilityState
  const chosen = accessibilityRole === 'tab' ? 'aria-selected' : 'aria-pressed'
  return { 'aria-checked': checked, 'aria-expanded': expanded, 'aria-busy': busy, [chosen]: selected }
}

/** Ignores presses until the promise of the last one has settled. */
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
