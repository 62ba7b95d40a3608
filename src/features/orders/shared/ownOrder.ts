import { isRefunded } from '#/data/orderStatus'
import type { Id } from '#/data/records'

import { readOrder } from './readOrder'
import { readOrders } from '../purchases/lists'
import { readReservations } from '../reservations/readReservations'

export type OwnOrder = { orderId: Id; isReservation: boolean }

/** More than anybody orders while they have a product's page open. */
const LATEST = 20

/** The order by which the signed-in user has got a product. */
export async function findOwnOrder(productId: Id): Promise<OwnOrder | undefined> {
  const purchases = await readOrders(1, LATEST)
  const own = purchases.find(
    (purchase) => purchase.productId === productId && !isRefunded(purchase.order.dmStatus.name),
  )
  if (own) return { orderId: own.order.id, isReservation: false }
  const reservations = await readReservations()
  const reserved = await Promise.all(reservations.map(({ orderId }) => readOrder(orderId)))
  const index = reserved.findIndex(({ product }) => product._id === productId)
  return reservations[index] && { orderId: reservations[index].orderId, isReservation: true }
}
