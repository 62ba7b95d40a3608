import { useState } from 'react'

/** For a list that is read again when it is pulled down. Other reads don't show the spinner. */
export function usePull(refetch: () => Promise<unknown>) {
  const [refreshing, setRefreshing] = useState(false)

  async function onRefresh() {
    setRefreshing(true)
    await refetch()
    setRefreshing(false)
  }

  return { refreshing, onRefresh }
}
