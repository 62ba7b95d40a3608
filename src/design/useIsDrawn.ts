import { useEffect, useState } from 'react'

/** False for the first drawing: a screen appears without waiting for what can't be seen yet. */
export function useIsDrawn() {
  const [isDrawn, setDrawn] = useState(false)
  useEffect(() => {
    const frame = requestAnimationFrame(() => setDrawn(true))
    return () => cancelAnimationFrame(frame)
  }, [])
  return isDrawn
}
