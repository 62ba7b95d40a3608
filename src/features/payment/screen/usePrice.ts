import { useLatestDeposit } from '#/features/checkout/shared/costs/useBuyPrice'
import { useCosts } from '#/features/checkout/shared/costs/useCosts'
import type { Choice, PaymentParams } from '#/navigation/params'

import { methodOf } from './methods'
import type { Offers } from './usePaymentOptions'

/**
 * The amount that is paid as a bid. An accepted one is paid in place of the price that the bidding began with. While a
 * product takes no bids, it is sold at its price.
 */
function bidOf({ product, actionType, isActiveBid, isReserveProduct, bidAmount }: PaymentParams) {
  if (actionType === 'bid' && product.bid_price) return product.bid_price
  return isActiveBid && !isReserveProduct ? (bidAmount ?? 0) : undefined
}

/** Reservations carry nothing of what can be chosen, not even the marketplace's own code, and orders by Tamam only add-ons. */
function choiceOf(params: PaymentParams, method: string, isReserved: boolean): Choice {
  if (isReserved) return { promoCodeName: null }
  return method === 'TAMAM' ? { promoCodeName: null, addOns: params.addOns } : params
}

/** What the buyer pays by a method. */
export function usePrice(params: PaymentParams, method: string, offers: Offers) {
  const bid = bidOf(params)
  const deposit = useLatestDeposit(params.product._id)
  // The marketplace may have begun to take a deposit, or ceased to, since the order summary.
  const takesDeposit = deposit === undefined ? params.isReserveProduct === true : deposit > 0
  const isReserved = bid === undefined && takesDeposit
  const price = useCosts({
    productId: params.product._id,
    choice: choiceOf(params, method, isReserved),
    bid,
    payment: { ...methodOf(method), optionId: offers.getPaymentId(method) },
  })
  return { ...price, isReserved }
}

export type Price = ReturnType<typeof usePrice>
