import { requestSaveTransaction } from '#/data/actions'
import type { Id } from '#/data/records'
import { store } from '#/data/store'
import { asyncRead, asyncWrite, removeKey } from '#/platform/storage'

/** An order whose card payment is under way. */
export type AwaitedOrder = { checkoutId: string; orderId: Id; productId: Id; paymentId: Id }

const KEY = 'awaitedOrder'

/** By their checkouts. They outlive the payment screen: who has left it can still pay on their bank's page. */
const orders = new Map<string, AwaitedOrder>()

/** The checkout that the bank's page comes back from: "velmo://result?id=8ac7" names it. */
export const returnedCheckout = (url: string) =>
  /result|^velmo:/.test(url) ? /[?&]id=([^&#]+)/.exec(url)?.[1] : undefined

/** Asks the marketplace how the payment stands. Several reports of one payment end in one result. */
function save({ orderId, productId, paymentId }: AwaitedOrder) {
  void removeKey(KEY)
  store.dispatch(requestSaveTransaction(orderId, productId, undefined, paymentId))
}

export type AwaitedOrders = ReturnType<typeof createAwaitedOrders>

/** The orders that one payment screen hands to the card module. */
export function createAwaitedOrders() {
  let latest = ''
  return {
    add(order: AwaitedOrder) {
      latest = order.checkoutId
      orders.set(latest, order)
      // A phone may end the app while the buyer is on their bank's page.
      void asyncWrite(KEY, order)
    },
    /** The module's event doesn't name a checkout. */
    finish(checkoutId = latest) {
      const order = orders.get(checkoutId)
      if (order) save(order)
    },
  }
}

/** Saves the order whose payment a link comes back from, also when the phone has ended the app meanwhile. */
export async function finishAwaitedOrder(url: string | null) {
  const checkoutId = url && returnedCheckout(url)
  if (!checkoutId) return
  const order = orders.get(checkoutId) ?? (await asyncRead<AwaitedOrder | null>(KEY, null))
  if (order?.checkoutId === checkoutId) save(order)
}

/** The product is bought. Later reports of this payment, or of earlier tries, are no news to the buyer. */
export function forgetAwaitedOrders(productId: Id) {
  for (const order of orders.values()) if (order.productId === productId) orders.delete(order.checkoutId)
}
