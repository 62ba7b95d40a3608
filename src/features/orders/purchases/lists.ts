import { type ApiEnvelopeV2, getAPI, resultOf } from '#/data/http'
import type { Bid, Id, Purchase } from '#/data/records'
import { DM, V2 } from '#/data/url'

import { useGrowingList } from './useGrowingList'

export type ListedPurchase = Purchase & { isReviewed: boolean }

const PAGE_SIZE = 5

/** The buyer's purchases, newest first. */
export const usePurchases = (userId: Id | undefined) =>
  useGrowingList({
    queryKey: ['My Purchases', userId],
    read: readPurchases,
    first: 1,
    // An empty page is asked for again: it may hold something by then.
    next: (purchases, page) => (purchases.length ? page + 1 : page),
    enabled: userId !== undefined,
  })

async function readPurchases(page: number): Promise<ListedPurchase[]> {
  const reviewed = await readReviewedOrders()
  const purchases = await resultOf(
    getAPI<ApiEnvelopeV2<{ docs?: Purchase[] }>>(
      `${V2}user/orders?page=${page}&size=${PAGE_SIZE}&type=buyer`,
    ),
    ({ responseData }) => responseData && (responseData.docs ?? []),
  )
  return purchases.map((purchase) => ({ ...purchase, isReviewed: reviewed.has(purchase.order.id) }))
}

/** Purchases are shown without it too: the server refuses a second review anyway. */
async function readReviewedOrders(): Promise<Set<Id>> {
  try {
    const reviews = await getAPI<{ orderId: Id }[]>(`${DM}review/user/reviewer`)
    return new Set(reviews.map(({ orderId }) => orderId))
  } catch {
    return new Set()
  }
}

export const FIRST_BIDS = 5

/** The buyer's bids, newest first. The server gives them from the start each time, one more than before. */
export const useBids = (userId: Id | undefined, first: number) =>
  useGrowingList({
    queryKey: ['My Bids', userId],
    read: (limit) =>
      resultOf(getAPI<{ items?: Bid[] }>(`${DM}bid/my-bids?limit=${limit}&offset=0`), (reply) =>
        'message' in reply ? null : (reply.items ?? []),
      ),
    first,
    next: (_bids, limit) => limit + 1,
    isWhole: true,
    enabled: userId !== undefined,
  })
