/*
 * Applies what the passing of time changes: orders, then bids, then notices for products that
 * expired after `elapsedTo`, which moves up last because the loop needs its old value.
 */
import { elapseBids } from './bids'
import { notify } from './notify'
import { elapseOrders } from './orders'
import type { State } from './state'

/** What happens by itself as time passes. */
export function elapse(state: State) {
  const now = state.now()
  elapseOrders(state)
  elapseBids(state)
  for (const product of state.products)
    if (product.expiresAt > state.elapsedTo && product.expiresAt <= now && product.saleStatus === 'Available')
      notify(state, product.sellerId, 'ProductExpired', product)
  state.elapsedTo = now
}
