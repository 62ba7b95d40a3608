import type { PushMessage } from '#/platform/push'

/** A device that allows notifications, and the push service. A test sends messages and taps on what is shown. */
type Content = PushMessage['notification'] & { data?: object }
type Notification = { request: { identifier: string; content: Content; trigger: null } }

const received = new Set<(message: PushMessage) => void>()
const tapped = new Set<(response: { notification: Notification }) => void>()
const shown: Notification[] = []

export const AndroidImportance = { HIGH: 6 }
export const IosAuthorizationStatus = { PROVISIONAL: 3 }

export const setNotificationHandler = () => {}
export const requestPermissionsAsync = async () => ({ granted: true })
export const getDevicePushTokenAsync = async () => ({ type: 'android', data: 'device-token' })
export const getLastNotificationResponse = () => null
export const setNotificationChannelAsync = async () => null

export function addNotificationResponseReceivedListener(
  listener: (response: { notification: Notification }) => void,
) {
  tapped.add(listener)
  return { remove: () => tapped.delete(listener) }
}

export async function scheduleNotificationAsync({
  identifier = '',
  content,
}: {
  identifier?: string
  content: Content
}) {
  shown.push({ request: { identifier, content, trigger: null } })
  return identifier
}

/** Stands for the push service's package. */
export const messaging = {
  getMessaging: () => ({}),
  getToken: async () => 'push-token',
  getInitialNotification: async () => null,
  onNotificationOpenedApp: () => () => {},
  onMessage(_service: object, listener: (message: PushMessage) => void) {
    received.add(listener)
    return () => received.delete(listener)
  },
}

/** A push message reaches the running app. */
export const push = (message: PushMessage) => received.forEach((listen) => listen(message))

/** The user taps on what the app has shown last. */
export function tapNotification() {
  const notification = shown.pop()
  if (!notification) throw new Error('No notification is shown.')
  tapped.forEach((listen) => listen({ notification }))
  return notification.request.content
}
