import { useSyncExternalStore } from 'react'
import { AppState } from 'react-native'

/** Calls the listener each time that the user comes back to the app. Answers how to stop listening. */
export function onReturnToApp(listener: () => unknown) {
  const subscription = AppState.addEventListener('change', (state) => {
    if (state === 'active') listener()
  })
  return () => subscription.remove()
}

export const isInBackground = () => AppState.currentState === 'background'

function onChange(listener: () => void) {
  const subscription = AppState.addEventListener('change', listener)
  return () => subscription.remove()
}

export const useIsInBackground = () => useSyncExternalStore(onChange, isInBackground)
