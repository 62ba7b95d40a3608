import { useCosts } from '#/features/checkout/shared/costs/useCosts'
import type { Choice, PaymentParams } from '#/navigation/params'

import { methodOf } from './methods'
import type { Offers } from './usePaymentOptions'

/** The amount that is paid as a bid. An accepted one is paid in place of the price that the bidding began with. */
function bidOf({ product, actionType, isBidding, isReserveProduct, bidAmount }: PaymentParams) {
  if (actionType === 'bid' && product.bid_price) return product.bid_price
  return isBidding && !isReserveProduct ? (bidAmount ?? 0) : undefined
}

/** Reservations carry nothing of what can be chosen, and orders by Tamam only add-ons. */
function choiceOf(params: PaymentParams, method: string): Choice {
  if (params.isReserveProduct) return {}
  return method === 'TAMAM' ? { promoCodeName: null, addOns: params.addOns } : params
}

/** What the buyer pays by a method. */
export function usePrice(params: PaymentParams, method: string, offers: Offers) {
  return useCosts({
    productId: params.product._id,
    choice: choiceOf(params, method),
    bid: bidOf(params),
    payment: { ...methodOf(method), optionId: offers.getPaymentId(method) },
  })
}

export type Price = ReturnType<typeof usePrice>
