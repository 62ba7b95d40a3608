import { useQuery } from '@tanstack/react-query'

import { type ApiEnvelopeV2, getAPI, postAPI, resultOf } from '#/data/http'
import type { AddOn, AddOnsSummary, Id } from '#/data/records'
import { Backend, CacheType, getUrl } from '#/data/url'

const urlOf = (path: string) => getUrl(CacheType.MEDIUM, Backend.V2API, path)

/** The accessories that are sold with a product, and what the chosen ones cost. `addOnIds` are joined by commas. */
export function useAddOnsQuery({ id, addOnIds }: { id: Id; addOnIds: string }) {
  const product = encodeURIComponent(id)
  const list = useQuery({
    queryKey: ['Get Add-Ons', id],
    queryFn: () =>
      resultOf(
        getAPI<ApiEnvelopeV2<AddOn[]>>(urlOf(`addon?productId=${product}`)),
        (reply) => reply.responseData,
      ),
  })
  const summary = useQuery({
    queryKey: ['Post Add-Ons', id, addOnIds],
    queryFn: () =>
      resultOf(
        postAPI<ApiEnvelopeV2<AddOnsSummary>>(urlOf(`addon/${product}/summary`), { addOnIds }),
        (reply) => reply.responseData,
      ),
    gcTime: 0,
  })
  return {
    addOnsList: list.data ?? [],
    addOns: summary.data,
    isUpdateAddOnsLoading: summary.isFetching,
    retry: summary.refetch,
  }
}
