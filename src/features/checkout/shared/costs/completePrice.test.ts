import type { PriceCalculation } from '#/data/records'

import { completePrice } from './completePrice'

const full = { itemSellPrice: 1000, shipping: 25, grandTotal: 1100 }
const reduced = { grandTotal: 1050, totalDiscount: 50 }

test('a reduced price takes what it lacks from the full one', () => {
  const sent = { productPriceSummary: full, productPriceDiscountSummary: reduced }
  expect(completePrice(sent as unknown as PriceCalculation)?.productPriceDiscountSummary).toMatchObject({
    itemSellPrice: 1000,
    shipping: 25,
    grandTotal: 1050,
    totalDiscount: 50,
  })
})

test.each([{}, { grandTotal: null }, { grandTotal: '' }])('%j is no price', (summary) => {
  const sent = { productPriceSummary: { ...full, grandTotal: undefined, ...summary } }
  expect(completePrice(sent as unknown as PriceCalculation)).toBeUndefined()
})
