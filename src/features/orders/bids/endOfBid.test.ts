/*
 * Checks which English reason endOfBid gives for a bid's status and its product's flags, above all
 * when two reasons apply at once.
 */
import type { Bid } from '#/data/records'
import { loadTexts } from '#/i18n/translate'

import { endOfBid } from './endOfBid'

test.each<[Bid['status'], Partial<Bid['productStatuses']>, RegExp]>([
  ['open', { sold: true }, /accepted another offer/],
  ['open', { expired: true }, /product has expired/],
  ['open', { deleted: true, sold: true }, /deleted by the seller/],
  ['deleted', { deleted: true }, /after you deleted the bid/],
  ['expired', { sold: true }, /24 hours since your bid/],
])('a bid that is %s on a product with %j', (status, flags, reason) => {
  loadTexts('en')
  // A row names just the flags that are true; the others stay false.
  const productStatuses = { expired: false, deleted: false, sold: false, ...flags }
  expect(endOfBid({ status, productStatuses })).toMatch(reason)
})
