import type { OrderStatus } from './records'

/** How far the buyer sees an order. */
export type BuyerStage =
  | 'awaitingConfirmation'
  | 'sellerConfirmed'
  | 'labelIssued'
  | 'shipped'
  | 'delivered'
  | 'closed'
  | 'disputed'
  | 'unavailable'
  | 'refunding'
  | 'refunded'

/** What the seller works on, or waits for. */
export type SellerStep = 'availability' | 'shipping' | 'transit' | 'delivery' | 'sale'

/**
 * What comes of the sale: nothing before the device was with the buyer ("cancelled"), or nothing after a dispute, for
 * which the device goes back ("returning"). Both give the buyer their money back.
 */
type Outcome = 'open' | 'sold' | 'cancelled' | 'returning'

/** Whether the marketplace takes a dispute of the buyer's: once the device is on its way, now, or no more. */
type DisputeState = 'later' | 'open' | 'raised' | 'closed'

type StatusMeaning = {
  /** Null where the buyer can't be told more. */
  stage: BuyerStage | null
  step: SellerStep
  outcome: Outcome
  dispute: DisputeState
}

const meaning = (
  stage: BuyerStage | null,
  step: SellerStep,
  outcome: Outcome,
  dispute: DisputeState = 'closed',
): StatusMeaning => ({ stage, step, outcome, dispute })

/** Every status of the server's, with what all pages and lists say of it. */
const MEANINGS: Record<OrderStatus, StatusMeaning> = {
  'new-order': meaning('awaitingConfirmation', 'availability', 'open', 'later'),
  'to-confirm-availability': meaning('awaitingConfirmation', 'availability', 'open', 'later'),
  'confirmed-arranging-pickup': meaning('sellerConfirmed', 'shipping', 'open', 'later'),
  'confirmed-label-to-be-sent': meaning('sellerConfirmed', 'shipping', 'open', 'later'),
  'confirmed-availability': meaning('labelIssued', 'shipping', 'open', 'later'),
  'awaiting-courier-to-pickup': meaning('labelIssued', 'shipping', 'open', 'later'),
  'awaiting-seller-to-ship': meaning('labelIssued', 'shipping', 'open', 'later'),
  'ready-to-ship': meaning('labelIssued', 'shipping', 'open', 'later'),
  'backlog-awaiting-courier-to-pickup': meaning('labelIssued', 'shipping', 'open', 'later'),
  'backlog-awaiting-seller-to-ship': meaning('labelIssued', 'shipping', 'open', 'later'),
  'picked-up': meaning('shipped', 'transit', 'open', 'later'),
  'in-transit': meaning('shipped', 'transit', 'open', 'open'),
  'Backlog - In-transit': meaning('shipped', 'transit', 'open', 'later'),
  'Lost shipment': meaning(null, 'transit', 'open', 'later'),
  'item-delivered': meaning('delivered', 'delivery', 'open', 'open'),
  'delivered-velmo-product': meaning('closed', 'delivery', 'open', 'open'),
  disputed: meaning('disputed', 'delivery', 'open', 'raised'),
  'invalid-dispute': meaning('closed', 'delivery', 'sold'),
  returned: meaning('closed', 'delivery', 'sold'),
  'payout-to-seller': meaning('closed', 'sale', 'sold', 'open'),
  'Backlog - Payout': meaning('closed', 'sale', 'sold'),
  restricted: meaning('closed', 'sale', 'sold'),
  transferred: meaning('closed', 'sale', 'sold'),
  'confirmed-unavailability': meaning('unavailable', 'availability', 'cancelled'),
  'buyer-withdraw': meaning('refunding', 'availability', 'cancelled'),
  'refund-to-buyer': meaning('refunding', 'availability', 'cancelled'),
  'refund-hold': meaning('refunding', 'availability', 'cancelled'),
  'Backlog - Refund': meaning('refunding', 'availability', 'cancelled'),
  refunded: meaning('refunded', 'availability', 'cancelled'),
  'valid-dispute': meaning('refunding', 'delivery', 'returning'),
  'return-label-sent': meaning('refunding', 'delivery', 'returning'),
  'return-in-transit': meaning('refunding', 'delivery', 'returning'),
  'Dispute closed and returned to VELMO': meaning('refunded', 'delivery', 'returning'),
}

/** False for a status that this version doesn't know, and for none. */
export const isOrderStatus = (status: string | undefined): status is OrderStatus =>
  status !== undefined && Object.hasOwn(MEANINGS, status)

export const meaningOf = (status: string | undefined): StatusMeaning | undefined =>
  isOrderStatus(status) ? MEANINGS[status] : undefined

/** Whether the buyer's money goes back, so that the seller earns nothing. */
export function isRefunded(status?: string) {
  const outcome = meaningOf(status)?.outcome
  return outcome === 'cancelled' || outcome === 'returning'
}

/** Whether the buyer still waits for the device, for the end of their guarantee, or for their money. */
export function isOrderOpen(status?: string) {
  const { outcome, stage } = meaningOf(status) ?? {}
  return outcome === 'open' || (isRefunded(status) && stage !== 'refunded')
}
