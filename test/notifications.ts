/** A device that allows notifications, in place of the push service. A test sends them and taps on them. */
type Content = { title?: string; body?: string; data?: object }
type Trigger = { type?: 'push'; remoteMessage?: { data?: object } }
type Notification = { request: { identifier: string; content: Content; trigger: Trigger } }

const received = new Set<(notification: Notification) => void>()
const tapped = new Set<(response: { notification: Notification }) => void>()
const shown: Notification[] = []

const subscribe =
  <Listener>(listeners: Set<Listener>) =>
  (listener: Listener) => {
    listeners.add(listener)
    return { remove: () => listeners.delete(listener) }
  }

export const AndroidImportance = { HIGH: 6 }
export const IosAuthorizationStatus = { PROVISIONAL: 3 }

export const setNotificationHandler = () => {}
export const requestPermissionsAsync = async () => ({ granted: true })
export const getDevicePushTokenAsync = async () => ({ type: 'android', data: 'device-token' })
export const addNotificationReceivedListener = subscribe(received)
export const addNotificationResponseReceivedListener = subscribe(tapped)
export const getLastNotificationResponse = () => null
export const clearLastNotificationResponse = () => {}
export const setNotificationChannelAsync = async () => null

export async function scheduleNotificationAsync({
  identifier = '',
  content,
}: {
  identifier?: string
  content: Content
}) {
  shown.push({ request: { identifier, content, trigger: {} } })
  return identifier
}

/** A push message reaches the running app. */
export function push(identifier: string, { data, ...content }: Content) {
  const trigger: Trigger = { type: 'push', remoteMessage: { data } }
  received.forEach((listen) => listen({ request: { identifier, content, trigger } }))
}

/** The user taps on what the app has shown last. */
export function tapNotification() {
  const notification = shown.pop()
  if (!notification) throw new Error('No notification is shown.')
  tapped.forEach((listen) => listen({ notification }))
  return notification.request.content
}
