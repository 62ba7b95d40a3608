import { useRef } from 'react'
import type { GestureResponderEvent, LayoutChangeEvent } from 'react-native'
import Animated, {
  useAnimatedScrollHandler,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated'

import { hiddenAfter, RETURN_TIME, type Collapse } from './collapsingRule'

/** Takes the `onScroll` of `useCollapsingView`. */
export const AnimatedFlatList = Animated.FlatList
export const createAnimatedList = Animated.createAnimatedComponent

/** Takes the `viewProps` of `useCollapsingView`. */
export const CollapsingView = Animated.View

/** Moves a view up and down with the list below it, on the UI thread. */
export function useCollapsingView({ height, way, pinnedUntilDrag }: Collapse) {
  const isPinned = useSharedValue(pinnedUntilDrag)
  const hidden = useSharedValue(0)
  const lastOffset = useSharedValue(0)
  const top = useRef(0)

  const onScroll = useAnimatedScrollHandler(({ contentOffset: { y } }) => {
    if (!isPinned.get()) hidden.set(hiddenAfter(hidden.get(), lastOffset.get(), y, height))
    lastOffset.set(y)
  })
  const style = useAnimatedStyle(() => ({ transform: [{ translateY: -(hidden.get() / height) * way }] }))

  function show() {
    hidden.set(withTiming(0, { duration: RETURN_TIME }))
  }

  return {
    onScroll,
    dragProps: { onScrollBeginDrag: () => isPinned.set(false) },
    pin() {
      isPinned.set(true)
      show()
    },
    show,
    viewProps: { style },
    /** On the frame around the list, if the view lets touches through, so that swipes on it scroll the list. */
    frameProps: {
      onLayout({ currentTarget }: LayoutChangeEvent) {
        currentTarget.measure((_x, _y, _width, _height, _pageX, pageY) => (top.current = pageY))
      },
    },
    /**
     * On each item of such a list, these keep taps on the view from what it covers. The frame can't: React Native
     * doesn't let a list scroll inside the view that has taken the touch.
     */
    itemProps: {
      onStartShouldSetResponderCapture: ({ nativeEvent }: GestureResponderEvent) =>
        nativeEvent.pageY - top.current < height - hidden.get(),
    },
  }
}
