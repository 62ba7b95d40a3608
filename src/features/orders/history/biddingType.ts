import type { Bid } from '#/data/records'

export const BIDDING_CARD_TYPES = {
  BID_ACCEPTED: 'BID_ACCEPTED',
  BID_PLACED: 'BID_PLACED',
  REFUND_COMPLETE: 'REFUND_COMPLETE:',
  REFUND_PROGRESS: 'REFUND_PROGRESS',
} as const
type BiddingCardType = (typeof BIDDING_CARD_TYPES)[keyof typeof BIDDING_CARD_TYPES]

type State = Partial<Pick<Bid, 'productStatuses'>> & { status?: string }

const isProductGone = ({ productStatuses }: State) =>
  Boolean(productStatuses?.deleted || productStatuses?.expired || productStatuses?.sold)

/** Which card shows the bid; empty for none. */
export function getBiddingType(bid: State): BiddingCardType | '' {
  const status = bid.status?.toUpperCase() ?? ''
  if (status === 'ACCEPTED') return BIDDING_CARD_TYPES.BID_ACCEPTED
  if (isProductGone(bid) || ['EXPIRED', 'DELETED'].includes(status)) return BIDDING_CARD_TYPES.REFUND_COMPLETE
  return ''
}

/** The bids that nobody waits for any more. */
export const filterBidding = <Item extends State>(bids: Item[] = []) =>
  bids.filter((bid) => bid.status?.toUpperCase() !== 'OPEN' || isProductGone(bid))
