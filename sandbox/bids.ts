/*
 * Takes a bid from its placement to its end; bids are kept inside their product. `placeBid` adds
 * one as open and unpaid, `authoriseBid` marks it paid and tells the seller, and `acceptBid` turns
 * it into a paid order. A bid stands only while it is both open and paid, so an unpaid one blocks
 * no other bid and can't be accepted. `elapseBids` closes what is still open a day after it was
 * placed.
 */
import { Refusal } from './http'
import { isLive } from './listings'
import { known } from './lookup'
import { notify } from './notify'
import { createOrder, payOrder } from './orders'
import type { Bid, Product, User } from './records'
import type { State } from './state'

const DAY = 24 * 3_600_000

export const bidEnd = (bid: Bid) => bid.placedAt + DAY
export const isStanding = (bid: Bid) => bid.status === 'open' && bid.isPaid

export function findBid(state: State, id: string) {
  for (const product of state.products) {
    const bid = product.bids.find((entry) => entry.id === id)
    if (bid) return { product, bid }
  }
  return undefined
}

const hasStandingBid = (product: Product, userId: string) =>
  product.bids.some((bid) => bid.bidderId === userId && isStanding(bid))

/** A bid that waits for its payment; nobody sees it yet. */
export function placeBid(state: State, product: Product, bidder: User, amount: number): Bid {
  if (!isLive(state, product) || product.saleMethod !== 'bidding')
    throw new Refusal('This product takes no bids.', 'هذا المنتج لا يقبل المزايدات.')
  if (product.sellerId === bidder.id)
    throw new Refusal('You cannot bid on your own product.', 'لا يمكنك المزايدة على منتجك.')
  // Negated so that NaN is refused too, which `amount < product.price` would let through. An
  // amount equal to the price is enough.
  if (!(amount >= product.price))
    throw new Refusal(`Bids start at ${product.price}.`, `تبدأ المزايدات من ${product.price}.`)
  if (hasStandingBid(product, bidder.id))
    throw new Refusal('You already have a bid on this product.', 'لديك مزايدة قائمة على هذا المنتج.')
  const bid: Bid = {
    id: state.newId(),
    bidderId: bidder.id,
    amount,
    placedAt: state.now(),
    status: 'open',
    isPaid: false,
  }
  product.bids.unshift(bid)
  return bid
}

/** The bid's payment is authorised; false when the bid has become pointless meanwhile. */
export function authoriseBid(state: State, { product, bid }: { product: Product; bid: Bid }) {
  // Checked again because unpaid bids don't block each other: one person may have placed two, and
  // the second to be paid gets false here.
  if (bid.status !== 'open' || !isLive(state, product) || hasStandingBid(product, bid.bidderId)) return false
  bid.isPaid = true
  notify(state, product.sellerId, 'Bidding', product, bid.id)
  return true
}

/** The seller takes a bid: it was paid in advance, so its order starts as paid. */
export function acceptBid(state: State, { product, bid }: { product: Product; bid: Bid }) {
  if (!isStanding(bid) || !isLive(state, product))
    throw new Refusal('This bid can no longer be accepted.', 'لم يعد بالإمكان قبول هذه المزايدة.')
  const payment = state.payments.find(({ bidId, outcome }) => bidId === bid.id && outcome === 'Paid')
  const order = createOrder(state, {
    product,
    buyer: known(state.users, bid.bidderId),
    price: bid.amount,
    paymentType: payment?.paymentType ?? 'APPLEPAY',
    bidId: bid.id,
  })
  // Set before the loop below, so that this bid no longer counts as standing and its bidder gets
  // no rejection.
  bid.status = 'accepted'
  notify(state, bid.bidderId, 'BuyerBidAccepted', product, bid.id)
  payOrder(state, order, 'Completed')
  if (product.saleStatus === 'Sold')
    for (const other of product.bids.filter(isStanding))
      notify(state, other.bidderId, 'BuyerBidRejected', product, other.id)
  return order
}

/**
 * The end itself counts as over: exactly 24 hours after placing, a paid bid becomes expired and an
 * unpaid one deleted. Accepted bids keep their status.
 */
export function elapseBids(state: State) {
  for (const bid of state.products.flatMap(({ bids }) => bids))
    if (bid.status === 'open' && bidEnd(bid) <= state.now()) bid.status = bid.isPaid ? 'expired' : 'deleted'
}
