import { loadTexts } from '#/i18n/translate'

import { timeSinceSale } from './sold'

test.each([
  [-1, ''],
  [0.4, ''],
  [5.2, '5 Hour ago'],
  [23.6, '1 Day ago'],
  [62.4, '2 Day 14 Hour ago'],
  [66, '2 Day 18 Hour ago'],
])('a sale %d hours ago was "%s"', (hours, text) => {
  loadTexts('en')
  expect(timeSinceSale(new Date(Date.now() - hours * 3_600_000).toISOString())).toBe(text)
})
