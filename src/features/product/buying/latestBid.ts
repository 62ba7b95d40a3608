import type { Bid } from '#/data/records'

type Reads = {
  /** Empty while no bid is open, absent without an answer. */
  bid: Partial<Bid> | undefined
  bidReadAt: number
  /** The highest bid that stands in the product's record. */
  productBid: number | undefined
  productReadAt: number
}

/**
 * The highest bid as the later of the two reads has it. Only the read of the bids says when it expires. After the sale
 * no bid is open any more, and the product's record still has the highest one.
 */
export function latestBid({ bid, productBid, ...at }: Reads): Partial<Bid> {
  const isCurrent = at.bidReadAt >= at.productReadAt || bid?.amount === productBid
  return bid?.amount && isCurrent ? bid : { amount: productBid || undefined }
}
