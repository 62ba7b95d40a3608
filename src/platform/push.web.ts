/*
 * Polls the marketplace for messages sent to a random token that local storage keeps for this
 * browser, and hands new ones to the listener of `onPushMessage`. A message given to
 * `showNotification` becomes a button on the page, and a click on it passes the message to the
 * listeners that `onPushOpened` has put into `openListeners`.
 */
import { config } from './config'
import type { PushMessage } from './push'

/** There is no push service in the browser: it polls the local marketplace for messages to this "device". */
const PAUSE = 2000

const KEY = 'pushToken'

type Sent = PushMessage & { id: number }

const openListeners = new Set<(message: PushMessage) => void>()

export const requestPushPermission = async () => true

export async function readPushToken(): Promise<string> {
  const token = localStorage.getItem(KEY) ?? `browser-${Math.random().toString(36).slice(2)}`
  localStorage.setItem(KEY, token)
  return token
}

export const readDeviceToken = readPushToken

export function onPushMessage(listener: (message: PushMessage) => void) {
  let isListening = true
  // The id of the last message in the newest successful answer. If the first answer holds ids 3
  // and 4, neither is delivered and this becomes 4; an answer with 3, 4 and 5 then delivers only
  // 5. An empty first answer sets 0, so that a later id 1 is delivered.
  let latest: number | undefined

  async function ask() {
    const sent = await readSent()
    // The listener may have been stopped while the request was under way. Returning here also ends
    // the loop, as no further timeout is set.
    if (!isListening) return
    // Messages from before the app opened don't count as received in the foreground.
    const known = latest ?? Infinity
    sent
      ?.filter(({ id }) => id > known)
      .forEach(({ id, ...message }) => listener({ messageId: `${id}`, ...message }))
    // A failed request leaves this as it was, so messages sent meanwhile are still delivered
    // later. Taking the last entry relies on ids in ascending order.
    if (sent) latest = sent.at(-1)?.id ?? 0
    // Set only after an answer has been handled, so that two requests of one listener never
    // overlap.
    setTimeout(ask, PAUSE)
  }
  void ask()
  return () => {
    isListening = false
  }
}

async function readSent(): Promise<Sent[] | undefined> {
  try {
    const reply = await fetch(`${config.DEFAULT_URL}controls/push?token=${await readPushToken()}`)
    // The inner `await` keeps a body that isn't JSON inside this `try`; without it the rejection
    // would pass the `catch` and end the polling.
    return reply.ok ? await reply.json() : undefined
  } catch {
    return undefined
  }
}

export function onPushOpened(listener: (message: PushMessage) => void) {
  openListeners.add(listener)
  return () => void openListeners.delete(listener)
}

/** A banner at the top of the page, like a phone's. */
export async function showNotification(message: PushMessage) {
  const bar = document.createElement('button')
  const title = document.createElement('b')
  title.textContent = message.notification?.title ?? ''
  bar.append(title, document.createElement('br'), message.notification?.body ?? '')
  bar.style.cssText = `position: fixed; inset: 12px 12px auto; z-index: 9999; max-width: 406px; margin: 0 auto;
    padding: 14px 18px; border: 0; border-radius: 20px; background: #fff; color: #1b1b1f; text-align: start;
    font: 14px/20px 'IBMPlexSansArabic-Regular', sans-serif; box-shadow: 0 4px 24px rgb(0 0 0 / 25%)`
  bar.onclick = () => {
    bar.remove()
    openListeners.forEach((open) => open(message))
  }
  document.body.append(bar)
  setTimeout(() => bar.remove(), 6000)
}
