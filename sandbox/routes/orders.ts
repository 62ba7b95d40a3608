/*
 * Serves order histories and the seller's sales, and moves an order on when it is disputed,
 * confirmed or given a shipping method. The lists start from paidOrders, which picks one side's
 * orders that are not unpaid, and ordersOf narrows them to sales. The routes that change an order
 * look it up in the same lists, so an unpaid or foreign order counts as one that does not exist.
 */
import { pageOf, Refusal, textOf, type Call, type Routes } from '../http'
import { byId } from '../lookup'
import {
  canConfirm,
  disputeOrder,
  isSale,
  isOrderStatus,
  moveOrder,
  paidAt,
  stageOf,
  statusOf,
} from '../orders'
import type { Order } from '../records'
import {
  orderDetail,
  orderReply,
  purchaseReply,
  reservationReply,
  soldOrder,
  soldOrderDetail,
  type Side,
} from '../views/order'
import { sellerCounts } from '../views/user'

export const orderRoutes: Routes = ({ v1, v2, dm }) => {
  v2.get('user/orders', (call) => {
    const { items } = pageOf(call, ordersOf(call, 'buyer'), 5)
    return { docs: items.map((order) => purchaseReply(call, order)) }
  })
  // The list comes newest first, so this reply runs from the oldest payment to the newest.
  // Reversing in place is harmless, as filter has made a new array.
  v2.get('order/bought-history', (call) =>
    ordersOf(call, 'buyer')
      .reverse()
      .map((order) => orderReply(call, order)),
  )
  v1.get('user/sell-sold', (call) => history(call, 'seller'))
  v1.get('user/bought-sold', (call) => history(call, 'buyer'))
  v2.get('user/my-reservations', (call) =>
    paidOrders(call, 'buyer')
      .filter(({ isReservation }) => isReservation)
      .map((order) => reservationReply(call, order)),
  )

  v1.get('order/detail/:orderId', (call) => ({ OrderData: orderReply(call, orderInPath(call)) }))
  v2.get('order/detail/:orderId', (call) =>
    orderDetail(call, orderInPath(call), call.query('type') === 'seller' ? 'seller' : 'buyer'),
  )
  v2.get('dm-orders/status/:orderId', (call) => ({ name: statusOf(orderInPath(call)) }))

  v1.post('order/cancel', (call) => {
    const order = byId(ordersOf(call, 'buyer'), textOf(call.body.order_id))
    // A longer reason is cut to the limit, not refused; only an empty one is.
    const reason = textOf(call.body.return_reason).slice(0, LONGEST_REASON)
    if (!order) throw unknownOrder()
    if (!reason) throw new Refusal('Tell us what is wrong.', 'أخبرنا بالمشكلة.')
    disputeOrder(call.state, order, reason)
  })

  v2.get('product/my-sales', (call) => {
    // Until the payment has arrived, a seller has nothing to do.
    const sales = ordersOf(call, 'seller').filter(({ paymentStatus }) => paymentStatus === 'Completed')
    // All three lists are drawn from the same sales and differ only in the list that stageOf
    // names.
    const inList = (list: ReturnType<typeof stageOf>['list']) =>
      sales.filter((order) => stageOf(order).list === list).map((order) => soldOrder(call, order))
    return {
      needActionOrder: inList('needAction'),
      previousSales: inList('previous'),
      refundedSales: inList('refunded'),
    }
  })
  v2.get('product/my-sales-detail/:dmOrderId', (call) =>
    soldOrderDetail(call, saleOf(call, call.param('dmOrderId'))),
  )

  v2.put('dm-orders/shipping-method', (call) => {
    const { state, body } = call
    const order = saleOf(call, textOf(body.dmOrderId))
    const isPickup = body.serviceName === 'Pickup'
    // Pickup needs a city with that service, while Dropoff is open in every city. Any other name
    // gives false, and a seller without a known city gives undefined; both are refused below.
    const isKnown = isPickup ? cityOf(call)?.hasPickup : body.serviceName === 'Dropoff'
    if (!isKnown || order.status !== 'confirmed-availability')
      throw new Refusal('This shipping method is not available.', 'طريقة الشحن هذه غير متاحة.')
    moveOrder(state, order, isPickup ? 'awaiting-courier-to-pickup' : 'awaiting-seller-to-ship')
  })
  v2.put('dm-orders/:dmOrderId/confirmation', (call) => {
    const { state, body } = call
    const order = saleOf(call, call.param('dmOrderId'))
    // The app sends the id of a status, but orders are moved by its name. An id that is not found
    // becomes an empty name, and canConfirm then decides whether this order may take the status.
    const status = byId(state.statuses, textOf(body.statusId))?.name ?? ''
    if (!isOrderStatus(status) || !canConfirm(order, status))
      throw new Refusal('This sale cannot be confirmed now.', 'لا يمكن تأكيد هذا البيع الآن.')
    moveOrder(state, order, status)
    // hasPickup is the same flag that the shipping-method route checks, so the reply agrees with
    // what that route will accept.
    const city = cityOf(call)
    return {
      result: {
        isRiyadhSpecificPickup: city?.nameEn === 'Riyadh',
        isAvailableToPickup: city?.hasPickup ?? false,
        vendorId: state.couriers[0]?.id,
      },
    }
  })
  dm.get('ler/vendor/:vendorId', ({ state, param }) => {
    const courier = byId(state.couriers, param('vendorId'))
    if (!courier) throw new Refusal('This courier is unknown.', 'شركة الشحن غير معروفة.')
    return { services: courier.services }
  })
  v2.get('dm-orders/count/transactions', ({ state, me }) => sellerCounts(state, me()).completed_sales)
}

/**
 * Standing below the routes is fine, because the handlers read it only when a request comes in.
 */
const LONGEST_REASON = 500
const unknownOrder = () => new Refusal('This order does not exist.', 'هذا الطلب غير موجود.')

/**
 * The side makes the key: 'buyer' reads buyerId and 'seller' reads sellerId, so one filter serves
 * both.
 */
const paidOrders = ({ state, me }: Call, side: Side) =>
  state.orders
    .filter((order) => order[`${side}Id`] === me().id && order.paymentStatus !== 'Unpaid')
    .toSorted((a, b) => paidAt(b) - paidAt(a))

/** The signed-in user's purchases or sales, newest first; reservations only become one when the rest is paid. */
const ordersOf = (call: Call, side: Side) => paidOrders(call, side).filter(isSale)

const history = (call: Call, side: Side) => ({
  productList: ordersOf(call, side).map((order) => orderReply(call, order)),
})

/** An order that the signed-in user bought or sold. */
function orderInPath({ state, me, param }: Call): Order {
  // Searches all orders, not paidOrders, so the detail pages also open unpaid orders and
  // reservations.
  const order = byId(state.orders, param('orderId'))
  if (order && [order.buyerId, order.sellerId].includes(me().id)) return order
  throw unknownOrder()
}

/**
 * Sales are addressed by the id of their tracking, not by the order's own id; the app calls it
 * dmOrderId.
 */
function saleOf(call: Call, trackingId: string): Order {
  const sale = ordersOf(call, 'seller').find(({ tracking }) => tracking.id === trackingId)
  if (!sale) throw unknownOrder()
  return sale
}

/**
 * Goes by the last address in the user's list and compares English names. Without an address or a
 * match the result is undefined, which callers have to handle.
 */
const cityOf = ({ state, me }: Call) =>
  state.cities.find(({ nameEn }) => nameEn === me().addresses.at(-1)?.cityEn)
