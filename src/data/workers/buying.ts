import { showError } from '#/design/showError'
import { translate } from '#/i18n/translate'

import {
  failBuyProduct,
  failedBiddingProduct,
  failOrderDetails,
  failSaveTransaction,
  failValidateOnlyPromoCode,
  successBidding,
  successBuyProduct,
  successOrderDetails,
  successSaveTransaction,
  successValidateOnlyPromoCode,
} from '../actions'
import { completeOrder, completePromo } from '../defaults'
import { getAPI, postAPI, type ApiEnvelopeV1 } from '../http'
import type { PromoCodeMessage } from '../params'
import { checkCode, hasCode } from '../promoCodes'
import type { Id, Order } from '../records'
import { types } from '../types'
import { V1 } from '../url'
import { change, request } from './family'

export const validCode = (): PromoCodeMessage => ({
  message: translate('promoCodeIsValid'),
  status: 'success',
})
export const unknownCode = (): PromoCodeMessage => ({
  message: translate('couldNotFindPromo'),
  status: 'failed',
})

export type Saved = ApiEnvelopeV1<{ paymentStatus: string; paymentType: string }>

export const isSaved = ({ code }: Saved) => Number(code) === 200

export const buyingWorkers = [
  request(types.REQUEST_BUY_PRODUCT, {
    call: ({ paymentRequestBody }) =>
      postAPI<ApiEnvelopeV1<{ checkout_id: string; order_id: Id; checkoutId: string }>>(
        `${V1}product/purchase`,
        paymentRequestBody,
      ),
    // Without its order nobody could ask for what the card has paid.
    test: (reply) => reply.checkout_id && reply.order_id,
    success: successBuyProduct,
    then: ({ postSuccess }, reply) => postSuccess?.(reply),
    fail: failBuyProduct,
    refused: (refusal, { postFail }) => postFail?.(refusal),
    failed: (_, { postFail }) => postFail?.(),
  }),

  request(types.REQUEST_SAVE_TRANSACTION, {
    when: ({ orderId }) => orderId,
    call({ orderId, productId, paymentId, options }) {
      const payment = { order_id: orderId, product_id: productId, paymentId }
      return postAPI<Saved>(`${V1}order/transaction/save`, payment, undefined, options)
    },
    test: isSaved,
    success: successSaveTransaction,
    then: ({ postSuccess }, reply) => postSuccess?.(reply),
    fail: failSaveTransaction,
    refused: (refusal, { postFail }) => postFail?.(refusal),
    failed: (_, { postFail }) => postFail?.(),
  }),
  request(types.REQUEST_VALIDATE_ONLY_PROMOCODE, {
    latest: true,
    call: ({ code, userType }) => checkCode(code, userType),
    test: hasCode,
    success: (reply) =>
      successValidateOnlyPromoCode(reply, {
        ...validCode(),
        promocodeDate: completePromo(reply.promocodeDate),
      }),
    fail: () => failValidateOnlyPromoCode(),
    refusal: () => failValidateOnlyPromoCode(unknownCode()),
  }),
  change(types.REQUEST_BIDDING_PRODUCT, {
    call: ({ biddingBody }) => postAPI<ApiEnvelopeV1<{ bid_id: Id }>>(`${V1}product/bidding`, biddingBody),
    success: (reply) => successBidding(reply),
    fail: failedBiddingProduct,
    // The refused bid takes the place of an earlier one.
    refusal: () => [successBidding({}), failedBiddingProduct()],
  }),

  request(types.REQUEST_ORDER_DETAILS, {
    latest: true,
    call: ({ orderId }) =>
      getAPI<ApiEnvelopeV1<{ OrderData: Order }>>(`${V1}order/detail/${encodeURIComponent(orderId)}`),
    test: (reply) => reply.OrderData,
    success: ({ OrderData }, { orderId }) =>
      successOrderDetails({ ...completeOrder(OrderData), _id: orderId }),
    fail: failOrderDetails,
    refused: ({ message }) => showError(message),
    failed: () => showError(),
  }),
]
