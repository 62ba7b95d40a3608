import { config } from './config'

const APP_SCHEME = 'velmo://'
const OPENABLE = /^(https?|mailto|tel|sms):/i

const { pathname, search } = window.location

/** The page's address stands for the web domain, whose links open the app on a phone. */
const initialURL = pathname === '/' && !search ? null : `https://${config.WEB_DOMAIN}${pathname}${search}`

const listeners = new Set<(url: string) => void>()

export const canOpenURL = async (url: string) => url.startsWith(APP_SCHEME) || OPENABLE.test(url)

export async function openURL(url: string) {
  if (!(await canOpenURL(url))) throw new Error('Nothing opens this address')
  if (url.startsWith(APP_SCHEME)) setTimeout(() => listeners.forEach((listener) => listener(url)))
  else window.open(url, '_blank', 'noopener')
}

export const getInitialURL = async () => initialURL
export const takeLaunchURL = getInitialURL

export function onURL(listener: (url: string) => void) {
  listeners.add(listener)
  return () => {
    listeners.delete(listener)
  }
}
