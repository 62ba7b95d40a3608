import { useIsFocused } from '@react-navigation/native'
import { useQuery } from '@tanstack/react-query'
import { useEffect } from 'react'

import { countUnread, notificationsQuery } from '#/data/notifications'
import { preferencesQuery } from '#/data/preferences'
import { useUser } from '#/data/user'
import { asyncWrite } from '#/platform/storage'

/** The number of unread notifications, fetched again on each return to the tabs. */
export function useUnreadCount() {
  const userId = useUser()?._id
  const isFocused = useIsFocused()
  const { data } = useQuery({
    ...notificationsQuery(userId, { opensSignIn: false }),
    enabled: isFocused && userId !== undefined,
  })
  return countUnread(data)
}

export const SKIP_PRE_LISTING = 'skip_pre_listing'

/** Copies the server's preference for skipping the pre-listing walkthrough to the device. */
export function useSkipPreListing() {
  const { data } = useQuery(preferencesQuery(useUser()?._id))
  const skips = data?.preferences.skip_pre_listing
  useEffect(() => {
    if (skips !== undefined) void asyncWrite(SKIP_PRE_LISTING, skips)
  }, [skips])
}
