import { useEffect, useRef } from 'react'
import { FlatList, type NativeScrollEvent, type NativeSyntheticEvent, View } from 'react-native'

import { hiddenAfter, RETURN_TIME, type Collapse } from './collapsingRule'

export const AnimatedFlatList = FlatList
export const createAnimatedList = <List>(list: List) => list

export const CollapsingView = View

/** Without Reanimated: a browser has no UI thread for it to use, and it is slow to load. */
export function useCollapsingView({ height, way, pinnedUntilDrag }: Collapse) {
  const ref = useRef<HTMLElement>(null)
  const frame = useRef<HTMLElement>(null)
  const isPinned = useRef(pinnedUntilDrag)
  const hidden = useRef(0)
  const lastOffset = useRef(0)

  function hide(next: number, duration = 0) {
    if (next === hidden.current || !ref.current) return
    hidden.current = next
    ref.current.style.transition = `transform ${duration}ms`
    ref.current.style.transform = `translateY(${-(next / height) * way}px)`
  }

  useEffect(() => {
    const list = frame.current
    const keepFromList = (event: MouseEvent) => {
      if (event.clientY - list!.getBoundingClientRect().top < height - hidden.current) event.stopPropagation()
    }
    list?.addEventListener('click', keepFromList, true)
    return () => list?.removeEventListener('click', keepFromList, true)
  }, [height])

  function unpin() {
    isPinned.current = false
  }

  function show() {
    hide(0, RETURN_TIME)
  }

  return {
    onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
      const { y } = nativeEvent.contentOffset
      if (!isPinned.current) hide(hiddenAfter(hidden.current, lastOffset.current, y, height))
      lastOffset.current = y
    },
    // Browsers also scroll by wheel, which isn't a drag.
    dragProps: { onTouchMove: unpin, onWheel: unpin },
    pin() {
      isPinned.current = true
      show()
    },
    show,
    // The Tab key also reaches what is hidden.
    viewProps: { ref, onFocus: show },
    frameProps: { ref: frame },
    itemProps: {},
  }
}
