import AsyncStorage from '@react-native-async-storage/async-storage'
import { act, render, waitFor } from '@testing-library/react-native'
import { Linking } from 'react-native'

import { Root } from '#/app/shell/Root'
import { queryClient } from '#/data/queryClient'
import { navigationRef } from '#/navigation/navigate'

const listeners = new Set<(event: { url: string }) => void>()

/** A link reaches the running app. */
export const openLink = (url: string) => act(async () => listeners.forEach((listen) => listen({ url })))

jest.mocked(Linking.openURL).mockImplementation(async (url) => {
  if (url.startsWith('velmo://')) await openLink(url)
})
jest.mocked(Linking.addEventListener).mockImplementation(((
  _event: 'url',
  listen: (event: { url: string }) => void,
) => {
  listeners.add(listen)
  return { remove: () => listeners.delete(listen) }
}) as unknown as typeof Linking.addEventListener)

type Start = { link?: string; isKnownUser?: boolean }

afterEach(() => queryClient.clear())

/** Lets a read fail at once, and not after three more attempts. */
export const failAtOnce = () => queryClient.setDefaultOptions({ queries: { retry: false } })

/** Starts the whole app in English, as the device has it stored. */
export async function openApp({ link, isKnownUser = true }: Start = {}) {
  await AsyncStorage.setItem('selectedLocale', '"en"')
  if (isKnownUser) await AsyncStorage.setItem('notFirstTimeUser', 'true')
  jest.mocked(Linking.getInitialURL).mockResolvedValue(link ?? null)
  const app = render(<Root />)
  // Much of the app moves by itself, beside what a test waits for.
  Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false })
  // The first start also compiles the screens that it shows, unless Jest has them in its cache.
  await waitFor(() => expect(navigationRef.isReady()).toBe(true), { timeout: 60_000 })
  return app
}

export const currentRoute = () => navigationRef.getCurrentRoute()

type State = { index?: number; routes: readonly Route[] }
type Route = { name: string; params?: object; state?: State }

/** The focused routes, from the stack's to the innermost. */
export function routePath() {
  const path: Route[] = []
  let state: State | undefined = navigationRef.getRootState()
  while (state) {
    const route: Route = state.routes[state.index ?? 0]!
    path.push(route)
    state = route.state
  }
  return path
}
