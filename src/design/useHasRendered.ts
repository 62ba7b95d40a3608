import { startTransition, useEffect, useState } from 'react'

/** False during the first render, to leave out of it what isn't visible yet. Data that arrives meanwhile goes first. */
export function useHasRendered() {
  const [hasRendered, setRendered] = useState(false)
  useEffect(() => {
    const frame = requestAnimationFrame(() => startTransition(() => setRendered(true)))
    return () => cancelAnimationFrame(frame)
  }, [])
  return hasRendered
}
