import type { MarketPrices } from '#/data/records'
import type { ChosenPrice, RecommendedPrice } from '#/data/selling'
import { whole } from '#/data/sellingService'
import type { ListingGrade } from '#/features/product/shared/condition'

import { gradeOf } from '../shared/grade'

/** A price, and the days that a sale at it takes. */
type Offer = { price: number; days: number }

export type Preset = 'quick' | 'fair'
export type Presets = Record<Preset, Offer>

export function presetsOf({ condition: [market] }: MarketPrices): Presets {
  const { like_new_min_excellent: fair } = market.priceRange
  const { timeTillSoldLikeNewExcellent, timeTillSoldLikeNewFair } = market.timeTillSold
  return {
    quick: { price: fair - fair * 0.2, days: timeTillSoldLikeNewExcellent },
    fair: { price: fair, days: timeTillSoldLikeNewFair },
  }
}

/** What the market suggests for a device in its condition. */
type Suggestion = Offer & { condition: ListingGrade | '' }

export function suggestionFor(score: number, { condition: [market] }: MarketPrices): Suggestion {
  const grade = gradeOf(score)
  if (!grade) return { condition: '', price: 0, days: 0 }
  const { condition, price } = grade
  return { condition, price: market[price], days: market.timeTillSoldFairPrice[price] }
}

/** The preset with this price, by the whole numbers that the seller sees. */
export const presetAt = (price: number, presets: Presets) =>
  (['quick', 'fair'] as const).find((preset) => whole(presets[preset].price) === whole(price))

export function priceRecord(
  suggested: Suggestion,
  presets: Presets,
  chosen: ChosenPrice | undefined,
): RecommendedPrice {
  const preset = chosen && presetAt(chosen.price, presets)
  return {
    condition: suggested.condition,
    priceCondition: chosen?.label ?? 'Fair',
    expectedTimeSale: preset ? presets[preset].days : chosen?.days || suggested.days,
    recommendedPrice: suggested.price,
    productPrice: chosen?.price ?? suggested.price,
  }
}

/** The lowest bid on a listing with a fixed price. */
export const bidPriceOf = (price: number, percentage: number) => whole(price * percentage * 0.01)

/** Each press lowers the starting bid by 50 or raises it by 10. It stays above 0 and below the highest one. */
export const lowerBid = (bid: number) => (bid > 50 ? bid - 50 : bid)
export const raiseBid = (bid: number, highest: number) => (bid + 10 < highest ? bid + 10 : bid)
