import { QueryClient } from '@tanstack/react-query'

/**
 * What the screens have read from the server, for this launch. Failed reads are repeated, also those ahead of
 * their screen; a browser must not read all anew by itself.
 */
export const queryClient = new QueryClient({
  defaultOptions: { queries: { retry: 3, refetchOnWindowFocus: false, refetchOnReconnect: false } },
})
