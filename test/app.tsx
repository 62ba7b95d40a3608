import AsyncStorage from '@react-native-async-storage/async-storage'
import { act, render, waitFor } from '@testing-library/react-native'
import { Linking } from 'react-native'

import { Root } from '#/app/shell/Root'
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

/** Starts the whole app in English, as the device has it stored. */
export async function openApp({ link, isKnownUser = true }: Start = {}) {
  await AsyncStorage.setItem('selectedLocale', '"en"')
  if (isKnownUser) await AsyncStorage.setItem('notFirstTimeUser', 'true')
  jest.mocked(Linking.getInitialURL).mockResolvedValue(link ?? null)
  const app = render(<Root />)
  await waitFor(() => expect(navigationRef.isReady()).toBe(true), { timeout: 10_000 })
  return app
}

export const currentRoute = () => navigationRef.getCurrentRoute()
