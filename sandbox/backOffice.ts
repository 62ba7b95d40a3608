import { Refusal, textOf, type Handler } from './http'
import { byId } from './lookup'
import { canMove, dropOrder, isOrderStatus, isPaid, moveOrder, payOrder, payRest, stageOf } from './orders'
import { askProvider, hearProvider } from './payments'
import type { PaymentOutcome, Product, WalletEntry } from './records'

/**
 * What the back office, the couriers, the bank and the payment providers do: each answers with the new state. Without
 * an id it is about the newest listing, order or transaction.
 */
export const BACK_OFFICE: Record<string, Handler> = {
  /**
   * `{ orderId, to? }`: on to the status `to`, or to the usual next one. Money comes first: a payment that is still
   * checked, or the rest for a reserved device.
   */
  order({ state, body }) {
    const order = find(state.orders, body.orderId)
    if (!isPaid(order)) throw new Refusal('This order is not paid.')
    if (order.paymentStatus === 'Pending') payOrder(state, order, 'Completed')
    else if (order.isReservation) payRest(state, order)
    else {
      const to = textOf(body.to) || stageOf(order).next[0]
      if (!to || !isOrderStatus(to) || !canMove(order, to))
        throw new Refusal(
          `From ${order.status} it goes on to: ${stageOf(order).next.join(', ') || 'nothing'}.`,
        )
      moveOrder(state, order, to)
    }
    return { status: order.status }
  },

  /** `{ productId, to?, reason? }`: the review ends with `to`, "Approved" unless said. */
  listing({ state, body }) {
    const product = find(state.products, body.productId)
    product.reviewStatus = oneOf(REVIEWS, body.to)
    product.rejectedReason = product.reviewStatus === 'Rejected' ? oneOf(REASONS, body.reason) : null
    return { status: product.reviewStatus }
  },

  /** `{ transactionId, to? }`: the bank works on a withdrawal, then pays it; `to` "Failed" refuses it. */
  withdrawal({ state, body }) {
    const entry = find(state.walletEntries, body.transactionId)
    const next = entry.type === 'Withdrawal' ? WITHDRAWALS[entry.status] : undefined
    if (!next) throw new Refusal('This is no withdrawal on its way.')
    entry.status = oneOf(next, body.to)
    return { status: entry.status }
  },

  /**
   * `{ outcome, orderId? }`: "Paid", "Pending" or "Refused" for the payment of an order; without an order for the
   * next payment that anybody starts, whatever the buyer does.
   */
  payment({ state, body }) {
    const outcome = oneOf(OUTCOMES, body.outcome)
    if (!body.orderId) state.plannedOutcome = outcome
    else {
      const order = find(state.orders, body.orderId)
      const payment = state.payments.findLast(({ orderId }) => orderId === order.id)
      if (payment) {
        hearProvider(payment, outcome)
        askProvider(state, payment)
      } else if (order.paymentStatus !== 'Pending') throw new Refusal('This order waits for no payment.')
      else if (outcome === 'Paid') payOrder(state, order, 'Completed')
      else if (outcome === 'Refused') dropOrder(state, order)
    }
    return { outcome }
  },
}

const REVIEWS: Product['reviewStatus'][] = ['Approved', 'Rejected', 'Idle', 'Pending']
const REASONS: NonNullable<Product['rejectedReason']>[] = [
  'Other',
  'Scam',
  'Mismatch',
  'Mis-graded',
  'Invalid',
  'Broken',
  'Fake',
]
const OUTCOMES: PaymentOutcome[] = ['Paid', 'Pending', 'Refused']
const WITHDRAWALS: Partial<Record<WalletEntry['status'], WalletEntry['status'][]>> = {
  Pending: ['Processing', 'Success', 'Failed'],
  Processing: ['Success', 'Failed'],
}

/** The value asked for, the first one when none was. */
function oneOf<Value extends string>(values: Value[], asked: unknown): Value {
  const value = values.find((entry) => entry === (textOf(asked) || values[0]))
  if (!value) throw new Refusal(`Choose one of: ${values.join(', ')}.`)
  return value
}

/** By id or number; the newest without either. */
function find<Entry extends { id: string; number?: string }>(list: Entry[], value: unknown): Entry {
  const name = textOf(value)
  if (!name && list[0]) return list[0]
  const entry = byId(list, name) ?? list.find(({ number }) => number !== undefined && number === name)
  if (!entry) throw new Refusal(`Nothing is called "${name}".`)
  return entry
}
