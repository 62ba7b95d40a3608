import type { Selling } from '#/data/selling'

/** Where the draft gets its price: on the way on, back from the price editor, and from the edit link of the last step. */
export function priceStepOf({ isCategoryHavePriceRange, isTradeInOffered, isBiddingProduct }: Selling) {
  // Sellers who were offered a trade-in choose between a fixed price and bids on one screen.
  if (isCategoryHavePriceRange || isTradeInOffered) return 'RecommendedPriceScreen'
  return isBiddingProduct ? 'BiddingScreen' : 'DirectSaleScreen'
}
