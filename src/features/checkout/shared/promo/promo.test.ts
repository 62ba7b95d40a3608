import { canPromoBeApplied } from './promo'

const MADA = { availablePayments: [{ paymentProvider: 'hyperPay', paymentProviderType: 'MADA' }] }

test.each([
  [MADA, undefined, undefined, true],
  [MADA, 'hyperPay', 'MADA', true],
  [MADA, 'hyperPay', 'APPLEPAY', false],
  [MADA, 'tabby', 'MADA', false],
  [{ availablePayments: [] }, undefined, undefined, false],
  [null, undefined, undefined, false],
])('the promo code %j holds for %s %s: %s', (promo, provider, type, holds) => {
  expect(canPromoBeApplied(promo, provider, type)).toBe(holds)
})
