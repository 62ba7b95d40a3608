import { completeMarketPrices } from './defaults'
import { type ApiEnvelopeV1, type ApiError, decidesNothing, getAPI, resultOf } from './http'
import type { Id, MarketPrices } from './records'
import { V1 } from './url'

/** What a variant goes for in each grade. One that the market refuses to price has no price range. */
export const readMarketPrices = (variantId: Id) =>
  resultOf(
    getAPI<ApiEnvelopeV1<MarketPrices>>(`${V1}condition/${encodeURIComponent(variantId)}`),
    completeMarketPrices,
  ).catch((error: ApiError) => {
    if (error.reason === undefined || decidesNothing(error.code)) throw error
    return completeMarketPrices()
  })
