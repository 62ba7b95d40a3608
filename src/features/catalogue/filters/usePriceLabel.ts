import { useCurrency } from '#/app/helpers/money'

/** Writes a whole price, or a range of prices, with the region's currency. */
export function usePriceLabel() {
  const currency = useCurrency()
  return (price: number | string) => `${price} ${currency}`
}
