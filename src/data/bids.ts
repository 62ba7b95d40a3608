import { crash } from '#/platform/crash'

import { ApiError, getAPI, isRefusal, outcomeOf, postAPI, type ServiceErrorBody } from './http'
import type { Bid, Id, PriceSummary } from './records'
import { DM } from './url'

const encode = encodeURIComponent

/** What the service answered, or null when no answer came or it can't be read. */
async function orNull<Result>(work: () => Promise<Result>): Promise<Result | null> {
  try {
    return await work()
  } catch (error) {
    crash.recordError(error)
    return null
  }
}

/** Where the starting bid may lie, as `receiveBidsService` takes it. */
export const getStartingBidPrice = (variantId: Id, conditionId: Id) =>
  orNull(async () => {
    const { minPrice, maxPrice } = await getAPI<{ minPrice?: number; maxPrice?: number }>(
      `${DM}bid/price-range?variantId=${encode(variantId)}&conditionId=${encode(conditionId)}`,
    )
    return { saleValue: minPrice, recommendedValue: minPrice, maxSaleValue: maxPrice }
  })

/** The amount is 0 while nobody has bid. */
export const getHighestBid = (productId: Id) =>
  orNull(async () => {
    const { amount = 0, id, expiresAt } = await getAPI<Partial<Bid>>(`${DM}bid/${encode(productId)}/highest`)
    return { highestBidAmount: Math.round(amount), bidId: id, bidExpiryTime: expiresAt }
  })

/** What the seller would receive for a bid. `commission` is the whole fee, VAT included. */
export const getYourCut = (productId: Id, bidAmount: number) =>
  orNull(async () => {
    const { commissionSummary } = await postAPI<{ commissionSummary: { productPriceSummary: PriceSummary } }>(
      `${DM}bid/bid-calculation/${encode(productId)}`,
      { bidAmount },
    )
    const { itemSellPrice, commission, vat, shipping } = commissionSummary.productPriceSummary
    const cut = itemSellPrice - commission - vat - shipping
    return { bidAmount: itemSellPrice, commission: commission + vat, shipping, cut: Number(cut.toFixed(2)) }
  })

type Accepted = { dmOrderId: Id; orderId: Id }

/** Sells the product to the bidder. A refusal comes back as it is, for its message. */
export const acceptBid = (bidId: Id) =>
  orNull(async () => {
    const reply = await postAPI<Accepted | ServiceErrorBody>(`${DM}bid/accept-bid/${encode(bidId)}`, {})
    const outcome = outcomeOf(reply, (sale) => 'dmOrderId' in sale || 'orderId' in sale)
    if (outcome === 'noAnswer') throw new ApiError('Nobody knows whether the bid was accepted.')
    if (isRefusal(reply)) return reply
    const { dmOrderId, orderId } = reply
    return { ...reply, order: { dmOrderId, orderId } }
  })

export const getBiddingListByProductId = (productId: Id) =>
  orNull(async () => {
    const { items = [], total = 0 } = await getAPI<{ items?: Bid[]; total?: number }>(
      `${DM}bid/by-product/${encode(productId)}`,
    )
    return { biddingList: items, count: total }
  })

/** Whether bidding is offered at all. */
export const getBidSettings = () => orNull(() => getAPI<{ value: boolean }>(`${DM}bid/bid-settings`))
