/*
 * Combines a product with its model, variant and seller into the seller's own view, including the
 * review status, any rejection reason and the old bids. The seller record is loaded only to work
 * out what each bid would cost in commission and VAT. A listing without a group uses its own id as
 * the group id.
 */
import type { Listing } from '#/data/records'

import { isoDate, pictureUrl, type Call } from '../http'
import { highestBid } from '../listings'
import { known } from '../lookup'
import { localPrice, priceLabel, sellerAmounts } from '../money'
import type { Product } from '../records'

/** A listing as its own seller sees it. */
export function listingReply(call: Call, product: Product): Listing {
  const { state } = call
  const model = known(state.models, product.modelId)
  const variant = known(state.variants, product.variantId)
  const seller = known(state.users, product.sellerId)
  // Sent twice, inside model_id and again as model, so both places carry the same full names.
  const names = { model_name: model.fullNameEn, model_name_ar: model.fullNameAr }
  return {
    _id: product.id,
    model_id: { _id: model.id, ...names, model_icon: pictureUrl(call, model.icon) },
    model: names,
    varient_id: { _id: variant.id, current_price: localPrice(state, product.country, variant.currentPrice) },
    product_images: product.photos.map((photo) => pictureUrl(call, photo)),
    sell_price: product.price,
    isBiddingProduct: product.saleMethod === 'bidding',
    productCurrentStatus: product.reviewStatus,
    rejected_reasons: product.rejectedReason ?? undefined,
    priceRange: priceLabel(state, product, product.price),
    score: product.score,
    listingGroupId: product.groupId ?? product.id,
    listingQuantity: product.quantity,
    sell_status: product.saleStatus as Listing['sell_status'],
    expiryDate: isoDate(product.expiresAt),
    current_bid_price: highestBid(product),
    bidding: product.oldBids.map((bid) => {
      // Worked out from the bid's amount, not the listing's price, so two bids on one listing can
      // show different commission and VAT.
      const { commission, vat } = sellerAmounts(state, product, seller, bid.amount)
      return {
        bid_id: bid.id,
        bid_status: bid.status,
        buy_amount: bid.amount,
        commission,
        vat,
        shipping_charge: 0,
      }
    }),
  }
}
