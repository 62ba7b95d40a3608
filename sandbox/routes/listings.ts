import type { TradeIn } from '#/data/records'

import { isoDate, numberOf, pageOf, pictureUrl, Refusal, type Call, type Routes } from '../http'
import { activeListings, expiredListings } from '../listings'
import { byId, known } from '../lookup'
import { localPrice } from '../money'
import type * as R from '../records'
import { attributesOf } from '../views/catalogue'
import { listingReply } from '../views/listing'

const DAY = 24 * 3_600_000
const RENEWALS = [1, 3, 7, 14, 30]

/** A seller's listings after the post. */
export const listingRoutes: Routes = ({ v1, v2 }) => {
  v2.get('user/my-sell-products', (call) => listings(call, activeListings(call.state, call.me().id)))
  v2.get('user/my-expired-products', (call) => listings(call, expiredListings(call.state, call.me().id)))

  v1.post('product/list/:productId', (call) => {
    Object.assign(ownListing(call), { reviewStatus: 'Approved', saleStatus: 'Available' })
  })
  v2.put('product/update-price/:productId', (call) => {
    const listing = ownListing(call)
    listing.price = readPrice(call, listing, { responseData: { code: 400 } })
    return { code: 200 }
  })
  v2.put('listingGroup/:groupId', (call) => {
    const { state, me, param, body } = call
    const own = state.products.filter((p) => p.sellerId === me().id && p.saleStatus !== 'Deleted')
    const all = own.filter((p) => (p.groupId ?? p.id) === param('groupId'))
    const group = all.filter((p) => p.saleStatus !== 'Sold')
    const [first] = group
    const quantity = numberOf(body.quantity)
    if (!first) throw all.length ? sold() : gone()
    if (!Number.isInteger(quantity) || quantity < 1)
      throw new Refusal('Enter a quantity of 1 or more.', 'أدخل كمية لا تقل عن 1.')
    const price = body.sell_price === undefined ? undefined : readPrice(call, first)
    for (const listing of group) Object.assign(listing, { quantity }, price && { price })
  })
  v1.put('product/renew/:productId/days/:days', (call) => {
    const listing = ownListing(call)
    const days = numberOf(call.param('days'))
    if (!RENEWALS.includes(days)) throw new Refusal('Choose a duration.', 'اختر المدة.')
    listing.expiresAt = call.state.now() + days * DAY
    if (listing.reviewStatus === 'Idle') listing.reviewStatus = 'Approved'
  })
  v1.delete('product/:productId', (call) => void (ownListing(call).saleStatus = 'Deleted'))

  v2.get('tradein/my-trade-ins', (call) => ({
    items: call.state.tradeIns
      .filter(({ userId }) => userId === call.me().id)
      .map((tradeIn) => tradeInReply(call, tradeIn)),
  }))
}

function listings(call: Call, all: R.Product[]) {
  const { items, pages, total } = pageOf(call, all)
  return {
    productList: items.map((product) => listingReply(call, product)),
    totalProducts: total,
    pagination: { pages, total },
  }
}

const gone = () => new Refusal('This listing no longer exists.', 'هذا الإعلان لم يعد موجوداً.')
const sold = () => new Refusal('This device has been sold.', 'تم بيع هذا الجهاز.')

/** A listing that its seller may still change: once a buyer has paid for it, it is no longer his. */
function ownListing({ state, me, param }: Call): R.Product {
  const listing = byId(state.products, param('productId'))
  if (listing?.sellerId !== me().id || listing.saleStatus === 'Deleted') throw gone()
  if (listing.saleStatus === 'Sold' || listing.saleStatus === 'Reserved') throw sold()
  return listing
}

/** The new price, which may not pass the highest one that the market allows. */
function readPrice({ state, body }: Call, listing: R.Product, extra = {}) {
  const price = numberOf(body.sell_price)
  const highest = known(state.variants, listing.variantId).pricing?.excellent.highestPrice
  if (!(price > 0)) throw new Refusal('Enter a price.', 'أدخل السعر.', extra)
  if (highest && price > localPrice(state, listing.country, highest))
    throw new Refusal(
      'This price is above the highest one allowed.',
      'هذا السعر أعلى من الحد المسموح به.',
      extra,
    )
  return price
}

function tradeInReply(call: Call, { id, variantId, photo, at }: R.TradeIn): TradeIn {
  const variant = known(call.state.variants, variantId)
  const model = known(call.state.models, variant.modelId)
  return {
    id,
    model: { model_name: model.fullNameEn, model_name_ar: model.fullNameAr },
    image: pictureUrl(call, photo ?? model.icon),
    createdDate: isoDate(at),
    varient_id: variant.id,
    attributes: attributesOf(call.state, variant.id),
  }
}
