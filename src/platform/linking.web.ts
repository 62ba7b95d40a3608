import { config } from './config'

const APP_SCHEME = 'velmo://'
const OPENABLE = /^(https?|mailto|tel|sms):/i

const { pathname, search } = window.location

/** The page's own address is treated as a link to the web domain, which opens the app on a phone. */
const initialURL = pathname === '/' && !search ? null : `https://${config.WEB_DOMAIN}${pathname}${search}`

const listeners = new Set<(url: string) => void>()
const follow = (url: string) => listeners.forEach((listener) => listener(url))

const marketplace = new URL(config.DEFAULT_URL).origin

// A tab can't open a link to the app, as a phone's browser does. Pages of the marketplace send it here instead.
window.addEventListener('message', ({ origin, data }) => {
  const address: unknown = data?.address
  if (origin === marketplace && typeof address === 'string' && address.startsWith(APP_SCHEME)) follow(address)
})

export async function openURL(url: string) {
  if (!url.startsWith(APP_SCHEME) && !OPENABLE.test(url)) throw new Error('Nothing opens this address')
  if (url.startsWith(APP_SCHEME)) setTimeout(() => follow(url))
  // Every other page is cut off from the app that opened it.
  else if (new URL(url).origin !== marketplace) window.open(url, '_blank', 'noopener')
  else if (!window.open(url, '_blank')) throw new Error('The browser opened no tab')
}

export const getInitialURL = async () => initialURL
export const takeLaunchURL = getInitialURL

export function onURL(listener: (url: string) => void) {
  listeners.add(listener)
  return () => {
    listeners.delete(listener)
  }
}
