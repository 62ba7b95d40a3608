import { round2 } from '#/app/helpers/prices'
import type { AddOnsSummary, PriceCalculation, PriceSummary } from '#/data/records'

/** What delivery costs where it isn't free, in either country's currency. */
export const USUAL_SHIPPING_CHARGE = 25

/** What a buyer pays, line by line. `total` is their sum, as the marketplace calculated it. */
export type Costs = {
  price: number
  addOns: number
  /** Nothing where the marketplace doesn't name it: only 0 is free. */
  shipping?: number
  guarantee?: number
  /** With its VAT, and that of the add-ons. */
  serviceFee: number
  /** The part of the service fee that goes to the provider of an instalment plan, where that stands by itself. */
  instalmentFee: number
  realEstateVat: number
  discount: number
  /** Whether the total is the one with the promo code. */
  isReduced: boolean
  total: number
  /** What reserves the product, as a part of the total; 0 where it is sold outright. */
  deposit: number
}

type Sale = {
  price: PriceCalculation | undefined
  /** Whether the promo code holds for the chosen payment option. */
  isPromoApplied?: boolean
  addOns?: Partial<AddOnsSummary>
  deposit?: number
  isBid?: boolean
  paymentProviderType?: string
}

/** The costs of a purchase or a bid; none while the marketplace hasn't calculated its price. */
export function costsOf({
  price,
  isPromoApplied,
  addOns,
  deposit = 0,
  isBid,
  paymentProviderType,
}: Sale): Costs | undefined {
  if (!price) return undefined
  const full = price.productPriceSummary
  // Neither bids nor reservations take promo codes.
  const reduced = isPromoApplied && !isBid && !deposit ? price.productPriceDiscountSummary : undefined
  const { shipping, extendedCheckAmount, grandTotal, commissionAnalysis } = reduced ?? full
  const isSplit = paymentProviderType === 'TAMARA'
  return {
    price: (isBid && full.bidAmount) || full.itemSellPrice,
    addOns: addOns?.addOnsTotal ?? 0,
    shipping,
    guarantee: extendedCheckAmount,
    serviceFee: isSplit
      ? round2(full.commissionAnalysis.nonPaymentCommissionWithVat + (addOns?.addOnsVat ?? 0))
      : serviceFeeOf(full, addOns?.addOnsVat),
    instalmentFee: isSplit ? commissionAnalysis.paymentCommissionWithVat : 0,
    realEstateVat: full.commissionAnalysis.realEstateVat,
    discount: reduced?.totalDiscount ?? 0,
    isReduced: reduced !== undefined,
    total: round2(grandTotal + (addOns?.addOnsGrandTotal ?? 0)),
    deposit,
  }
}

/** The commission with its VAT and that of the add-ons. Without one of the first two there is no fee at all. */
const serviceFeeOf = ({ commission, vat }: Pick<PriceSummary, 'commission' | 'vat'>, addOnsVat = 0) =>
  commission && vat ? round2(commission + vat + addOnsVat) : 0
