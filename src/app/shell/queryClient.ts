import { QueryClient } from '@tanstack/react-query'

import { retryRead } from '#/data/http'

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
