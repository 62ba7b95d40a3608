import { clearSelling, keepDrafts } from '#/data/actions'
import { findDraft, mayBeListed, withDraft } from '#/data/drafts'
import { store } from '#/data/store'
import { LONG_STAY, openToast } from '#/design/toast'
import { translate } from '#/i18n/translate'
import { finish } from '#/navigation/navigate'

/** Closes a listing that its seller doesn't want any more. Nothing else gives up a draft. */
export function cancelListing() {
  const { selling, drafts } = store.getState().params
  const draft = findDraft(drafts, selling.key)
  finish('ProductsScreen')
  store.dispatch(clearSelling())
  if (!draft) return
  draft.closeLine?.()
  store.dispatch(keepDrafts(withDraft(drafts, { ...draft, isCancelled: true })))
  // Only its seller may delete what is there.
  if (mayBeListed(draft)) openToast(translate('cancelledListing'), 'w', '', undefined, LONG_STAY)
}
