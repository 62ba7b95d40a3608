import type { PriceSummary } from '#/data/records'

import { costsOf, round2 } from './costs'
import { createMarketplace } from '../../../../../sandbox/app'
import { addOnsSummary, findPromo, quote } from '../../../../../sandbox/money'

const { state } = createMarketplace()
const CASES = [
  { code: undefined, isBid: false, paymentType: undefined },
  { code: 'SAVE10', isBid: false, paymentType: 'MADA' },
  { code: 'WELCOME50', isBid: false, paymentType: 'TAMARA' },
  { code: undefined, isBid: true, paymentType: undefined },
  { code: undefined, isBid: true, paymentType: 'TAMARA' },
]

test.each(CASES)('the lines of every product add up to the total, %j', ({ code, isBid, paymentType }) => {
  const option = state.paymentOptions.find((known) => known.paymentType === paymentType)
  for (const product of state.products) {
    const amount = isBid ? product.price + 333.33 : product.price
    const price = quote(state, product, amount, {
      guaranteeDays: 7,
      promo: findPromo(state, 'Buyer', code),
      option,
      isBid,
    })
    const addOns = addOnsSummary(state, product.country, state.addOns)
    const costs = costsOf({
      price,
      isPromoApplied: true,
      addOns,
      isBid,
      paymentProviderType: paymentType,
    })!
    const { discount, total, ...lines } = costs
    expect(round2(Object.values(lines).reduce((sum, line) => sum + line, -discount))).toBe(total)
    expect(discount > 0).toBe(Boolean(code))
    expect(total).toBe(
      round2(
        (price.productPriceDiscountSummary ?? price.productPriceSummary).grandTotal + addOns.addOnsGrandTotal,
      ),
    )
  }
})

const SUMMARY: PriceSummary = {
  itemSellPrice: 950,
  commission: 40,
  vat: 6,
  shipping: 0,
  extendedCheckAmount: 0,
  grandTotal: 996,
  reservation: { reservationAmount: 0, reservationRemainingAmount: 0 },
  commissionAnalysis: { nonPaymentCommissionWithVat: 16, paymentCommissionWithVat: 30, realEstateVat: 0 },
}
const REDUCED = { ...SUMMARY, grandTotal: 946, totalDiscount: 50 }

test.each([
  ['no promo code', { isPromoApplied: false }, { discount: 0, total: 996, serviceFee: 46 }],
  ['a promo code', { isPromoApplied: true }, { discount: 50, total: 946 }],
  ['a bid, which takes none', { isPromoApplied: true, isBid: true }, { discount: 0, total: 996 }],
  ['instalments', { paymentProviderType: 'TAMARA' }, { serviceFee: 16, instalmentFee: 30 }],
  ['another provider', { paymentProviderType: 'TABBY' }, { serviceFee: 46, instalmentFee: 0 }],
])('with %s', (_, sale, costs) => {
  const price = { productPriceSummary: SUMMARY, productPriceDiscountSummary: REDUCED }
  expect(costsOf({ price, ...sale })).toMatchObject(costs)
})

test('without a commission or its VAT there is no service fee, and without a calculation there are no costs', () => {
  const price = { productPriceSummary: { ...SUMMARY, vat: 0 } }
  expect(costsOf({ price, addOns: { addOnsVat: 7 } })).toMatchObject({ serviceFee: 0 })
  expect(costsOf({ price: {} })).toBeUndefined()
  expect(costsOf({ price: null })).toBeUndefined()
})
