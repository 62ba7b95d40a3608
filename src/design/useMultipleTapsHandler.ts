import { useEffect, useRef } from 'react'

const PAUSE = 500

/** Calls `tapHandler` once after `numberOfTaps` quick taps. */
export function useMultipleTapsHandler({
  numberOfTaps,
  tapHandler,
}: {
  numberOfTaps: number
  tapHandler: () => void
}) {
  const taps = useRef(0)
  const pause = useRef<ReturnType<typeof setTimeout>>(undefined)

  useEffect(() => () => clearTimeout(pause.current), [])

  const onTap = () => {
    clearTimeout(pause.current)
    taps.current += 1
    if (taps.current === numberOfTaps) tapHandler()
    pause.current = setTimeout(() => (taps.current = 0), PAUSE)
  }
  return { onTap }
}
