import type { Product } from '#/data/records'

type Offer = Pick<Product, 'sell_price' | 'bid_price'> & { varients?: Partial<Product['varients']> }

const LEAD = 250
const STEP = 50

/** What the buyer is offered to bid at first: an accepted bid that is still to be paid, or more than the highest one. */
export function firstBid({ bid_price, sell_price, varients }: Offer, highestBid: number) {
  if (bid_price && bid_price > 0) return bid_price
  if (!highestBid) return sell_price ?? 0
  const leading = highestBid + LEAD
  const newPrice = varients?.current_price
  return newPrice !== undefined && leading > newPrice ? increaseBid(highestBid) : leading
}

export const increaseBid = (bid: number) => bid + STEP

/** No bid is below the price that the seller starts from. */
export const decreaseBid = (bid: number, { sell_price }: Pick<Product, 'sell_price'>) =>
  bid - STEP >= (sell_price ?? 0) ? bid - STEP : bid
