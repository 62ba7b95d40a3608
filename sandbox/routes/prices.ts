/*
 * Tells a buyer what a product will cost: a full quote, one quote for each payment option, the
 * effect of a promo code and the add-ons on offer. calculate reads the product, promo and
 * guarantee from the query and leaves the sums to quote. The purchase routes use addOnsFor and
 * guaranteeDays too, so the same add-ons and guarantees hold when the order is made.
 */
import type { AddOn, PriceCalculation } from '#/data/records'

import { numberOf, pictureUrl, Refusal, textOf, type Call, type Routes } from '../http'
import { byIds, known } from '../lookup'
import {
  addOnsSummary,
  buyerAmounts,
  defaultPromo,
  findPromo,
  localPrice,
  promoRecord,
  quote,
} from '../money'
import type { Product } from '../records'
import { productOf } from './product'

export const priceRoutes: Routes = ({ v1, v2 }) => {
  v2.get('product/calculate', calculate)
  v2.get('product/commissions', (call) => {
    // The reply mixes two levels: the fields of a quote without an option, and beside them a whole
    // quote under each option's id.
    const options = call.state.paymentOptions.map((option) => [option.id, calculate(call, option)])
    return { ...calculate(call), ...Object.fromEntries(options) }
  })

  v1.get('promo/validate', ({ state, query }) => {
    const promo = findPromo(state, query('userType') === 'Seller' ? 'Seller' : 'Buyer', query('code'))
    if (!promo) throw new Refusal('This promo code is not valid.', 'رمز الخصم غير صالح.')
    const promocodeDate = promoRecord(state, promo)
    const { discount, promoType } = promocodeDate
    return { promocodeDate, status: 'success', discount, promoType }
  })
  v1.get('product/calculate', (call) => {
    const { state, query } = call
    const product = productOf(call, query('productId'))
    const promo = findPromo(state, 'Buyer', query('promocodeId'))
    // A bid of 0 or NaN falls back to the listed price. For a product listed at 1000, a bidValue
    // of 900 gives the amounts for 900.
    const amounts = buyerAmounts(state, product, numberOf(query('bidValue')) || product.price, { promo })
    return { sellData: { grandTotal: amounts.total, vat: amounts.vat, commission: amounts.commission } }
  })

  v2.get('addon', (call): AddOn[] => {
    // The country is taken out for localPrice; the rest still has the category that addOnsFor
    // needs.
    const { country, ...product } = productOf(call, call.query('productId'))
    return addOnsFor(call, product).map((addOn) => ({
      id: addOn.id,
      addOnName: addOn.nameEn,
      addOnNameAr: addOn.nameAr,
      addOnPrice: localPrice(call.state, country, addOn.price),
      addOnIcon: pictureUrl(call, addOn.icon),
    }))
  })
  v2.post('addon/:productId/summary', (call) => {
    const product = productOf(call, call.param('productId'))
    const chosen = byIds(addOnsFor(call, product), textOf(call.body.addOnIds).split(','))
    return addOnsSummary(call.state, product.country, chosen)
  })
}

export const addOnsFor = ({ state }: Call, { categoryId }: Pick<Product, 'categoryId'>) =>
  state.addOns.filter(({ categoryIds }) => categoryIds.includes(categoryId))

/** The days of a guarantee that the device can have, else the one that all have. */
export function guaranteeDays({ state }: Call, { modelId }: Product, value: unknown) {
  // With options of 7 and 30 days, 30 stays 30 while 14 becomes 1; a wrong value is never refused.
  const days = numberOf(value)
  return known(state.models, modelId).guaranteeOptions.includes(days) ? days : 1
}

function calculate(call: Call, option?: Call['state']['paymentOptions'][number]): PriceCalculation {
  const { state, query } = call
  const product = productOf(call, query('productId'))
  const promo =
    query('applyDefaultPromo') === 'true'
      ? defaultPromo(state)
      : findPromo(state, 'Buyer', query('promoCode'))
  // A promo for other payment types is left out of this option's quote, where a purchase would be
  // refused. Without an option there is nothing to compare, so the promo counts.
  const isPayable = !promo || !option || promo.paymentTypes.includes(option.paymentType)
  return quote(state, product, product.price, {
    guaranteeDays: guaranteeDays(call, product, query('guaranteeInterval')),
    promo: isPayable ? promo : undefined,
    option,
  })
}
