import { requestSaveTransaction } from '#/data/actions'
import type { Id } from '#/data/records'
import { store } from '#/data/store'
import { asyncRead, asyncWrite, removeKey } from '#/platform/storage'

/** An order whose card payment is under way. */
export type AwaitedOrder = { checkoutId: string; orderId: Id; productId: Id; paymentId: Id }

const KEY = 'awaitedOrder'

/** The checkout that the bank's page comes back from: "velmo://result?id=8ac7" names it. */
export const returnedCheckout = (url: string) =>
  /result|^velmo:/.test(url) ? /[?&]id=([^&#]+)/.exec(url)?.[1] : undefined

function save({ orderId, productId, paymentId }: AwaitedOrder) {
  void removeKey(KEY)
  store.dispatch(requestSaveTransaction(orderId, productId, undefined, paymentId))
}

export type AwaitedOrders = ReturnType<typeof createAwaitedOrders>

/**
 * The orders that one payment screen has handed to the card module. The module's answer, its event and the way back
 * from the bank may all report the same payment, which is saved once.
 */
export function createAwaitedOrders() {
  const orders = new Map<string, AwaitedOrder>()
  return {
    add(order: AwaitedOrder) {
      orders.set(order.checkoutId, order)
      // A phone may end the app while the buyer is on their bank's page.
      void asyncWrite(KEY, order)
    },
    /** Saves the order of a checkout; without one that of the latest. */
    finish(checkoutId = [...orders.keys()].at(-1) ?? '') {
      const order = orders.get(checkoutId)
      orders.delete(checkoutId)
      if (order) save(order)
    },
    /** The buyer has left: the way back from the bank leads nowhere any more. */
    close: () => void removeKey(KEY),
  }
}

/** Saves the order that was being paid when the phone ended the app, once the bank's page has opened it again. */
export async function finishAwaitedOrder(launchURL: string | null) {
  const checkoutId = launchURL && returnedCheckout(launchURL)
  const order = checkoutId ? await asyncRead<AwaitedOrder | null>(KEY, null) : null
  if (order && order.checkoutId === checkoutId) save(order)
}
