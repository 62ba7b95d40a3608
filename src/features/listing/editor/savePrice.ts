import { getAPI, putAPI, resultOf, type ApiEnvelopeV2 } from '#/data/http'
import type { Id } from '#/data/records'
import { V2 } from '#/data/url'
import { crash } from '#/platform/crash'

const encode = encodeURIComponent

type Listing = { productId?: Id; groupId?: Id; quantity_group?: number; variantId: Id }

/** Gives a listing on sale a new price; one of a group gives it to the whole group. Rejects when it doesn't change. */
export function updateProductPrice(
  { productId = '', groupId, quantity_group, variantId }: Listing,
  sell_price: number,
  bid_price: number,
) {
  return groupId && quantity_group
    ? resultOf(
        putAPI<ApiEnvelopeV2>(`${V2}listingGroup/${encode(groupId)}`, {
          sell_price,
          quantity: quantity_group,
        }),
      )
    : resultOf(
        putAPI<ApiEnvelopeV2<{ code: number }>>(`${V2}product/update-price/${encode(productId)}`, {
          sell_price,
          bid_price,
          variant_id: variantId,
        }),
        ({ responseData }) => Number(responseData?.code) === 200 || null,
      )
}

/** How many listings of the same device and condition cost less. 0 when nobody can tell. */
export async function calculateNumberOfSmiliarListing(variantId: Id, score: number, price: number) {
  const query = `variantId=${encode(variantId)}&score=${Math.round(score)}&listingPrice=${Math.round(price)}`
  try {
    const count = await resultOf(
      getAPI<ApiEnvelopeV2<number>>(`${V2}product/countBetterPriceListings?${query}`),
      ({ responseData }) => responseData,
    )
    return count
  } catch (error) {
    crash.recordError(error)
    return 0
  }
}
