/*
 * Reads the accessories for one product through a cached query and hands the caller a plain array,
 * without the entries that lack an id.
 */
import { useQuery } from '@tanstack/react-query'

import { list } from '#/data/complete'
import { completeAddOn } from '#/data/defaults'
import { type ApiEnvelopeV2, getAPI, resultOf } from '#/data/http'
import type { AddOn, Id } from '#/data/records'
import { Backend, CacheType, getUrl } from '#/data/url'

/** The accessories that are sold with a product. */
export function useAddOnsQuery(productId: Id) {
  const path = `addon?productId=${encodeURIComponent(productId)}`
  // Until an answer is there, or if none comes, the list is empty: callers can't tell that from a
  // product without accessories.
  const { data = [] } = useQuery({
    queryKey: ['Get Add-Ons', productId],
    queryFn: () =>
      resultOf(
        getAPI<ApiEnvelopeV2<AddOn[]>>(getUrl(CacheType.MEDIUM, Backend.V2API, path)),
        // Without an id nobody can order it.
        ({ responseData }) => list(completeAddOn)(responseData).filter(({ id }) => id),
      ),
  })
  return data
}
