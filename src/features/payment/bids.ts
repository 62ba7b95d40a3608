import { ApiError, decidesNothing, postAPI, resultOf, type ServiceErrorBody } from '#/data/http'
import type { Id, PlacedBid } from '#/data/records'
import { DM } from '#/data/url'
import { translate } from '#/i18n/translate'
import { crash } from '#/platform/crash'

import { usableCheckout } from './shared/usableCheckout'

type Reply = Partial<PlacedBid & ServiceErrorBody>

type Wanted = { paymentOptionId: Id; productId: Id; amount: number | null | undefined }

/** Fails with what the buyer is to read when the bid isn't taken. `page` is the field with what pays it. */
export async function placeBid(
  wanted: Wanted,
  page: 'checkoutId' | 'checkoutURL' = 'checkoutURL',
): Promise<PlacedBid> {
  try {
    const call = postAPI<Reply>(`${DM}bid/`, wanted)
    return await resultOf(call, (reply) => usableCheckout(reply, 'id', page))
  } catch (error) {
    crash.recordError(error)
    const { reason, code } = error as ApiError
    if (!reason) throw new ApiError('No bid.', 0, translate('noAnswer'))
    throw new ApiError('No bid.', code, decidesNothing(code) ? reason : translate('duplicateBidIssue'))
  }
}
