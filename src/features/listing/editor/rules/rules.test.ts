import type { ConditionPricing, ModelCommission, PriceQuality, SellerCommission } from '#/data/records'

import { competitiveCommissions, getSellerCommission } from './commission'
import { bandsFor, calculatePriceRangeByVariant } from './priceRange'

const band = (position: number, name: PriceQuality['name'], price: number, TTS: number): PriceQuality => ({
  position,
  name,
  price,
  TTS,
})

const list = [
  band(4, 'Expensive', 1800, 30),
  band(0, 'Excellent', 1000, 3),
  band(1, 'Fair', 1200, 7),
  band(2, 'FairExpensive', 1400, 14),
  band(3, 'Above', 1600, 21),
  band(5, 'ExpensiveUpper', 2000, 45),
]
const held = { priceRange: 'Fair', days: 0 } as const

test.each([
  [1000, 'Excellent', 3, false],
  [1001, 'Fair', 7, false],
  [1800, 'Expensive', 30, false],
  [1801, 'Expensive', 45, false],
  [2100, 'Expensive', 45, false],
  [2600, 'Fair', 0, true],
])('a price of %d is %s and sells in %d days', (price, priceRange, days, isTooHigh) => {
  const range = calculatePriceRangeByVariant(price, { list, ceiling: 2500 }, held)
  expect(range).toEqual({ priceRange, days, isTooHigh })
})

test('without bands each price is expensive', () => {
  const range = calculatePriceRangeByVariant(10, { list: [] }, held)
  expect(range).toEqual({ priceRange: 'Expensive', days: 0, isTooHigh: false })
})

test('the score picks the bands, both of its ends included, and the first grade the ceiling', () => {
  const grade = (min: number, max: number, ceiling: number): ConditionPricing => ({
    condition: { id: `${min}`, scoreRange: { min, max } },
    priceNudge: { min: 0, max: ceiling },
    priceQualityList: [band(0, 'Fair', min, 1)],
  })
  const grades = [grade(98, 100, 3000), grade(90, 97.99, 2000)]
  expect(bandsFor(grades, 90)).toEqual({ list: [band(0, 'Fair', 90, 1)], ceiling: 3000 })
  expect(bandsFor(grades, 50)).toEqual({ list: [], ceiling: 3000 })
})

test('the commission is that of the price, with what its label adds', () => {
  const quality = { excellentPercentage: 1, fairPercentage: 2, expensivePercentage: 3 }
  const table: SellerCommission = {
    base: { commissionTotalFixed: 5, commissionTotalPercentage: 10 },
    priceRange: [
      {
        priceRange: { startValue: 100, endValue: 200 },
        commissionTotalFixed: 20,
        commissionTotalPercentage: 4,
      },
    ],
    priceQuality: [{ ...quality, fairPercentage: 50 }, quality],
  }
  expect(getSellerCommission(200, 'Above', table)).toEqual({
    commissionTotalFixed: 20,
    commissionTotalPercentage: 6,
  })
  expect(getSellerCommission(201, 'Expensive', table)).toEqual({
    commissionTotalFixed: 5,
    commissionTotalPercentage: 13,
  })
})

test('a key seller is offered the lower commission only where both settings are on', () => {
  const settings = (toggleStatus: boolean, excellentCommission: number) => ({
    toggleStatus,
    excellentCommission,
    fairCommission: 0,
    expensiveLBCommission: 0,
    expensiveUBCommission: 0,
  })
  const model = (general: boolean, key: boolean): ModelCommission => ({
    categoryId: 'phones',
    commissionSettings: settings(general, 1),
    keySellerCommissionSettings: settings(key, 2),
  })
  const offered = [model(true, true), model(true, false), model(false, true)].map(
    (commission) => competitiveCommissions(commission, 'KeySeller')?.excellentCommission,
  )
  expect(offered).toEqual([2, undefined, undefined])
  expect(competitiveCommissions(model(true, false), 'MerchantSeller')?.excellentCommission).toBe(1)
})
