import { loadTexts } from '#/i18n/translate'
import * as direction from '#/platform/direction'

import { currentDateToDays, formatDate, formatGeneralDate, formatSoldOrdersDate } from './dates'

jest.mock('#/platform/direction', () => ({ __esModule: true, isRTL: false }))

function runIn(language: 'ar' | 'en') {
  loadTexts(language)
  jest.replaceProperty(direction, 'isRTL', language === 'ar')
}

test('dates follow the language', () => {
  const day = new Date(2024, 3, 5, 15, 15)

  runIn('en')
  expect(formatDate(day)).toBe('5th of April 2024')
  expect(formatGeneralDate(day)).toBe('04/05/2024')
  expect(formatSoldOrdersDate(day)).toMatch(/^3\sPM 5 April 2024$/)
  expect(formatSoldOrdersDate(null)).toBe('')

  runIn('ar')
  expect(formatGeneralDate(day)).toBe('2024/04/05')
  expect(formatSoldOrdersDate(day)).toMatch(/^[3٣]\sم، 5 ابريل 2024$/)
})

test('the time since a date, which is UTC wherever the device is', () => {
  jest.useFakeTimers({ now: Date.UTC(2024, 4, 2, 18) })
  expect(currentDateToDays('2024-05-01T12:00:00.000Z')).toEqual({ days: 1.25, hours: 6 })
  expect(currentDateToDays('2024-05-01T12:00:00')).toEqual({ days: 1.25, hours: 6 })
  expect(currentDateToDays('2024-05-02T19:00:00.000Z').hours).toBe(-1)
  jest.useRealTimers()
})
