import { Linking } from 'react-native'

import { asyncRead, asyncWrite, removeKey } from './storage'

/** Rejects when nothing on the device opens the address. */
export async function openURL(url: string) {
  await Linking.openURL(url)
}

export const canOpenURL = async (url: string) => Linking.canOpenURL(url)

/** The link that started the app. The system hands it to each restart of the scripts as well. */
export const getInitialURL = () => Linking.getInitialURL()

const FOLLOWED = 'linkFollowed'

export const rememberLaunchURL = () => asyncWrite(FOLLOWED, true)

/** The link to follow at this start: none when the run before it ended in a restart. */
export async function takeLaunchURL() {
  if (!(await asyncRead(FOLLOWED, false))) return getInitialURL()
  await removeKey(FOLLOWED)
  return null
}

/** Links that reach the running app. Answers how to stop listening. */
export function onURL(listener: (url: string) => void) {
  const subscription = Linking.addEventListener('url', ({ url }) => listener(url))
  return () => subscription.remove()
}
