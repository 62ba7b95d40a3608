/*
 * Checks that the rows of an order's price add up to what the buyer paid, and that the seller gets
 * a shorter list. Each case spreads its changes over one base record, so a row states only what
 * differs.
 */
import type { OrderDetail } from '#/data/records'

import { breakdownOf } from './breakdown'

/**
 * For the buyer the service fee is 150 + 22.5 + 15 = 187.5, and the named rows make 2999 + 100 +
 * 30 + 187.5 = 3316.5. The total before the discount is 3305.5 + 50 = 3355.5, which leaves 39 as
 * other costs.
 */
const detail = {
  original_break_down: { sell_price: 2999, commission: 150, vat: 22.5 },
  addOnsSummary: { addOnsTotal: 100, addOnsVat: 15, addOnsGrandTotal: 115 },
  commissionAnalysis: { nonPaymentCommissionWithVat: 103.5, paymentCommissionWithVat: 69, realEstateVat: 0 },
  commission: 70,
  vat: 10.5,
  paymentType: 'MADA',
  totalDiscount: 50,
  grand_total: 3305.5,
} as OrderDetail
const order = { shipping_charge: 30 }

// Tamara moves 69 out of the service fee into a row of its own, 187.5 - 69 = 118.5, so the sum
// stays the same. With a total of 3266.5 nothing is left over, and other costs are 0.
test.each<[string, Partial<OrderDetail>, object]>([
  ['card, with a longer guarantee', {}, { serviceFee: 187.5, instalmentFee: 0, otherCosts: 39 }],
  ['Tabby', { paymentType: 'TABBY' }, { serviceFee: 187.5, instalmentFee: 0 }],
  ['Tamara', { paymentType: 'TAMARA' }, { serviceFee: 118.5, instalmentFee: 69, otherCosts: 39 }],
  ['the free guarantee', { grand_total: 3266.5 }, { otherCosts: 0 }],
  [
    'a flat',
    {
      addOnsSummary: undefined,
      commissionAnalysis: { ...detail.commissionAnalysis, realEstateVat: 149.95 },
      totalDiscount: 0,
      grand_total: 3351.45,
    },
    { addOns: 0, serviceFee: 172.5, realEstateVat: 149.95, otherCosts: 0 },
  ],
])('what the buyer paid adds up: %s', (_, changes, expected) => {
  // The total and the discount are taken out first, because the remaining rows are summed and
  // compared with them.
  const { total, discount, ...rows } = breakdownOf({ ...detail, ...changes }, order, true)
  expect(rows).toMatchObject(expected)
  expect(Object.values(rows).reduce((sum, amount = 0) => sum + amount, 0) - discount).toBeCloseTo(total!)
})

test('the seller reads the own fee, and nothing of what only the buyer pays', () => {
  // The fee is 70 + 10.5 = 80.5, and 2999 - 80.5 + 50 gives 2968.5. A buyer's row such as shipping
  // would make toEqual fail.
  const sale = breakdownOf({ ...detail, grand_total: 2968.5 }, order, false)
  expect(sale).toEqual({ devicePrice: 2999, serviceFee: 80.5, discount: 50, total: 2968.5 })
})
