import { config, RETURN_SCHEME } from '#/platform/config'
import { platformName } from '#/platform/device'

const isIOS = platformName === 'ios'

/** Where Tamara sends the buyer when its checkout is over: to the app's web domain, or on iPhones to the app itself. */
export const RETURN_URL = isIOS ? `${RETURN_SCHEME}://Tamara` : `https://${config.WEB_DOMAIN}`

/** Whether a link that reaches the app is that return, and not one to a product for example. */
export const isReturnLink = (url: string) =>
  url.startsWith(RETURN_URL) && /^\/?([?#]|$)/.test(url.slice(RETURN_URL.length))

/** Whether a provider's page has moved on to the marketplace, and not to a page that merely names it as its end. */
export const isOnWebDomain = (address: string) =>
  /^https?:\/\/([^/?#:]+)/i.exec(address)?.[1]?.toLowerCase() === config.WEB_DOMAIN

/** What an address says that a provider's page moves to; nothing while the checkout goes on. */
export function outcomeOfAddress(address: string): 'finished' | 'canceled' | undefined {
  const isReport = isReturnLink(address) || (!isIOS && address.includes('paymentStatus'))
  if (isReport && address.includes('canceled')) return 'canceled'
  return isReport || isOnWebDomain(address) ? 'finished' : undefined
}
