import { ApiError, decidesNothing, postAPI, resultOf, type ServiceErrorBody } from '#/data/http'
import type { Id, PlacedBid } from '#/data/records'
import { DM } from '#/data/url'
import { translate } from '#/i18n/translate'
import { crash } from '#/platform/crash'

type Reply = Partial<PlacedBid & ServiceErrorBody>

/** Fails with what the buyer is to read when the bid isn't taken. */
export async function placeBid(wanted: {
  paymentOptionId: Id
  productId: Id
  amount: number | null | undefined
}): Promise<PlacedBid> {
  try {
    const call = postAPI<Reply>(`${DM}bid/`, wanted)
    return await resultOf(call, (reply) => (reply.checkoutId ? (reply as PlacedBid) : undefined))
  } catch (error) {
    crash.recordError(error)
    const { reason, code } = error as ApiError
    if (!reason) throw new ApiError('No bid.', 0, translate('noAnswer'))
    throw new ApiError('No bid.', code, decidesNothing(code) ? reason : translate('duplicateBidIssue'))
  }
}
