import { type ApiEnvelopeV1, deleteAPI, getAPI, putAPI, resultOf } from './http'
import type { Id, ISODate, Product } from './records'
import { recover } from './recover'
import { V1 } from './url'

const encode = encodeURIComponent

/** A listing as it is now. Unlike the preview, this doesn't count as a view. */
const readListing = (id: Id) =>
  resultOf(
    getAPI<ApiEnvelopeV1<{ productData: Product }>>(`${V1}product/detail/${encode(id)}`),
    ({ productData }) => productData,
  )

export const deleteListing = (id: Id) =>
  recover(
    resultOf(deleteAPI<ApiEnvelopeV1>(`${V1}product/${encode(id)}`)),
    async () => (await readListing(id)).sell_status === 'Deleted',
  )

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
