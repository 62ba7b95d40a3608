import type { OrderStatus } from './records'

/** How far the buyer sees an order; null where there is nothing more to say. */
export type BuyerStage =
  | 'awaitingConfirmation'
  | 'sellerConfirmed'
  | 'labelIssued'
  | 'shipped'
  | 'delivered'
  | 'closed'
  | 'refunding'
  | 'refunded'
  | null

/** What the seller works on, or waits for. */
export type SellerStep = 'availability' | 'shipping' | 'transit' | 'delivery' | 'sale'

/**
 * What comes of the sale: nothing before the device was with the buyer ("cancelled"), or nothing after a dispute, for
 * which the device goes back ("returning"). Both give the buyer their money back.
 */
export type Outcome = 'open' | 'sold' | 'cancelled' | 'returning'

export type StatusMeaning = {
  stage: BuyerStage
  step: SellerStep
  outcome: Outcome
  /** The marketplace takes a dispute of the buyer's now. */
  canDispute: boolean
}

const meaning = (
  stage: BuyerStage,
  step: SellerStep,
  outcome: Outcome = 'open',
  canDispute = false,
): StatusMeaning => ({ stage, step, outcome, canDispute })

/** Every status of the server's, with what all pages and lists say of it. */
const MEANINGS: Record<OrderStatus, StatusMeaning> = {
  'new-order': meaning('awaitingConfirmation', 'availability'),
  'to-confirm-availability': meaning('awaitingConfirmation', 'availability'),
  'confirmed-arranging-pickup': meaning('sellerConfirmed', 'shipping'),
  'confirmed-label-to-be-sent': meaning('sellerConfirmed', 'shipping'),
  'confirmed-availability': meaning('labelIssued', 'shipping'),
  'awaiting-courier-to-pickup': meaning('labelIssued', 'shipping'),
  'awaiting-seller-to-ship': meaning('labelIssued', 'shipping'),
  'ready-to-ship': meaning('labelIssued', 'shipping'),
  'backlog-awaiting-courier-to-pickup': meaning('labelIssued', 'shipping'),
  'backlog-awaiting-seller-to-ship': meaning('labelIssued', 'shipping'),
  'picked-up': meaning('labelIssued', 'transit'),
  'in-transit': meaning('shipped', 'transit', 'open', true),
  'Backlog - In-transit': meaning('shipped', 'transit'),
  'Lost shipment': meaning(null, 'transit'),
  'item-delivered': meaning('delivered', 'delivery', 'open', true),
  'delivered-velmo-product': meaning('closed', 'delivery', 'open', true),
  disputed: meaning('closed', 'delivery'),
  'invalid-dispute': meaning('closed', 'delivery'),
  returned: meaning('closed', 'delivery'),
  'payout-to-seller': meaning('closed', 'sale', 'sold', true),
  'Backlog - Payout': meaning('closed', 'sale', 'sold'),
  restricted: meaning('closed', 'sale', 'sold'),
  transferred: meaning('closed', 'sale', 'sold'),
  'confirmed-unavailability': meaning('refunding', 'availability', 'cancelled'),
  'buyer-withdraw': meaning('refunding', 'availability', 'cancelled'),
  'refund-to-buyer': meaning('refunding', 'availability', 'cancelled'),
  'refund-hold': meaning('refunding', 'availability', 'cancelled'),
  refunded: meaning('refunded', 'availability', 'cancelled'),
  'valid-dispute': meaning('refunding', 'delivery', 'returning'),
  'return-label-sent': meaning('refunding', 'delivery', 'returning'),
  'return-in-transit': meaning('refunding', 'delivery', 'returning'),
  'Backlog - Refund': meaning('refunding', 'delivery', 'returning'),
  'Dispute closed and returned to VELMO': meaning('refunded', 'delivery', 'returning'),
}

/** Undefined for a status that this version doesn't know, and for none. */
export const meaningOf = (status: string | undefined): StatusMeaning | undefined =>
  status !== undefined && Object.hasOwn(MEANINGS, status) ? MEANINGS[status as OrderStatus] : undefined

/** Whether a sale came to nothing before its device was with the buyer. */
export const isCancelled = (status?: string) => meaningOf(status)?.outcome === 'cancelled'

/** Whether the buyer's money goes back, so that the seller earns nothing. */
export const isRefunded = (status?: string) =>
  isCancelled(status) || meaningOf(status)?.outcome === 'returning'
