import { requestSaveTransaction } from '#/data/actions'
import {
  type ApiError,
  type ApiEnvelopeV2,
  type CallOptions as Options,
  codeOf,
  decidesNothing,
  getAPI,
  putAPI,
  resultOf,
} from '#/data/http'
import type { OpenPayment, Standing } from '#/data/paymentState'
import type { Bid, Id } from '#/data/records'
import { store } from '#/data/store'
import { DM, V2 } from '#/data/url'
import { findOwnOrder } from '#/features/orders/shared/ownOrder'
import { readOrder } from '#/features/orders/shared/readOrder'
import { crash } from '#/platform/crash'

import { isGone } from './gone'

/** How the marketplace says a payment stands. "pending" while its provider still checks, `isOwn` where its buyer has what is gone. */
export type Answer = { status: Standing; paymentType?: string; isOwn?: boolean }

/** Answers nothing when nobody knows. Where nobody waits for the answer, an ended session asks for no sign-in. */
export async function askMarketplace(payment: OpenPayment, isAwaited: boolean): Promise<Answer | undefined> {
  const answer = await readAnswer(payment, { opensSignIn: isAwaited })
  const { kind, productId, word } = payment
  // Who hasn't paid is answered like who has, while somebody else got the product.
  const mayHavePaid = kind !== 'fee' && word !== 'declined' && payment.answer !== 'gone'
  if (answer?.status !== 'refused' || !mayHavePaid || !(await isGone(productId))) return answer
  const isOwn = await findOwnOrder(productId)
    // While its payment is being checked it may still fail, and then nothing was paid.
    .then(async (own) => own && (await readOrder(own.orderId)).transaction_status === 'Completed')
    .catch(() => false)
  return { ...answer, status: 'gone', isOwn }
}

/** A session that has ended is no word on the payment. It is asked after again once its owner is back. */
async function readAnswer(payment: OpenPayment, options: Options): Promise<Answer | undefined> {
  if (payment.kind === 'card') return askForOrder(payment, options)
  try {
    if (payment.kind === 'bid') return bidAnswer(payment, await readBid(payment.bidId, options))
    if (payment.kind === 'fee')
      return feeAnswer(await acknowledge('acknowledgement/listing-fees', payment, options))
    return lenderAnswer(payment, await acknowledge('order/acknowledgement', payment, options))
  } catch (error) {
    crash.recordError(error)
    const { reason, code } = error as ApiError
    return reason && !decidesNothing(code) ? { status: 'refused' } : undefined
  }
}

/** This question is what makes a paid order count. Repeats are answered alike. */
const askForOrder = ({ orderId, productId, optionId }: OpenPayment & { kind: 'card' }, options: Options) =>
  new Promise<Answer | undefined>((resolve) =>
    store.dispatch(
      requestSaveTransaction(
        orderId,
        productId,
        optionId,
        ({ paymentStatus, paymentType }) =>
          resolve({ status: paymentStatus === 'Pending' ? 'pending' : 'paid', paymentType }),
        (refusal) =>
          resolve(
            refusal && !decidesNothing(codeOf(refusal))
              ? { status: 'refused', paymentType: refusal.paymentType }
              : undefined,
          ),
        options,
      ),
    ),
  )

type Named = { paymentId: Id; paymentNumber?: string; lender?: string }

const acknowledge = (path: string, { paymentId, paymentNumber, lender }: Named, options: Options) =>
  resultOf(
    putAPI<ApiEnvelopeV2<{ paymentStatus: string }>>(
      `${V2}payment/${path}`,
      lender === 'TAMAM' ? { paymentProvider: 'tamam', paymentId } : { paymentNumber, paymentId },
      options,
    ),
    ({ responseData }) => responseData?.paymentStatus,
  )

/** There is no other word for a fee, be it refused or on its way. */
const feeAnswer = (status: string): Answer => ({ status: status === 'Completed' ? 'paid' : 'refused' })

/** Any other status is that of a payment that its buyer hasn't made, unless the lender has told them otherwise. */
function lenderAnswer({ lender, word }: OpenPayment & { kind: 'lender' }, status: string): Answer {
  const isPaid = status === 'Completed' || (status === 'Authorised' && lender === 'TABBY')
  const isPending =
    ['Pending', 'Authorised', 'Approved'].includes(status) || (word === 'paid' && status !== 'Failed')
  return { status: isPaid ? 'paid' : isPending ? 'pending' : 'refused', paymentType: lender }
}

const readBid = (id: Id, options: Options) =>
  resultOf(getAPI<Partial<Bid>>(`${DM}bid/detail/${encodeURIComponent(id)}`, undefined, options), (bid) =>
    bid.id ? (bid as Bid) : undefined,
  )

/** A lender may confirm a little later what it has told the buyer. */
function bidAnswer({ lender, word }: OpenPayment & { kind: 'bid' }, bid: Bid): Answer {
  if (bid.isAuthorizedTransaction || (lender && bid.transaction === 'Authorised')) return { status: 'paid' }
  return { status: lender && bid.transaction !== 'Failed' && word === 'paid' ? 'pending' : 'refused' }
}
