import * as Notifications from 'expo-notifications'
import { Platform } from 'react-native'

import { crash } from './crash'
import { quietly } from './quietly'
import { sdk } from './sdk'
import { asyncRead, asyncWrite } from './storage'

export type PushMessage = {
  messageId?: string
  notification?: { title?: string; body?: string }
  data?: { type?: string; id?: string }
}

const CHANNEL = { id: 'Velmo', name: 'Velmo App' }

/** Where the ids of the latest opened notifications are stored. */
const OPENED = 'openedNotifications'
const OPENED_KEPT = 20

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
export const onPushMessage = (listener: (message: PushMessage) => void) =>
  subscribe(({ getMessaging, onMessage }) => onMessage(getMessaging(), listener))

/**
 * Subscribes to taps on notifications, including the one that started the app. Each is reported once, although
 * iPhones tell of that one twice, and both systems tell of it again after a restart of the scripts.
 */
export function onPushOpened(listener: (message: PushMessage) => void) {
  const reading = asyncRead<string[]>(OPENED, [])

  async function open(message: PushMessage) {
    const opened = await reading
    if (message.messageId) {
      if (opened.includes(message.messageId)) return
      opened.push(message.messageId)
      void asyncWrite(OPENED, opened.slice(-OPENED_KEPT))
    }
    listener(message)
  }

  const stopPushed = subscribe(({ getMessaging, getInitialNotification, onNotificationOpenedApp }) => {
    const service = getMessaging()
    getInitialNotification(service)
      .then((message) => message && open(message))
      .catch(crash.recordError)
    return onNotificationOpenedApp(service, open)
  })

  function openShown(response: Notifications.NotificationResponse | null) {
    if (!response || !isOwn(response.notification)) return
    const { identifier, content } = response.notification.request
    const { title, body, data } = content
    void open({ messageId: identifier, notification: { title: title ?? '', body: body ?? '' }, data })
  }
  const shown = Notifications.addNotificationResponseReceivedListener(openShown)
  openShown(Notifications.getLastNotificationResponse())

  return () => {
    stopPushed()
    shown.remove()
  }
}

/** Subscribes to the push service, where the build has it. */
function subscribe(start: (service: NonNullable<typeof sdk.messaging>) => () => void) {
  let stop = () => {}
  void quietly(() => {
    if (sdk.messaging) stop = start(sdk.messaging)
  }, crash.recordError)
  return () => stop()
}

/** Shows the message as a local notification, unless it has nothing to say to the user. */
export async function showNotification({ messageId, notification, data }: PushMessage) {
  if (!notification?.title && !notification?.body) return
  try {
    if (Platform.OS === 'android') {
      await Notifications.setNotificationChannelAsync(CHANNEL.id, {
        name: CHANNEL.name,
        importance: Notifications.AndroidImportance.HIGH,
      })
    }
    await Notifications.scheduleNotificationAsync({
      identifier: messageId,
      content: { title: notification.title, body: notification.body, data },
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
