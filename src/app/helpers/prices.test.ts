import type { Settings } from '#/app/config/settings'

import {
  applyFeaturePriceFormat,
  calculateProductTotalPrice,
  discountOf,
  floor2,
  getProductPrice,
  lendersFor,
  quarterOf,
  round2,
} from './prices'

test.each([
  [0.1 + 0.2, 0.3, 0.3],
  [1.15, 1.15, 1.15],
  [2668.759, 2668.76, 2668.75],
  [0.125, 0.13, 0.12],
  [-19.999, -20, -20],
])('%d is rounded to %d, and down to %d', (amount, rounded, floored) => {
  expect(round2(amount)).toBe(rounded)
  expect(floor2(amount)).toBe(floored)
})

type Values = Record<string, string | number | boolean>
const settings = (values: Values): Settings =>
  Object.entries(values).map(([name, value]) => ({ name, value }))

const RATES = { buyer_commission_percentage: 5, shipping_charge_percentage: 1, vat_percentage: 15 }

test.each<[string, number | undefined, Values, number]>([
  ['the tax is on the commission alone', 1000, RATES, 1067.5],
  ['rates may come as texts', 1000, { ...RATES, buyer_commission_percentage: '5' }, 1067.5],
  // 99.99 + 5.00 + 1.00 + 0.75
  ['every part is rounded by itself', 99.99, RATES, 106.74],
  ['no commission, no total', 1000, { ...RATES, buyer_commission_percentage: 0 }, 0],
  ['no tax rate, no total', 1000, { buyer_commission_percentage: 5, shipping_charge_percentage: 1 }, 0],
  ['nothing known, no total', 1000, {}, 0],
  ['no price, no total', undefined, RATES, 0],
])("a buyer's total: %s", (_, price, values, total) => {
  expect(calculateProductTotalPrice(price, settings(values))).toBe(total)
})

const product = { sellPrice: 1000.01, grandTotal: 1067.5 }

test.each<[Values, number | '']>([
  [{ vat_percentage: 15 }, 1067.5],
  [{ vat_percentage: '15', show_product_listing_price: true }, 1000.01],
  [{ vat_percentage: 15, show_product_listing_price: true, product_round_up_prices: true }, 1001],
  [{ vat_percentage: 0, show_product_listing_price: true }, ''],
  [{ vat_percentage: 'n/a' }, ''],
  [{}, ''],
])('with %j a card shows %p', (values, price) => {
  expect(getProductPrice(settings(values), product)).toBe(price)
})

test('without settings or an amount a card has no price', () => {
  expect(getProductPrice(undefined, product)).toBe('')
  const unpriced = { sellPrice: 1000 }
  expect(getProductPrice(settings({ ...RATES, product_round_up_prices: true }), unpriced)).toBe('')
  expect(applyFeaturePriceFormat(1000.01, undefined)).toBe(1000.01)
})

test.each([
  [{ promoType: 'Fixed', discount: 50 }, 50],
  [{ promoType: 'Percentage', percentage: 10, discount: 30 }, 30],
  [{ promoType: 'Percentage', percentage: 10, discount: 90 }, 50],
  [{ promoType: 'Percentage', percentage: 10 }, 0],
  [{ promoType: 'Fixed', discount: 600 }, 500],
  [undefined, 0],
] as const)('the promo code %j takes %d off 500', (promo, discount) => {
  expect(discountOf(promo, 500)).toBe(discount)
})

test('an instalment is a whole number', () => {
  expect([1001, 1002, 1004].map(quarterOf)).toEqual([250, 251, 251])
})

const LIMITS = { tabby_limit: 3000, tamara_limit_min: '100', tamara_limit_max: '5000' }

test.each([
  [99, { tamara: false, tabby: true }],
  [100, { tamara: true, tabby: true }],
  [3000, { tamara: true, tabby: true }],
  [3000.5, { tamara: true, tabby: false }],
  [5000, { tamara: true, tabby: false }],
  [5001, { tamara: false, tabby: false }],
])('%d can be paid in parts with %o', (price, lenders) => {
  expect(lendersFor(price, settings(LIMITS))).toEqual(lenders)
})

test('without limits of the server only Tabby lends, up to its usual limit', () => {
  expect(lendersFor(3000, [])).toEqual({ tamara: false, tabby: true })
  expect(lendersFor(3001, [])).toEqual({ tamara: false, tabby: false })
})
