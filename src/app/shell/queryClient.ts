import { QueryClient } from '@tanstack/react-query'

import { ApiError } from '#/data/http'

/** A refusal stays one, so only a read without an answer is repeated. */
const retry = (failures: number, error: Error) =>
  failures < 3 && !(error instanceof ApiError && error.reason !== undefined)

/** What the screens have read from the server, for this launch. A browser must not read all anew by itself. */
export const queryClient = new QueryClient({
  defaultOptions: { queries: { retry, refetchOnWindowFocus: false, refetchOnReconnect: false } },
})
