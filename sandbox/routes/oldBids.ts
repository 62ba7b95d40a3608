/*
 * Lets buyers place, check and withdraw bids in a product's oldBids, and lets its seller accept or
 * reject them. A bid starts as open and counts as undecided while it is open or active. Placing
 * goes through readBid and deciding through bidToDecide, which both refuse before anything is
 * changed; decide then sets the status and tells the bidder.
 */
import { numberOf, pageOf, Refusal, textOf, type Call, type Routes } from '../http'
import { isLive, newestFirst } from '../listings'
import { byId } from '../lookup'
import { notify } from '../notify'
import type { OldBid, Product } from '../records'
import { offeredProduct, productOf } from './product'
import { listingReply } from '../views/listing'

const isUndecided = ({ status }: OldBid) => status === 'open' || status === 'active'

/** The bids from before the bid service: promises without a payment, which older apps still make and decide. */
export const oldBidRoutes: Routes = ({ v1, v2 }) => {
  v2.get('user/active-bids', (call) => {
    const { state, me } = call
    const listings = state.products.filter((p) => p.sellerId === me().id && p.oldBids.some(isUndecided))
    return pageOf(call, newestFirst(listings)).items.map((product) => listingReply(call, product))
  })
  v1.get('user/my-bid-products', (call) => {
    const { state, me } = call
    const products = state.products.filter(({ oldBids }) => oldBids.some((bid) => bid.bidderId === me().id))
    return { productList: products.map((product) => listingReply(call, product)) }
  })

  // Runs the checks of a real bid but stores nothing; void drops the product and amount from the
  // reply.
  v1.post('product/validate-bid', (call) => void readBid(call))
  v1.post('product/bidding', (call) => {
    const { product, amount } = readBid(call)
    const bid: OldBid = { id: call.state.newId(), bidderId: call.me().id, amount, status: 'open' }
    product.oldBids.push(bid)
    notify(call.state, product.sellerId, 'Bidding', product, bid.id)
    return { bid_id: bid.id }
  })
  v1.post('product/remove-bid', (call) => {
    const product = productOf(call, textOf(call.body.product_id))
    const { id } = call.me()
    product.oldBids = product.oldBids.filter((bid) => bid.bidderId !== id)
  })

  v1.post('product/accept-bid', (call) => {
    const { product, bid } = bidToDecide(call, call.body.product_id, call.body.bid_id)
    // The others are settled before the chosen bid. With A open, B active and C rejected,
    // accepting A rejects B and skips C, whose bidder gets no new notification.
    for (const other of product.oldBids)
      if (other !== bid && isUndecided(other)) decide(call, product, other, 'rejected')
    decide(call, product, bid, 'accepted')
  })
  v1.post('product/reject-bid', (call) => {
    const { product, bid } = bidToDecide(call, call.body.productId, call.body.bidId)
    decide(call, product, bid, 'rejected')
  })
}

function readBid(call: Call) {
  const product = offeredProduct(call, textOf(call.body.product_id))
  const amount = numberOf(call.body.bid_price)
  if (!isLive(call.state, product) || product.sellerId === call.me().id)
    throw new Refusal('You cannot bid on this product.', 'لا يمكنك المزايدة على هذا المنتج.')
  // Written as a negation so that NaN is refused together with zero and negative amounts; amount
  // <= 0 would let NaN through.
  if (!(amount > 0)) throw new Refusal('Enter your bid.', 'أدخل قيمة المزايدة.')
  return { product, amount }
}

/**
 * Takes the ids as arguments because the two routes name their body fields differently. A decided
 * bid is refused, so a decision can't be repeated or turned around here.
 */
function bidToDecide(call: Call, productId: unknown, bidId: unknown) {
  const product = productOf(call, textOf(productId))
  const bid = byId(product.oldBids, textOf(bidId))
  if (bid && isUndecided(bid) && product.sellerId === call.me().id) return { product, bid }
  throw new Refusal('This bid cannot be decided any more.', 'لم يعد بالإمكان الرد على هذه المزايدة.')
}

function decide({ state }: Call, product: Product, bid: OldBid, status: 'accepted' | 'rejected') {
  bid.status = status
  const type = status === 'accepted' ? 'BuyerBidAccepted' : 'BuyerBidRejected'
  notify(state, bid.bidderId, type, product, bid.id)
}
