import { useFocusEffect } from '@react-navigation/native'
import { useCallback } from 'react'

import { exitApp, onBackPress } from '#/platform/backButton'

/** Calls the handler first while the screen has focus. It returns true when it has handled the press. */
export function useBackButton(handler: () => boolean) {
  useFocusEffect(useCallback(() => onBackPress(handler), [handler]))
}

/** For the first screen of a stack, where the back button leaves the app. */
export function leaveApp() {
  exitApp()
  return true
}
