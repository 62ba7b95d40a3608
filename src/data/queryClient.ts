import { type Query, QueryClient } from '@tanstack/react-query'

import { retryRead, onSessionRenewed } from './http'
import type { Id } from './records'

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
export function refreshFor(...ids: Id[]) {
  const isAffected = ({ queryKey }: Query) => ids.some((id) => queryKey.includes(id))
  void queryClient.invalidateQueries({ predicate: isAffected }, { cancelRefetch: false })
}
onSessionRenewed(refreshFor)
