import { type ApiEnvelopeV2, getAPI } from '#/data/http'
import type { Id, OrderStatus } from '#/data/records'
import { V2 } from '#/data/url'
import { showError } from '#/design/showError'
import { navigate, navigationRef } from '#/navigation/navigate'

type Order = { orderId: Id; productId: Id; type: 'bought' | 'sold' }

/** Asks for an order's current status, then opens the order with it. */
export async function openOrder({ orderId, productId, type }: Order) {
  const screen = navigationRef.getCurrentRoute()?.key
  let reply: ApiEnvelopeV2<{ name: OrderStatus }>
  try {
    reply = await getAPI(`${V2}dm-orders/status/${encodeURIComponent(orderId)}`)
  } catch {
    return showError()
  }
  // The user may have left the screen meanwhile.
  if (navigationRef.getCurrentRoute()?.key !== screen) return
  const orderStatus = reply.responseData?.name
  navigate('OrderSummaryDetails', { orderId, productId, type, orderStatus, dispute: 'No' })
}
