import { useIsFocused } from '@react-navigation/native'
import { useEffect, useState } from 'react'

import { type ApiEnvelopeV1, type ApiEnvelopeV2, getAPI } from '#/data/http'
import type { UserNotification, UserPreferences } from '#/data/records'
import { V1, V2 } from '#/data/url'
import { isAuthentication, useUser } from '#/data/user'
import { crash } from '#/platform/crash'
import { asyncWrite } from '#/platform/storage'

type Notifications = ApiEnvelopeV1<{ notificationList: { notificationList?: Partial<UserNotification>[] } }>

/** How many notifications the user has not read; counted anew each time the tabs come or go. */
export function useUnreadCount() {
  const userId = useUser()?._id
  const isFocused = useIsFocused()
  const [unread, setUnread] = useState(0)

  useEffect(() => {
    if (!userId) return
    let isLatest = true
    getAPI<Notifications>(`${V1}notification`).then(
      ({ notificationList }) => {
        const notifications = notificationList?.notificationList ?? []
        if (isLatest) setUnread(notifications.filter(({ isRead }) => !isRead).length)
      },
      () => {}, // the dot stays as it was
    )
    return () => {
      isLatest = false
    }
  }, [userId, isFocused])

  return userId ? unread : 0
}

export const SKIP_PRE_LISTING = 'skip_pre_listing'

/** Brings the device's mark for skipping the walkthrough before a listing into line with the server's. */
export function useSkipPreListing() {
  useEffect(() => {
    readSkipPreListing().catch(crash.recordError)
  }, [])
}

async function readSkipPreListing() {
  if (!(await isAuthentication())) return
  const { responseData } = await getAPI<ApiEnvelopeV2<UserPreferences>>(`${V2}user/preferences`)
  const skips = responseData?.preferences?.skip_pre_listing
  if (skips !== undefined) await asyncWrite(SKIP_PRE_LISTING, skips)
}
