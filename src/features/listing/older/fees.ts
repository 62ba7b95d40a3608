import type { RegionSettings } from '#/app/config/regionConfig'

/** As a share of the fees. */
export const calculateProductVat = (region?: Pick<RegionSettings, 'region'>) =>
  region?.region?.toLowerCase() === 'ae' ? 0.05 : 0.15

/** This path has a commission of its own, which no setting changes. */
const COMMISSION = 0.05

/** What is taken off a price, and what remains for the seller. A discount lowers the commission, down to nothing. */
export function feesOf(price: number, discount: number, vatRate: number) {
  // In hundredths, so that halves are rounded up.
  const whole = Math.round(price * 100)
  const commission = Math.round(whole * COMMISSION)
  const remaining = Math.max(0, commission - Math.round(discount * 100))
  const vat = Math.round(remaining * vatRate)
  return { commission: commission / 100, vat: vat / 100, net: (whole - remaining - vat) / 100 }
}
