import { useQuery } from '@tanstack/react-query'

import { getStartingBidPrice } from '#/data/bids'
import { isEarnedBy } from '#/data/conditions'
import { postAPI, resultOf, type ApiEnvelopeV2 } from '#/data/http'
import type { Answer, Id } from '#/data/records'
import { V2 } from '#/data/url'

import { ONCE, readGradePrices, useMarketPrices } from '../data/market'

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
  const items = await readGradePrices(variantId)
  const grade = items.find(({ condition }) => isEarnedBy(score, condition))?.condition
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
