import type { PriceSummary } from '#/data/records'

export type BidCosts = Pick<PriceSummary, 'commission' | 'vat' | 'shipping'>

/** What a seller receives for a bid, as text; empty until the server has calculated its costs. */
export const sellersCut = (amount: number, costs: BidCosts | undefined) =>
  costs ? (amount - costs.commission - costs.vat - costs.shipping).toFixed(2) : ''
