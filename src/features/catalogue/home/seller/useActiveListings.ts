import { useIsFocused } from '@react-navigation/native'
import { useEffect, useState } from 'react'

import { type ApiEnvelopeV2, getAPI } from '#/data/http'
import type { UserPreferences } from '#/data/records'
import { useParam } from '#/data/store'
import { V2 } from '#/data/url'
import { isAuthentication } from '#/data/user'
import { asyncRead, asyncWrite } from '#/platform/storage'

import { dueAlerts } from './alerts'

const KEY = 'showOnboarding'
const READING_TIME = 13_000

const NOTHING = { count: 0, isTipRead: true }

/** How much the user has for sale, and whether this device has explained where to follow it. */
export function useActiveListings() {
  const isFocused = useIsFocused()
  const [{ count, isTipRead }, setListings] = useState(NOTHING)

  useEffect(() => {
    let isLatest = true
    readListings()
      .catch(() => NOTHING)
      .then((listings) => isLatest && listings && setListings(listings))
    return () => {
      isLatest = false
    }
  }, [isFocused])

  function markTipRead() {
    setListings((listings) => ({ ...listings, isTipRead: true }))
    void asyncWrite(KEY, true)
  }

  // An alert comes first: it lies over the same place.
  const preferences = useParam('preferences')
  const isFree = isFocused && preferences !== undefined && dueAlerts(preferences).length === 0
  const isTipDue = count > 0 && !isTipRead
  const isTipWaiting = isTipDue && !isFree

  useEffect(() => {
    if (isTipWaiting) return
    const timer = setTimeout(markTipRead, READING_TIME)
    return () => clearTimeout(timer)
  }, [isTipRead, isTipWaiting])

  return { count, isTipShown: isTipDue && isFree, markTipRead }
}

/** Undefined when the server refuses: then all stays as it was. */
async function readListings() {
  if (!(await isAuthentication())) return NOTHING
  const { status, responseData } = await getAPI<ApiEnvelopeV2<UserPreferences>>(`${V2}user/preferences`)
  if (status !== 'success') return undefined
  return { count: responseData?.activeListingsCount ?? 0, isTipRead: await asyncRead(KEY, false) }
}
