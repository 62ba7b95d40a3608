import { useCurrency } from '#/app/helpers/money'
import { joinTexts } from '#/i18n/joinTexts'

/** Writes a whole price, or a range of prices such as "0-1000", with the region's currency. */
export function usePriceLabel() {
  const currency = useCurrency()
  return (price: number | string) => `${joinTexts(String(price).split('-'), '-')} ${currency}`
}
