import { amount, record } from '#/data/complete'
import { completePriceSummary, completePromo } from '#/data/defaults'
import type { PriceCalculation, PriceSummary } from '#/data/records'

/** Nobody is charged by a price without its total: that one counts as no answer. */
const hasTotal = ({ grandTotal }: { grandTotal?: unknown }) => amount(grandTotal) !== undefined

/** Without the fields that are null. */
const sentOf = record<Partial<PriceSummary>>({})

export function completePrice(sent?: Partial<PriceCalculation> | null): PriceCalculation | undefined {
  const { productPriceSummary: full, productPriceDiscountSummary: reduced, promoCode } = sent ?? {}
  if (!full || !hasTotal(full)) return undefined
  // What a promo code leaves as it is may stand in the full price alone.
  const discount = reduced &&
    hasTotal(reduced) && { totalDiscount: 0, ...completePriceSummary({ ...full, ...sentOf(reduced) }) }
  return {
    productPriceSummary: completePriceSummary(full),
    ...(discount && { productPriceDiscountSummary: discount }),
    ...(promoCode && { promoCode: completePromo(promoCode) }),
  }
}

export const completePrices = (sent?: Partial<Record<string, Partial<PriceCalculation>>> | null) =>
  Object.fromEntries(Object.entries(sent ?? {}).map(([option, price]) => [option, completePrice(price)]))
