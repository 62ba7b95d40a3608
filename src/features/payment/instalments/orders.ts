import { answerOf, type ApiEnvelopeV2, postAPI, resultOf } from '#/data/http'
import type { Id, InstalmentCheckout, InstalmentOrder, InstalmentPurchase } from '#/data/records'
import { V2 } from '#/data/url'

import { usableCheckout } from '../shared/usableCheckout'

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
    usableCheckout(responseData, 'orderId'),
  )

/** The provider's page for an order. */
export const openLenderCheckout = (orderId: Id, purchase: InstalmentPurchase) =>
  resultOf(
    postAPI<ApiEnvelopeV2<InstalmentCheckout>>(
      `${V2}payment/order/${encodeURIComponent(orderId)}/checkout`,
      purchase,
    ),
    ({ responseData }) => usableCheckout(responseData, 'paymentUrl', 'paymentId', 'paymentNumber'),
  )
