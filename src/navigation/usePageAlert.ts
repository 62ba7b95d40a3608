import { useIsFocused, useRoute } from '@react-navigation/native'
import { useEffect, useRef } from 'react'

import { translate } from '#/i18n/translate'
import { showAlert } from '#/platform/alert'

import { closeWhere } from './navigate'

/** Says once why a page has nothing to show, when it is in front. "OK" closes that page, whatever has opened since. */
export function usePageAlert(text: string | undefined) {
  const { key } = useRoute()
  const isFocused = useIsFocused()
  const isShown = useRef(false)
  useEffect(() => {
    if (text === undefined || !isFocused || isShown.current) return
    isShown.current = true
    showAlert('', text, [{ text: translate('ok'), onPress: () => closeWhere((route) => route.key === key) }])
  }, [text, isFocused, key])
}
