import { getAPI, resultOf, type ApiEnvelopeV2 } from '#/data/http'
import type { Id } from '#/data/records'
import { V2 } from '#/data/url'
import { crash } from '#/platform/crash'

/** How many listings of the same device and condition cost less. 0 when nobody can tell. */
export async function calculateNumberOfSmiliarListing(variantId: Id, score: number, price: number) {
  const query = `variantId=${encodeURIComponent(variantId)}&score=${Math.round(score)}&listingPrice=${Math.round(price)}`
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
