import { useDeferredValue } from 'react'

/** False for the first drawing: a screen appears without waiting for what can't be seen yet. */
export const useIsDrawn = () => useDeferredValue(true, false)
