import { QueryClient } from '@tanstack/react-query'

import { ApiError } from '#/data/http'

/**
 * Only a read without an answer is retried: a refusal would be the same again, and whoever has waited for the time
 * limit is told.
 */
const retry = (failures: number, error: Error) =>
  failures < 3 && !(error instanceof ApiError && (error.reason !== undefined || error.isLate))

/**
 * The cache of server data. A browser would refetch everything on focus, which phones don't do. Offline a request
 * fails, and the screen says so; React Query would hold it back without a word.
 */
export const queryClient = new QueryClient({
  defaultOptions: {
    queries: { retry, networkMode: 'always', refetchOnWindowFocus: false, refetchOnReconnect: false },
    mutations: { networkMode: 'always' },
  },
})
