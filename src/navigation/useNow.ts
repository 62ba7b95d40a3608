import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useState } from 'react'

import { onReturnToApp } from '#/platform/returnToApp'

/** The time when the user came to this screen last, or with it to the app. It doesn't run on meanwhile. */
export function useNow() {
  const [now, setNow] = useState(Date.now)
  useFocusEffect(
    useCallback(() => {
      const update = () => setNow(Date.now())
      update()
      return onReturnToApp(update)
    }, []),
  )
  return now
}
