import { useQuery } from '@tanstack/react-query'

import { getAPI, resultOf, type ApiEnvelopeV2 } from '#/data/http'
import type { Id, ModelCommission } from '#/data/records'
import { V2 } from '#/data/url'

import { ONCE, useIsBiddingAllowed, useMarketPrices } from '../data/market'

/** What decides how the device can be sold. Without an answer the ordinary ways stay open. */
export function useMethods(modelId: Id, variantId: Id) {
  const isBiddingAllowed = useIsBiddingAllowed()
  const model = useQuery({
    queryKey: ['Trade In Settings', modelId],
    queryFn: () =>
      resultOf(
        getAPI<ApiEnvelopeV2<ModelCommission>>(`${V2}model/${encodeURIComponent(modelId)}/commission`),
        ({ responseData }) => responseData,
      ),
    ...ONCE,
  })
  const { data: market } = useMarketPrices(variantId)
  return {
    isBiddingAllowed,
    canTradeIn: Boolean(model.data?.tradeInSettings),
    isNullPriceRange: Boolean(market?.isNullPriceRange),
  }
}
