import { type ApiError, decidesNothing, postAPI, resultOf, type ServiceErrorBody } from '#/data/http'
import type { Id, PlacedBid } from '#/data/records'
import { DM } from '#/data/url'
import { showError } from '#/design/showError'
import { translate } from '#/i18n/translate'
import { crash } from '#/platform/crash'

import { showRefusal } from './refusal'

type Reply = Partial<PlacedBid & ServiceErrorBody>

/** Says so when the bid isn't taken. */
export async function placeBid(wanted: {
  paymentOptionId: Id
  productId: Id
  amount: number | null | undefined
}): Promise<PlacedBid | undefined> {
  try {
    const call = postAPI<Reply>(`${DM}bid/`, wanted)
    return await resultOf(call, (reply) => (reply.checkoutId ? (reply as PlacedBid) : undefined))
  } catch (error) {
    crash.recordError(error)
    const { reason, code } = error as ApiError
    if (reason && !decidesNothing(code)) await showRefusal(wanted.productId, translate('duplicateBidIssue'))
    else showError(reason)
    return undefined
  }
}
