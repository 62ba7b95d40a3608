import { postAPI, resultOf } from '#/data/http'
import type { Id, PriceCalculation } from '#/data/records'
import { DM } from '#/data/url'
import { useUser } from '#/data/user'

import { completePrice, completePrices } from './completePrice'
import { type Price, type PriceByOption, usePriceQuery } from './usePriceQuery'

/** What a bid would cost, `byOption` under each payment option. The server tells only who is signed in. */
export function useBidPrice(productId: Id, bidAmount = 0, byOption = false) {
  const isMember = Boolean(useUser())
  return usePriceQuery(
    ['bidPrice', productId, bidAmount, byOption],
    () => readPrice(productId, byOption ? { bidAmount, allPayments: true } : { bidAmount }),
    bidAmount > 0 && isMember,
  )
}

async function readPrice(productId: Id, body: { bidAmount: number; allPayments?: true }): Promise<Price> {
  type Reply = { commissionSummary?: PriceCalculation; commissionSummaries?: PriceByOption }
  const path = `bid/bid-calculation/${encodeURIComponent(productId)}`
  return resultOf(postAPI<Reply>(DM + path, body), ({ commissionSummary, commissionSummaries }) => {
    const plain = completePrice(commissionSummary)
    const byOption = completePrices(commissionSummaries, plain)
    // The total is the same for every payment option.
    const price = plain ?? Object.values(byOption).find(Boolean)
    return price && { price, byOption }
  })
}
