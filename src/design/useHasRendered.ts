import { useEffect, useState } from 'react'

/** False during the first render, to leave out of it what isn't visible yet. */
export function useHasRendered() {
  const [hasRendered, setRendered] = useState(false)
  useEffect(() => {
    const frame = requestAnimationFrame(() => setRendered(true))
    return () => cancelAnimationFrame(frame)
  }, [])
  return hasRendered
}
