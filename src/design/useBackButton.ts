import { useFocusEffect } from '@react-navigation/native'
import { useCallback } from 'react'

import { onBackPress } from '#/platform/backButton'

/** Asks the handler first while the screen has focus. It answers true when it has used the press. */
export function useBackButton(handler: () => boolean) {
  useFocusEffect(useCallback(() => onBackPress(handler), [handler]))
}
