import { type FlashListRef, useFlashListContext } from '@shopify/flash-list'
import { memo, type ReactNode, useLayoutEffect, useState } from 'react'
import { View, type ViewProps } from 'react-native'

/**
 * A cell of a FlashList that renders an off-screen row one frame after it is placed. Doing both in one frame drops
 * frames, since a browser renders and lays out on one thread.
 */
export function ListCell({ index, style, children, ...props }: ViewProps & { index: number }) {
  const list = useFlashListContext()?.getRef()
  const [renderedIndex, setRenderedIndex] = useState<number>()
  const isStale = renderedIndex !== index
  const isWaiting = isStale && !!list && isOffScreen(list, index)
  if (isStale && !isWaiting) setRenderedIndex(index)

  useLayoutEffect(() => {
    if (!isWaiting) return
    const frame = requestAnimationFrame(() => setRenderedIndex(index))
    return () => cancelAnimationFrame(frame)
  }, [isWaiting, index])

  // The height that the list expects, so that the visible rows don't move.
  const waiting = isWaiting && { height: list.getLayout(index)?.height, opacity: 0 }
  return (
    <View {...props} style={[style, waiting]}>
      <Content isWaiting={isWaiting}>{children}</Content>
    </View>
  )
}

function isOffScreen(list: FlashListRef<unknown>, index: number) {
  const { startIndex, endIndex } = list.computeVisibleIndices()
  return index < startIndex || index > endIndex
}

/** Keeps the old row mounted while it waits, so that its views can be recycled. */
const Content = memo(
  function Content({ isWaiting, children }: { isWaiting: boolean; children: ReactNode }) {
    return isWaiting ? null : children
  },
  (_, next) => next.isWaiting,
)
