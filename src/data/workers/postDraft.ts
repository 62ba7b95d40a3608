import { showError } from '#/design/showError'
import { LONG_STAY, openToast } from '#/design/toast'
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
import {
  type ApiEnvelopeV1,
  type ApiError,
  createFormDataWithImages,
  decidesNothing,
  postAPI,
  repeated,
  resultOf,
} from '../http'
import { asksForFee, readPaidFees, nextFee } from '../listingFee'
import { listingFields } from '../listingForm'
import { closeListingLines, openListingLine } from '../listingLines'
import { isDeleted } from '../listings'
import { endPayment } from '../openPayments'
import type { Id } from '../records'
import { V1 } from '../url'
import type { PayloadOf, WorkerApi } from './family'

type Answer = NonNullable<Draft['answer']>

async function send({ sent, revision, fee }: Draft) {
  const { key, answersId, photos, trade_in } = sent
  const headers = {
    'content-type': 'multipart/form-data',
    ...(key && { 'draft-key': key, 'draft-revision': String(revision) }),
    ...(answersId && { 'answers-id': answersId }),
  }
  const fields = listingFields(sent, trade_in ? undefined : fee)
  const form = await createFormDataWithImages(photos, 'product_images', fields)
  return resultOf(
    postAPI<ApiEnvelopeV1<{ product_id: Id }>>(`${V1}product`, form, headers),
    ({ product_id }) => product_id,
  )
}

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
  if (before && hasFailed(before)) closeListingLines()

  async function takeFee() {
    const fee = nextFee(await readPaidFees(), drafts())
    keep({ ...current(), fee })
    return fee
  }

  async function trySending() {
    if (!isWanted()) return undefined
    try {
      return await send(current())
    } catch (error) {
      // What was refused, for whatever reason, isn't there.
      if ((error as ApiError).reason === undefined) keep({ ...current(), mayHaveArrived: true })
      throw error
    }
  }

  async function post(): Promise<Id | undefined> {
    const { fee } = current()
    const endFee = async () => fee && !isTradeIn && endPayment(fee.checkoutId).catch(crash.recordError)
    try {
      const product_id = await repeated(trySending)
      if (product_id) await endFee()
      return product_id
    } catch (error) {
      if (!asksForFee((error as ApiError).reason)) throw error
      // It was used up before.
      await endFee()
      if (isWanted() && (await takeFee())) return post()
      throw error
    }
  }

  async function start(): Promise<Answer> {
    const { fee, mayHaveArrived, revision } = current()
    // If an earlier try has arrived, its fee is paid, or none was due.
    if (!isTradeIn && !fee && !mayHaveArrived) await takeFee()
    const product_id = await post()
    const isRepeat = !isTradeIn && revision === before?.revision
    if (!isRepeat || !product_id || !(await isDeleted(product_id).catch(() => false))) return { product_id }
    // Only its seller knows whether they want it back. The marketplace lists it again for a higher revision alone.
    if (isWanted()) keep({ ...current(), revision: revision + 1 })
    return { isRefused: true, reason: translate('listingWasDeleted') }
  }

  const answer = await start().catch((error: ApiError): Answer => {
    crash.recordError(error)
    return { isRefused: error.reason !== undefined && !decidesNothing(error.code), reason: error.reason }
  })
  const { product_id, isRefused, reason } = answer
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

  if (isInFront) return postFail(reason)
  const notConfirmed = translate('listingNotConfirmed')
  // What was refused would be refused again.
  if (isRefused) openListingLine(`${notConfirmed}: ${reason}`, 'e', '', undefined, LONG_STAY)
  else
    openListingLine(notConfirmed, 'e', translate('tryAgain'), () => {
      if (isWanted()) dispatch(requestPostProduct(selling, navigation, postFail))
    })
}
