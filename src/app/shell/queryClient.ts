import { QueryClient } from '@tanstack/react-query'

/** What the screens have read from the server, for this launch. */
export const queryClient = new QueryClient()
