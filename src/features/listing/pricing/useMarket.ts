import { useQuery } from '@tanstack/react-query'

import { getStartingBidPrice } from '#/data/bids'
import { getAPI, postAPI, resultOf, type ApiEnvelopeV2 } from '#/data/http'
import type { Answer, ConditionPricing, Id } from '#/data/records'
import { DM, V2 } from '#/data/url'

import { ONCE, useMarketPrices } from '../data/market'

/** The score of the answers, and what the market pays for the device. */
export function useMarket(data: Answer[] = [], variantId: Id) {
  const scored = useQuery({
    queryKey: ['Listing Score', data],
    queryFn: () =>
      resultOf(
        postAPI<ApiEnvelopeV2<{ score: number }>>(`${V2}response`, { responses: data }),
        ({ responseData }) => responseData?.score,
      ),
    ...ONCE,
  })
  const priced = useMarketPrices(variantId)

  return {
    score: scored.data ?? 0,
    market: scored.isSuccess ? priced.data : undefined,
    isLoading: scored.isLoading || priced.isLoading,
    noAnswer: scored.isError || priced.isError,
    retry() {
      for (const read of [scored, priced]) if (read.isError) void read.refetch()
    },
  }
}

/** The prices of the variant's grades, and the starting bids for the one that the score earns. */
async function readStartingBid(variantId: Id, score: number) {
  const items = await resultOf(
    getAPI<{ items?: ConditionPricing[] }>(
      `${DM}category/category-condition?variantId=${encodeURIComponent(variantId)}`,
    ),
    (reply) => reply.items,
  )
  const grade = items
    .map(({ condition }) => condition)
    .find(({ scoreRange: { min, max } }) => min <= score && score <= max)
  return {
    lowestPrice: items[0]?.priceNudge.min ?? 0,
    hasGrade: Boolean(grade),
    bids: grade && (await getStartingBidPrice(variantId, grade.id)),
  }
}

export const useStartingBid = (variantId: Id, score: number) =>
  useQuery({
    queryKey: ['Starting Bid', variantId, score],
    queryFn: () => readStartingBid(variantId, score),
    enabled: score > 0,
    ...ONCE,
  })
