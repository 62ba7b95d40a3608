import { guaranteeDays } from '#/data/actions'
import type { CalculatedPrice } from '#/data/params'
import type { Promo } from '#/data/records'
import { canPromoBeApplied } from '#/features/checkout/shared/promo/promo'
import type { PaymentParams } from '#/navigation/params'

import { methodOf } from './methods'

/** What the marketplace is asked to price under each payment option: a bid, or the purchase of the product. */
export type Wanted =
  { bidAmount: number | null } | { guaranteeInterval: number; applyDefaultPromo: boolean; promoCode?: string }

type Code = Pick<Promo, 'code'> | null | undefined

export function wantedPrices(
  { product, actionType, isBidding, isReserveProduct, bidAmount, ...params }: PaymentParams,
  method: string,
  promoCode: Code,
  defaultPromoCode: Code,
): Wanted {
  // The accepted bid is what will be paid, not the price that the bidding began with.
  if (actionType === 'bid' && product.bid_price) return { bidAmount: product.bid_price }
  if (isBidding && !isReserveProduct) return { bidAmount: bidAmount ?? null }

  // Orders by Tamam have no further guarantee than every order has.
  const guaranteeInterval = method === 'TAMAM' ? 1 : guaranteeDays(params.guaranteeIntervalValue)
  if (isReserveProduct) return { guaranteeInterval, applyDefaultPromo: false }
  if (promoCode?.code === defaultPromoCode?.code) return { guaranteeInterval, applyDefaultPromo: true }
  return { guaranteeInterval, applyDefaultPromo: false, promoCode: promoCode?.code }
}

/** Whether the order will carry the promo code. Reservations, bids and orders by Tamam never do. */
export function isPromoCarried(
  promoCode: Promo | null | undefined,
  method: string,
  { isReserveProduct }: PaymentParams,
  wanted: Wanted,
) {
  const { paymentProvider, paymentProviderType } = methodOf(method) ?? {}
  if (!paymentProvider || method === 'TAMAM' || isReserveProduct || 'bidAmount' in wanted) return false
  return canPromoBeApplied(promoCode, paymentProvider, paymentProviderType)
}

/**
 * The price that the order summary showed, for an option without a price of its own: the total is the same for each. It
 * says nothing of a bid, nor of an order without the guarantee, and its discount may be another code's.
 */
export function priceBefore(
  calculated: CalculatedPrice | null | undefined,
  wanted: Wanted,
  { guaranteeIntervalValue, isReserveProduct }: PaymentParams,
  promoCode: Promo | null | undefined,
): Partial<CalculatedPrice> | undefined {
  if (!calculated || 'bidAmount' in wanted) return undefined
  const isSame = isReserveProduct || wanted.guaranteeInterval === guaranteeDays(guaranteeIntervalValue)
  if (!isSame) return undefined
  return calculated.promoCode?.id === promoCode?.id
    ? calculated
    : { productPriceSummary: calculated.productPriceSummary }
}
