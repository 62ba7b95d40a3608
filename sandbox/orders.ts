import type { OrderStatus } from '#/data/records'

import { Refusal } from './http'
import { byId, known } from './lookup'
import { buyerAmounts, depositOf, payoutOf } from './money'
import { notify } from './notify'
import type * as R from './records'
import type { State } from './state'
import { cancelPayout, holdPayout, refundBuyer, releasePayout } from './wallet'

const HOUR = 3_600_000
/** A seller has two days for each of his steps. */
const HOURS_TO_ACT = 48

type Stage = {
  /** The list of the seller's sales that holds the order. */
  list: 'needAction' | 'previous' | 'refunded'
  /** Steps done of shipping, transit, the buyer's check and the sale; absent: as many as before. */
  done?: number
  /** The seller's time is running. */
  isTimed?: boolean
  /** Where it can go on to, the usual way first. */
  next: OrderStatus[]
}

const AWAITED = { list: 'needAction', done: 0, isTimed: true } as const
const LATE = { list: 'needAction', done: 0 } as const
const ON_ITS_WAY = { list: 'needAction', done: 1 } as const
const WITH_BUYER = { list: 'needAction', done: 2 } as const
const KEPT = { list: 'previous', done: 2 } as const
const PAYOUT = { list: 'previous', done: 3 } as const
const CALLED_OFF = { list: 'refunded', done: 0 } as const
const SENT_BACK = { list: 'refunded', done: 2 } as const
const REFUND = { list: 'refunded' } as const

const STAGES: Record<OrderStatus, Stage> = {
  'new-order': { ...AWAITED, next: ['to-confirm-availability'] },
  'to-confirm-availability': {
    ...AWAITED,
    next: ['confirmed-availability', 'confirmed-unavailability', 'buyer-withdraw', 'refund-to-buyer'],
  },
  'confirmed-availability': {
    ...AWAITED,
    next: [
      'awaiting-seller-to-ship',
      'awaiting-courier-to-pickup',
      'confirmed-arranging-pickup',
      'confirmed-label-to-be-sent',
    ],
  },
  'confirmed-arranging-pickup': { ...AWAITED, next: ['awaiting-courier-to-pickup'] },
  'awaiting-courier-to-pickup': { ...AWAITED, next: ['picked-up', 'backlog-awaiting-courier-to-pickup'] },
  'confirmed-label-to-be-sent': { ...AWAITED, next: ['awaiting-seller-to-ship'] },
  'awaiting-seller-to-ship': {
    ...AWAITED,
    next: ['in-transit', 'ready-to-ship', 'backlog-awaiting-seller-to-ship', 'refund-to-buyer'],
  },
  'ready-to-ship': { ...AWAITED, next: ['in-transit'] },
  'backlog-awaiting-courier-to-pickup': { ...LATE, next: ['picked-up'] },
  'backlog-awaiting-seller-to-ship': { ...LATE, next: ['in-transit', 'refund-to-buyer'] },
  'picked-up': { ...ON_ITS_WAY, next: ['in-transit'] },
  'in-transit': { ...ON_ITS_WAY, next: ['item-delivered', 'Backlog - In-transit', 'Lost shipment'] },
  'Backlog - In-transit': { ...ON_ITS_WAY, next: ['item-delivered', 'refund-to-buyer'] },
  'Lost shipment': { ...ON_ITS_WAY, next: ['refund-to-buyer', 'item-delivered'] },
  'item-delivered': { ...WITH_BUYER, next: ['payout-to-seller'] },
  'delivered-velmo-product': { ...WITH_BUYER, next: ['payout-to-seller'] },
  disputed: { list: 'needAction', next: ['valid-dispute', 'invalid-dispute'] },
  'invalid-dispute': { ...KEPT, next: ['returned', 'payout-to-seller'] },
  returned: { ...KEPT, next: ['payout-to-seller'] },
  'payout-to-seller': { ...PAYOUT, next: ['transferred', 'Backlog - Payout', 'restricted'] },
  'Backlog - Payout': { ...PAYOUT, next: ['transferred'] },
  restricted: { ...PAYOUT, next: ['transferred'] },
  transferred: { list: 'previous', done: 4, next: [] },
  'confirmed-unavailability': { ...CALLED_OFF, next: ['refund-to-buyer'] },
  'buyer-withdraw': { ...CALLED_OFF, next: ['refund-to-buyer'] },
  'valid-dispute': { ...SENT_BACK, next: ['return-label-sent'] },
  'return-label-sent': { ...SENT_BACK, next: ['return-in-transit'] },
  'return-in-transit': {
    ...SENT_BACK,
    next: ['refund-to-buyer', 'Dispute closed and returned to VELMO'],
  },
  'refund-to-buyer': { ...REFUND, next: ['refunded', 'refund-hold', 'Backlog - Refund'] },
  'refund-hold': { ...REFUND, next: ['refunded'] },
  'Backlog - Refund': { ...REFUND, next: ['refunded'] },
  refunded: { ...REFUND, next: [] },
  'Dispute closed and returned to VELMO': { ...REFUND, next: [] },
}

export const statusOf = (order: R.Order) => order.status as OrderStatus
export const stageOf = (order: R.Order) => STAGES[statusOf(order)]
export const isOrderStatus = (name: string): name is OrderStatus => name in STAGES

/** The back office may move an order to any status that follows from its own. */
export const canMove = (order: R.Order, to: OrderStatus) => stageOf(order).next.includes(to)

/** The seller says once whether the device is still there. */
export const canConfirm = (order: R.Order, answer: OrderStatus) =>
  ['new-order', 'to-confirm-availability'].includes(order.status) &&
  order.paymentStatus === 'Completed' &&
  ['confirmed-availability', 'confirmed-unavailability'].includes(answer)

const DISPUTABLE = ['in-transit', 'item-delivered', 'delivered-velmo-product', 'payout-to-seller']
const DELIVERED = ['item-delivered', 'delivered-velmo-product']
const REFUNDED = ['refunded', 'Dispute closed and returned to VELMO']

const firstAt = (order: R.Order, ...statuses: string[]) =>
  order.history.find(({ status }) => statuses.includes(status))?.at

export const paidAt = (order: R.Order) => order.history[0]?.at ?? 0
export const updatedAt = (order: R.Order) => order.history.at(-1)?.at ?? 0

/** When the buyer's time to check the device is over; undefined until it is delivered. */
export function guaranteeEnd(order: R.Order) {
  const deliveredAt = firstAt(order, ...DELIVERED)
  return deliveredAt && deliveredAt + order.guaranteeDays * 24 * HOUR
}

/** Whole hours left for the seller's next step; 0 and below: too late. */
export function hoursLeft(state: State, order: R.Order) {
  if (!stageOf(order).isTimed) return undefined
  // A payment may be checked for days before the seller hears of the order.
  const askedAt = firstAt(order, 'to-confirm-availability') ?? paidAt(order)
  const start = firstAt(order, 'confirmed-availability') ?? askedAt
  const choice = firstAt(order, 'awaiting-seller-to-ship', 'awaiting-courier-to-pickup') ?? start
  // Who is late to choose the way of shipping still gets the time to ship.
  const since = choice - start < HOURS_TO_ACT * HOUR ? start : choice
  return HOURS_TO_ACT - Math.floor((state.now() - since) / HOUR)
}

const STEPS = [['picked-up', 'in-transit'], DELIVERED, ['payout-to-seller'], ['transferred']]

/** When each step of a sale was done; null for those to come. */
export function stepsOf(order: R.Order) {
  const done = order.history.reduce((before, { status }) => STAGES[status as OrderStatus].done ?? before, 0)
  return STEPS.map((statuses, index) =>
    index < done ? (firstAt(order, ...statuses) ?? updatedAt(order)) : null,
  )
}

export const isPaid = (order: R.Order) => order.paymentStatus !== 'Unpaid'
/** Paid orders, apart from reservations, whose rest is still to be paid. */
export const isSale = (order: R.Order) => isPaid(order) && !order.isReservation

export type Choices = {
  product: R.Product
  buyer: R.User
  price: number
  paymentType: R.PaymentType
  address?: R.Address
  bidId?: string
  guaranteeDays?: number
  addOns?: R.AddOn[]
  promo?: R.PromoCode
}

/** An order that waits for its payment. */
export function createOrder(state: State, choices: Choices): R.Order {
  const { product, buyer, price, bidId = null, guaranteeDays = 1, addOns = [], promo } = choices
  const deposit = bidId ? 0 : depositOf(state, product)
  const lastNumber = Math.max(100_100, ...state.orders.map(({ number }) => Number(number.slice(4))))
  const order: R.Order = {
    id: state.newId(),
    number: `ORD-${lastNumber + 1}`,
    country: product.country,
    productId: product.id,
    bidId,
    buyerId: buyer.id,
    sellerId: product.sellerId,
    address: choices.address ?? buyer.addresses.at(-1),
    status: 'new-order',
    history: [{ status: 'new-order', at: state.now() }],
    price,
    paymentType: choices.paymentType,
    paymentStatus: 'Unpaid',
    guaranteeDays,
    addOnIds: addOns.map(({ id }) => id),
    buyerPromoCodeId: promo?.id ?? null,
    sellerPromoCodeId: product.sellerPromoCodeId ?? null,
    buyerAmounts: buyerAmounts(state, product, price, { guaranteeDays, addOns, promo }),
    sellerAmounts: payoutOf(state, product, price),
    isReservation: deposit > 0,
    depositPaid: deposit,
    tracking: { id: state.newId(), method: null, waybill: null },
    disputeReason: null,
    invoices: [],
  }
  state.orders.unshift(order)
  return order
}

/** The payment has arrived, or the provider still checks it: either way the device is taken. */
export function payOrder(state: State, order: R.Order, outcome: 'Completed' | 'Pending') {
  if (!isPaid(order)) {
    order.history = [{ status: 'new-order', at: state.now() }]
    takeUnit(known(state.products, order.productId), order)
  }
  order.paymentStatus = outcome
  if (outcome === 'Completed' && !order.isReservation) startSale(state, order)
}

/** The rest of a reserved device's price is paid. */
export function payRest(state: State, order: R.Order) {
  order.isReservation = false
  takeUnit(known(state.products, order.productId), order)
  startSale(state, order)
}

function startSale(state: State, order: R.Order) {
  notify(state, order.sellerId, 'BuyerPaymentCompleted', known(state.products, order.productId))
  holdPayout(state, order)
  if (state.securityFees.get(order.sellerId) === 'Available') state.securityFees.set(order.sellerId, 'OnHold')
  moveOrder(state, order, 'to-confirm-availability')
}

/** The provider refused a payment that it had been checking. */
export function dropOrder(state: State, order: R.Order) {
  order.paymentStatus = 'Unpaid'
  returnUnit(known(state.products, order.productId))
}

function takeUnit(product: R.Product, order: R.Order) {
  if (order.isReservation) {
    product.saleStatus = 'Reserved'
    return
  }
  product.quantity = Math.max(0, product.quantity - 1)
  if (!product.quantity) product.saleStatus = 'Sold'
}

function returnUnit(product: R.Product) {
  if (product.saleStatus === 'Deleted') return
  if (product.saleStatus === 'Sold') product.quantity = 1
  if (product.saleStatus === 'Available') product.quantity++
  product.saleStatus = 'Available'
}

/** Moves an order on, with all that follows for the device, the money and the papers. */
export function moveOrder(state: State, order: R.Order, wanted: OrderStatus) {
  const product = known(state.products, order.productId)
  const status = adjusted(state, order, product, wanted)
  if (status === order.status) return
  const wasCancelled = stageOf(order).list === 'refunded'
  order.status = status
  order.history.push({ status, at: state.now() })

  if (status === 'to-confirm-availability') order.invoices.push({ format: 'zatca', version: 1 })
  if (status === 'confirmed-availability') order.tracking.waybill ??= `7100${order.number.slice(4)}`
  if (status === 'awaiting-courier-to-pickup') order.tracking.method = 'Pickup'
  if (status === 'awaiting-seller-to-ship') order.tracking.method = 'Dropoff'
  if (status === 'transferred') releasePayout(state, order)
  if (stageOf(order).list === 'refunded' && !wasCancelled) cancelPayout(state, order)
  if (status === 'refund-to-buyer') returnUnit(product)
  if (REFUNDED.includes(status)) {
    refundBuyer(state, order)
    order.invoices.push({ format: 'creditNote', version: 1 })
  }
  freeSecurityFee(state, order.sellerId)
}

/** Some moves depend on the device or on the buyer's bank account. */
function adjusted(state: State, order: R.Order, product: R.Product, wanted: OrderStatus): OrderStatus {
  if (DELIVERED.includes(wanted))
    return product.tag === 'velmoChoice' ? 'delivered-velmo-product' : 'item-delivered'
  if (REFUNDED.includes(wanted) && !byId(state.users, order.buyerId)?.bankAccount) return 'refund-hold'
  return wanted
}

function freeSecurityFee(state: State, sellerId: string) {
  const isRunning = state.orders.some(
    (order) =>
      order.sellerId === sellerId &&
      isSale(order) &&
      order.status !== 'transferred' &&
      stageOf(order).list !== 'refunded',
  )
  if (!isRunning && state.securityFees.get(sellerId) === 'OnHold')
    state.securityFees.set(sellerId, 'Available')
}

export function disputeOrder(state: State, order: R.Order, reason: string) {
  if (!DISPUTABLE.includes(order.status) || !isSale(order))
    throw new Refusal('This order cannot be disputed now.', 'لا يمكن الاعتراض على هذا الطلب الآن.')
  order.disputeReason = reason
  moveOrder(state, order, 'disputed')
}

/** What time does to orders: sellers who don't act lose the sale, and guarantees end. */
export function elapseOrders(state: State) {
  for (const order of state.orders) {
    if (!isSale(order) || order.paymentStatus !== 'Completed') continue
    const isAwaited = ['to-confirm-availability', 'awaiting-seller-to-ship'].includes(order.status)
    if (isAwaited && (hoursLeft(state, order) ?? 1) <= 0) moveOrder(state, order, 'refund-to-buyer')
    const end = DELIVERED.includes(order.status) ? guaranteeEnd(order) : undefined
    if (end && end <= state.now()) moveOrder(state, order, 'payout-to-seller')
  }
}
