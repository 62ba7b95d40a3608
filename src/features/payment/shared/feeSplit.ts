/** A fee holds 15 % VAT, whatever the country's rate is. Both parts are written with two decimals. */
export function splitFee(fee: number) {
  const commission = (fee / 1.15).toFixed(2)
  return { commission, vat: (fee - Number(commission)).toFixed(2) }
}
