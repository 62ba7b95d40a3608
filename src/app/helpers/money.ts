import { useRegionConfig } from '#/app/config/regionConfig'
import { readCountryCode } from '#/data/country'
import { formatAmount, formatNum, translate } from '#/i18n/translate'
import { isRTL } from '#/platform/direction'

/** The label of the region's currency, which follows from the stored country until the server has named it. */
export function useCurrency() {
  const { countryCode, regionSettings } = useRegionConfig()
  return regionSettings?.currency ?? translate(countryCode === 'ae' ? 'AED' : 'SAR')
}

/** The international code of the region's currency, for services that add sums up. */
export const readCurrencyCode = async () => ((await readCountryCode()) === 'ae' ? 'AED' : 'SAR')

/** The line runs from right to left, but the minus stays before the number. */
const MINUS_MARKS = '\u200F\u200E'

/** Writes an amount with the region's currency: "1,234.50 SAR"; empty while the amount isn't known. */
export function useMoney() {
  const currency = useCurrency()
  return (amount: number | null | undefined, options?: { precision?: number }) => {
    if (amount === null || amount === undefined || Number.isNaN(amount)) return ''
    return `${isRTL && amount < 0 ? MINUS_MARKS : ''}${formatNum(amount, options)} ${currency}`
  }
}

/** Writes an amount with the region's currency, with no more decimals than it has: "1,234.5 SAR". */
export function useShortMoney() {
  const currency = useCurrency()
  return (amount: number) => `${formatAmount(amount)} ${currency}`
}

/** Writes an amount as the server sent it: "1234.5 SAR". */
export function usePlainMoney() {
  const currency = useCurrency()
  return (amount: number | string | undefined) => (amount === undefined ? '' : `${amount} ${currency}`)
}
