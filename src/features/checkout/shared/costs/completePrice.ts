import { value } from '#/data/complete'
import { completePriceSummary, completePromo } from '#/data/defaults'
import type { PriceCalculation } from '#/data/records'

/** Nobody is charged by a price without its total: that one counts as no answer. */
const hasTotal = (summary?: { grandTotal?: unknown }) => !isNaN(value(NaN)(summary?.grandTotal))

export function completePrice(sent?: Partial<PriceCalculation> | null): PriceCalculation | undefined {
  const { productPriceSummary: full, productPriceDiscountSummary: reduced, promoCode } = sent ?? {}
  if (!full || !hasTotal(full)) return undefined
  const discount = reduced && hasTotal(reduced) && { totalDiscount: 0, ...completePriceSummary(reduced) }
  return {
    productPriceSummary: completePriceSummary(full),
    ...(discount && { productPriceDiscountSummary: discount }),
    ...(promoCode && { promoCode: completePromo(promoCode) }),
  }
}

export const completePrices = (sent: Partial<Record<string, Partial<PriceCalculation>>> = {}) =>
  Object.fromEntries(Object.entries(sent ?? {}).map(([option, price]) => [option, completePrice(price)]))
