import { showError } from '#/design/showError'
import { LONG_STAY, openToast } from '#/design/toast'
import { translate } from '#/i18n/translate'
import { crash } from '#/platform/crash'

import {
  changeSell,
  failPostProduct,
  layAside,
  requestPostProduct,
  requestPostResponse,
  successPostProduct,
  updateSelling,
} from '../actions'
import { isReplaced, revisionOf } from '../draftRevisions'
import { answerOf, type ApiEnvelopeV1, createFormDataWithImages, postAPI } from '../http'
import { endPayment } from '../openPayments'
import type { Id } from '../records'
import { asksForFee, asTradeIn, NO_FEE, type Selling } from '../selling'
import { V1 } from '../url'
import type { PayloadOf, WorkerApi } from './family'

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

/** All that makes the listing. Its fee doesn't: that counts for every try. */
const contentOf = (draft: Selling) =>
  JSON.stringify([
    listingFields({ ...draft, ...NO_FEE }),
    draft.answersId,
    draft.photos?.map(({ uri }) => uri),
  ])

type Posted = ApiEnvelopeV1<{ product_id: Id }>

async function send(draft: Selling) {
  const { key, answersId, photos } = draft
  const headers = {
    'content-type': 'multipart/form-data',
    ...(key && { 'draft-key': key, 'draft-revision': String(revisionOf(key, contentOf(draft))) }),
    ...(answersId && { 'answers-id': answersId }),
  }
  const form = await createFormDataWithImages(photos, 'product_images', listingFields(draft))
  return answerOf(postAPI<Posted>(`${V1}product`, form, headers), ({ product_id }) => product_id)
}

function noAnswer(error: unknown): Posted {
  crash.recordError(error)
  return { code: 0, message: translate('noAnswer') }
}

/**
 * Posts a draft. The server knows a repeat by its key, so that it may be posted again whatever has become of earlier
 * tries. Meanwhile the seller may have gone elsewhere, or have begun another draft: then a line tells how it went.
 */
export async function postDraft(
  payload: PayloadOf<'REQUEST_PRODUCT_POST'>,
  { dispatch, getState }: WorkerApi,
) {
  const { params: draft, navigation, destScreen, postFail = showError } = payload
  const { checkoutId, trade_in: isTradeIn } = draft

  const { code, product_id, message } = await send(draft).catch(noAnswer)
  if (checkoutId && (product_id || asksForFee(message))) await endPayment(checkoutId).catch(crash.recordError)

  const { selling, laidAside } = getState().params
  const isOpen = selling.key === draft.key
  const isInFront = isOpen && navigation.isFocused()

  if (product_id) {
    dispatch(layAside(laidAside.filter((other) => other.selling.key !== draft.key)))
    // What the seller has changed meanwhile is still to be posted, with its answers.
    const current = isTradeIn ? asTradeIn(selling, draft.pick_up_address) : selling
    const isChanged = isOpen && contentOf(current) !== contentOf(draft)
    if (isOpen && !isChanged) dispatch(updateSelling({ product_id }))
    if (!isChanged) dispatch(requestPostResponse(product_id, draft.questionAnswers))
    if (isOpen) {
      dispatch(successPostProduct({ status: 'success' }))
      dispatch(changeSell(false))
    }
    if (!isInFront) openToast(translate(isTradeIn ? 'tradeIn.requestSent' : 'preApprovedListing.title1'), 's')
    return
  }

  const unpaid = asksForFee(message) && NO_FEE
  if (isOpen) {
    dispatch(failPostProduct())
    if (unpaid) dispatch(updateSelling(unpaid))
    // A page that posts says why when its seller comes back to it.
    if (isInFront || destScreen) postFail(message)
  }
  dispatch(
    layAside(
      laidAside.map((other) =>
        other.selling.key === draft.key
          ? { ...other, selling: { ...other.selling, ...unpaid }, hasFailed: true }
          : other,
      ),
    ),
  )
  if (isInFront) return
  const notConfirmed = translate('listingNotConfirmed')
  // What was refused would be refused again.
  if (code) openToast(`${notConfirmed}: ${message}`, 'e', '', undefined, LONG_STAY)
  else
    openToast(notConfirmed, 'e', translate('tryAgain'), () => {
      if (draft.key && isReplaced(draft.key, contentOf(draft))) return
      dispatch(requestPostProduct(draft, navigation, destScreen, postFail))
    })
}
