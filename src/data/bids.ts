import { crash } from '#/platform/crash'

import {
  answerOf,
  deleteAPI,
  getAPI,
  isRefusal,
  postAPI,
  recordIn,
  resultOf,
  type ServiceErrorBody,
} from './http'
import type { Bid, Id, PriceSummary } from './records'
import { recover } from './recover'
import { readMySales } from './sales'
import { DM } from './url'

const encode = encodeURIComponent

/** What the service answered, or null when no answer came or it can't be read. */
export async function orNull<Result>(work: () => Promise<Result>): Promise<Result | null> {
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
    const { minPrice, maxPrice } = await resultOf(
      getAPI<{ minPrice?: number; maxPrice?: number }>(
        `${DM}bid/price-range?variantId=${encode(variantId)}&conditionId=${encode(conditionId)}`,
      ),
      recordIn,
    )
    return { saleValue: minPrice, recommendedValue: minPrice, maxSaleValue: maxPrice }
  })

/** The amount is 0 while nobody has bid. */
export const getHighestBid = (productId: Id) =>
  orNull(async () => {
    const bid = getAPI<Partial<Bid>>(`${DM}bid/${encode(productId)}/highest`)
    const { amount = 0, id, expiresAt } = await resultOf(bid, recordIn)
    return { highestBidAmount: amount, bidId: id, bidExpiryTime: expiresAt }
  })

/** What the seller would receive for a bid. */
export const getYourCut = (productId: Id, bidAmount: number) =>
  orNull(() =>
    resultOf(
      postAPI<{ commissionSummary?: { productPriceSummary?: Partial<PriceSummary> } }>(
        `${DM}bid/bid-calculation/${encode(productId)}`,
        { bidAmount },
      ),
      ({ commissionSummary }) => commissionSummary?.productPriceSummary?.grandTotal,
    ),
  )

type Accepted = { dmOrderId: Id; orderId: Id }

/** Sells the product to the bidder. A refusal comes back as it is, for its message. */
export async function acceptBid(bidId: Id) {
  const reply = await orNull(() =>
    answerOf(
      postAPI<Accepted | ServiceErrorBody>(`${DM}bid/accept-bid/${encode(bidId)}`, {}),
      (sale) => 'dmOrderId' in sale || 'orderId' in sale,
    ),
  )
  // The answer to the sale can get lost, and another try is refused.
  const sale = reply && !isRefusal(reply) ? reply : await orNull(() => saleOf(bidId))
  if (!sale) return reply as ServiceErrorBody | null
  const { dmOrderId, orderId } = sale
  return { dmOrderId, orderId, order: { dmOrderId, orderId } }
}

const readBid = (bidId: Id) => resultOf(getAPI<Partial<Bid>>(`${DM}bid/detail/${encode(bidId)}`), recordIn)

/** Withdraws a bid, which refunds it. */
export const deleteBid = (bidId: Id) =>
  recover(
    resultOf(deleteAPI<object>(`${DM}bid/${encode(bidId)}`)),
    async () => (await readBid(bidId)).status === 'deleted',
  )

/** The sale that a bid has become, if it has. */
async function saleOf(bidId: Id): Promise<Accepted | undefined> {
  const bid = await readBid(bidId)
  if (!bid.orderId) return undefined
  const { needActionOrder, previousSales, refundedSales } = await readMySales()
  return [...needActionOrder, ...previousSales, ...refundedSales].find(
    ({ orderId }) => orderId === bid.orderId,
  )
}

/** Whether bidding is offered at all. */
export const getBidSettings = () =>
  orNull(() => resultOf(getAPI<{ value: boolean }>(`${DM}bid/bid-settings`), recordIn))
