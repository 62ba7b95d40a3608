import { BackHandler } from 'react-native'

/** Calls the latest handler first, until one returns true. Returns a function that removes the handler. */
export function onBackPress(handler: () => boolean) {
  const subscription = BackHandler.addEventListener('hardwareBackPress', handler)
  return () => subscription.remove()
}

export const exitApp = () => BackHandler.exitApp()
