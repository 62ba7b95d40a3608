import { useQuery } from '@tanstack/react-query'

import { getBidSettings } from '#/data/bids'
import { list } from '#/data/complete'
import { completeConditionPricing, completeModelCommission } from '#/data/defaults'
import { getAPI, resultOf, type ApiEnvelopeV2 } from '#/data/http'
import { readMarketPrices } from '#/data/marketPrices'
import type { ConditionPricing, Id, ModelCommission } from '#/data/records'
import { DM, V2 } from '#/data/url'

/** Kept for as long as a step that reads it is open, so that no price moves under the seller's eyes. */
export const ONCE = { staleTime: Infinity, gcTime: 0 }

/** What the marketplace takes of a model's price, and whether it takes the model in itself. */
export const useModelCommission = (modelId: Id) =>
  useQuery({
    queryKey: ['Model Commission', modelId],
    queryFn: () =>
      resultOf(
        getAPI<ApiEnvelopeV2<ModelCommission>>(`${V2}model/${encodeURIComponent(modelId)}/commission`),
        ({ responseData }) => responseData && completeModelCommission(responseData),
      ),
    ...ONCE,
  })

/** What the device goes for, in each grade. */
export const useMarketPrices = (variantId: Id) =>
  useQuery({
    queryKey: ['Market Prices', variantId],
    queryFn: () => readMarketPrices(variantId),
    ...ONCE,
  })

/** What the marketplace knows of the variant's prices in each grade; nothing for one that it has no prices for. */
export const readGradePrices = (variantId: Id) =>
  resultOf(
    getAPI<{ items?: ConditionPricing[] }>(
      `${DM}category/category-condition?variantId=${encodeURIComponent(variantId)}`,
    ),
    ({ items }) => list(completeConditionPricing)(items),
  )

/** Without an answer, bidding is offered. */
export function useIsBiddingAllowed() {
  const { data } = useQuery({ queryKey: ['Bid Settings'], queryFn: getBidSettings, ...ONCE })
  return data ? Boolean(data.value) : true
}
