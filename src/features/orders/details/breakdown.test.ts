import type { OrderDetail } from '#/data/records'

import { breakdownOf } from './breakdown'

const detail = {
  original_break_down: { sell_price: 2999, commission: 149.95, vat: 22.49 },
  addOnsSummary: { addOnsTotal: 100, addOnsVat: 15, addOnsGrandTotal: 115 },
  commissionAnalysis: { nonPaymentCommissionWithVat: 160, paymentCommissionWithVat: 12.3, realEstateVat: 0 },
  commission: 70,
  vat: 10.5,
  paymentType: 'MADA',
  totalDiscount: 50,
  grand_total: 3236.44,
} as OrderDetail

test.each<[string, boolean, Partial<OrderDetail>, object]>([
  ['card', true, {}, { serviceFee: 172.44, instalmentFee: undefined }],
  ['Tabby', true, { paymentType: 'TABBY' }, { serviceFee: 175, instalmentFee: undefined }],
  ['Tamara', true, { paymentType: 'TAMARA' }, { serviceFee: 175, instalmentFee: 12.3 }],
  [
    'Tamara without a fee of its own',
    true,
    {
      paymentType: 'TAMARA',
      commissionAnalysis: { ...detail.commissionAnalysis, paymentCommissionWithVat: 0 },
    },
    { serviceFee: 175, instalmentFee: undefined },
  ],
  ['the seller’s side', false, {}, { devicePrice: 2999, serviceFee: 80.5, discount: 50, total: 3236.44 }],
  [
    'no add-ons and no discount',
    true,
    { addOnsSummary: undefined, totalDiscount: 0, paymentType: 'TABBY' },
    { addOns: undefined, serviceFee: 160, discount: undefined },
  ],
])('%s', (_, isBuyer, changes, expected) => {
  expect(breakdownOf({ ...detail, ...changes }, isBuyer)).toMatchObject(expected)
})
