import type { Id } from '#/data/records'

import { useIsBiddingAllowed, useMarketPrices, useModelCommission } from '../data/market'

/** What decides how the device can be sold. Without an answer the ordinary ways stay open. */
export function useMethods(modelId: Id, variantId: Id) {
  const isBiddingAllowed = useIsBiddingAllowed()
  const { data: model } = useModelCommission(modelId)
  const { data: market } = useMarketPrices(variantId)
  return {
    isBiddingAllowed,
    canTradeIn: Boolean(model?.tradeInSettings),
    isNullPriceRange: Boolean(market?.isNullPriceRange),
  }
}
