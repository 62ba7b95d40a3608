import dayjs from 'dayjs'
import advancedFormat from 'dayjs/plugin/advancedFormat'
import updateLocale from 'dayjs/plugin/updateLocale'

import 'dayjs/locale/ar'

import { language, type Language } from './translate'

dayjs.extend(advancedFormat)
dayjs.extend(updateLocale)
// The library's own Arabic takes noon for midnight.
dayjs.updateLocale('ar', { meridiem: (hour: number) => (hour < 12 ? 'ص' : 'م') })

export type DateValue = string | number | Date | null | undefined

/** Formats a date by a pattern such as "DD MMMM YYYY". An invalid date gives an empty text. */
export function dateText(date: DateValue, pattern: string, locale: Language = language()) {
  const day = dayjs(date ?? null)
  if (!day.isValid()) return ''
  return day.locale(locale).format(locale === 'ar' ? pattern.replace('[of] ', '').replace(',', '،') : pattern)
}
