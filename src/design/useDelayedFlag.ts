import { useEffect, useState } from 'react'

/** True after a short delay, so that a quick response shows no loader. */
export function useDelayedFlag(isLoading: boolean, delay = 300) {
  const [isDelayed, setDelayed] = useState(false)
  useEffect(() => {
    if (!isLoading) return
    const timer = setTimeout(setDelayed, delay, true)
    return () => {
      clearTimeout(timer)
      setDelayed(false)
    }
  }, [isLoading, delay])
  return isDelayed
}

/** True while something loads, but for no longer than the rest of a page should wait for it. */
export const useShortWait = (isLoading: boolean) => !useDelayedFlag(isLoading, 2000) && isLoading
