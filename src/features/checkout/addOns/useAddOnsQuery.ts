import { useQuery } from '@tanstack/react-query'

import { type ApiEnvelopeV2, getAPI, resultOf } from '#/data/http'
import type { AddOn, Id } from '#/data/records'
import { Backend, CacheType, getUrl } from '#/data/url'

import { useAddOnsPrice } from '../shared/costs/useAddOnsPrice'

/** The accessories that are sold with a product, and what the chosen ones cost. */
export function useAddOnsQuery({ id, addOnIds }: { id: Id; addOnIds: string }) {
  const path = `addon?productId=${encodeURIComponent(id)}`
  const list = useQuery({
    queryKey: ['Get Add-Ons', id],
    queryFn: () =>
      resultOf(
        getAPI<ApiEnvelopeV2<AddOn[]>>(getUrl(CacheType.MEDIUM, Backend.V2API, path)),
        (reply) => reply.responseData,
      ),
  })
  return { addOnsList: list.data ?? [], ...useAddOnsPrice(id, addOnIds) }
}
