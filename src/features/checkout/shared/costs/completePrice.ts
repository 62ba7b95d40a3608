import { amount, record } from '#/data/complete'
import { completePriceSummary, completePromo } from '#/data/defaults'
import type { PriceCalculation, PriceSummary } from '#/data/records'

/** Nobody is charged by a price without its total: that one counts as no answer. */
const hasTotal = ({ grandTotal }: { grandTotal?: unknown }) => amount(grandTotal) !== undefined

/** Without the fields that are null. */
const sentOf = record<Partial<PriceSummary>>({})

/** The price by one payment option may leave out what stands in the `plain` one. */
export function completePrice(
  sent?: Partial<PriceCalculation> | null,
  plain?: PriceCalculation,
): PriceCalculation | undefined {
  const { productPriceSummary: own, productPriceDiscountSummary: reduced, promoCode } = sent ?? {}
  if (!own || !hasTotal(own)) return undefined
  const full = { ...plain?.productPriceSummary, ...sentOf(own) }
  // What a promo code leaves as it is may stand in the full price alone.
  const discount = reduced &&
    hasTotal(reduced) && { totalDiscount: 0, ...completePriceSummary({ ...full, ...sentOf(reduced) }) }
  return {
    productPriceSummary: completePriceSummary(full),
    ...(discount && { productPriceDiscountSummary: discount }),
    ...(promoCode && { promoCode: completePromo(promoCode) }),
  }
}

export const completePrices = (
  sent: Partial<Record<string, Partial<PriceCalculation>>> | null | undefined,
  plain: PriceCalculation | undefined,
) =>
  Object.fromEntries(
    Object.entries(sent ?? {}).map(([option, price]) => [option, completePrice(price, plain)]),
  )
