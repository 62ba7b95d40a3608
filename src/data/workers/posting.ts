import { showError } from '#/design/showError'
import { closeScreensBelow, navigate } from '#/navigation/navigate'

import {
  changeSell,
  failListProduct,
  failPostProduct,
  failPostResponse,
  requestPostResponse,
  successListProduct,
  successPostProduct,
  successPostResponse,
  updateSelling,
} from '../actions'
import { createFormDataWithImages, postAPI, type ApiEnvelopeV1, type ApiEnvelopeV2 } from '../http'
import type { Id } from '../records'
import type { Selling } from '../selling'
import { types } from '../types'
import { V1, V2 } from '../url'
import { change, request } from './family'

const NOT_PAID = 'N/A'

/** The listing as the server's form wants it. Some fields have one value only, and must be there. */
const listingFields = (draft: Selling) => ({
  category_id: draft.category_id,
  brand_id: draft.brand_id,
  model_id: draft.model?._id,
  color: '',
  varient_id: draft.capacity?.id,
  varient: draft.capacity?.varientEn,
  varient_ar: draft.capacity?.varientAr,
  body_cracks: 'no',
  sell_price: draft.sell_price,
  bid_price: draft.bid_price,
  description: draft.description,
  answer_to_questions: JSON.stringify(draft.answer_to_questions),
  pick_up_address: draft.pick_up_address,
  answer_to_questions_ar: JSON.stringify(draft.answer_to_questions_ar),
  score: draft.score,
  tempID: 1633591429999,
  expiryAfterInDays: draft.expiryAfterInDays,
  isListedBefore: draft.isListedBefore ?? 'no',
  sellerPromocodeId: draft.sellerPromocodeId,
  sellerDiscount: draft.sellerDiscount,
  current_price: draft.current_price,
  checkoutId: draft.checkoutId ?? NOT_PAID,
  paymentId: draft.paymentId ?? NOT_PAID,
  paymentNumber: draft.paymentNumber ?? NOT_PAID,
  isNotificationEnabled: draft.isNotificationEnabled,
  start_bid: draft.sell_price,
  trade_in: draft.trade_in ?? false,
  condition_id: draft.conditionId,
  isBiddingProduct: draft.isBiddingProduct ?? false,
  presetConditionId: draft.condition_id === 'other' ? '' : draft.condition_id,
})

export const postingWorkers = [
  change(types.REQUEST_PRODUCT_POST, {
    async call({ params: draft }) {
      const form = await createFormDataWithImages(draft.photos, 'product_images', listingFields(draft))
      return postAPI<ApiEnvelopeV1<{ product_id: Id }>>(`${V1}product`, form, {
        'content-type': 'multipart/form-data',
      })
    },
    test: ({ product_id }) => product_id,
    success({ product_id }, { params: draft, destScreen }, { dispatch }) {
      dispatch(updateSelling({ product_id }))
      // The trade-in screen waits for the status and goes on by itself.
      if (!draft.trade_in) {
        navigate(
          destScreen ?? (draft.isNotificationEnabled ? 'PostListingWalkthrough' : 'ForceEnableNotification'),
        )
        // Back must not lead to a button that posts the same listing again.
        closeScreensBelow()
      }
      return [
        requestPostResponse(product_id, draft.questionAnswers),
        successPostProduct({ status: 'success' }),
        changeSell(false),
      ]
    },
    fail: failPostProduct,
  }),
  request(types.REQUEST_RESPONSE_POST, {
    call: (answers) =>
      postAPI<ApiEnvelopeV2>(`${V2}response`, {
        product_id: answers.product_id,
        responses: answers.responses,
      }),
    success: successPostResponse,
    fail: failPostResponse,
    refused: ({ message }) => showError(message),
  }),
  change(types.REQUEST_LIST_PRODUCT, {
    call: ({ product_id }) => postAPI<ApiEnvelopeV1>(`${V1}product/list/${encodeURIComponent(product_id)}`),
    success: successListProduct,
    then: () => navigate('ListingSuccess'),
    fail: failListProduct,
  }),
]
