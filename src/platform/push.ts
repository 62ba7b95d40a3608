import * as Notifications from 'expo-notifications'
import { Platform } from 'react-native'

import { crash } from './crash'
import { sdk } from './sdk'

export type PushMessage = {
  messageId?: string
  notification?: { title?: string; body?: string }
  data?: { type?: string; id?: string }
}

const CHANNEL = { id: 'Velmo', name: 'Velmo App' }

/** Asks for the notification permission. Returns whether it was granted. */
export async function requestPushPermission(): Promise<boolean> {
  try {
    const { granted, ios } = await Notifications.requestPermissionsAsync()
    return granted || ios?.status === Notifications.IosAuthorizationStatus.PROVISIONAL
  } catch (error) {
    crash.recordError(error)
    return false
  }
}

/** The token under which the push service knows this device; empty when it has none. */
export async function readPushToken(): Promise<string> {
  const service = sdk.messaging
  if (!service) return ''
  try {
    return await service.getToken(service.getMessaging())
  } catch (error) {
    crash.recordError(error)
    return ''
  }
}

/** The token that the phone's own system gives, which on iPhones is another one. */
export async function readDeviceToken(): Promise<string> {
  try {
    return String((await Notifications.getDevicePushTokenAsync()).data)
  } catch (error) {
    crash.recordError(error)
    return ''
  }
}

/** Subscribes to messages that arrive in the foreground, which the system doesn't show. */
export function onPushMessage(listener: (message: PushMessage) => void) {
  const service = sdk.messaging
  return service?.onMessage(service.getMessaging(), listener) ?? (() => {})
}

/** Subscribes to taps on notifications, including the one that started the app. Each is reported once. */
export function onPushOpened(listener: (message: PushMessage) => void) {
  const service = sdk.messaging
  if (service) {
    const start = service.getInitialNotification(service.getMessaging())
    start.then((message) => message && listener(message)).catch(crash.recordError)
  }
  const stopPushed = service?.onNotificationOpenedApp(service.getMessaging(), listener)

  let latest: string | undefined
  const open = (response: Notifications.NotificationResponse | null) => {
    const id = response?.notification.request.identifier
    if (!response || id === latest || !isOwn(response.notification)) return
    latest = id
    Notifications.clearLastNotificationResponse()
    const { title, body, data } = response.notification.request.content
    listener({ messageId: id, notification: { title: title ?? '', body: body ?? '' }, data })
  }
  const shown = Notifications.addNotificationResponseReceivedListener(open)
  open(Notifications.getLastNotificationResponse())

  return () => {
    stopPushed?.()
    shown.remove()
  }
}

/** Shows the message as a local notification. */
export async function showNotification({ messageId, notification, data }: PushMessage) {
  try {
    if (Platform.OS === 'android') {
      await Notifications.setNotificationChannelAsync(CHANNEL.id, {
        name: CHANNEL.name,
        importance: Notifications.AndroidImportance.HIGH,
      })
    }
    await Notifications.scheduleNotificationAsync({
      identifier: messageId,
      content: { title: notification?.title, body: notification?.body, data },
      trigger: { channelId: CHANNEL.id },
    })
  } catch (error) {
    crash.recordError(error)
  }
}

Notifications.setNotificationHandler({
  async handleNotification(notification) {
    const shown = isOwn(notification)
    return { shouldShowBanner: shown, shouldShowList: shown, shouldPlaySound: shown, shouldSetBadge: false }
  },
})

/** Shown by the app itself, not by the push service, which reports its own messages and the taps on them. */
function isOwn({ request: { trigger } }: Notifications.Notification) {
  return !(trigger && 'type' in trigger && trigger.type === 'push')
}
