import { getAPI, putAPI, resultOf, type ApiEnvelopeV2 } from '#/data/http'
import type { Id, Product } from '#/data/records'
import { V2 } from '#/data/url'

const encode = encodeURIComponent

type Listing = { productId: Id; groupId?: Id; variant_id: Id; isNullRange?: boolean }

/** Gives a listing on sale a new price; one of a group gives it to the whole group. Rejects when it doesn't change. */
export async function updateProductPrice(
  { productId, groupId, ...variant }: Listing,
  sell_price: number,
  bid_price: number,
) {
  // A group takes its price only together with its quantity, which a sale may have changed a moment ago.
  const quantity = groupId && (await readQuantity(productId))
  if (groupId && quantity) {
    return resultOf(putAPI<ApiEnvelopeV2>(`${V2}listingGroup/${encode(groupId)}`, { sell_price, quantity }))
  }
  return resultOf(
    putAPI<ApiEnvelopeV2<{ code: number }>>(`${V2}product/update-price/${encode(productId)}`, {
      sell_price,
      bid_price,
      ...variant,
    }),
    ({ responseData }) => Number(responseData?.code) === 200 || null,
  )
}

const readQuantity = (productId: Id) =>
  resultOf(
    getAPI<ApiEnvelopeV2<{ result?: Product }>>(`${V2}product/${encode(productId)}/preview`),
    ({ responseData }) => responseData?.result && Number(responseData.result.listingQuantity),
  )
