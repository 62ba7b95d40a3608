/*
 * Checks timeLeft and isBidExpired against one fixed moment, so the results don't depend on the
 * clock.
 */
import { isBidExpired, timeLeft } from './timeLeft'

const NOW = Date.parse('2026-03-01T10:00:00.000Z')

test.each([
  ['2026-03-01T11:02:03.500Z', [1, 2, 3], false],
  ['2026-03-02T16:00:00.000Z', [30, 0, 0], false],
  ['2026-03-01T09:59:59.000Z', [0, 0, 0], true],
  ['soon', [0, 0, 0], false],
  [undefined, [0, 0, 0], false],
])('a bid that ends at %p', (expiresAt, left, isExpired) => {
  // Relies on timeLeft building its record in this order: hours, minutes, seconds.
  expect(Object.values(timeLeft(expiresAt, NOW))).toEqual(left)
  expect(isBidExpired(expiresAt, NOW)).toBe(isExpired)
})
