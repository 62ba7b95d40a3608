/*
 * Builds a listing's card by joining the product with its category, brand, model, condition and
 * orders from the call's state. Prices come from the product and the money helpers, pictures
 * become URLs for the call, and gradeOf supplies the grade's label.
 */
import type { ProductCard } from '#/data/records'

import { isoDate, pictureUrl, type Call } from '../http'
import { highestBid } from '../listings'
import { known } from '../lookup'
import { buyerAmounts } from '../money'
import type { Product } from '../records'
import { attributesOf, conditionReply } from './catalogue'

/** The condition that a listing's grade has in its category; cars and homes have none. */
export const gradeOf = ({ conditions }: Call['state'], { categoryId, grade }: Product) =>
  conditions.find((condition) => condition.categoryId === categoryId && condition.grade === grade)

/**
 * A listing as a card. Narrow cards show the model's name alone and need it with its brand ("full"); the others
 * set the brand beside it.
 */
export function productCard(call: Call, product: Product, name: 'short' | 'full' = 'short'): ProductCard {
  const { state } = call
  const category = known(state.categories, product.categoryId)
  const brand = known(state.brands, product.brandId)
  const model = known(state.models, product.modelId)
  // This lookup goes by conditionId, while gradeOf goes by category and grade. Either can miss:
  // the card then has no condition, or an empty grade.
  const condition = state.conditions.find(({ id }) => id === product.conditionId)
  // Needed only for the sale date. A sold listing with no such order gets no sellDate.
  const order = state.orders.find((o) => o.productId === product.id && o.paymentStatus !== 'Unpaid')
  const isSold = product.saleStatus === 'Sold'
  // The price of a bidding listing doubles as its starting bid: at 500, originalPrice and
  // start_bid are both 500. Otherwise start_bid is 0 and originalPrice is priceBefore, if set.
  const isBidding = product.saleMethod === 'bidding'
  // With no photos this stays empty, and only productImage falls back to the model's icon.
  const photos = product.photos.map((photo) => pictureUrl(call, photo))
  return {
    productId: product.id,
    productImage: photos[0] ?? pictureUrl(call, model.icon),
    product_images: photos,
    model_image: pictureUrl(call, model.icon),
    modelName: name === 'full' ? model.fullNameEn : model.nameEn,
    arModelName: name === 'full' ? model.fullNameAr : model.nameAr,
    keywords_en: [category.nameEn, brand.nameEn, model.nameEn],
    keywords_ar: [category.nameAr, brand.nameAr, model.nameAr],
    attributes: attributesOf(state, product.variantId),
    grade: gradeOf(state, product)?.nameEn ?? '',
    condition: condition && conditionReply(call, condition),
    tags: product.tag,
    isGreatDeal: product.isGreatDeal,
    sellPrice: product.price,
    grandTotal: buyerAmounts(state, product, product.price).total,
    originalPrice: (isBidding ? product.price : product.priceBefore) ?? undefined,
    activate_bidding: isBidding,
    start_bid: isBidding ? product.price : 0,
    highest_bid: highestBid(product),
    sellStatus: isSold ? 'Sold' : 'Available',
    sellDate: isSold && order ? isoDate(order.history[0]?.at ?? state.now()) : undefined,
  }
}
