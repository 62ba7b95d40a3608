/*
 * Runs stateOfBid and endOfBid on one table of cases, with the English texts loaded once before
 * them. A null in the last column means that the reason is not checked in that row.
 */
import type { Bid } from '#/data/records'
import { loadTexts } from '#/i18n/translate'

import { endOfBid, stateOfBid } from './bidState'

beforeAll(() => loadTexts('en'))

const FLAGS = { expired: false, deleted: false, sold: false }

test.each<[Bid['status'] | undefined, Partial<typeof FLAGS> | undefined, string | undefined, RegExp | null]>([
  ['open', {}, 'open', null],
  ['open', undefined, 'open', null],
  ['open', { sold: true }, 'ended', /accepted another offer/],
  ['open', { expired: true }, 'ended', /product has expired/],
  ['open', { deleted: true, sold: true }, 'ended', /deleted by the seller/],
  ['deleted', { deleted: true }, 'ended', /after you deleted the bid/],
  ['expired', { sold: true }, 'ended', /24 hours since your bid/],
  ['accepted', {}, undefined, null],
  [undefined, undefined, undefined, null],
])('a bid that is %p on a product with %p', (status, flags, state, message) => {
  // Flags that are undefined stay undefined, which covers a detail without productStatuses, while
  // {} becomes three flags that are false.
  const detail = { status, productStatuses: flags && { ...FLAGS, ...flags } }
  expect(stateOfBid(detail)).toBe(state)
  if (message) expect(endOfBid(detail)).toMatch(message)
})
