import { useRef, useState } from 'react'

/** The end of a checkout may be reported several times, and in several ways. The first report counts. */
export function useFirstSignal() {
  const isOver = useRef(false)
  const [isAsking, setAsking] = useState(false)

  function end(work: () => unknown) {
    if (isOver.current) return
    isOver.current = true
    const result = work()
    if (!(result instanceof Promise)) return
    setAsking(true)
    void result.finally(() => setAsking(false))
  }

  return { end, isAsking }
}
