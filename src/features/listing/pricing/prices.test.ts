/*
 * Pins down the price rules with a small market fixture: which condition and price a score
 * suggests, how the seller's choice is recorded beside the suggestion, and where bids stop.
 */
import type { MarketPrices } from '#/data/records'

import { bidPriceOf, lowerBid, presetsOf, priceRecord, raiseBid, suggestionFor } from './prices'

/**
 * Holds just the fields these tests need, hence the cast. The argument sets the fair price alone.
 */
const market = (fair: number) =>
  ({
    isNullPriceRange: false,
    condition: [
      {
        like_new: 900,
        light_use: 800,
        good_condition: 700,
        priceRange: { like_new_min_excellent: fair },
        timeTillSold: { timeTillSoldLikeNewExcellent: 3, timeTillSoldLikeNewFair: 7 },
        timeTillSoldFairPrice: { like_new: 5, light_use: 8, good_condition: 12 },
      },
    ],
  }) as MarketPrices

// Suggested conditions and market fields are named differently: excellent takes like_new,
// goodCondition takes light_use and fair takes good_condition. Bands include both ends, and a
// score between two of them, such as 97.995, suggests nothing.
test.each([
  [100, 'excellent', 900, 5],
  [98, 'excellent', 900, 5],
  [97.995, '', 0, 0],
  [97.99, 'goodCondition', 800, 8],
  [90, 'goodCondition', 800, 8],
  [89.995, '', 0, 0],
  [89.99, 'fair', 700, 12],
  [75, 'fair', 700, 12],
  [74.99, '', 0, 0],
  [100.5, '', 0, 0],
])('a score of %d suggests "%s" at %d in %d days', (score, condition, price, days) => {
  expect(suggestionFor(score, market(1000))).toEqual({ condition, price, days })
})

test('the record keeps what is recommended beside what the seller chose', () => {
  const presets = presetsOf(market(1111))
  expect(presets.quick).toEqual({ price: 888.8, days: 3 })
  const suggested = suggestionFor(95, market(1111))
  const record = { condition: 'goodCondition', priceCondition: 'Fair', recommendedPrice: 800 }

  // Without a choice the suggestion fills both prices, 800 and 800.
  expect(priceRecord(suggested, presets, undefined)).toEqual({
    ...record,
    productPrice: 800,
    expectedTimeSale: 8,
  })
  // A choice equal to the quick preset takes its 3 days, while the recommended 800 stays.
  expect(priceRecord(suggested, presets, { price: 888.8 })).toEqual({
    ...record,
    productPrice: 888.8,
    expectedTimeSale: 3,
  })
  // The price editor was shown 889, and knows nothing of the preset's days.
  expect(priceRecord(suggested, presets, { price: 889, label: 'Excellent', days: 20 })).toMatchObject({
    priceCondition: 'Excellent',
    expectedTimeSale: 3,
  })
  // 950 is not the price of the quick preset, so the 20 days given with it are kept.
  expect(priceRecord(suggested, presets, { price: 950, label: 'Expensive', days: 20 })).toMatchObject({
    priceCondition: 'Expensive',
    expectedTimeSale: 20,
  })
})

test('a starting bid stays above 0 and below the highest one', () => {
  // Bids go down by 50, and 50 stays because the step would reach 0.
  expect([60, 50].map(lowerBid)).toEqual([10, 50])
  // Bids go up by 10, and 990 stays because 1000 would equal the highest.
  expect([985, 990].map((bid) => raiseBid(bid, 1000))).toEqual([995, 990])
  expect(raiseBid(100, 0)).toBe(100)
  // 80% of 888.8 is 711.04, which is rounded to 711.
  expect([bidPriceOf(1000, 80), bidPriceOf(888.8, 80), bidPriceOf(1000, 0)]).toEqual([800, 711, 0])
})
