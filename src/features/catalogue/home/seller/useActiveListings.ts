import { useIsFocused } from '@react-navigation/native'
import { useQuery } from '@tanstack/react-query'
import { useEffect, useState } from 'react'

import { preferencesQuery } from '#/data/preferences'
import { useParam } from '#/data/store'
import { useUser } from '#/data/user'
import { asyncRead, asyncWrite } from '#/platform/storage'

import { dueAlerts } from './alerts'

const KEY = 'showOnboarding'
const READING_TIME = 13_000

/** The number of the user's active listings, and whether to show the tooltip. */
export function useActiveListings() {
  const isFocused = useIsFocused()
  const userId = useUser()?._id
  // Enabled on focus, so that it refetches whenever the user returns.
  const { data } = useQuery({ ...preferencesQuery(userId), enabled: isFocused && userId !== undefined })
  const count = data?.activeListingsCount ?? 0

  const [isMarked, setMarked] = useState(true)
  const isTipRead = isMarked || !data
  useEffect(() => {
    void asyncRead(KEY, false).then(setMarked)
  }, [])

  function markTipRead() {
    setMarked(true)
    void asyncWrite(KEY, true)
  }

  // Not together with an alert, which would cover it.
  const preferences = useParam('preferences')
  const isFree = isFocused && preferences !== undefined && dueAlerts(preferences).length === 0
  const isTipDue = count > 0 && !isTipRead
  // The card's position on the screen, once the user can see it.
  const [cardTop, setCardTop] = useState<number>()
  const isTipShown = isTipDue && isFree && cardTop !== undefined
  const isTipWaiting = isTipDue && !isTipShown

  useEffect(() => {
    if (isTipWaiting) return
    const timer = setTimeout(markTipRead, READING_TIME)
    return () => clearTimeout(timer)
  }, [isTipRead, isTipWaiting])

  return {
    count,
    cardTop,
    setCardTop,
    isCardSought: isTipDue && isFree && cardTop === undefined,
    isTipShown,
    markTipRead,
  }
}
