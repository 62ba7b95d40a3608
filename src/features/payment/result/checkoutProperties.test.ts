import type { Order } from '#/data/records'

import { promoDiscount } from './checkoutProperties'

test.each([
  ['Fixed', 50, 0, 500, 50],
  ['Percentage', 30, 10, 500, 30],
  ['Percentage', 30, 10, 200, 20],
])('a promo code of %s %d, %d %% off %d takes off %d', (promoType, discount, percentage, sell_price, off) => {
  const order = { product: { sell_price }, promos: { buyerPromocode: { promoType, discount, percentage } } }
  expect(promoDiscount(order as Order)).toBe(off)
})
