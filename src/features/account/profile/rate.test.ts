import { bandOf, fillOf } from './rate'

const counts = (active_listings: number, sold_listings: number) => ({
  active_listings,
  sold_listings,
  completed_sales: 0,
  purchased_products: 0,
})

test.each([
  [counts(0, 0), 90, 'zeroRateSeller'],
  [counts(1, 0), undefined, 'lowRateSeller'],
  [counts(1, 0), 34, 'lowRateSeller'],
  [counts(1, 0), 34.4, 'medRateSeller'],
  [counts(1, 0), 67, 'medRateSeller'],
  [counts(1, 0), 67.2, 'proRateSeller'],
  [counts(1, 0), -1, undefined],
])('%j with a rate of %s: %s', (listings, rate, band) => expect(bandOf(listings, rate)).toBe(band))

test('the bar ends a little before its mark, and shows a little for no rate', () => {
  expect([undefined, 0, 1, 50, 100].map((rate) => fillOf(rate))).toEqual([5, 5, 0, 48, 98])
})
