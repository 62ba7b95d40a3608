import type { Listing } from '#/data/records'

type Amounts = Pick<Listing['bidding'][number], 'buy_amount' | 'commission' | 'vat' | 'shipping_charge'>

/** Amounts come as numbers, or as texts that begin with one. */
export const numberIn = (amount: number | string) => parseFloat(String(amount)) || 0

/** Hundredths, so that the sum has none of the noise of binary fractions. */
const hundredths = (amount: number | string) => Math.round(numberIn(amount) * 100)

/** What a bid that came with the listing leaves for its seller. */
export const sellerNet = ({ buy_amount, commission, vat, shipping_charge }: Amounts) =>
  (hundredths(buy_amount) - hundredths(commission) - hundredths(vat) - hundredths(shipping_charge)) / 100
