import { useEffect } from 'react'

import { crash } from '#/platform/crash'
import { openURL } from '#/platform/linking'
import { onPushMessage, onPushOpened, type PushMessage, showNotification } from '#/platform/push'

/** Opens a tapped notification as a link to the app. Without a type or id it only brings the app to the front. */
const openNotification = ({ data }: PushMessage) =>
  openURL(`velmo://${data?.type && data.id ? `${data.type}/${encodeURIComponent(data.id)}` : ''}`).catch(
    crash.recordError,
  )

export function usePushMessages() {
  useEffect(() => {
    const stopShowing = onPushMessage(showNotification)
    const stopOpening = onPushOpened(openNotification)
    return () => {
      stopShowing()
      stopOpening()
    }
  }, [])
}
