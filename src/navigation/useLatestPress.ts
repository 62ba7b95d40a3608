import { useEffect, useRef } from 'react'

import { beginInteraction } from '#/platform/interactions'

import { useIsInFront } from './useIsInFront'

/**
 * For a press that waits while the screen stays free. Call the result at the press: it gives a check for after the wait,
 * which fails once the screen is left or shows something else, something else was pressed in this way, or a sheet or an
 * alert has opened. Under a loader that covers the screen `useIsInFront` is enough.
 */
export function useLatestPress() {
  const isInFront = useIsInFront()
  // A link to another product remounts the page, while its screen stays in front.
  const isMounted = useRef(false)
  useEffect(() => {
    isMounted.current = true
    return () => void (isMounted.current = false)
  }, [])

  return () => {
    const isLatest = beginInteraction()
    return () => isMounted.current && isInFront() && isLatest()
  }
}
