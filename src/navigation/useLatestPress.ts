import { beginInteraction } from '#/platform/interactions'

import { useIsInFront } from './useIsInFront'

/**
 * For a press that waits while the screen stays free. Call the result at the press: it gives a check for after the wait,
 * which fails once the screen is left, something else was pressed in this way, or a sheet or an alert has opened. Under
 * a loader that covers the screen `useIsInFront` is enough.
 */
export function useLatestPress() {
  const isInFront = useIsInFront()
  return () => {
    const isLatest = beginInteraction()
    return () => isInFront() && isLatest()
  }
}
