/*
 * Checks which card a bid gets, which bids are kept as settled, and how the parts of the history
 * open and close one another.
 */
import type { Bid } from '#/data/records'

import { filterBidding, getBiddingType } from './biddingType'
import { toggledSection } from './sections'

/**
 * The product is neither deleted, expired nor sold unless the flags say so; they are spread last
 * and win.
 */
const bid = (status: string, flags: object = {}) => ({
  status,
  productStatuses: { deleted: false, expired: false, sold: false, ...flags } as Bid['productStatuses'],
})

// Having a card and being settled are separate: "rejected" and an entry without fields are kept
// but have no card. Only the "open" bid on an unsold product is left out.
test.each([
  [bid('Accepted', { sold: true }), 'BID_ACCEPTED', true],
  [bid('open', { sold: true }), 'REFUND_COMPLETE:', true],
  [bid('DELETED'), 'REFUND_COMPLETE:', true],
  [bid('rejected'), '', true],
  [bid('open'), '', false],
  [{}, '', true],
])('%p has the card %p', (entry, type, isSettled) => {
  expect(getBiddingType(entry)).toBe(type)
  expect(filterBidding([entry])).toHaveLength(isSettled ? 1 : 0)
})

test('the lists of orders close each other, and the bids close both', () => {
  const closed = { bought: false, sold: false, bids: false }
  // The bids are opened first, to show that opening an order list leaves them open.
  const both = toggledSection(toggledSection(closed, 'bids'), 'bought')
  expect(both).toEqual({ bought: true, sold: false, bids: true })
  expect(toggledSection(both, 'sold')).toEqual({ bought: false, sold: true, bids: true })
  expect(toggledSection(both, 'bids')).toEqual(closed)
})
