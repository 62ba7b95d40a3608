import { crash } from '#/platform/crash'

import { getAPI, resultOf, type ApiEnvelopeV2 } from './http'
import { keptRecords } from './keptRecords'
import { deleteListing, readListing } from './listings'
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
  /** The earlier posts of the same device that may arrive too. One of them is to stay. */
  repeats?: string[]
  isReplaced?: boolean

  /** How to tell it from the seller's others until then: those listed `before`, and the posts known since. */
  before: Id[]
  isTradeIn: boolean
  name: string
  variantId?: Id
  score?: number
  /** The price that it was sent with, and those that it was to get since. */
  prices: (number | undefined)[]
  isBidding: boolean
  /** The listing fee that it uses up. */
  checkoutId?: string
}

const { change, keep, end, read } = keptRecords<OpenPost>('openPosts')
export { keep as keepPost, end as endPost, read as readPosts }

/** Nobody knows yet whether it is there. */
export const isUnknown = ({ productId, isReplaced }: OpenPost) => !productId && !isReplaced

/** An upload that was cut off may still be under way for as long. */
const UPLOAD = 3 * 60_000
export const mayArrive = ({ sentAt }: OpenPost) => Date.now() - sentAt < UPLOAD

/** All that the seller has ever listed: what has run out can be renewed, and what is sold may come back. */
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

/** A trade-in has an id alone. */
type Found = { id: Id; listing?: Product }

/** What a post without an answer has become; undefined while it hasn't arrived. Rejects when nobody knows. */
export async function findPosted(post: OpenPost): Promise<Found | undefined> {
  const isNew = (id: Id) => !post.before.includes(id)
  // A trade-in has no price and no score of its own.
  if (post.isTradeIn)
    return (await readTradeIns()).find(({ id, varient_id }) => isNew(id) && varient_id === post.variantId)
  const added = new Set((await readListed(false)).filter(isNew))
  const listings = await Promise.all([...added].map(readListing))
  const listing = listings.find(
    ({ varient_id, score, sell_price, isBiddingProduct }) =>
      varient_id === post.variantId &&
      score === post.score &&
      post.prices.includes(sell_price) &&
      isBiddingProduct === post.isBidding,
  )
  return listing && { id: listing._id, listing }
}

/** The listing is there, and has used up its fee. Its answers are still to be sent. */
export async function notePosted(post: OpenPost, productId: Id) {
  if (post.checkoutId) await endPayment(post.checkoutId)
  await keep({ ...post, productId })
  const isSameDevice = (other: OpenPost) =>
    post.repeats?.includes(other.id) || other.repeats?.includes(post.id)
  await change((posts) =>
    posts.map((other) => ({
      ...other,
      before: [...other.before, productId],
      // A trade-in can't be taken back.
      isReplaced: other.isReplaced || (!other.isTradeIn && isSameDevice(other)),
    })),
  )
}

export const endAnswers = (productId: Id) =>
  change((posts) => posts.filter((post) => post.productId !== productId))

const RHYTHM = 15_000
let timer: ReturnType<typeof setTimeout> | undefined

/** Takes back what arrives although its device has been posted again, and looks for it as long as it may. */
export async function withdrawReplaced() {
  clearTimeout(timer)
  const isReplaced = (post: OpenPost) => post.isReplaced
  for (const post of (await read()).filter(isReplaced)) await withdraw(post).catch(crash.recordError)
  if ((await read()).some(isReplaced)) timer = setTimeout(withdrawReplaced, RHYTHM)
}

async function withdraw(post: OpenPost) {
  const found = await findPosted(post)
  // Read afterwards: what the seller posts meanwhile may look alike, and is to stay.
  const posts = await read()
  const held = posts.find(({ id }) => id === post.id)
  const isCertain = !posts.some(isUnknown) && !held?.before.includes(found?.id ?? '')
  if (isCertain && found?.listing && wasPostedWith(post, found.listing)) await deleteListing(found.id)
  else if (mayArrive(post)) return
  await end(post.id)
}

/** Anything listed at another time is another device. */
const wasPostedWith = ({ sentAt }: OpenPost, { createdDate, sell_status }: Product) =>
  sell_status === 'Available' && Math.abs(Date.parse(createdDate) - sentAt) < 2 * UPLOAD
