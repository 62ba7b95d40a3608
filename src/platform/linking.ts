import { Linking } from 'react-native'

/** Rejects when nothing on the device opens the address. */
export async function openURL(url: string) {
  await Linking.openURL(url)
}

export const canOpenURL = async (url: string) => Linking.canOpenURL(url)

/** The link that started the app. */
export const getInitialURL = () => Linking.getInitialURL()

/** Links that reach the running app. Answers how to stop listening. */
export function onURL(listener: (url: string) => void) {
  const subscription = Linking.addEventListener('url', ({ url }) => listener(url))
  return () => subscription.remove()
}
