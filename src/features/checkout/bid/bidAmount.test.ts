/*
 * Pins the first offer and the steps after it with literal amounts, so a changed lead or step
 * makes these tests fail.
 */
import { decreaseBid, firstBid, increaseBid } from './bidAmount'

// The last two columns are the highest bid and the expected offer. With 500, the usual 750 would
// pass a new price of 700, so 550 is expected.
test.each([
  ['below the price of a new one', { sell_price: 400, varients: { current_price: 800 } }, 500, 750],
  ['where that would pass a new one', { sell_price: 400, varients: { current_price: 700 } }, 500, 550],
  ['where no new one has a price', { sell_price: 400 }, 500, 750],
  ['as the first', { sell_price: 400 }, 0, 400],
  ['that was accepted', { sell_price: 400, bid_price: 620 }, 500, 620],
  ['when none was accepted', { sell_price: 400, bid_price: 0 }, 500, 750],
])('a bid %s', (_, product, highestBid, bid) => {
  expect(firstBid(product, highestBid)).toBe(bid)
})

test('goes up and down by 50, never below the starting price', () => {
  expect(increaseBid(400)).toBe(450)
  expect(decreaseBid(450, { sell_price: 400 })).toBe(400)
  expect(decreaseBid(400, { sell_price: 400 })).toBe(400)
  expect(decreaseBid(440, { sell_price: 400 })).toBe(440)
})
