import { useFocusEffect } from '@react-navigation/native'
import { useCallback } from 'react'

import { exitApp, onBackPress } from '#/platform/backButton'

/** Asks the handler first while the screen has focus. It answers true when it has used the press. */
export function useBackButton(handler: () => boolean) {
  useFocusEffect(useCallback(() => onBackPress(handler), [handler]))
}

/** The handler of a screen that nothing lies beneath: the press closes the app. */
export function leaveApp() {
  exitApp()
  return true
}
