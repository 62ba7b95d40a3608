import type { ISODate } from '#/data/records'
import { byLanguage } from '#/i18n/byLanguage'
import { countText } from '#/i18n/countText'

const HOUR = 3_600_000

/** What is left of the guarantee that ends at the given time. */
export function guaranteeLeft(end: ISODate, now = Date.now()) {
  const hours = Math.trunc((Date.parse(end) - now) / HOUR)
  return {
    isExpired: hours < 1,
    /** The day that has begun counts too. */
    days: Math.trunc(hours / 24) + 1,
    canDispute: hours > 1,
  }
}

/** The length of a guarantee in words. */
export const intervalText = (days: number) =>
  days === 1 ? byLanguage('24 hours', '24 ساعة') : countText('days', days)
