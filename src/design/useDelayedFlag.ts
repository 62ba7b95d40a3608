import { useEffect, useState } from 'react'

/** True after a short delay, so that a quick response shows no loader. */
export function useDelayedFlag(isLoading: boolean) {
  const [isDelayed, setDelayed] = useState(false)
  useEffect(() => {
    if (!isLoading) return
    const timer = setTimeout(setDelayed, 300, true)
    return () => {
      clearTimeout(timer)
      setDelayed(false)
    }
  }, [isLoading])
  return isDelayed
}
