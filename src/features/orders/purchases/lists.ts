/*
 * Reads the buyer's purchases and bids in pages. usePurchases and useBids wrap usePagedQuery and
 * are enabled while the screen is in view and the user is known; the user's id is part of the
 * query key, which keeps the lists of two users apart. Purchases come in separate pages and are
 * marked with the reviews already given, while bids are read again from the start with a growing
 * limit.
 */
import { list } from '#/data/complete'
import { completeBid, completePurchase } from '#/data/defaults'
import { type ApiEnvelopeV2, getAPI, recordIn, resultOf } from '#/data/http'
import { usePagedQuery } from '#/data/paging'
import type { Bid, Id, Purchase } from '#/data/records'
import { DM, V2 } from '#/data/url'
import { useIsOnScreen } from '#/navigation/useIsOnScreen'

import { readReviewedOrders } from '../rating/saveReview'

type ListedPurchase = Purchase & { isReviewed: boolean }

const PAGE_SIZE = 5

/** The buyer's purchases, newest first. Enabled on focus, so that each return shows them as they are now. */
export const usePurchases = (userId: Id | undefined) =>
  usePagedQuery({
    queryKey: ['My Purchases', userId],
    fetchPage: readPurchases,
    items: (purchases) => purchases,
    keyOf: ({ order }) => order.id,
    // A full page may have more behind it, a short one is the last: 7 purchases come as 5 and 2,
    // while 10 take a third request that comes back empty.
    hasNext: (purchases) => purchases.length >= PAGE_SIZE,
    enabled: useIsOnScreen() && userId !== undefined,
  })

async function readPurchases(page: number): Promise<ListedPurchase[]> {
  const reviewed = await readReviewedOrders()
  const purchases = await readOrders(page, PAGE_SIZE)
  return purchases.map((purchase) => ({ ...purchase, isReviewed: reviewed.has(purchase.order.id) }))
}

export const readOrders = (page: number, size: number) =>
  resultOf(
    getAPI<ApiEnvelopeV2<{ docs: Purchase[] }>>(`${V2}user/orders?page=${page}&size=${size}&type=buyer`),
    ({ responseData }) => list(completePurchase)(responseData?.docs),
  )

const FIRST_BIDS = 5

/** The buyer's bids, newest first. The server gives them from the start each time, one more than before. */
export const useBids = (userId: Id | undefined) =>
  usePagedQuery({
    queryKey: ['My Bids', userId],
    // Page 1 asks for 5 bids, page 2 for 6, page 3 for 7. As each answer holds the earlier bids
    // too, maxPages is 1: keeping several pages would list the same bids twice.
    fetchPage: (page) => readMyBids(FIRST_BIDS + page - 1),
    items: (bids) => bids,
    keyOf: ({ id }) => id,
    // Must count with the same limit as fetchPage: on page 2, 6 bids mean there may be a seventh,
    // 5 mean the end.
    hasNext: (bids, page) => bids.length >= FIRST_BIDS + page - 1,
    enabled: useIsOnScreen() && userId !== undefined,
    options: { maxPages: 1 },
  })

export const readMyBids = (limit: number) => readBids(`my-bids?limit=${limit}&offset=0`)

export const readBids = (path: string) =>
  resultOf(
    getAPI<{ items: Bid[] }>(`${DM}bid/${path}`),
    (reply) => recordIn(reply) && list(completeBid)(reply.items),
  )
