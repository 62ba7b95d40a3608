import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import Animated, {
  useAnimatedScrollHandler,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

import { PALETTE, SHADOWS } from '#/design/tokens'
import { onUserScroll } from '#/platform/scrolling'

type Options = {
  /** Without the status bar, below which the header stands. */
  height: number
  /** Keeps the header in place until a finger moves the list. */
  pinnedUntilDrag?: boolean
}

/**
 * A header that leaves with the list below it and comes back with the first move upwards, wherever the list
 * stands. The list takes `onScroll` and leaves `room` above its content; where the header is ever pinned, the
 * list takes all of `scrollProps`.
 */
export function useCollapsingHeader({ height, pinnedUntilDrag = false }: Options) {
  const { top } = useSafeAreaInsets()
  const isPinned = useSharedValue(pinnedUntilDrag)
  const hidden = useSharedValue(0)
  const lastOffset = useSharedValue(0)

  const onScroll = useAnimatedScrollHandler(({ contentOffset }) => {
    const offset = Math.max(contentOffset.y, 0) // a list pulled beyond its top has not moved
    const moved = offset - lastOffset.get()
    lastOffset.set(offset)
    if (!isPinned.get()) hidden.set(Math.min(Math.max(hidden.get() + moved, 0), height))
  })

  function pin() {
    isPinned.set(true)
    hidden.set(withTiming(0, { duration: 120 }))
  }

  const unpin = () => isPinned.set(false)

  return {
    onScroll,
    scrollProps: { onScroll, scrollEventThrottle: 16, ...onUserScroll(unpin) },
    room: height + top,
    /** Brings the header back and holds it until the next drag. */
    pin,
    height,
    hidden,
  }
}

type Props = { header: ReturnType<typeof useCollapsingHeader>; testID?: string; children: ReactNode }

/** Lies over the list; the screen draws it after the list. */
export function CollapsingHeader({ header: { height, hidden }, testID, children }: Props) {
  const { top } = useSafeAreaInsets()
  const position = useAnimatedStyle(() => ({
    transform: [{ translateY: -(hidden.get() / height) * (height + top) }],
  }))
  return (
    <>
      <Animated.View
        testID={testID}
        style={[styles.header, { height: height + top, paddingTop: top }, position]}
      >
        {children}
      </Animated.View>
      <View style={[styles.statusBar, { height: top }]} />
    </>
  )
}

const above = { position: 'absolute', top: 0, start: 0, end: 0, backgroundColor: PALETTE.WHITE } as const

const styles = StyleSheet.create({
  header: { ...above, ...SHADOWS.M_SHADOW, shadowOffset: { width: 0, height: 6 }, zIndex: 1000 },
  statusBar: { ...above, zIndex: 1001 },
})
