import { useEffect } from 'react'

import { crash } from '#/platform/crash'
import { openURL } from '#/platform/linking'
import { onPushMessage, onPushOpened, type PushMessage, showNotification } from '#/platform/push'

/** A tapped notification comes back as a link to the app. One that names nothing brings the app forward. */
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
