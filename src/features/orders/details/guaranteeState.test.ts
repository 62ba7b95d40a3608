import { guaranteeState, isExpired } from './guaranteeState'

/** What is shown, in one word each. */
const shown = (...of: Parameters<typeof guaranteeState>) =>
  Object.entries(guaranteeState(...of))
    .filter(([, isShown]) => isShown)
    .map(([name]) => name)

test.each<[Parameters<typeof guaranteeState>, string[]]>([
  [
    ['No', 'item-delivered'],
    ['hasBadge', 'hasHint', 'canDispute'],
  ],
  [
    ['No', 'in-transit'],
    ['hasBadge', 'hasHint', 'canDispute'],
  ],
  [
    ['No', 'delivered-velmo-product'],
    ['hasBadge', 'hasHint', 'canDispute'],
  ],
  [
    ['No', 'payout-to-seller'],
    ['isOver', 'canDispute'],
  ],
  [['No', 'transferred'], ['isOver']],
  [
    ['No', 'disputed'],
    ['hasBadge', 'hasHint', 'isRaised'],
  ],
  [
    ['No', 'to-confirm-availability'],
    ['hasBadge', 'hasHint'],
  ],
  [
    ['No', undefined],
    ['hasBadge', 'hasHint'],
  ],
  [
    ['Yes', 'item-delivered'],
    ['hasBadge', 'isRaised'],
  ],
  [
    ['Yes', 'transferred'],
    ['hasBadge', 'isRaised'],
  ],
  [[undefined, 'item-delivered'], ['hasBadge']],
  [
    [undefined, 'disputed'],
    ['hasBadge', 'isRaised'],
  ],
])('dispute and status %j', (order, expected) => expect(shown(...order)).toEqual(expected))

test('a guarantee is over a whole day after its end', () => {
  const end = '2024-05-01T12:00:00.000Z'
  expect(isExpired(end, Date.parse('2024-05-01T22:00:00.000Z'))).toBe(false)
  expect(isExpired(end, Date.parse('2024-05-03T12:00:00.000Z'))).toBe(true)
  expect(isExpired(undefined)).toBe(false)
})
