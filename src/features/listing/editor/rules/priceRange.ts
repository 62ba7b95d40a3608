import { isEarnedBy } from '#/data/conditions'
import type { ConditionPricing, PriceLabel, PriceQuality } from '#/data/records'

/** What a price means on the market, from the cheapest band to the dearest. */
const PriceRangeLabel = {
  EXCELLENT: 'Excellent',
  FAIR: 'Fair',
  FAIREXPENSIVE: 'FairExpensive',
  ABOVE: 'Above',
  EXPENSIVE: 'Expensive',
} as const satisfies Record<string, PriceLabel>

export type PriceBands = {
  list: PriceQuality[]
  /** The highest price that may be listed; undefined while it isn't known. */
  ceiling?: number
}

export type PriceRange = { priceRange: PriceLabel; days: number; isTooHigh: boolean }

/** The bands of a variant for the grade that the score earns. The ceiling always is that of the first grade. */
export function bandsFor(items: readonly ConditionPricing[], score: number): PriceBands {
  const grade = items.find(({ condition }) => isEarnedBy(score, condition))
  return { list: grade?.priceQualityList ?? [], ceiling: items[0]?.priceNudge.max || undefined }
}

const UPPER = 'ExpensiveUpper'
const labelOf = ({ name }: PriceQuality) => (name === UPPER ? PriceRangeLabel.EXPENSIVE : name)

/**
 * The band of a price and the days that it takes to sell. A price that no band takes is expensive; above the ceiling
 * it keeps the label that it had.
 */
export function calculatePriceRangeByVariant(
  price: number,
  { list, ceiling = Infinity }: PriceBands,
  held: Pick<PriceRange, 'priceRange' | 'days'>,
): PriceRange {
  const bands = list.filter(({ position }) => position < list.length).sort((a, b) => a.position - b.position)
  const band = bands.find((entry) => price <= entry.price)
  if (band) return { priceRange: labelOf(band), days: band.TTS, isTooHigh: false }
  if (price > ceiling) return { ...held, isTooHigh: true }

  const upper = bands.find(({ name }) => name === UPPER)
  return {
    priceRange: PriceRangeLabel.EXPENSIVE,
    days: upper?.TTS ?? 0,
    isTooHigh: false,
  }
}
