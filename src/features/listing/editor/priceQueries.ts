import { useQuery } from '@tanstack/react-query'

import { completeSellerCommission } from '#/data/defaults'
import { getAPI, resultOf } from '#/data/http'
import { preferencesQuery } from '#/data/preferences'
import type { Id, SellerCommission } from '#/data/records'
import { DM } from '#/data/url'
import { useUser } from '#/data/user'

import { competitiveCommissions, sellerTypeOf } from './rules/commission'
import { bandsFor } from './rules/priceRange'
import { ONCE, readGradePrices, useModelCommission } from '../data/market'

const encode = encodeURIComponent

/** What the marketplace takes of this seller's prices. */
export function useCommissions(modelId: Id) {
  const preferences = useQuery(preferencesQuery(useUser()?._id))
  const model = useModelCommission(modelId)
  const sellerType = preferences.data && sellerTypeOf(preferences.data)
  const categoryId = model.data?.categoryId ?? ''
  const table = useQuery({
    queryKey: ['Seller Commission', categoryId, sellerType],
    queryFn: () =>
      resultOf(
        getAPI<SellerCommission>(
          `${DM}commission/seller?categoryId=${encode(categoryId)}&sellerType=${sellerType}`,
        ),
        (reply) => reply.base && completeSellerCommission(reply),
      ),
    enabled: Boolean(categoryId && sellerType),
    ...ONCE,
  })
  return {
    competitive: model.data && sellerType && competitiveCommissions(model.data, sellerType),
    table: table.data,
  }
}

/** The price bands of the variant for a device of this score. */
export function usePriceBands(variantId: Id, score: number) {
  const { data, isLoading } = useQuery({
    queryKey: ['Price Bands', variantId],
    queryFn: () => readGradePrices(variantId),
    ...ONCE,
  })
  return { bands: bandsFor(data ?? [], score), isLoading }
}
