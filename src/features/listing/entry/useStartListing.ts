import { openDraft, requestPostProduct } from '#/data/actions'
import { type Draft, findDraft, hasFailed, mayBeListed, postProductStatus, statusOf } from '#/data/drafts'
import type { Selling } from '#/data/selling'
import { store, useDispatch } from '#/data/store'
import { openToast } from '#/design/toast'
import { byLanguage } from '#/i18n/byLanguage'
import { joinTexts } from '#/i18n/joinTexts'
import { translate } from '#/i18n/translate'
import { navigate, resume } from '#/navigation/navigate'
import { showAlert } from '#/platform/alert'

import { giveUp } from '../kit/cancelListing'

const nameOf = ({ brand_name, model, capacity }: Selling) =>
  joinTexts(
    [
      brand_name,
      model && byLanguage(model.model_name, model.model_name_ar),
      capacity && byLanguage(capacity.varientEn, capacity.varientAr),
    ],
    ' - ',
  )

/** What "Sell Now" does: it opens the unfinished draft, or begins a new listing. */
export function useStartListing() {
  const dispatch = useDispatch()

  function showDraft() {
    const { capacity, model, brand_id, category_id } = store.getState().params.selling
    // All pages of the listing before close, also those that lie below something else.
    resume('Categories')
    navigate('Categories')
    const isChosen = model?._id === capacity?.modelId && model?.brand_id === brand_id
    // Who has gone back from all its pages sees first which device it is about.
    if (capacity && isChosen && model?.category_id === category_id) navigate('FirstConfirmationPage')
  }

  function open(draft?: Selling) {
    dispatch(openDraft(draft))
    showDraft()
  }

  const goOn = () => resume('Categories') || showDraft()

  /** Asks what to do with a draft that the marketplace hasn't confirmed: its seller may believe that it is listed. */
  function ask(draft: Draft) {
    const { sent, answer } = draft
    function sendAgain() {
      dispatch(requestPostProduct(sent))
      openToast(translate(sent.trade_in ? 'requestIsSent' : 'listingIsSent'))
    }
    const lines = [nameOf(sent), answer?.reason, mayBeListed(draft) && translate('mayBeListed')]
    showAlert(translate('listingNotConfirmed'), lines.filter(Boolean).join('\n'), [
      {
        text: translate('newListing'),
        onPress() {
          giveUp(draft)
          open()
        },
      },
      {
        text: translate('openListing'),
        onPress: () => (sent.key === store.getState().params.selling.key ? goOn() : open(sent)),
      },
      ...(statusOf(draft) === 'noAnswer' ? [{ text: translate('sendAgain'), onPress: sendAgain }] : []),
    ])
  }

  return () => {
    const { params } = store.getState()
    const { selling, drafts } = params
    const draft = findDraft(drafts, selling.key)
    const failed = drafts.findLast(hasFailed)
    const isCorrected = draft && hasFailed(draft) && postProductStatus(params) === 'unsent'
    // Its pages may be open below, as a link, a message or a purchase has left them.
    if (selling.capacity && (!draft || isCorrected)) goOn()
    else if (failed) ask(failed)
    else if (draft || !resume('Categories')) open()
  }
}
