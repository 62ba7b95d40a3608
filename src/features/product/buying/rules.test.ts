/*
 * Checks the rules for cards, bars and the highest bid as plain functions, without a screen or a
 * marketplace. Each table lists a situation, its input and the expected result, and the helpers
 * fill in whatever a row doesn't mention.
 */
import type { Bid, Product } from '#/data/records'

import { bidCardOf, isVisibleBid } from './bidCard'
import { buyingBarOf } from './buyingBar'
import { latestBid } from './latestBid'

/**
 * Far from today on either side, so the day of the run doesn't matter.
 */
const AHEAD = '2999-01-01T00:00:00.000Z'
const PAST = '2020-01-01T00:00:00.000Z'

type Entry = Pick<Bid, 'status' | 'isAuthorizedTransaction' | 'expiresAt'>
/**
 * Paid and not yet due unless a row says otherwise.
 */
const bid = (status: Bid['status'], isPaid = true, expiresAt = AHEAD): Entry => ({
  status,
  isAuthorizedTransaction: isPaid,
  expiresAt,
})

// An expired status alone isn't enough: with a date still ahead the card is `paid`. A first bid
// that drops out doesn't pass its rank on to the second.
test.each<[string, Entry[], (string | undefined)[]]>([
  ['one first', [bid('open'), bid('open'), bid('deleted')], ['highest', 'paid', undefined]],
  ['none, as the first was taken back', [bid('deleted'), bid('open')], [undefined, 'paid']],
  ['none, as the first is unpaid', [bid('open', false), bid('open')], [undefined, 'paid']],
  [
    'none, as the first has expired',
    [bid('expired', true, PAST), bid('expired'), bid('open')],
    ['expired', 'paid', 'paid'],
  ],
])('the highest bid of a list: %s', (_, list, cards) => {
  // `map` hands over the index, which `bidCardOf` needs to know the first bid.
  expect(list.map(bidCardOf)).toEqual(cards)
  // The count of visible bids has to agree with the cards that are drawn.
  expect(list.filter(isVisibleBid)).toHaveLength(cards.filter(Boolean).length)
})

type Sale = Parameters<typeof buyingBarOf>[0]
/**
 * The cast admits incomplete records, such as one without a price.
 */
const sale = (item: object | undefined, given: Partial<Sale> = {}): Sale => ({
  item: item as Product | undefined,
  isSellerProduct: false,
  isReservable: false,
  isLoading: false,
  ...given,
})
const DIRECT = { _id: 'p', sell_price: 1000 }
const BIDDING = { ...DIRECT, isBiddingProduct: true }

// Rows that meet several conditions fix their order: seller, accepted bid, reservation, then
// bidding or buying.
test.each([
  ['nothing without a product', sale(undefined), undefined],
  ['nothing for a record without an id', sale({ _id: '' }), undefined],
  ['nothing while it is read', sale(DIRECT, { isLoading: true }), undefined],
  ['nothing without a price', sale({ _id: 'p' }), undefined],
  ['buying', sale(DIRECT), 'buy'],
  ['bidding', sale(BIDDING), 'bid'],
  ['reserving', sale(DIRECT, { isReservable: true }), 'reserve'],
  ['paying an accepted bid', sale({ ...DIRECT, bid_price: 1620 }), 'payBid'],
  ['paying an accepted bid before placing another', sale({ ...BIDDING, bid_price: 1620 }), 'payBid'],
  [
    'paying an accepted bid, not reserving',
    sale({ ...DIRECT, bid_price: 1620 }, { isReservable: true }),
    'payBid',
  ],
  ['reserving before bidding', sale(BIDDING, { isReservable: true }), 'reserve'],
  ['nothing to the seller', sale(DIRECT, { isSellerProduct: true, isReservable: true }), undefined],
  ['the bids to the seller', sale(BIDDING, { isSellerProduct: true, isReservable: true }), 'ownBids'],
])('the bar offers %s', (_, given, bar) => {
  expect(buyingBarOf(given)).toBe(bar)
})

const BID = { amount: 3450, expiresAt: AHEAD }

// The product is read at 1, so a bid read at 2 is later and one at 0 is older.
test.each([
  ['the bid of a later read', { bid: BID, bidReadAt: 2, productBid: 3900 }, BID],
  ['the bid of an older read that still holds', { bid: BID, bidReadAt: 0, productBid: 3450 }, BID],
  ['the later figure of the product', { bid: BID, bidReadAt: 0, productBid: 3900 }, { amount: 3900 }],
  ['none any more', { bid: BID, bidReadAt: 0, productBid: 0 }, {}],
  [
    'the figure of the product without an answer',
    { bid: undefined, bidReadAt: 0, productBid: 3450 },
    { amount: 3450 },
  ],
  ['the accepted bid after the sale', { bid: {}, bidReadAt: 2, productBid: 3450 }, { amount: 3450 }],
])('the highest bid is %s', (_, reads, highest) => {
  // `toEqual` ignores undefined properties, so `{ amount: undefined }` passes for `{}`.
  expect(latestBid({ ...reads, productReadAt: 1 })).toEqual(highest)
})
