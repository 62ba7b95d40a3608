import { postAPI, resultOf } from '#/data/http'
import type { Id } from '#/data/records'
import { DM } from '#/data/url'
import { useUser } from '#/data/user'

import { type Price, type PriceByOption, usePriceQuery } from './usePriceQuery'

/** What a bid would cost. The server tells only who is signed in. */
export function useBidPrice(productId: Id, bidAmount = 0) {
  const isMember = Boolean(useUser())
  return usePriceQuery(
    ['bidPrice', productId, bidAmount],
    () => readPrice(productId, bidAmount),
    bidAmount > 0 && isMember,
  )
}

async function readPrice(productId: Id, bidAmount: number): Promise<Price> {
  type Reply = { commissionSummaries?: PriceByOption }
  const path = `bid/bid-calculation/${encodeURIComponent(productId)}`
  const call = postAPI<Reply>(DM + path, { bidAmount, allPayments: true })
  return resultOf(call, ({ commissionSummaries: byOption = {} }) => {
    // The total is the same for every payment option.
    const [price] = Object.values(byOption)
    return price && { price, byOption }
  })
}
