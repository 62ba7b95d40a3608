/*
 * Fetches the price of the chosen accessories through `usePriceQuery`. With none chosen, both
 * flags are false and `ask` resolves to an empty object without asking.
 */
import { amount } from '#/data/complete'
import { completeAddOnsSummary } from '#/data/defaults'
import { type ApiEnvelopeV2, postAPI, resultOf } from '#/data/http'
import type { AddOnsSelection, AddOnsSummary, Id } from '#/data/records'
import { Backend, CacheType, getUrl } from '#/data/url'

import { usePriceQuery } from './usePriceQuery'

/** What the chosen accessories cost. Who chose none needs no price. */
export function useAddOnsPrice(productId: Id, { selectedAddOns = [] }: Partial<AddOnsSelection> = {}) {
  // Serves as query key and request body alike, so another choice is another query. The order
  // counts too: "3,5" and "5,3" are different keys.
  const addOnIds = selectedAddOns.map(({ id }) => id).join(',')
  const url = getUrl(CacheType.MEDIUM, Backend.V2API, `addon/${encodeURIComponent(productId)}/summary`)
  const { ask, hasFailed, isLoading, ...addOns } = usePriceQuery(['addOnsPrice', productId, addOnIds], () =>
    resultOf(postAPI<ApiEnvelopeV2<AddOnsSummary>>(url, { addOnIds }), ({ responseData }) => {
      // Accessories without a price aren't taken for free.
      const isPriced = !addOnIds || amount(responseData?.addOnsGrandTotal) !== undefined
      return isPriced ? completeAddOnsSummary(responseData) : undefined
    }),
  )
  return {
    addOns,
    isLoading: addOnIds !== '' && isLoading,
    hasFailed: addOnIds !== '' && hasFailed,
    ask: async () => (addOnIds ? ask() : {}),
  }
}
