import { useRegionConfig } from '#/app/config/regionConfig'

/** Writes a price, or a range of prices, with the currency of the region once that is known. */
export function usePriceLabel() {
  const currency = useRegionConfig().regionSettings?.currency
  return (price: number | string) => (currency ? `${price} ${currency}` : String(price))
}
