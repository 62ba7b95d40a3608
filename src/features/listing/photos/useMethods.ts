import { useQuery } from '@tanstack/react-query'

import { getBidSettings } from '#/data/bids'
import { getAPI, resultOf, type ApiEnvelopeV1, type ApiEnvelopeV2 } from '#/data/http'
import type { Id, MarketPrices, ModelCommission } from '#/data/records'
import { V1, V2 } from '#/data/url'

const encode = encodeURIComponent

/** What decides how the device can be sold. Without an answer the ordinary ways stay open. */
export function useMethods(modelId: Id, variantId: Id) {
  const once = { staleTime: Infinity, gcTime: 0, retry: 1 }
  const bidding = useQuery({
    queryKey: ['Bid Settings'],
    queryFn: getBidSettings,
    ...once,
  })
  const model = useQuery({
    queryKey: ['Trade In Settings', modelId],
    queryFn: () =>
      resultOf(
        getAPI<ApiEnvelopeV2<ModelCommission>>(`${V2}model/${encode(modelId)}/commission`),
        ({ responseData }) => responseData,
      ),
    ...once,
  })
  const variant = useQuery({
    queryKey: ['Price Range', variantId],
    queryFn: () => resultOf(getAPI<ApiEnvelopeV1<MarketPrices>>(`${V1}condition/${encode(variantId)}`)),
    ...once,
  })
  return {
    isBiddingAllowed: bidding.data ? Boolean(bidding.data.value) : true,
    canTradeIn: Boolean(model.data?.tradeInSettings),
    isNullPriceRange: Boolean(variant.data?.isNullPriceRange),
  }
}
