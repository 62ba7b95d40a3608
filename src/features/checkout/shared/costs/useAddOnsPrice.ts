import { type ApiEnvelopeV2, postAPI, resultOf } from '#/data/http'
import type { AddOnsSelection, AddOnsSummary, Id } from '#/data/records'
import { Backend, CacheType, getUrl } from '#/data/url'

import { usePriceQuery } from './usePriceQuery'

export const addOnIdsOf = ({ selectedAddOns }: Partial<AddOnsSelection> = {}) =>
  (selectedAddOns ?? []).map(({ id }) => id).join(',')

/** What the chosen accessories cost. `addOnIds` are joined by commas. Who chose none needs no price. */
export function useAddOnsPrice(productId: Id, addOnIds: string) {
  const url = getUrl(CacheType.MEDIUM, Backend.V2API, `addon/${encodeURIComponent(productId)}/summary`)
  const { ask, hasFailed, isLoading, ...addOns } = usePriceQuery(['addOnsPrice', productId, addOnIds], () =>
    resultOf(postAPI<ApiEnvelopeV2<AddOnsSummary>>(url, { addOnIds }), (reply) => reply.responseData),
  )
  return {
    addOns,
    isLoading: addOnIds !== '' && isLoading,
    hasFailed: addOnIds !== '' && hasFailed,
    ask: async () => (addOnIds ? ask() : {}),
  }
}
