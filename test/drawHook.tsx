import { QueryClient, QueryClientProvider } from '@tanstack/react-query'
import { renderHook } from '@testing-library/react-native'
import type { PropsWithChildren } from 'react'
import { Provider } from 'react-redux'

import { createAppStore } from '#/data/store'

/** Runs a hook as a screen does, with a store and a query cache of its own. */
export function drawHook<Result>(hook: () => Result) {
  const store = createAppStore()
  const client = new QueryClient({
    defaultOptions: { queries: { retry: false, gcTime: Infinity }, mutations: { gcTime: Infinity } },
  })
  const wrapper = ({ children }: PropsWithChildren) => (
    <Provider store={store}>
      <QueryClientProvider client={client}>{children}</QueryClientProvider>
    </Provider>
  )
  return { store, ...renderHook(hook, { wrapper }) }
}
