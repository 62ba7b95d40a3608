import { outcomeOf, putAPI, type ApiEnvelopeV2 } from '#/data/http'
import { V2 } from '#/data/url'
import { showError } from '#/design/showError'
import type { AppParams } from '#/navigation/params'

type Listing = NonNullable<AppParams['RecommendedPriceScreen']>

const encode = encodeURIComponent

/** Gives a listing that is on sale another price, and its whole group where it has one. True when it was taken. */
export async function updateListedPrice(listing: Listing, sell_price: number, bid_price: number) {
  const { productId = '', groupId, quantity_group: quantity } = listing
  const { varient_id: variant_id, isNullPriceRange: isNullRange } = listing
  try {
    const reply = await (groupId && quantity
      ? putAPI<ApiEnvelopeV2>(`${V2}listingGroup/${encode(groupId)}`, { sell_price, quantity })
      : putAPI<ApiEnvelopeV2>(`${V2}product/update-price/${encode(productId)}`, {
          sell_price,
          bid_price,
          variant_id,
          isNullRange,
        }))
    const outcome = outcomeOf(reply)
    if (outcome === 'success') return true
    showError(outcome === 'refusal' ? reply.message : undefined)
  } catch {
    showError()
  }
  return false
}
