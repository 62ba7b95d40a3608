import { PAYMENT_STATUS } from '#/constants/tables'
import { config } from '#/platform/config'
import { platformName } from '#/platform/device'

const isIOS = platformName === 'ios'

/** Where Tamara sends the buyer when its checkout is over: to the app's web domain, or on iPhones to the app itself. */
export const RETURN_URL = isIOS
  ? `com.${config.WEB_DOMAIN}.payments://Tamara`
  : `https://${config.WEB_DOMAIN}`

/** Whether a link that reaches the app is that return, and not one to a product for example. */
export const isReturnLink = (url: string) =>
  url.startsWith(RETURN_URL) && /^\/?([?#]|$)/.test(url.slice(RETURN_URL.length))

/** What an address says that a provider's page moves to; nothing while the checkout goes on. */
export function outcomeOfAddress(address: string): 'finished' | 'canceled' | undefined {
  const isReport = !isIOS && address.includes('paymentStatus')
  if (isReport && address.includes('canceled')) return 'canceled'
  return isReport || address.includes(config.WEB_DOMAIN) ? 'finished' : undefined
}

/**
 * What the buyer is told of an acknowledged payment. One that is still being checked, or that nobody could ask about,
 * is pending: "Failed" would have them pay again.
 */
export function resultOfPayment(paymentStatus: string | null | undefined, paid: string[]) {
  if (paymentStatus === undefined || paymentStatus === 'Pending') return PAYMENT_STATUS.PENDING
  return paymentStatus && paid.includes(paymentStatus) ? PAYMENT_STATUS.SUCCESS : PAYMENT_STATUS.FAILED
}
