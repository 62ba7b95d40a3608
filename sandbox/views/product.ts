/*
 * Turns a stored product into the reply that describes it to one viewer. productReply fetches the
 * records the product points to, lets helpers work out the harder parts and lays the results out
 * under the reply's field names. The helpers receive the call as well as the product, because sale
 * status, won bid and total differ between the seller, a bidder and anyone else. They return new
 * values and leave the stored product as it is.
 */
import type * as Reply from '#/data/records'

import { inLanguage, isoDate, pictureUrl, type Call } from '../http'
import { highestBid } from '../listings'
import { byId, known } from '../lookup'
import { buyerAmounts, cents, localPrice, payoutOf } from '../money'
import { statusOf } from '../orders'
import type * as R from '../records'
import { gradeOf } from './card'
import { attributesOf, conditionReply } from './catalogue'
import { sellerRates } from './user'

const QUESTIONS_ON_PAGE = 2

/** A seller who accepted a bid comes back to an open page until the device's availability is confirmed. */
function sellStatus({ state, viewer }: Call, product: R.Product): Reply.Product['sell_status'] {
  if (product.saleStatus === 'Draft') return 'Available'
  // Only orders that came from a bid count, and only in the two listed stages. It is a function so
  // that the orders are searched last, after the two cheaper tests in isOpenToSeller have passed.
  const isBeingConfirmed = () =>
    state.orders.some(
      (order) =>
        order.productId === product.id &&
        order.bidId &&
        ['new-order', 'to-confirm-availability'].includes(statusOf(order)),
    )
  const isOpenToSeller =
    product.saleStatus === 'Sold' && viewer?.id === product.sellerId && isBeingConfirmed()
  // A sold product with such an order reads 'Available' to its seller and 'Sold' to everybody
  // else.
  return isOpenToSeller ? 'Available' : product.saleStatus
}

/**
 * An unanswered question takes its asking time as the update time, and its empty answer becomes
 * undefined, which JSON leaves out.
 */
const questionReply = (call: Call, question: R.SellerQuestion): Reply.ProductQuestion => ({
  _id: question.id,
  questioner_id: question.askerId,
  question: inLanguage(call, question, 'question'),
  answer: inLanguage(call, question, 'answer') || undefined,
  created_date: isoDate(question.askedAt),
  updated_date: isoDate(question.answeredAt ?? question.askedAt),
})

/**
 * Newest first. toSorted copies the array, so the stored questions keep their order.
 */
export const questionsOf = (call: Call, product: R.Product) =>
  product.questions.toSorted((a, b) => b.askedAt - a.askedAt).map((question) => questionReply(call, question))

function guarantees(
  { state }: Call,
  product: R.Product,
  model: R.Model,
): Reply.Product['models']['extended_checks'] {
  // The options come in the state's order, not the model's, and an interval of the model without a
  // matching option yields nothing.
  return state.guaranteeOptions
    .filter(({ interval }) => model.guaranteeOptions.includes(interval))
    .map((option) => ({
      interval: option.interval,
      amount: localPrice(state, product.country, option.price),
      enContent: { headText: option.titleEn, description: option.textEn },
      arContent: { headText: option.titleAr, description: option.textAr },
    }))
}

function deliveryRules({ state }: Call, product: R.Product): Reply.Product['delivery_rules'] {
  const rule = state.deliveryRules.find(
    ({ country, fromCityEn }) => country === product.country && fromCityEn === product.cityEn,
  )
  if (!rule) return []
  // The rule's days go by position: days[i] belongs to the i-th city of this country in
  // state.cities. With cities A, B, C and days [1, undefined, 3], the reply lists A with 1 and C
  // with 3. Reordering the cities without the rules would shift the times to other cities.
  const cities = state.cities.filter(({ country }) => country === product.country)
  return [
    {
      delivery_rule: cities.flatMap(({ nameEn, nameAr }, index) => {
        const days = rule.days[index]
        // Compares with undefined, so a delivery time of 0 days stays in the list.
        return days === undefined ? [] : { to: nameEn, to_ar: nameAr, expected_delivery_time: days }
      }),
    },
  ]
}

/** A first-generation bid of the viewer that the seller accepted and that still has to be paid. */
function wonBid({ viewer }: Call, product: R.Product) {
  const bid = product.oldBids.find(({ status, bidderId }) => status === 'accepted' && bidderId === viewer?.id)
  // Without such a bid this is an empty object, so spreading it into the reply adds no keys.
  return bid && product.saleStatus === 'Available' ? { bid_id: bid.id, bid_price: bid.amount } : {}
}

export function productReply(call: Call, product: R.Product): Reply.Product {
  const { state, viewer } = call
  const category = known(state.categories, product.categoryId)
  const brand = known(state.brands, product.brandId)
  const model = known(state.models, product.modelId)
  const variant = known(state.variants, product.variantId)
  const seller = known(state.users, product.sellerId)
  const grade = gradeOf(state, product)
  const condition = byId(state.conditions, product.conditionId)
  const names = { model_name: model.nameEn, model_name_ar: model.nameAr }
  // Built once in full: its length gives totalQuestions, while only the first QUESTIONS_ON_PAGE go
  // into the reply.
  const questions = questionsOf(call, product)
  const highest_bid = highestBid(product)
  const isBidding = product.saleMethod === 'bidding'
  // The buyer's total feeds two fields. Others see it as grandTotal, where the seller sees the
  // payout instead, and extraFees is what it adds to the price: a price of 1000 and a total of
  // 1060 give 60.
  const { total } = buyerAmounts(state, product, product.price)
  return {
    _id: product.id,
    product_id: product.number,
    code: product.number,
    sell_status: sellStatus(call, product),
    status: product.reviewStatus,
    createdDate: isoDate(product.listedAt),
    expiryDate: isoDate(product.expiresAt),
    isReportedByUser: Boolean(viewer && state.reports.get(product.id)?.has(viewer.id)),
    category: { _id: category.id, category_name: category.nameEn, category_name_ar: category.nameAr },
    brands: { brand_name: brand.nameEn, brand_name_ar: brand.nameAr },
    models: {
      _id: model.id,
      ...names,
      enable_extended_check: model.guaranteeOptions.length > 0,
      extended_checks: guarantees(call, product, model),
    },
    model_id: names,
    modelName: model.nameEn,
    arModelName: model.nameAr,
    varient_id: variant.id,
    varients: {
      varient: variant.nameEn,
      varient_ar: variant.nameAr,
      current_price: localPrice(state, product.country, variant.currentPrice),
    },
    attributes: attributesOf(state, variant.id),
    description: inLanguage(call, product, 'description'),
    grade: (grade?.nameEn ?? '') as Reply.Grade,
    grade_ar: grade?.nameAr ?? '',
    score: product.score,
    condition: condition && conditionReply(call, condition),
    sell_price: product.price,
    grandTotal: viewer?.id === seller.id ? payoutOf(state, product, product.price).payout : total,
    extraFees: cents(total - product.price),
    isBiddingProduct: isBidding,
    billingSettings: { activate_bidding: isBidding, start_bid: isBidding ? product.price : 0, highest_bid },
    current_bid_price: highest_bid,
    ...wonBid(call, product),
    seller_id: seller.id,
    seller_name: inLanguage(call, seller, 'name'),
    isMerchant: seller.isMerchant,
    listingSource: product.source === 'individual' ? 'app' : product.source,
    listingQuantity: product.quantity,
    rates: sellerRates(state, seller),
    product_images: product.photos.map((photo) => pictureUrl(call, photo)),
    tags: product.tag,
    isGreatDeal: product.isGreatDeal,
    delivery_rules: deliveryRules(call, product),
    questionsAndAnswers: questions.slice(0, QUESTIONS_ON_PAGE),
    totalQuestions: questions.length,
  }
}
