import type { Review, Seller } from '#/data/records'

import {
  inLanguage,
  isoDate,
  numberOf,
  pageOf,
  pictureUrl,
  Refusal,
  textOf,
  type Call,
  type Routes,
} from '../http'
import { isLive, newestFirst } from '../listings'
import { byId } from '../lookup'
import type * as R from '../records'
import { productCard } from '../views/card'
import { sellerCounts } from '../views/user'

export const sellerRoutes: Routes = ({ v2, dm }) => {
  v2.get('user/:sellerId/merchant', (call): Seller => {
    const seller = sellerOf(call, call.param('sellerId'))
    return {
      _id: seller.id,
      name: inLanguage(call, seller, 'name'),
      profilePic: seller.avatar ? pictureUrl(call, seller.avatar) : undefined,
      createdDate: isoDate(seller.memberSince),
      listings: sellerCounts(call.state, seller),
    }
  })
  v2.get('product/user/:sellerId', (call) => {
    const { state } = call
    const sellerId = call.param('sellerId')
    const listings = state.products.filter((p) => p.sellerId === sellerId && isLive(state, p))
    const { items, hasNextPage } = pageOf(call, newestFirst(listings))
    return { activeListings: items.map((product) => productCard(call, product)), hasNextPage }
  })

  dm.get('review/user/reviewer', ({ state, me }) => {
    const own = state.users.flatMap(({ reviews }) =>
      reviews.filter(({ reviewerId }) => reviewerId === me().id),
    )
    return own.map(({ orderId }) => ({ orderId }))
  })
  dm.get('review/user', (call) => {
    const reviews = sellerOf(call, call.query('id')).reviews.toSorted((a, b) => b.at - a.at)
    const { items, total, hasNextPage } = pageOf(call, reviews)
    return { items: items.map((review) => reviewReply(call, review)), total, hasNextPage }
  })
  dm.get('review/rate/user', (call) => {
    const { reviews } = sellerOf(call, call.query('id'))
    const sum = reviews.reduce((total, { rating }) => total + rating, 0)
    return { rate: reviews.length ? Math.round((10 * sum) / reviews.length) / 10 : 0 }
  })
  dm.post('review', (call) => reviewReply(call, addReview(call)))
}

function sellerOf({ state }: Call, id: string) {
  const seller = byId(state.users, id)
  if (!seller) throw new Refusal('This seller no longer exists.', 'هذا البائع لم يعد موجوداً.')
  return seller
}

const reviewReply = (call: Call, review: R.Review): Review => ({
  reviewerName: inLanguage(
    call,
    byId(call.state.users, review.reviewerId) ?? { nameEn: '', nameAr: '' },
    'name',
  ),
  createdAt: isoDate(review.at),
  rate: review.rating,
  description: inLanguage(call, review, 'text'),
  orderId: review.orderId,
})

/** One review for each finished order from a shop, by its buyer. */
function addReview(call: Call): R.Review {
  const { state, me, body } = call
  const order = byId(state.orders, textOf(body.orderId))
  const seller = sellerOf(call, textOf(body.revieweeId))
  const rating = numberOf(body.rate)
  const isOwn = order?.buyerId === me().id && order.sellerId === seller.id
  if (!order || !isOwn || order.status !== 'transferred' || !seller.isMerchant)
    throw new Refusal('You cannot rate this order.', 'لا يمكنك تقييم هذا الطلب.')
  if (seller.reviews.some(({ orderId }) => orderId === order.id))
    throw new Refusal('You have already rated this order.', 'لقد قيمت هذا الطلب من قبل.')
  if (![1, 2, 3, 4, 5].includes(rating))
    throw new Refusal('Choose one to five stars.', 'اختر من نجمة إلى خمس نجوم.')
  const text = textOf(body.description)
  const review = {
    id: state.newId(),
    orderId: order.id,
    reviewerId: me().id,
    rating,
    textEn: text,
    textAr: text,
    at: state.now(),
  }
  seller.reviews.push(review)
  return review
}
