/*
 * Checks how the time left of a guarantee is rounded and how its length is worded.
 */
import { loadTexts } from '#/i18n/translate'

import { guaranteeLeft, intervalText } from './guaranteeTime'

const NOW = Date.parse('2026-03-01T10:00:00.000Z')

// Hours are cut to whole ones first: 1.5 becomes 1, not expired but too late to dispute. 47 hours
// hold one full day, plus the begun one, so 2.
test.each([
  [-5, { isExpired: true }],
  [0.5, { isExpired: true, canDispute: false }],
  [1.5, { isExpired: false, days: 1, canDispute: false }],
  [2, { isExpired: false, days: 1, canDispute: true }],
  [10, { days: 1 }],
  [47, { days: 2 }],
  [48, { days: 3 }],
])('%p hours before the guarantee ends', (hours, expected) => {
  const end = new Date(NOW + hours * 3_600_000).toISOString()
  expect(guaranteeLeft(end, NOW)).toMatchObject(expected)
})

test('a guarantee of one day is told in hours', () => {
  loadTexts('en')
  expect([1, 7].map(intervalText)).toEqual(['24 hours', '7 days'])
})
