import { useIsFocused, useRoute } from '@react-navigation/native'
import { useEffect } from 'react'

import { translate } from '#/i18n/translate'
import { showAlert } from '#/platform/alert'

import { closeWhere } from './navigate'

/** Says why a page has nothing to show, while it is in front. The answer closes that page, whatever has opened since. */
export function usePageAlert(text: string | undefined) {
  const { key } = useRoute()
  const shown = useIsFocused() ? text : undefined
  useEffect(() => {
    if (shown === undefined) return
    const onPress = () => closeWhere((route) => route.key === key)
    return showAlert('', shown, [{ text: translate('ok'), onPress }])
  }, [shown, key])
}
