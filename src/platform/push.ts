import * as Notifications from 'expo-notifications'
import { Platform } from 'react-native'

import { crash } from './crash'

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

/** The device's push token; empty when it has none. */
export async function readPushToken(): Promise<string> {
  try {
    return String((await Notifications.getDevicePushTokenAsync()).data)
  } catch (error) {
    crash.recordError(error)
    return ''
  }
}

/** Subscribes to messages that arrive in the foreground, which the system doesn't show. */
export function onPushMessage(listener: (message: PushMessage) => void) {
  const subscription = Notifications.addNotificationReceivedListener((notification) => {
    if (pushOf(notification)) listener(messageOf(notification))
  })
  return () => subscription.remove()
}

/** Subscribes to taps on notifications, including the one that started the app. Each is reported once. */
export function onPushOpened(listener: (message: PushMessage) => void) {
  let latest: string | undefined
  const open = (response: Notifications.NotificationResponse | null) => {
    const id = response?.notification.request.identifier
    if (!response || id === latest) return
    latest = id
    Notifications.clearLastNotificationResponse()
    listener(messageOf(response.notification))
  }
  const subscription = Notifications.addNotificationResponseReceivedListener(open)
  open(Notifications.getLastNotificationResponse())
  return () => subscription.remove()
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
    const shown = !pushOf(notification)
    return { shouldShowBanner: shown, shouldShowList: shown, shouldPlaySound: shown, shouldSetBadge: false }
  },
})

function pushOf({ request: { trigger } }: Notifications.Notification) {
  return trigger && 'type' in trigger && trigger.type === 'push' ? trigger : undefined
}

/** Messages that don't come through Expo's service have their data beside the content. */
function messageOf(notification: Notifications.Notification): PushMessage {
  const { identifier, content } = notification.request
  const push = pushOf(notification)
  return {
    messageId: identifier,
    notification: { title: content.title ?? '', body: content.body ?? '' },
    data: content.data ?? push?.remoteMessage?.data ?? push?.payload,
  }
}
