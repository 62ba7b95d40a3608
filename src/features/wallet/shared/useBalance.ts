import { useCurrency } from '#/app/helpers/money'

/** Writes a balance as the wallet does: "1234.50 SAR". */
export function useBalance() {
  const currency = useCurrency()
  return (amount: number) => `${amount.toFixed(2)} ${currency}`
}
