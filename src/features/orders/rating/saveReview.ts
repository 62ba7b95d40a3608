import { list } from '#/data/complete'
import { completeReview } from '#/data/defaults'
import { getAPI, postAPI, resultOf } from '#/data/http'
import type { Id, Review } from '#/data/records'
import { recover } from '#/data/recover'
import { DM } from '#/data/url'
import { crash } from '#/platform/crash'
import { trackEvent } from '#/platform/engagement'

import { readOrder } from '../shared/readOrder'

type ReviewBody = {
  revieweeId: Id
  productId: Id
  orderId: Id
  rate: number
  description: string
}

/** Rejects with the server's `reason` when it doesn't take the review. */
export const saveReview = (review: ReviewBody) =>
  recover(
    resultOf(postAPI<Partial<Review>>(`${DM}review`, review), ({ orderId }) => orderId),
    async () => (await readReviewedOrders()).has(review.orderId),
  )

/** The orders that the user has rated. Purchases are shown without it too. */
export async function readReviewedOrders(): Promise<Set<Id>> {
  try {
    const reviews = await getAPI<Review[]>(`${DM}review/user/reviewer`)
    return new Set(list(completeReview)(reviews).map(({ orderId }) => orderId))
  } catch {
    return new Set()
  }
}

/** The event names both sides by their numbers, which only the order has. */
export async function trackReview(orderId: Id) {
  try {
    const { seller, buyer } = await readOrder(orderId)
    trackEvent('Submit_Rating', {
      'Seller Number': seller.mobileNumber,
      'Buyer Number': buyer.mobileNumber,
    })
  } catch (error) {
    crash.recordError(error)
  }
}
