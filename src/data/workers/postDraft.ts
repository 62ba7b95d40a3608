import { showError } from '#/design/showError'
import { openToast } from '#/design/toast'
import { translate } from '#/i18n/translate'
import { leadOn, navigationRef } from '#/navigation/navigate'

import {
  changeSell,
  failPostProduct,
  requestPostResponse,
  successPostProduct,
  updateSelling,
} from '../actions'
import { answerOf, type ApiEnvelopeV1, createFormDataWithImages, postAPI } from '../http'
import { endPayment } from '../openPayments'
import type { Id } from '../records'
import { asksForFee, NO_FEE, screenAfterPost, type Selling } from '../selling'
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

type Posted = ApiEnvelopeV1<{ product_id: Id }>

let presses = 0
/** The last press for each draft, by the draft's key. */
const latest = new Map<string | undefined, number>()

/**
 * Posts a draft, however often it is called. By its key the server knows a repeat, whatever has become of the tries
 * before, and by its revision the latest press. Both may begin anew with the app, as drafts do.
 */
export async function postDraft(
  payload: PayloadOf<'REQUEST_PRODUCT_POST'>,
  api: WorkerApi,
  revision = ++presses,
) {
  const { dispatch, getState } = api
  const { params: draft, destScreen, postFail = showError } = payload
  const { key, answersId, checkoutId, trade_in: isTradeIn } = draft
  const step = destScreen ?? (isTradeIn ? 'DeviceTradeIns' : 'PriceConfirmation')
  latest.set(key, Math.max(revision, latest.get(key) ?? 0))
  const isOpen = () => getState().params.selling.key === key
  const isInFront = () => isOpen() && navigationRef.getCurrentRoute()?.name === step

  const form = await createFormDataWithImages(draft.photos, 'product_images', listingFields(draft))
  const call = postAPI<Posted>(`${V1}product`, form, {
    'content-type': 'multipart/form-data',
    ...(key && { 'draft-key': key, 'draft-revision': String(revision) }),
    ...(answersId && { 'answers-id': answersId }),
  })
  const { code, product_id, message } = await answerOf(call, (reply) => reply.product_id).catch(noAnswer)
  if (checkoutId && (product_id || asksForFee(message))) await endPayment(checkoutId)
  // The answer to a later press is the one that counts.
  if (latest.get(key) !== revision) return
  if (!product_id) return fail()
  // What the seller has changed meanwhile is still to be posted.
  if (getState().params.selling === draft) dispatch(updateSelling({ product_id }))
  dispatch(requestPostResponse(product_id, draft.questionAnswers, succeed))

  function succeed() {
    if (latest.get(key) !== revision) return
    // Whoever is elsewhere stays there.
    if (!isInFront())
      openToast(translate(isTradeIn ? 'tradeIn.requestSent' : 'preApprovedListing.title1'), 's')
    // Back must not lead to a button that posts the same listing again. The trade-in screen goes on by itself.
    else if (!isTradeIn) leadOn(step, destScreen ?? screenAfterPost(draft))
    if (!isOpen()) return
    dispatch(successPostProduct({ status: 'success' }))
    dispatch(changeSell(false))
  }

  function fail() {
    const isShown = isInFront()
    if (isOpen()) {
      dispatch(failPostProduct())
      if (asksForFee(message)) dispatch(updateSelling(NO_FEE))
      // A page of its own says so when the seller comes back.
      if (isShown || destScreen) postFail(message)
    }
    // What was refused would be refused again.
    const button = code ? '' : translate('tryAgain')
    if (!isShown) openToast(message, 'e', button, () => void postDraft(payload, api, revision))
  }
}

const noAnswer = (): Posted => ({ code: 0, message: translate('noAnswer') })
