import { orNull } from '../bids'
import { type ApiEnvelopeV2, getAPI, recordIn, resultOf } from '../http'
import type { Bid, Id, UserPreferences } from '../records'
import { DM, V2 } from '../url'
import { type OrRefusal, settle } from '../wallet'

export const getBiddingListByProductId = (productId: Id) =>
  orNull(async () => {
    const { items, total = 0 } = await resultOf(
      getAPI<{ items: Bid[]; total?: number }>(`${DM}bid/by-product/${encodeURIComponent(productId)}`),
      (reply) => reply.items && reply,
    )
    return { biddingList: items, count: total }
  })

export const getOnHoldBalance = () =>
  settle(getAPI<OrRefusal<{ sum: number }>>(`${DM}wallet/transactions/pending-credits-sum`), recordIn)

export const getUserWalletFirstVisit = () =>
  settle(getAPI<ApiEnvelopeV2<UserPreferences>>(`${V2}user/preferences`))
