/** Instalment amounts: a quarter of the price rounded to whole units, and a car's price over 60 months. */
export const quarterOf = (price: number) => Math.round(price / 4).toFixed(2)
export const carMonthOf = (price: number) => (price / 60).toFixed(2)
