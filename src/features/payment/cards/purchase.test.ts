import type { PaymentParams } from '#/navigation/params'

import { purchaseOf } from './purchase'

const addOns = { selectedAddOns: [], addOnsTotal: 0 }

test.each<[string, Partial<PaymentParams>, object]>([
  [
    'a purchase with the guarantee that every one has',
    { guaranteeIntervalValue: 24, addOns },
    { actionType: 'buy', bidId: null, guaranteeInterval: 1, addOns },
  ],
  ['a purchase with a longer guarantee', { guaranteeIntervalValue: 12 }, { guaranteeInterval: 12 }],
  [
    'the price of an accepted bid',
    { actionType: 'bid', bidId: 'b7' },
    { actionType: 'buyWithBid', bidId: 'b7', guaranteeInterval: undefined },
  ],
])('asks the marketplace for %s', (_name, params, purchase) => {
  const payable = {
    params: { product: { _id: 'p1' }, actionType: 'buy' as const, ...params },
    total: 100,
    reservationAmount: 0,
    addressId: 'a1',
    promoCodeId: 'c1',
    getPaymentId: (method: string) => `option of ${method}`,
  }
  expect(purchaseOf(payable, 'MADA')).toMatchObject({
    productId: 'p1',
    paymentType: 'MADA',
    paymentId: 'option of MADA',
    address_id: 'a1',
    buyerPromocodeId: 'c1',
    ...purchase,
  })
})
