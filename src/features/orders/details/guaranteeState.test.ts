/*
 * Checks what a buyer is shown for pairs of a dispute answer and a status, and when a guarantee
 * counts as expired. The flags are reduced to the names of those that are true, so a case reads as
 * one string.
 */
import { guaranteeState, isExpired } from './guaranteeState'

/** What is shown, in one word each. */
const shown = (...of: Parameters<typeof guaranteeState>) =>
  Object.entries(guaranteeState(...of))
    .filter(([, isShown]) => isShown)
    .map(([name]) => name)

// The names come in the order of the keys that guaranteeState returns, so moving a key there
// breaks these strings. An empty answer keeps the badge even after the sale, and offers no
// dispute. A "Yes" turns from raised to rejected once the status means sold.
test.each<[...Parameters<typeof guaranteeState>, string]>([
  ['No', 'to-confirm-availability', 'hasBadge hasHint'],
  ['No', undefined, 'hasBadge hasHint'],
  ['No', 'in-transit', 'hasBadge hasHint canDispute'],
  ['No', 'Lost shipment', 'hasBadge hasHint'],
  ['No', 'item-delivered', 'hasBadge hasHint canDispute'],
  ['No', 'delivered-velmo-product', 'hasBadge hasHint canDispute'],
  ['No', 'payout-to-seller', 'isOver canDispute'],
  ['No', 'transferred', 'isOver'],
  ['No', 'disputed', 'hasBadge isRaised'],
  ['', 'item-delivered', 'hasBadge'],
  ['', 'transferred', 'hasBadge'],
  ['', 'disputed', 'hasBadge isRaised'],
  ['Yes', undefined, 'hasBadge isRaised'],
  ['Yes', 'item-delivered', 'hasBadge isRaised'],
  ['Yes', 'invalid-dispute', 'isRejected'],
  ['Yes', 'payout-to-seller', 'isRejected'],
])('dispute "%s", status %s: %s', (dispute, status, expected) => {
  expect(shown(dispute, status).join(' ')).toBe(expected)
})

test('a guarantee is over a whole day after its end', () => {
  // Ten hours after the end is still within the day of grace, and 48 hours is past it. Without an
  // end nothing expires.
  const end = '2024-05-01T12:00:00.000Z'
  expect(isExpired(end, Date.parse('2024-05-01T22:00:00.000Z'))).toBe(false)
  expect(isExpired(end, Date.parse('2024-05-03T12:00:00.000Z'))).toBe(true)
  expect(isExpired(undefined)).toBe(false)
})
