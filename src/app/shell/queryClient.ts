import { type Query, QueryClient } from '@tanstack/react-query'

import { retryRead, onSessionRenewed } from '#/data/http'
import type { Id } from '#/data/records'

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

/** The keys of what depends on the user hold their id. */
export function refreshFor(userId: Id) {
  const isTheirs = ({ queryKey }: Query) => queryKey.includes(userId)
  void queryClient.invalidateQueries({ predicate: isTheirs }, { cancelRefetch: false })
}
onSessionRenewed(refreshFor)
