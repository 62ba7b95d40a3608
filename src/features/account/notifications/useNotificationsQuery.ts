import { useMutation, useQuery, useQueryClient } from '@tanstack/react-query'

import { type ApiError, putAPI, resultOf } from '#/data/http'
import { notificationsQuery } from '#/data/notifications'
import type { Id } from '#/data/records'
import { V1 } from '#/data/url'
import { useUser } from '#/data/user'
import { showError } from '#/design/showError'
import { crash } from '#/platform/crash'

export function useNotificationsQuery() {
  const query = notificationsQuery(useUser()?._id)
  const { data, isFetching, isLoadingError, refetch } = useQuery(query)
  const queries = useQueryClient()
  const markAll = useMutation({
    mutationKey: ['Mark All as Read'],
    mutationFn: () => resultOf(putAPI(`${V1}notification/clear`)),
    onError: ({ reason }: ApiError) => showError(reason),
    onSettled: () => queries.invalidateQueries({ queryKey: query.queryKey }),
  })

  return {
    notificationsData: data ?? [],
    isNotifcationsFetching: isFetching,
    isMarkAllAsReadLoading: markAll.isPending,
    noAnswer: isLoadingError,
    markAllAsRead: () => markAll.mutate(),
    refetchNotifications: refetch,
    /** The list shows it after its next read. */
    markAsRead(id: Id) {
      putAPI(`${V1}notification/read?notificationId=${encodeURIComponent(id)}`)
        .then(() => queries.invalidateQueries({ queryKey: query.queryKey, refetchType: 'none' }))
        .catch(crash.recordError)
    },
  }
}
