import type { Bid } from '#/data/records'

import { isBidExpired } from '../shared/bids/timeLeft'

type Shown = Pick<Bid, 'status' | 'isAuthorizedTransaction' | 'expiresAt'>

/** Unpaid bids and those that were taken back are shown to nobody. */
export const isVisibleBid = ({ isAuthorizedTransaction, status }: Shown) =>
  isAuthorizedTransaction && status !== 'deleted'

/** The card of a bid. Only the first of the list can be the highest one. */
export function bidCardOf(bid: Shown, index: number) {
  if (!isVisibleBid(bid)) return undefined
  if (index === 0 && bid.status === 'open') return 'highest'
  return bid.status === 'expired' && isBidExpired(bid.expiresAt) ? 'expired' : 'paid'
}
