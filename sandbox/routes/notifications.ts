/*
 * Lists the signed-in user's notifications, newest first, and marks them as read, all at once or
 * one by its id. Every route starts from the same filter on the user's id, so the id of someone
 * else's notification finds nothing and changes nothing. The filter keeps the stored objects
 * themselves, which is why setting isRead on an entry is enough to change the state.
 */
import type { UserNotification } from '#/data/records'

import { inLanguage, type Call, type Routes } from '../http'
import { byId, known } from '../lookup'
import type { Notification } from '../records'

export const notificationRoutes: Routes = ({ v1 }) => {
  v1.get('notification', (call) => {
    const own = notificationsOf(call).toSorted((a, b) => b.at - a.at)
    return { notificationList: { notificationList: own.map((entry) => notificationReply(call, entry)) } }
  })
  v1.put('notification/clear', (call) => notificationsOf(call).forEach((entry) => (entry.isRead = true)))
  v1.put('notification/read', (call) => {
    const notification = byId(notificationsOf(call), call.query('notificationId'))
    if (notification) notification.isRead = true
  })
}

const notificationsOf = ({ state, me }: Call) =>
  state.notifications.filter(({ userId }) => userId === me().id)

/**
 * The bid may stand in either of the product's two lists. When neither has it, the value is shown
 * as 0.
 */
function notificationReply(call: Call, notification: Notification): UserNotification {
  const { state } = call
  const product = known(state.products, notification.productId)
  const model = known(state.models, product.modelId)
  const bid = byId([...product.bids, ...product.oldBids], notification.bidId)
  return {
    _id: notification.id,
    isRead: notification.isRead,
    activityType: notification.type,
    productData: {
      modelName: inLanguage(call, model, 'fullName'),
      bidValue: bid?.amount ?? 0,
      productId: product.id,
    },
  }
}
