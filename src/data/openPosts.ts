import { getAPI, resultOf, type ApiEnvelopeV2 } from './http'
import { keptRecords } from './keptRecords'
import { endPayment } from './openPayments'
import type { ListingPages } from './params'
import type { Answer, Id } from './records'
import { readTradeIns } from './sales'
import { V2 } from './url'

/**
 * A listing or trade-in that was sent: first until the marketplace has said whether it is there, then until it has the
 * answers about the condition too.
 */
export type OpenPost = {
  id: string
  sentAt: number
  responses?: Answer[]
  /** Once it is known to be there. */
  productId?: Id

  /** How to tell it from the seller's others until then: it wasn't among those `before`. */
  before: Id[]
  isTradeIn: boolean
  name: string
  variantId?: Id
  /** The price that it was sent with, and those that it was to get since. */
  prices: (number | undefined)[]
  isBidding: boolean
  /** The listing fee that it uses up. */
  checkoutId?: string
}

export type Entry = { id: Id; variantId: Id; price?: number; isBidding?: boolean }

const { change, keep, end, read } = keptRecords<OpenPost>('openPosts')
export { keep as keepPost, end as endPost, read as readPosts }

/** What the seller has posted already. The server keeps trade-ins apart, and without a price. */
export async function readPosted(isTradeIn: boolean): Promise<Entry[]> {
  if (isTradeIn) {
    const tradeIns = await readTradeIns()
    return tradeIns.map(({ id, varient_id: variantId }) => ({ id, variantId }))
  }
  const call = getAPI<ApiEnvelopeV2<ListingPages>>(`${V2}user/my-sell-products?page=1&size=50`)
  const listings = await resultOf(call, ({ responseData }) => responseData?.productList)
  return listings.map((listing) => ({
    id: listing._id,
    variantId: listing.varient_id._id,
    price: listing.sell_price,
    isBidding: listing.isBiddingProduct,
  }))
}

/** The listing is there, and has used up its fee. Its answers are still to be sent. */
export async function notePosted(post: OpenPost, productId: Id) {
  if (post.checkoutId) await endPayment(post.checkoutId)
  await keep({ ...post, productId })
}

export const endAnswers = (productId: Id) =>
  change((posts) => posts.filter((post) => post.productId !== productId))

/** What a post without an answer has become; undefined when it never arrived. Rejects when nobody knows. */
export async function findPosted(post: OpenPost) {
  const posted = await readPosted(post.isTradeIn)
  // Listings come newest first: one below all that were there before has only moved up from the next page.
  const lastKnown = post.isTradeIn ? -1 : posted.findLastIndex(({ id }) => post.before.includes(id))
  return posted
    .slice(0, lastKnown < 0 ? undefined : lastKnown)
    .find(
      ({ id, variantId, price = post.prices[0], isBidding = post.isBidding }) =>
        !post.before.includes(id) &&
        variantId === post.variantId &&
        post.prices.includes(price) &&
        isBidding === post.isBidding,
    )
}
