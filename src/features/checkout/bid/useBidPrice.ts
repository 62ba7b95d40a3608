/*
 * Asks the server to price a bid and caches the answer per product and amount. While another
 * amount is being priced, the previous price stays available, with isLoading set.
 */
import { keepPreviousData, useQuery } from '@tanstack/react-query'

import { postAPI, resultOf } from '#/data/http'
import type { Id, PriceSummary } from '#/data/records'
import { DM } from '#/data/url'
import { useUser } from '#/data/user'

type Reply = { commissionSummary?: { bidAmount: number; productPriceSummary: PriceSummary } }

/** What a bid would cost. The server tells only who is signed in. */
export function useBidPrice(productId: Id, bidAmount: number, isBid: boolean) {
  const isSignedIn = Boolean(useUser())
  const query = useQuery({
    queryKey: ['bidPrice', productId, bidAmount],
    queryFn: async () => {
      const call = postAPI<Reply>(`${DM}bid/bid-calculation/${encodeURIComponent(productId)}`, { bidAmount })
      // The amount is taken from the reply, so a price held over from before still carries the bid
      // it belongs to.
      const { productPriceSummary, ...bid } = await resultOf(call, (reply) => reply.commissionSummary)
      return { productPriceSummary: { ...productPriceSummary, bidAmount: bid.bidAmount } }
    },
    enabled: isBid && bidAmount > 0 && isSignedIn,
    placeholderData: keepPreviousData,
  })
  // A retry counts as loading and hides the failure until it ends.
  return {
    price: query.data,
    isLoading: query.isFetching,
    hasFailed: query.isError && !query.isFetching,
    retry: query.refetch,
  }
}
