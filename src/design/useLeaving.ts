import { useEffect, useRef, useState } from 'react'

/** True while visible and until the exit animation has ended. */
export function useLeaving(isVisible: boolean, duration: number, onGone?: () => void) {
  const [drawn, setDrawn] = useState(isVisible)
  const wasDrawn = useRef(drawn)
  if (isVisible && !drawn) setDrawn(true)

  useEffect(() => {
    if (isVisible || !drawn) return
    const timer = setTimeout(() => setDrawn(false), duration)
    return () => clearTimeout(timer)
  }, [isVisible, drawn, duration])

  useEffect(() => {
    if (wasDrawn.current && !drawn) onGone?.()
    wasDrawn.current = drawn
  }, [drawn, onGone])

  return drawn
}
