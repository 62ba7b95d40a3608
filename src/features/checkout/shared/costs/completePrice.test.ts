/*
 * Checks how `completePrice` fills the gaps in a price, from the full summary into the reduced one
 * and from the plain price into that of one payment option, and when it gives no price at all. Two
 * tests pass the result on to `costsOf`.
 */
import type { PriceCalculation } from '#/data/records'

import { completePrice } from './completePrice'
import { costsOf } from './costs'

const full = { itemSellPrice: 1000, shipping: 25, grandTotal: 1100 }
/**
 * The null counts as left out, so the 25 of `full` shows through, while the total of 1050 is kept.
 */
const reduced = { grandTotal: 1050, totalDiscount: 50, shipping: null }

test('a reduced price takes what it lacks from the full one', () => {
  const sent = { productPriceSummary: full, productPriceDiscountSummary: reduced }
  expect(completePrice(sent as unknown as PriceCalculation)?.productPriceDiscountSummary).toMatchObject({
    itemSellPrice: 1000,
    shipping: 25,
    grandTotal: 1050,
    totalDiscount: 50,
  })
})

test('the price by one payment option takes what it lacks from the plain one', () => {
  const plain = completePrice({ productPriceSummary: full } as PriceCalculation)
  const own = { productPriceSummary: { grandTotal: 1120, itemSellPrice: null } }
  const price = completePrice(own as unknown as PriceCalculation, plain)
  expect(costsOf({ price })).toMatchObject({ price: 1000, shipping: 25, total: 1120 })
})

test('only a delivery and a guarantee that cost 0 are free', () => {
  const sent = { productPriceSummary: { ...full, shipping: undefined } }
  const price = completePrice(sent as unknown as PriceCalculation)
  expect(costsOf({ price })).toMatchObject({ shipping: undefined, guarantee: undefined, total: 1100 })
})

// The empty case leaves the undefined total in place; the others overwrite it.
test.each([{}, { grandTotal: null }, { grandTotal: '' }])('%j is no price', (summary) => {
  const sent = { productPriceSummary: { ...full, grandTotal: undefined, ...summary } }
  expect(completePrice(sent as unknown as PriceCalculation)).toBeUndefined()
})
