import { discountOf, round2 } from '#/app/helpers/prices'
import { TYPE_ITEM_HISTORY } from '#/constants/tables'
import type { Order, Promo } from '#/data/records'

/** The history names no fees, so cards count with the usual ones. */
const COMMISSION = 0.05
const VAT = 0.15

/** The price without what a promo code takes off beyond the commission, and the fees that are left. */
function reduceSellerPrice(amount: number, promo: Promo | undefined) {
  const rest = amount * COMMISSION - discountOf(promo, amount)
  if (rest < 0) return { price: amount + rest, fees: 0 }
  return { price: amount, fees: rest * (1 + VAT) }
}

/** What a card of the history shows: what the buyer paid, or what the seller received, in whole numbers. */
export function historyPrice(
  { buy_amount, promos }: Pick<Order, 'buy_amount' | 'promos'>,
  type: 'bought' | 'sold',
) {
  const isBought = type === TYPE_ITEM_HISTORY.BOUGHT_ITEM
  const promo = isBought ? promos.buyerPromocode : promos.sellerPromocode
  const { price, fees } = reduceSellerPrice(buy_amount, promo)
  // Sums of binary fractions can lie a hair below a whole number.
  return isBought ? price + fees : Math.trunc(round2(price - fees))
}
