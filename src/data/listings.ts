import { list, maybe, record } from './complete'
import { completeAnsweredQuestion, completeListing, completeProduct } from './defaults'
import { type ApiEnvelopeV1, type ApiEnvelopeV2, deleteAPI, getAPI, putAPI, resultOf } from './http'
import { closeListingLines } from './listingLines'
import type { ListingPages } from './params'
import type { AnsweredQuestion, Id, ISODate, Listing, Product } from './records'
import { recover } from './recover'
import { V1, V2 } from './url'

const encode = encodeURIComponent

/** A page of the seller's own listings. */
export const completeListings = record<ListingPages>({
  productList: list(completeListing),
  pagination: maybe(record<NonNullable<ListingPages['pagination']>>({ pages: 0, total: 0 })),
})

/** A listing as it is now. Unlike the preview, this doesn't count as a view. */
export const readListing = (id: Id) =>
  resultOf(
    getAPI<ApiEnvelopeV1<{ productData: Product }>>(`${V1}product/detail/${encode(id)}`),
    ({ productData }) => productData && completeProduct(productData),
  )

/** The seller's answers about the condition. */
export const readAnswers = (id: Id) =>
  resultOf(getAPI<ApiEnvelopeV2<AnsweredQuestion[]>>(`${V2}response/filter/${encode(id)}`), (reply) => ({
    ...reply,
    responseData: list(completeAnsweredQuestion)(reply.responseData),
  }))

export const isDeleted = async (id: Id) => (await readListing(id)).sell_status === 'Deleted'

export async function deleteListing(id: Id) {
  await recover(resultOf(deleteAPI<ApiEnvelopeV1>(`${V1}product/${encode(id)}`)), () => isDeleted(id))
  closeListingLines()
}

/** Puts a listing on sale for some days from now, also one that is paused or has run out on its `expiryDate`. */
export const renewListing = (id: Id, days: number, expiryDate: ISODate) =>
  recover(
    resultOf(
      putAPI<ApiEnvelopeV1>(`${V1}product/renew/${encode(id)}/days/${days}`, { product_id: id, days }),
    ),
    async () => {
      const listing = await readListing(id)
      return listing.expiryDate !== undefined && listing.expiryDate !== expiryDate
    },
  )

type Priced = { productId: Id; groupId?: Id; variant_id: Id; isNullRange?: boolean }

/** Gives a listing on sale a new price; one of a group gives it to the whole group. Rejects when it doesn't change. */
export const updateProductPrice = (listing: Priced, sell_price: number, bid_price: number) =>
  recover(
    sendPrice(listing, sell_price, bid_price),
    async () => (await readListing(listing.productId)).sell_price === sell_price,
  )

const readQuantity = async (id: Id) => (await readListing(id)).listingQuantity

/** Takes the number of units that the seller has chosen from `listing`. What was sold since it was read stays sold. */
export async function changeQuantity(listing: Listing, chosen: number) {
  const { _id, listingGroupId, listingQuantity } = listing
  const held = await readQuantity(_id)
  const quantity = chosen - (listingQuantity - held)
  // The last unit goes by deleting the listing. Without a quantity nobody knows what was sold.
  if (!held || quantity < 1) return undefined
  return recover(
    resultOf(putAPI<ApiEnvelopeV2>(`${V2}listingGroup/${encode(listingGroupId)}`, { quantity })),
    async () => (await readQuantity(_id)) === quantity,
  )
}

async function sendPrice({ productId, groupId, ...variant }: Priced, sell_price: number, bid_price: number) {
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
