import { updateSelling } from '#/data/actions'
import { store } from '#/data/store'
import { finish } from '#/navigation/navigate'

/** Closes a listing that its seller doesn't want any more. Nothing else gives up a draft. */
export function cancelListing() {
  store.dispatch(updateSelling({ isCancelled: true }))
  finish('ProductsScreen')
}
