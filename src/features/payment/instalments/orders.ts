import { answerOf, type ApiEnvelopeV2, postAPI, putAPI, resultOf } from '#/data/http'
import type { Id, InstalmentCheckout, InstalmentOrder, InstalmentPurchase } from '#/data/records'
import { V2 } from '#/data/url'

import { untilAnswered } from '../untilAnswered'

type Prescore = { isAllowed: boolean; message: string }

/** Asks Tabby whether it would take this buyer for the amount. */
export async function askTabby(productId: Id, amount: number): Promise<Prescore> {
  const call = postAPI<ApiEnvelopeV2<{ status: string }>>(`${V2}payment/order/tabby/prescore`, {
    amount,
    productId,
  })
  const { responseData, message } = await answerOf(call, (reply) => reply.responseData?.status)
  return { isAllowed: responseData?.status === 'Completed', message }
}

/** An unpaid order, a new one for each press. */
export const createOrder = (purchase: InstalmentPurchase) =>
  resultOf(postAPI<ApiEnvelopeV2<InstalmentOrder>>(`${V2}order`, purchase), ({ responseData }) =>
    responseData?.orderId ? responseData : undefined,
  )

/** The provider's page for an order. */
export const openCheckout = (orderId: Id, purchase: InstalmentPurchase) =>
  resultOf(
    postAPI<ApiEnvelopeV2<InstalmentCheckout>>(
      `${V2}payment/order/${encodeURIComponent(orderId)}/checkout`,
      purchase,
    ),
    ({ responseData }) => (responseData?.paymentUrl ? responseData : undefined),
  )

type PaymentAcknowledgement =
  { paymentNumber: string; paymentId: Id } | { paymentProvider: 'tamam'; paymentId: Id }

/** How a payment stands. Null when the server refuses to say, undefined when it doesn't answer. */
export const acknowledge = (payment: PaymentAcknowledgement) =>
  untilAnswered(() =>
    resultOf(
      putAPI<ApiEnvelopeV2<{ paymentStatus: string }>>(`${V2}payment/order/acknowledgement`, payment),
      ({ responseData }) => responseData?.paymentStatus,
    ),
  )
