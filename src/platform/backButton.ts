import { BackHandler } from 'react-native'

/** The latest handler is asked first; the one that answers true has used the press. Answers how to stop. */
export function onBackPress(handler: () => boolean) {
  const subscription = BackHandler.addEventListener('hardwareBackPress', handler)
  return () => subscription.remove()
}

export const exitApp = () => BackHandler.exitApp()
