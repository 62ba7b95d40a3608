/*
 * Checks sellerNet with fractions, where floating-point subtraction can leave stray digits.
 */
import { loadTexts } from '#/i18n/translate'

import { sellerNet } from './listings/sellerNet'

beforeAll(() => loadTexts('en'))

test('what a bid leaves for the seller is exact to the hundredth', () => {
  const net = (buy_amount: number, commission: number, vat: number, shipping_charge: number) =>
    sellerNet({ buy_amount, commission, vat, shipping_charge })
  expect(net(1000, 50.5, 7.58, 30)).toBe(911.92)
  expect(net(2950, 147.5, 22.13, 24.34)).toBe(2756.03)
  // Costs above the bid give a negative amount, not zero.
  expect(net(10, 20, 0, 0)).toBe(-10)
})
