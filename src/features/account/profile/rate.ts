import type { SellerCounts } from '#/data/records'

export type Band = 'zeroRateSeller' | 'lowRateSeller' | 'medRateSeller' | 'proRateSeller'

/** How reliably a seller completes sales. Without a rate it counts as 0. */
export function bandOf({ active_listings, sold_listings }: SellerCounts, rate = 0): Band | undefined {
  if (active_listings === 0 && sold_listings === 0) return 'zeroRateSeller'
  if (rate < 0) return undefined
  if (rate <= 34) return 'lowRateSeller'
  return rate <= 67 ? 'medRateSeller' : 'proRateSeller'
}

/** How much of the bar is filled, in percent. */
export const fillOf = (rate = 0) => (rate > 0 ? Math.max(0, rate - 2) : 5)
