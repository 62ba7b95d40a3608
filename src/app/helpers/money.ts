import { useRegionConfig } from '#/app/config/regionConfig'
import { formatNum, translate } from '#/i18n/translate'

/** The label of the region's currency. */
export const useCurrency = () => useRegionConfig().regionSettings?.currency ?? translate('SAR')

/** Writes an amount with the region's currency: "1,234.50 SAR"; empty while the amount isn't known. */
export function useMoney() {
  const currency = useCurrency()
  return (amount: number | null | undefined, options?: { precision?: number }) =>
    amount === null || amount === undefined || Number.isNaN(amount)
      ? ''
      : `${formatNum(amount, options)} ${currency}`
}
