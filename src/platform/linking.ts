import { Linking } from 'react-native'

import { asyncRead, asyncWrite, removeKey } from './storage'

/** Rejects when no app on the device opens the URL. */
export async function openURL(url: string) {
  await Linking.openURL(url)
}

/** The link that started the app. The system returns it again after a restart of the scripts. */
export const getInitialURL = () => Linking.getInitialURL()

const FOLLOWED = 'linkFollowed'

export const rememberLaunchURL = () => asyncWrite(FOLLOWED, true)

/** The link to open at this start: null after a restart, whose link has been opened already. */
export async function takeLaunchURL() {
  if (!(await asyncRead(FOLLOWED, false))) return getInitialURL()
  await removeKey(FOLLOWED)
  return null
}

/** Subscribes to links that arrive while the app runs. Returns an unsubscribe function. */
export function onURL(listener: (url: string) => void) {
  const subscription = Linking.addEventListener('url', ({ url }) => listener(url))
  return () => subscription.remove()
}
