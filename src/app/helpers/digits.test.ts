import { toEnglishNumber } from './digits'
import { toEnglishNumberInBinds } from '../older/bidDigits'

test.each([
  ['١٢٣٤', '1234', '1234'],
  ['٠٩', '09', '09'],
  ['۰۱۲۳۴۵۶۷۸۹', '0123456789', '0123456789'],
  ['1,250.50', '125050', '1.250.50'],
  ['١٢٫٥', '125', '12.5'],
  ['1,5', '15', '1.5'],
])('%s is typed as the number %s, as a bid %s', (typed, number, bid) => {
  expect(toEnglishNumber(typed)).toBe(number)
  expect(toEnglishNumberInBinds(typed)).toBe(bid)
})

test('no text gives no number', () => {
  expect(toEnglishNumber(undefined)).toBeUndefined()
  expect(toEnglishNumber(null)).toBeUndefined()
  expect(toEnglishNumberInBinds(undefined)).toBeUndefined()
})
