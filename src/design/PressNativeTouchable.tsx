import { useRef } from 'react'
import {
  type GestureResponderEvent,
  Platform,
  Pressable,
  type PressableProps,
  type StyleProp,
  type ViewStyle,
} from 'react-native'

import { ignoreSecondTap } from '#/platform/doubleTap'

import { COLORS } from './tokens'

export type TouchableProps = Omit<PressableProps, 'onPress' | 'style'> & {
  /** May return a promise: further presses are ignored until it settles. */
  onPress?: () => unknown
  style?: StyleProp<ViewStyle>
  /** Each of several quick taps counts, as for a number that is changed by steps. Otherwise a double tap is one press. */
  takesQuickTaps?: boolean
  /** Opacity while pressed, on platforms without a ripple. */
  activeOpacity?: number
}

/** The app's pressable, with a ripple on Android and a lower opacity elsewhere. */
export function PressNativeTouchable({
  onPress,
  style,
  takesQuickTaps = false,
  activeOpacity = 0.6,
  ...props
}: TouchableProps) {
  const press = useOneAtATime(onPress, takesQuickTaps)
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

/** Ignores presses until the promise of the last one has settled, and the second tap of a double tap. */
function useOneAtATime(action: (() => unknown) | undefined, takesQuickTaps: boolean) {
  const busy = useRef(false)
  if (!action) return undefined
  return (event?: GestureResponderEvent) => {
    if (busy.current) return
    // A press by keyboard or screen reader has no place.
    if (!takesQuickTaps && event?.nativeEvent?.pageX) ignoreSecondTap(event.nativeEvent)
    const work = action()
    if (!(work instanceof Promise)) return
    busy.current = true
    void work.finally(() => (busy.current = false))
  }
}
