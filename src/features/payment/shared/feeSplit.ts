/** The VAT that a fee holds, by the country's rate in per cent. Both parts are written with two decimals. */
export function splitFee(fee: number, vatPercentage = 15) {
  const commission = (fee / (1 + vatPercentage / 100)).toFixed(2)
  return { commission, vat: (fee - Number(commission)).toFixed(2) }
}
