import { QueryClient } from '@tanstack/react-query'

/** What the screens have read from the server, for this launch. A browser would read it anew by itself. */
export const queryClient = new QueryClient({
  defaultOptions: { queries: { refetchOnWindowFocus: false, refetchOnReconnect: false } },
})
