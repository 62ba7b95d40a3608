import dayjs from 'dayjs'
import utc from 'dayjs/plugin/utc'

import { type DateValue, dateText } from '#/i18n/dates'
import { isRTL } from '#/platform/direction'

dayjs.extend(utc)

export const formatDate = (date: DateValue) => dateText(date, 'Do [of] MMMM YYYY')

export const formatGeneralDate = (date: DateValue) => dateText(date, isRTL ? 'YYYY/MM/DD' : 'MM/DD/YYYY')

const ARABIC_MONTHS = [
  'يناير',
  'فبراير',
  'مارس',
  'ابريل',
  'مايو',
  'يونيو',
  'يوليو',
  'أغسطس',
  'سبتمبر',
  'أكتوبر',
  'نوفمبر',
  'ديسمبر',
]

/** The hour and the day, by the device's clock: "3 PM 5 March 2024"; empty without a date. */
export function formatSoldOrdersDate(date: string | number | Date | null | undefined) {
  if (date === null || date === undefined || date === '') return ''
  const moment = new Date(date)
  const hour = moment.toLocaleTimeString(isRTL ? 'ar-US' : 'en-US', { hour: 'numeric', hour12: true })
  const month = isRTL
    ? ARABIC_MONTHS[moment.getMonth()]
    : moment.toLocaleDateString('en-US', { month: 'long' })
  return `${hour}${isRTL ? '، ' : ' '}${moment.getDate()} ${month} ${moment.getFullYear()}`
}

/** The time since a date, which the server gives in UTC: in all days, and in the hours of the last one. */
export function currentDateToDays(date: string | number | Date) {
  const hours = dayjs.utc().diff(dayjs.utc(date), 'hour', true)
  return { days: hours / 24, hours: hours % 24 }
}
