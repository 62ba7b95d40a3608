import { round2 } from '#/app/helpers/prices'
import type { Listing } from '#/data/records'

type Amounts = Pick<Listing['bidding'][number], 'buy_amount' | 'commission' | 'vat' | 'shipping_charge'>

/** What a bid that came with the listing leaves for its seller. */
export const sellerNet = ({ buy_amount, commission, vat, shipping_charge }: Amounts) =>
  round2(buy_amount - commission - vat - shipping_charge)
