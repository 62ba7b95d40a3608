import { PAYMENT_STATUS } from '#/constants/tables'
import { ApiError, getAPI, postAPI, resultOf, type ServiceErrorBody } from '#/data/http'
import type { Bid, Id, PlacedBid } from '#/data/records'
import { DM } from '#/data/url'
import { showError } from '#/design/showError'
import { openToast } from '#/design/toast'
import { translate } from '#/i18n/translate'
import { navigate } from '#/navigation/navigate'
import { crash } from '#/platform/crash'

import { untilAnswered } from './untilAnswered'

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
    if (error instanceof ApiError && error.reason) openToast(translate('duplicateBidIssue'), 'e')
    else showError()
    return undefined
  }
}

/** For the instalment providers, which may confirm a payment a little later. */
export const isPlaced = ({ transaction }: Bid) => transaction === 'Authorised' || transaction === 'Pending'

/**
 * Opens the page that says whether the bid is placed, and answers the bid if so. Without an answer nobody knows: the
 * buyer may have paid, so that isn't called a failure.
 */
export async function showBid(
  { id, productId, orderId = null }: Pick<PlacedBid, 'id' | 'productId'> & { orderId?: Id | null },
  isPlaced: (bid: Bid) => boolean,
): Promise<Bid | undefined> {
  const bid = await readBid(id)
  if (bid && isPlaced(bid)) {
    const status = PAYMENT_STATUS.BIDDING
    navigate('BidStatusScreen', { status, orderId, productId, isBidding: true, bidId: bid.id })
    return bid
  }
  if (bid === undefined)
    navigate('OrderStatusScreen', { status: PAYMENT_STATUS.PENDING, productId, isBidding: true })
  else navigate('OrderStatusScreen', { status: PAYMENT_STATUS.FAILED })
  return undefined
}

/** Null when the server refuses to show it, undefined without an answer. */
const readBid = (id: Id) =>
  untilAnswered(() =>
    resultOf(getAPI<Partial<Bid>>(`${DM}bid/detail/${encodeURIComponent(id)}`), (bid) =>
      bid.id ? (bid as Bid) : undefined,
    ),
  )
