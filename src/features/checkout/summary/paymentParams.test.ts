import type { Product } from '#/data/records'

import { paymentParams } from './paymentParams'

const product = { _id: 'p', bid_id: 'b', billingSettings: { activate_bidding: true } } as Product
const unbiddable = { ...product, billingSettings: { activate_bidding: false } } as Product
const userAdress = { street: 'Olaya', district: 'X', city: 'Riyadh', postal_code: '12345' }
const addOns = { selectedAddOns: [], addOnsGrandTotal: 0 }
const checkout = {
  product,
  isReservation: false,
  isBiddingProduct: false,
  bidAmount: 750,
  grandTotal: 2668.759,
  userAdress,
  choice: { promoCodeName: 'SAVE10', guaranteeIntervalValue: 7, addOns },
}
const buying = { bidId: null, actionType: 'buy', routeName: 'guestRoute', tabbyPrice: 2668.75, userAdress }
const bidding = { ...buying, isBidding: true, addOns }

test.each([
  ['a purchase', {}, { ...buying, product, ...checkout.choice }],
  ['a bid', { isBiddingProduct: true }, { ...bidding, product, isActiveBid: true, bidAmount: 750 }],
  [
    'a product that takes no bids now',
    { isBiddingProduct: true, product: unbiddable },
    { ...bidding, product: unbiddable, isActiveBid: false, bidAmount: null },
  ],
  ['an accepted bid', { status: 'COMPLETE_BIDDING' }, { product, bidId: 'b', actionType: 'bid', addOns }],
  [
    'a reservation, before all others',
    { isReservation: true, isBiddingProduct: true, status: 'COMPLETE_BIDDING' },
    { ...buying, product, isReserveProduct: true },
  ],
])('the payment of %s', (_, changes, params) => {
  expect(paymentParams({ ...checkout, ...changes })).toStrictEqual(params)
})
