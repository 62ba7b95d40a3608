import { type FlashListRef, useFlashListContext } from '@shopify/flash-list'
import { memo, type ReactNode, useLayoutEffect, useState } from 'react'
import { View, type ViewProps } from 'react-native'

/**
 * Holds a row of a long list. To place a row, fill it and lay it out is too much for one frame of a browser's one
 * thread, so a row that is still out of sight only takes its place, and is filled in the next frame.
 */
export function ListCell({ index, style, children, ...props }: ViewProps & { index: number }) {
  const list = useFlashListContext()?.getRef()
  const [filledFor, setFilledFor] = useState<number>()
  const isBehind = filledFor !== index
  const isWaiting = isBehind && !!list && isOutOfSight(list, index)
  if (isBehind && !isWaiting) setFilledFor(index)

  useLayoutEffect(() => {
    if (!isWaiting) return
    const frame = requestAnimationFrame(() => setFilledFor(index))
    return () => cancelAnimationFrame(frame)
  }, [isWaiting, index])

  // Meanwhile it is as high as the list takes it to be, or the rows in sight would be pushed about.
  const waiting = isWaiting && { height: list.getLayout(index)?.height, opacity: 0 }
  return (
    <View {...props} style={[style, waiting]}>
      <Content isWaiting={isWaiting}>{children}</Content>
    </View>
  )
}

function isOutOfSight(list: FlashListRef<unknown>, index: number) {
  const { startIndex, endIndex } = list.computeVisibleIndices()
  return index < startIndex || index > endIndex
}

/** While it waits it stays as it was, so that its views can be used again. */
const Content = memo(
  function Content({ isWaiting, children }: { isWaiting: boolean; children: ReactNode }) {
    return isWaiting ? null : children
  },
  (_, next) => next.isWaiting,
)
