import { round2 } from '#/app/helpers/prices'
import type { Listing } from '#/data/records'

type Amounts = Pick<Listing['bidding'][number], 'buy_amount' | 'commission' | 'vat' | 'shipping_charge'>

/** Amounts come as numbers, or as texts that begin with one. */
export const numberIn = (amount: number | string) => parseFloat(String(amount)) || 0

/** What a bid that came with the listing leaves for its seller. */
export const sellerNet = ({ buy_amount, commission, vat, shipping_charge }: Amounts) =>
  round2(numberIn(buy_amount) - numberIn(commission) - numberIn(vat) - numberIn(shipping_charge))
