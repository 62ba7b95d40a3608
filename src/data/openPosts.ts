import { crash } from '#/platform/crash'

import { type ApiEnvelopeV2, type ApiError, decidesNothing, getAPI, resultOf } from './http'
import { keptRecords } from './keptRecords'
import { deleteListing, readAnswers, readListing } from './listings'
import { endPayment } from './openPayments'
import type { ListingPages } from './params'
import type { Answer, Id, Product } from './records'
import { readMySales, readTradeIns } from './sales'
import { V2 } from './url'

/**
 * A listing or trade-in that was sent: first until the marketplace has said whether it is there, then until it has the
 * answers about the condition too.
 */
export type OpenPost = {
  id: string
  /** When it was sent or, without an answer, given up. */
  sentAt: number
  responses?: Answer[]
  /** Once it is known to be there. */
  productId?: Id
  /** The listing that a search took for it. Later searches read this one alone. */
  foundAs?: Id
  /** The ids of the same draft's earlier posts, which may arrive too. */
  repeats?: string[]
  /** The listing or trade-in that another post of its draft has become. If this one arrives too, it is deleted. */
  replacedBy?: Id

  /** Listings that it can't be: what the seller had before, and what other posts have become since. */
  before: Id[]
  isTradeIn: boolean
  name: string
  variantId?: Id
  score?: number
  price?: number
  isBidding: boolean
  /** The listing fee that it uses up. */
  checkoutId?: string
}

const { change, keep, end, read } = keptRecords<OpenPost>('openPosts')
export { keep as keepPost, end as endPost, read as readPosts }

/** Leaves alone what has ended meanwhile. */
const update = (id: string, changes: Partial<OpenPost>) =>
  change((posts) => posts.map((post) => (post.id === id ? { ...post, ...changes } : post)))

/** Nobody knows yet whether it is there. */
export const isUnknown = ({ productId, replacedBy }: OpenPost) => !productId && !replacedBy

/** How long an upload that was cut off may still take to arrive. */
const UPLOAD = 3 * 60_000
export const mayArrive = ({ sentAt }: OpenPost) => Date.now() - sentAt < UPLOAD

/** All that the seller has ever listed. What is expired or sold may come back on sale, and isn't new then. */
export async function readListed(isTradeIn: boolean): Promise<Id[]> {
  if (isTradeIn) return (await readTradeIns()).map(({ id }) => id)
  const [sales, ...listings] = await Promise.all([
    readMySales(),
    readIds('my-sell-products'),
    readIds('my-expired-products'),
  ])
  const sold = Object.values(sales).flatMap((orders = []) => orders.map(({ product_id }) => product_id))
  return [...listings.flat(), ...sold]
}

async function readIds(list: 'my-sell-products' | 'my-expired-products') {
  const ids: Id[] = []
  for (let page = 1, pages = 1; page <= pages; page++) {
    const call = getAPI<ApiEnvelopeV2<ListingPages>>(`${V2}user/${list}?page=${page}&size=50`)
    const { productList, pagination } = await resultOf(
      call,
      ({ responseData }) => responseData?.productList && responseData,
    )
    ids.push(...productList.map(({ _id }) => _id))
    pages = pagination?.pages ?? 1
  }
  return ids
}

/** What a post has become. Only listings can be read by their id, not trade-ins. */
type Found = { id: Id; listing?: Product }

/** What a post without an answer has become; undefined while it hasn't arrived. Rejects when nobody knows. */
export async function findPosted(post: OpenPost) {
  const found = await search(post)
  if (!found || isOfAnother(found, post, await read())) return undefined
  await update(post.id, { foundAs: found.id })
  return found
}

/** Whether the listing has turned out to be that of another post while it was read. */
const isOfAnother = (found: Found | undefined, { id }: OpenPost, posts: OpenPost[]) =>
  found && posts.find((post) => post.id === id)?.before.includes(found.id)

async function search(post: OpenPost): Promise<Found | undefined> {
  const isNew = (id: Id) => !post.before.includes(id)
  // A trade-in has no price and no score of its own.
  if (post.isTradeIn)
    return (await readTradeIns()).find(({ id, varient_id }) => isNew(id) && varient_id === post.variantId)
  if (post.foundAs) {
    const listing = await readListing(post.foundAs).catch(ignoreRefusal)
    return listing && listing.sell_status !== 'Deleted' ? { id: listing._id, listing } : undefined
  }
  const added = new Set((await readListed(false)).filter(isNew))
  const listings = await Promise.all([...added].map((id) => readListing(id).catch(ignoreRefusal)))
  for (const listing of listings)
    if (listing && (await isListingOf(post, listing))) return { id: listing._id, listing }
}

/**
 * The answers about the condition are sent once a post is known to be there. So a listing that has them, such as that of
 * an equal device, belongs to another post.
 */
const isListingOf = async (post: OpenPost, listing: Product) =>
  listing.varient_id === post.variantId &&
  listing.score === post.score &&
  listing.sell_price === post.price &&
  listing.isBiddingProduct === post.isBidding &&
  !(await readAnswers(listing._id)).responseData?.length

/** A refusal means that the listing was deleted meanwhile. */
function ignoreRefusal(error: ApiError): undefined {
  if (!error.reason || decidesNothing(error.code)) throw error
}

/** The listing is there, and has used up its fee. Its answers are still to be sent. */
export async function notePosted(post: OpenPost, productId: Id) {
  if (post.checkoutId) await endPayment(post.checkoutId)
  // A trade-in can't be taken back, and another device is to stay.
  const isReplaced = (other: OpenPost) =>
    isUnknown(other) &&
    !other.isTradeIn &&
    other.variantId === post.variantId &&
    (post.repeats?.includes(other.id) || other.repeats?.includes(post.id))
  await change((posts) =>
    posts.map((other) => ({
      ...other,
      before: [...other.before, productId],
      replacedBy: isReplaced(other) ? productId : other.replacedBy,
    })),
  )
  await keep({ ...post, productId })
}

export const endAnswers = (productId: Id) =>
  change((posts) => posts.filter((post) => post.productId !== productId))

const RETRY_DELAY = 15_000
let timer: ReturnType<typeof setTimeout> | undefined

/** Deletes listings that arrive although their device has been posted again, and looks for them as long as they may. */
export async function withdrawReplaced() {
  clearTimeout(timer)
  const isReplaced = ({ replacedBy }: OpenPost) => replacedBy
  for (const post of (await read()).filter(isReplaced)) await withdraw(post).catch(crash.recordError)
  if ((await read()).some(isReplaced)) timer = setTimeout(withdrawReplaced, RETRY_DELAY)
}

async function withdraw(post: OpenPost) {
  const replacement = await readListing(post.replacedBy!).catch(ignoreRefusal)
  // A seller who has deleted the replacement keeps this one.
  if (replacement?.sell_status === 'Deleted') return update(post.id, { replacedBy: undefined })
  const found = await search(post)
  // Read afterwards: what the seller posts meanwhile may look alike, and is to stay.
  const posts = await read()
  const isCertain = post.foundAs || (!posts.some(isUnknown) && !isOfAnother(found, post, posts))
  if (isCertain && found?.listing?.sell_status === 'Available') await deleteListing(found.id)
  else if (mayArrive(post)) return
  await end(post.id)
}
