import { openDraft, keepDrafts } from '#/data/actions'
import { type Draft, findDraft, mayBeListed, withDraft } from '#/data/drafts'
import { closeListingLines } from '#/data/listingLines'
import { store } from '#/data/store'
import { LONG_STAY, openToast } from '#/design/toast'
import { translate } from '#/i18n/translate'
import { finish } from '#/navigation/navigate'

/** Ends all questions and messages about a draft that its seller doesn't go on with. */
export function giveUp(draft: Draft) {
  const { drafts } = store.getState().params
  store.dispatch(keepDrafts(withDraft(drafts, { ...draft, isGivenUp: true })))
  closeListingLines()
}

/** Closes a listing that its seller doesn't want any more. */
export function cancelListing() {
  const { selling, drafts } = store.getState().params
  const draft = findDraft(drafts, selling.key)
  finish('ProductsScreen')
  store.dispatch(openDraft())
  if (!draft) return
  giveUp(draft)
  // Only its seller may delete what is there, and nobody deletes a trade-in.
  const warning = draft.sent.trade_in ? 'cancelledTradeIn' : 'cancelledListing'
  if (mayBeListed(draft)) openToast(translate(warning), 'w', '', undefined, LONG_STAY)
}
