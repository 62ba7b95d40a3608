import type { Id } from '#/data/records'
import { NO_FEE, type Selling } from '#/data/selling'

/** The draft as a device that is handed in. Its price is told at the office; the seller's own stays in the draft. */
export const asTradeIn = (draft: Selling, sellerId: Id | undefined): Selling => ({
  ...draft,
  trade_in: true,
  isBiddingProduct: false,
  sell_price: 100,
  bid_price: 100,
  score: 90,
  expiryAfterInDays: 100,
  pick_up_address: sellerId,
  ...NO_FEE, // It is left for the next listing.
})
