import { showError } from '#/design/showError'
import { LONG_STAY, openToast } from '#/design/toast'
import { translate } from '#/i18n/translate'
import { crash } from '#/platform/crash'

import {
  changeSell,
  failPostProduct,
  keepDrafts,
  repeatPostProduct,
  requestPostResponse,
  successPostProduct,
} from '../actions'
import { type Draft, findDraft, isChanged, isDeletedSince, posted, statusOf, withDraft } from '../drafts'
import { answerOf, ApiError, type ApiEnvelopeV1, createFormDataWithImages, postAPI, repeated } from '../http'
import { needsFee, readNextFee } from '../listingFee'
import { listingFields } from '../listingForm'
import { endPayment } from '../openPayments'
import type { Id } from '../records'
import { V1 } from '../url'
import type { PayloadOf, WorkerApi } from './family'

type Posted = ApiEnvelopeV1<{ product_id: Id }>

async function send({ sent, revision, fee }: Draft) {
  const { key, answersId, photos, trade_in } = sent
  const headers = {
    'content-type': 'multipart/form-data',
    ...(key && { 'draft-key': key, 'draft-revision': String(revision) }),
    ...(answersId && { 'answers-id': answersId }),
  }
  const fields = listingFields(sent, trade_in ? undefined : fee)
  const form = await createFormDataWithImages(photos, 'product_images', fields)
  return answerOf(postAPI<Posted>(`${V1}product`, form, headers), ({ product_id }) => product_id)
}

function noAnswer(error: unknown): Posted {
  crash.recordError(error)
  return { code: 0, message: translate('noAnswer') }
}

/**
 * Posts a draft. The marketplace knows a repeat by its key, so that it may be sent again whatever has become of earlier
 * tries. Meanwhile the seller may go elsewhere, begin another draft, or cancel this one: then a line tells how it went.
 */
export async function postDraft(
  { params: selling, navigation, postFail = showError, isRepeat }: PayloadOf<'REQUEST_PRODUCT_POST'>,
  { dispatch, getState }: WorkerApi,
) {
  const { key, trade_in: isTradeIn } = selling
  const drafts = () => getState().params.drafts
  const current = () => findDraft(drafts(), key)!
  const keep = (changes: Partial<Draft>) =>
    dispatch(keepDrafts(withDraft(drafts(), { ...current(), ...changes })))

  const before = findDraft(drafts(), key)
  before?.closeLine?.()
  dispatch(keepDrafts(withDraft(drafts(), posted(selling, before, isRepeat))))

  const endFee = async ({ fee }: Draft) => fee && !isTradeIn && endPayment(fee.checkoutId)

  async function post(): Promise<Posted> {
    let tries = 0
    const reply = await repeated(() => {
      // Its repeat might create what nobody wants any more.
      if (current().isCancelled) throw new ApiError('The listing was cancelled.', 0, translate('noAnswer'))
      if (tries++) keep({ hasPrecursor: true })
      return send(current())
    })
    if (reply.product_id || isTradeIn || !needsFee(reply.message, current(), drafts())) return reply
    await endFee(current())
    const fee = await readNextFee(drafts())
    keep({ fee })
    return fee ? post() : reply
  }

  async function start() {
    const { fee, hasPrecursor } = current()
    // What may be listed already has used one up, or owed none.
    if (!isTradeIn && !fee && !hasPrecursor) keep({ fee: await readNextFee(drafts()) })
    return post()
  }

  const { code, product_id, message } = await start().catch(noAnswer)
  if (product_id) await endFee(current()).catch(crash.recordError)

  const draft = current()
  const { isCancelled } = draft
  // A repeat doesn't bring back what its seller has deleted.
  const isDeleted = product_id !== undefined && isDeletedSince(draft, product_id)
  const answered = withDraft(drafts(), {
    ...draft,
    answer: isDeleted ? {} : product_id ? { product_id } : { refusal: code ? message : undefined },
    isCancelled: isCancelled || isDeleted,
  })
  dispatch(product_id ? successPostProduct(answered) : failPostProduct(answered))
  if (isCancelled && product_id) openToast(translate('cancelledListing'), 'w', '', undefined, LONG_STAY)
  if (isCancelled || isDeleted) return

  const { selling: open } = getState().params
  const isOpen = open.key === key
  const isInFront = isOpen && navigation?.isFocused()
  if (product_id) {
    // What the seller has changed meanwhile is still to be posted, with its answers.
    if (!isOpen || !isChanged(open, draft)) dispatch(requestPostResponse(product_id, selling.questionAnswers))
    if (isOpen) dispatch(changeSell(false))
    if (!isInFront) openToast(translate(isTradeIn ? 'tradeIn.requestSent' : 'preApprovedListing.title1'), 's')
    return
  }

  if (isInFront) return postFail(message)
  const notConfirmed = translate('listingNotConfirmed')
  // What was refused would be refused again.
  if (code) return void openToast(`${notConfirmed}: ${message}`, 'e', '', undefined, LONG_STAY)
  const closeLine = openToast(notConfirmed, 'e', translate('tryAgain'), () => {
    if (statusOf(current()) === 'noAnswer') dispatch(repeatPostProduct(selling, navigation, postFail))
  })
  keep({ closeLine })
}
