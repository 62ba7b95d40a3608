import { useIsFocused } from '@react-navigation/native'

import { useIsInBackground } from '#/platform/returnToApp'

/**
 * Whether the user sees this screen. Queries enabled by it are read again on each return to the screen, or with it to the
 * app.
 */
export function useIsOnScreen() {
  const isAway = useIsInBackground()
  return useIsFocused() && !isAway
}
