import type * as Reply from '#/data/records'

import { acceptBid, bidEnd, findBid, isStanding, placeBid } from '../bids'
import {
  inLanguage,
  isoDate,
  numberOf,
  pictureUrl,
  Refusal,
  sliceOf,
  textOf,
  type Call,
  type Routes,
} from '../http'
import { isLive } from '../listings'
import { byId, known } from '../lookup'
import { localPrice, payoutQuote, quote, settingOf } from '../money'
import { askProvider, openPayment } from '../payments'
import type { Bid, Grade, PaymentOption, Product, Variant } from '../records'
import { payPageUrl } from './pay'
import { offeredProduct, productOf } from './product'

type Found = { product: Product; bid: Bid }

export const bidRoutes: Routes = ({ dm }) => {
  dm.get('bid/bid-settings', () => ({ value: true }))
  dm.get('bid/my-bids', (call) => {
    const bids = bidsOf(call).toSorted((a, b) => b.bid.placedAt - a.bid.placedAt)
    return { items: sliceOf(call, bids).map((found) => bidReply(call, found)) }
  })
  dm.get('bid/tracking-bids', (call) => {
    const bids = bidsOf(call).toSorted((a, b) => a.bid.placedAt - b.bid.placedAt)
    return { items: bids.map((found) => bidReply(call, found)) }
  })
  dm.get('bid/by-product/:productId', (call) => {
    const bids = paidBids(productOf(call, call.param('productId')))
    return { items: bids.map((found) => bidReply(call, found)), total: bids.length }
  })
  dm.get('bid/:productId/highest', (call) => {
    const product = productOf(call, call.param('productId'))
    const highest = paidBids(product).find(({ bid }) => isStanding(bid))
    return highest && isLive(call.state, product) ? bidReply(call, highest) : {}
  })

  dm.get('bid/price-range', (call) => {
    const condition = byId(call.state.conditions, call.query('conditionId'))
    return priceRange(call, call.query('variantId'), condition?.grade)
  })
  dm.get('bid/:variantId/price-range', (call) => {
    const condition = call.state.conditions.find(({ nameEn }) => nameEn === call.query('grade'))
    return priceRange(call, call.param('variantId'), condition?.grade)
  })

  dm.post('bid/bid-calculation/:productId', (call) => {
    const { state, me, body } = call
    const product = productOf(call, call.param('productId'))
    const bidAmount = Math.max(0, numberOf(body.bidAmount) || 0)
    const calculate = (option?: PaymentOption) => {
      const { productPriceSummary } =
        me().id === product.sellerId
          ? payoutQuote(state, product, bidAmount)
          : quote(state, product, bidAmount, { option, isBid: true })
      return { productPriceSummary: { ...productPriceSummary, bidAmount } }
    }
    if (body.allPayments !== true) return { commissionSummary: { bidAmount, ...calculate() } }
    const options = state.paymentOptions.map((option) => [option.id, calculate(option)])
    return { commissionSummaries: Object.fromEntries(options) }
  })

  dm.get('bid/detail/:bidId', (call) => {
    const found = bidInPath(call)
    const payment = call.state.payments.find(({ bidId }) => bidId === found.bid.id)
    if (payment) askProvider(call.state, payment)
    return bidReply(call, found)
  })
  dm.get('bid/:bidId/detail-with-product-status', (call) => bidReply(call, bidInPath(call)))

  dm.post('bid', (call) => {
    const { state, me, body } = call
    const product = offeredProduct(call, textOf(body.productId))
    const option = byId(state.paymentOptions, textOf(body.paymentOptionId))
    if (!option || !BID_PAYMENTS.includes(option.cardType))
      throw new Refusal('Bids are not paid this way.', 'لا يمكن دفع المزايدة بهذه الطريقة.')
    const bid = placeBid(state, product, me(), numberOf(body.amount))
    const { grandTotal } = quote(state, product, bid.amount, { isBid: true }).productPriceSummary
    const { checkoutId } = openPayment(state, {
      userId: me().id,
      bidId: bid.id,
      paymentType: option.paymentType,
      amount: grandTotal,
    })
    return {
      ...bidReply(call, { product, bid }),
      checkoutId,
      checkoutURL: payPageUrl(call, checkoutId),
      grandTotal,
    }
  })
  dm.delete('bid/:bidId', (call) => {
    const { bid } = bidInPath(call)
    if (bid.bidderId !== call.me().id || !isStanding(bid))
      throw new Refusal('This bid can no longer be withdrawn.', 'لم يعد بالإمكان سحب هذه المزايدة.')
    bid.status = 'deleted'
  })
  dm.post('bid/accept-bid/:bidId', (call) => {
    const found = bidInPath(call)
    if (found.product.sellerId !== call.me().id)
      throw new Refusal('This is not your product.', 'هذا المنتج ليس لك.')
    const order = acceptBid(call.state, found)
    return { dmOrderId: order.tracking.id, orderId: order.id }
  })
}

export const BID_PAYMENTS = ['applepay', 'tabby', 'tamara']

function bidInPath({ state, param, me }: Call): Found {
  const found = findBid(state, param('bidId'))
  const isVisible = found?.bid.bidderId === me().id || found?.bid.isPaid
  if (!found || !isVisible) throw new Refusal('This bid no longer exists.', 'هذه المزايدة لم تعد موجودة.')
  return found
}

const bidsOf = ({ state, me }: Call): Found[] =>
  state.products.flatMap((product) =>
    product.bids.filter((bid) => bid.bidderId === me().id && bid.isPaid).map((bid) => ({ product, bid })),
  )

/** Unpaid bids are shown to nobody. */
const paidBids = (product: Product): Found[] =>
  product.bids
    .filter(({ isPaid }) => isPaid)
    .toSorted((a, b) => b.amount - a.amount)
    .map((bid) => ({ product, bid }))

function bidReply(call: Call, { product, bid }: Found): Reply.Bid {
  const { state } = call
  const model = known(state.models, product.modelId)
  return {
    id: bid.id,
    productId: product.id,
    productName: model.fullNameEn,
    productNameAr: model.fullNameAr,
    productImg: pictureUrl(call, product.photos[0] ?? model.icon),
    amount: bid.amount,
    userId: bid.bidderId,
    buyerName: inLanguage(call, known(state.users, bid.bidderId), 'name'),
    createdAt: isoDate(bid.placedAt),
    expiresAt: isoDate(bidEnd(bid)),
    status: bid.status,
    isAuthorizedTransaction: bid.isPaid,
    transaction: bid.isPaid ? 'Authorised' : bid.status === 'deleted' ? 'Failed' : 'Pending',
    orderId: state.orders.find(({ bidId }) => bidId === bid.id)?.id,
    productStatuses: {
      expired: product.expiresAt <= state.now(),
      deleted: product.saleStatus === 'Deleted',
      sold: product.saleStatus === 'Sold',
    },
  }
}

const RANGE_WITHOUT_BANDS = { from: 0.8, to: 1.15 }

/** What a starting bid may be. */
function priceRange({ state, country, me }: Call, variantId: string, grade: Grade | 'sealed' = 'excellent') {
  me()
  const variant = byId<Variant>(state.variants, variantId)
  if (!variant) throw new Refusal('This device is unknown.', 'هذا الجهاز غير معروف.')
  const pricing = variant.pricing?.[grade === 'sealed' ? 'excellent' : grade]
  const { from, to } = RANGE_WITHOUT_BANDS
  const share = Number(settingOf(state, country, 'start_bid_percentage') ?? 0) / 100
  const [minPrice, maxPrice] = pricing
    ? [(pricing.bands[1] ?? 0) * share, pricing.highestPrice]
    : [variant.currentPrice * from, variant.currentPrice * to]
  return { minPrice: localPrice(state, country, minPrice), maxPrice: localPrice(state, country, maxPrice) }
}
