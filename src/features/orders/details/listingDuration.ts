import type { ISODate } from '#/data/records'
import { byLanguage } from '#/i18n/byLanguage'

const DAY = 24 * 3_600_000

const TITLES: Partial<Record<number, [english: string, arabic: string]>> = {
  30: ['1 month', 'شهر'],
  29: ['1 month', 'شهر'],
  14: ['2 weeks', 'أسبوعان'],
  7: ['1 week', 'أسبوع'],
  3: ['3 days', '٣ أيام'],
  1: ['1 day', 'يوم'],
}

/** How long a device was for sale, in one of the lengths that sellers choose from. */
export function listingDuration(from: ISODate | undefined, to: ISODate | undefined) {
  const days = Math.trunc((Date.parse(to ?? '') - Date.parse(from ?? '')) / DAY)
  const title = TITLES[days]
  return title ? byLanguage(...title) : ''
}
