import { readSetting, type Settings } from '#/app/config/settings'
import { PRODUCT_TOGGLE } from '#/constants/tables'
import type { ProductCard, Promo } from '#/data/records'

export const applyFeaturePriceFormat = (price: number, settings: Settings) =>
  readSetting(settings, PRODUCT_TOGGLE.ROUND_UP_PRICES) ? Math.ceil(price) : price

/** The price on a product's card; empty without a price, and until the settings that decide it are known. */
export function getProductPrice(settings: Settings, product: Pick<ProductCard, 'sellPrice' | 'grandTotal'>) {
  if (!readSetting(settings, 'vat_percentage')) return ''
  const showsListingPrice = readSetting(settings, PRODUCT_TOGGLE.SHOW_PRODUCT_LISTING_PRICE)
  const price = showsListingPrice ? product.sellPrice : product.grandTotal
  return price === undefined ? '' : applyFeaturePriceFormat(price, settings)
}

/** To hundredths, which also ends the noise of binary fractions: 0.1 + 0.2 is 0.3. */
export const round2 = (amount: number) => Number(amount.toFixed(2))

/** Rounded down to hundredths, undisturbed by binary fractions: 1.15 stays 1.15. */
export const floor2 = (amount: number) => Math.floor(Number((amount * 100).toFixed(6))) / 100

/** What the buyer pays for a listing price, as events tell it. 0 unless it and every rate are known. */
export function calculateProductTotalPrice(price: number | undefined, settings: Settings = []) {
  const commissionRate = readSetting(settings, 'buyer_commission_percentage')
  const shippingRate = readSetting(settings, 'shipping_charge_percentage')
  const vatRate = readSetting(settings, 'vat_percentage')
  if (price === undefined || !commissionRate || shippingRate === undefined || vatRate === undefined) return 0

  const net = round2(price)
  const commission = round2((commissionRate * net) / 100)
  const shipping = round2((shippingRate * net) / 100)
  const vat = round2((vatRate * commission) / 100)
  return round2(net + commission + shipping + vat)
}

/** What a promo code takes off: a fixed amount, or a percentage of the price that is capped by `discount`. */
export function discountOf(promo: Partial<Promo> | undefined, price: number) {
  const { promoType, discount = 0, percentage = 0 } = promo ?? {}
  return Math.min(discount, promoType === 'Fixed' ? price : (price * percentage) / 100)
}

/** One of four monthly instalments, in whole numbers. */
export const quarterOf = (price: number) => Math.round(price / 4)

/** Which providers of instalments take this price. None takes an unknown one. */
export const lendersFor = (price = NaN, settings: Settings) => ({
  tamara:
    price >= readSetting(settings, 'tamara_limit_min') && price <= readSetting(settings, 'tamara_limit_max'),
  tabby: price <= readSetting(settings, 'tabby_limit'),
})
