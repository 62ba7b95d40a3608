import type { Order, Promo } from '#/data/records'

import { historyPrice } from './price'

const fixed: Partial<Promo> = { promoType: 'Fixed', discount: 100 }
const capped: Partial<Promo> = { promoType: 'Percentage', percentage: 10, discount: 30 }

test.each<[name: string, promo: Partial<Promo> | undefined, bought: number, sold: number]>([
  ['no code', undefined, 1057.5, 942],
  ['an amount above the commission', fixed, 950, 950],
  ['a capped percentage', capped, 1023, 977],
  ['exactly the commission', { promoType: 'Fixed', discount: 50 }, 1000, 1000],
  ['a percentage without a cap', { promoType: 'Percentage', percentage: 10 }, 1057.5, 942],
])('an order of 1000 with %s', (_name, promo, bought, sold) => {
  const promos = { buyerPromocode: promo, sellerPromocode: promo } as Order['promos']
  const order = { buy_amount: 1000, promos }
  expect(historyPrice(order, 'bought')).toBeCloseTo(bought)
  expect(historyPrice(order, 'sold')).toBe(sold)
})
