import { costsOf } from '#/features/checkout/shared/costs/costs'
import { addOnIdsOf, useAddOnsPrice } from '#/features/checkout/shared/costs/useAddOnsPrice'
import { useBidPrice } from '#/features/checkout/shared/costs/useBidPrice'
import { useBuyPrice } from '#/features/checkout/shared/costs/useBuyPrice'
import { useConfirmPrice } from '#/features/checkout/shared/costs/useConfirmPrice'
import { type Price as Calculated, stateOfPrices } from '#/features/checkout/shared/costs/usePriceQuery'
import { canPromoBeApplied } from '#/features/checkout/shared/promo/promo'
import type { Choice, PaymentParams } from '#/navigation/params'

import { methodOf } from './methods'
import type { Offers } from './usePaymentOptions'

/** The amount that is paid as a bid. An accepted one is paid in place of the price that the bidding began with. */
function bidOf({ product, actionType, isBidding, isReserveProduct, bidAmount }: PaymentParams) {
  if (actionType === 'bid' && product.bid_price) return product.bid_price
  return isBidding && !isReserveProduct ? (bidAmount ?? 0) : undefined
}

/** Reservations carry nothing of what can be chosen, and orders by Tamam only add-ons. */
function choiceOf({ isReserveProduct, ...params }: PaymentParams, method: string): Choice {
  if (isReserveProduct) return {}
  return method === 'TAMAM' ? { promoCodeName: null } : params
}

/** What the buyer pays by a method. The screen shows it, and the same sum is ordered and charged. */
export function usePrice(params: PaymentParams, method: string, offers: Offers) {
  const { product, isReserveProduct } = params
  const bid = bidOf(params)
  const isBid = bid !== undefined
  const bidPrice = useBidPrice(product._id, bid ?? 0, isBid)
  const buyPrice = useBuyPrice(product._id, choiceOf(params, method), !isBid)
  const calculated = isBid ? bidPrice : buyPrice
  const { addOns, ...extras } = useAddOnsPrice(product._id, addOnIdsOf(params.addOns))
  const { paymentProvider, paymentProviderType } = methodOf(method) ?? {}
  const confirmPrice = useConfirmPrice()

  /** Whether the order will carry the promo code. */
  const isPromoApplied = ({ promoCode }: Partial<Calculated>) =>
    !isReserveProduct && canPromoBeApplied(promoCode, paymentProvider, paymentProviderType)

  const costsFrom = (answer: Partial<Calculated> = {}, addOnsPrice = addOns) =>
    costsOf({
      price: answer.byOption?.[offers.getPaymentId(method)] ?? answer.price,
      isPromoApplied: isPromoApplied(answer),
      addOns: addOnsPrice,
      isBid,
      paymentProviderType,
    })
  const costs = costsFrom(calculated)

  async function confirm() {
    const [answer, addOnsPrice] = await Promise.all([calculated.ask(), extras.ask()])
    return confirmPrice(costs, addOnsPrice && costsFrom(answer, addOnsPrice))
  }

  return {
    costs,
    isBid,
    /** The chosen accessories at their present price, as the order names them. */
    addOns: params.addOns && { ...params.addOns, ...addOns },
    ...stateOfPrices([calculated, extras]),
    promoCode: calculated.promoCode,
    promoCodeId: (isPromoApplied(calculated) && costs?.discount && calculated.promoCode?.id) || null,
    /** The whole price of what is reserved. */
    summary: calculated.price?.productPriceSummary,
    /** Asks for the price once more. Answers whether it is still the one on the screen, and tells the buyer if not. */
    confirm,
  }
}

export type Price = ReturnType<typeof usePrice>
