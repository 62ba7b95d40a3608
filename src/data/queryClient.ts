import { type Query, QueryClient } from '@tanstack/react-query'

import { retryRead } from './http'
import type { Id } from './records'
import { onSessionRenewed } from './session'

/**
 * The cache of server data. A browser would refetch everything on focus, which phones don't do. Offline a request
 * fails, and the screen says so; React Query would hold it back without a word.
 */
export const queryClient = new QueryClient({
  defaultOptions: {
    queries: {
      retry: retryRead,
      networkMode: 'always',
      refetchOnWindowFocus: false,
      refetchOnReconnect: false,
    },
    mutations: { networkMode: 'always' },
  },
})

/** Reads again what depends on a user, a product or an order: the keys of such queries hold its id. */
export const refreshFor = (...ids: Id[]) => refresh(({ queryKey }) => ids.some((id) => queryKey.includes(id)))

function refresh(isAffected: (query: Query) => boolean) {
  void queryClient.invalidateQueries({ predicate: isAffected }, { cancelRefetch: false })
}

// What has failed may have been refused to the user, whatever its key.
onSessionRenewed((userId) =>
  refresh(({ queryKey, state }) => queryKey.includes(userId) || state.status === 'error'),
)
