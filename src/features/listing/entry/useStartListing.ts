import { clearSelling, repeatPostProduct } from '#/data/actions'
import { type Draft, findDraft, hasFailed, statusOf } from '#/data/drafts'
import type { Selling } from '#/data/selling'
import { store, useDispatch } from '#/data/store'
import { byLanguage } from '#/i18n/byLanguage'
import { joinTexts } from '#/i18n/joinTexts'
import { translate } from '#/i18n/translate'
import { navigate, resume } from '#/navigation/navigate'
import { showAlert } from '#/platform/alert'

const nameOf = ({ brand_name, model, capacity }: Selling) =>
  joinTexts(
    [
      brand_name,
      model && byLanguage(model.model_name, model.model_name_ar),
      capacity && byLanguage(capacity.varientEn, capacity.varientAr),
    ],
    ' - ',
  )

/**
 * Goes on with a draft that was never posted, or else begins a new listing. Who may take one for listed that isn't confirmed is
 * asked which of the two they want.
 */
export function useStartListing() {
  const dispatch = useDispatch()

  function showDraft() {
    const { capacity, model } = store.getState().params.selling
    // All pages of the listing before close, also those that lie below something else.
    resume('Categories')
    navigate('Categories')
    // Who has gone back from all its pages sees first which device it is about.
    if (capacity && capacity.modelId === model?._id) navigate('FirstConfirmationPage')
  }

  function begin() {
    dispatch(clearSelling())
    showDraft()
  }

  return () => {
    const { selling, drafts } = store.getState().params
    const failed = drafts.filter(hasFailed)
    const last = failed.at(-1)
    const isNew = !findDraft(drafts, selling.key)
    // Its pages may be open below, as a link, a message or a purchase has left them.
    if (isNew && (selling.capacity || !last) && resume('Categories')) return
    if (isNew && selling.capacity) return showDraft()
    if (!last) return begin()

    function goOn({ sent }: Draft) {
      if (sent.key !== selling.key) dispatch(clearSelling({ ...sent, trade_in: undefined }))
      else if (resume('Categories')) return
      showDraft()
    }
    /** What had no answer is sent again, as it was confirmed. */
    function beginNext() {
      for (const draft of failed) if (statusOf(draft) === 'noAnswer') dispatch(repeatPostProduct(draft.sent))
      begin()
    }
    showAlert(translate('listingNotConfirmed'), nameOf(last.sent), [
      { text: translate('newListing'), onPress: beginNext },
      { text: translate('goOnWithListing'), onPress: () => goOn(last) },
    ])
  }
}
