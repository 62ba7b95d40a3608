import { queryOptions } from '@tanstack/react-query'

import { list } from './complete'
import { completeNotification } from './defaults'
import { type CallOptions, getAPI, resultOf, type ApiEnvelopeV1 } from './http'
import type { Id, UserNotification } from './records'
import { V1 } from './url'

type Reply = ApiEnvelopeV1<{ notificationList: { notificationList: UserNotification[] } }>

/** What the signed-in user was notified of, newest first. */
export const notificationsQuery = (userId: Id | undefined, options?: CallOptions) =>
  queryOptions({
    queryKey: ['Notifications', userId],
    queryFn: () =>
      resultOf(getAPI<Reply>(`${V1}notification`, undefined, options), ({ notificationList }) =>
        list(completeNotification)(notificationList?.notificationList),
      ),
    enabled: userId !== undefined,
  })

export const countUnread = (notifications: UserNotification[] = []) =>
  notifications.filter(({ isRead }) => !isRead).length
