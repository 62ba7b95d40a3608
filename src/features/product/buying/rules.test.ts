import type { Bid, Product } from '#/data/records'

import { bidCardOf, isVisibleBid } from './bidCard'
import { buyingBarOf } from './buyingBar'
import { sellersCut } from '../shared/bids/sellersCut'

const AHEAD = '2999-01-01T00:00:00.000Z'
const PAST = '2020-01-01T00:00:00.000Z'

type Entry = Pick<Bid, 'status' | 'isAuthorizedTransaction' | 'expiresAt'>
const bid = (status: Bid['status'], isPaid = true, expiresAt = AHEAD): Entry => ({
  status,
  isAuthorizedTransaction: isPaid,
  expiresAt,
})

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
  expect(list.map(bidCardOf)).toEqual(cards)
  expect(list.filter(isVisibleBid)).toHaveLength(cards.filter(Boolean).length)
})

test.each([
  // item, isSellerProduct, isReservable, isLoading
  [undefined, false, false, false, undefined],
  [{ _id: '' }, false, false, false, undefined],
  [{ _id: 'p' }, false, false, true, undefined],
  [{ _id: 'p' }, false, false, false, 'buy'],
  [{ _id: 'p' }, false, true, false, 'reserve'],
  [{ _id: 'p' }, true, true, false, undefined],
  [{ _id: 'p', isBiddingProduct: true }, false, false, false, 'bid'],
  [{ _id: 'p', isBiddingProduct: true }, false, true, false, 'reserve'],
  [{ _id: 'p', isBiddingProduct: true }, true, true, false, 'ownBids'],
])('the bar of %p for its seller (%s), reservable (%s), loading (%s): %s', (item, ...row) => {
  const [isSellerProduct, isReservable, isLoading, bar] = row
  expect(buyingBarOf({ item: item as Product, isSellerProduct, isReservable, isLoading })).toBe(bar)
})

test.each([
  [1000, { commission: 50, vat: 7.5, shipping: 25 }, '917.50'],
  [1234.5, { commission: 0, vat: 0, shipping: 0 }, '1234.50'],
  [1000, undefined, ''],
])('of a bid of %p with the costs %p the seller keeps %p', (amount, costs, cut) => {
  expect(sellersCut(amount, costs)).toBe(cut)
})
