import { loadTexts } from '#/i18n/translate'

import { recommendationOf } from './listings/editPrice'
import { sellerNet } from './listings/sellerNet'

beforeAll(() => loadTexts('en'))

test('the condition of a listing picks its market price', () => {
  const prices = { like_new: 3000, light_use: 2500, good_condition: 2000 }
  const found = [100, 98, 97.995, 97.99, 89.99, 75, 74.99].map((score) => recommendationOf(score, prices))
  expect(found.map(({ condition, recommendedPrice }) => `${condition} ${recommendedPrice}`)).toEqual([
    'excellent 3000',
    'excellent 3000',
    ' 0',
    'goodCondition 2500',
    'fair 2000',
    'fair 2000',
    ' 0',
  ])
  expect(recommendationOf(99, undefined)).toEqual({ condition: 'excellent', recommendedPrice: 0 })
})

test('what a bid leaves for the seller is exact to the hundredth', () => {
  const net = (buy_amount: number, commission: number, vat: number, shipping_charge: number) =>
    sellerNet({ buy_amount, commission, vat, shipping_charge })
  expect(net(1000, 50.5, 7.58, 30)).toBe(911.92)
  expect(net(2950, 147.5, 22.13, 24.34)).toBe(2756.03)
  expect(net(10, 20, 0, 0)).toBe(-10)
})
