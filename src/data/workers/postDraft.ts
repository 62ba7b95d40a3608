import { showError } from '#/design/showError'
import { closeToast, LONG_STAY, openToast } from '#/design/toast'
import { translate } from '#/i18n/translate'
import { crash } from '#/platform/crash'

import {
  changeSell,
  failPostProduct,
  keepDrafts,
  requestPostProduct,
  requestPostResponse,
  successPostProduct,
} from '../actions'
import { type Draft, findDraft, hasFailed, posted, withDraft } from '../drafts'
import { answerOf, type ApiEnvelopeV1, createFormDataWithImages, postAPI, repeated } from '../http'
import { asksForFee, readPaidFees, nextFee } from '../listingFee'
import { listingFields } from '../listingForm'
import { isDeleted } from '../listings'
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

const noAnswer = (): Posted => ({ code: 0, message: translate('noAnswer') })

/**
 * Posts a draft. The marketplace knows a repeat by its key, so that it may be sent again whatever has become of earlier
 * tries. Meanwhile the seller may go elsewhere, begin another draft, or cancel this one: then a line tells how it went.
 */
export async function postDraft(
  { params: selling, navigation, postFail = showError }: PayloadOf<'REQUEST_PRODUCT_POST'>,
  { dispatch, getState }: WorkerApi,
) {
  const { key, trade_in: isTradeIn } = selling
  const drafts = () => getState().params.drafts
  const current = () => findDraft(drafts(), key)!
  /** Neither given up nor replaced by a newer version, which then tells how it went. */
  const isWanted = () => current().sent === selling && !current().isGivenUp
  const keep = (draft: Draft) => dispatch(keepDrafts(withDraft(drafts(), draft)))

  const before = findDraft(drafts(), key)
  keep(posted(selling, before))
  if (before && hasFailed(before)) closeToast(translate('listingNotConfirmed'))

  async function takeFee() {
    const fee = nextFee(await readPaidFees(), drafts())
    keep({ ...current(), fee })
    return fee
  }

  async function trySending() {
    if (!isWanted()) return noAnswer()
    try {
      return await send(current())
    } catch (error) {
      keep({ ...current(), mayHaveArrived: true })
      throw error
    }
  }

  async function post(): Promise<Posted> {
    const { fee } = current()
    const reply = await repeated(trySending)
    const isFeeDue = asksForFee(reply.message)
    // A listed draft has used up its fee, and a fee that is refused was used up before.
    if (fee && !isTradeIn && (reply.product_id || isFeeDue))
      await endPayment(fee.checkoutId).catch(crash.recordError)
    return isFeeDue && isWanted() && (await takeFee()) ? post() : reply
  }

  async function start() {
    const { fee, mayHaveArrived, revision } = current()
    // If an earlier try has arrived, its fee is paid, or none was due.
    if (!isTradeIn && !fee && !mayHaveArrived) await takeFee()
    const reply = await post()
    const { product_id } = reply
    const isRepeat = !isTradeIn && revision === before?.revision
    if (!isRepeat || !product_id || !(await isDeleted(product_id).catch(() => false))) return reply
    // Only its seller knows whether they want it back. The marketplace lists it again for a higher revision alone.
    if (isWanted()) keep({ ...current(), revision: revision + 1 })
    return { code: 400, message: translate('listingWasDeleted') }
  }

  const { code, product_id, message } = await start().catch((error: unknown) => {
    crash.recordError(error)
    return noAnswer()
  })
  const answer = product_id ? { product_id } : { refusal: code ? message : undefined }
  const answered = isWanted() ? withDraft(drafts(), { ...current(), answer }) : drafts()
  dispatch(product_id ? successPostProduct(answered) : failPostProduct(answered))
  if (!isWanted()) return

  const isOpen = getState().params.selling.key === key
  const isInFront = isOpen && navigation?.isFocused()
  if (product_id) {
    dispatch(requestPostResponse(product_id, selling.questionAnswers))
    if (isOpen) dispatch(changeSell(false))
    if (!isInFront) openToast(translate(isTradeIn ? 'tradeIn.requestSent' : 'preApprovedListing.title1'), 's')
    return
  }

  if (isInFront) return postFail(message)
  const notConfirmed = translate('listingNotConfirmed')
  // What was refused would be refused again.
  if (code) openToast(`${notConfirmed}: ${message}`, 'e', '', undefined, LONG_STAY)
  else
    openToast(notConfirmed, 'e', translate('tryAgain'), () => {
      if (isWanted()) dispatch(requestPostProduct(selling, navigation, postFail))
    })
}
