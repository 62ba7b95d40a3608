import { authoriseBid, findBid } from './bids'
import { isLive } from './listings'
import { byId, known } from './lookup'
import { settingOf } from './money'
import { dropOrder, isPaid, payOrder } from './orders'
import type { Country, Payment, PaymentOutcome, PaymentType } from './records'
import type { State } from './state'
import { addEntry } from './wallet'

type NewPayment = Pick<Payment, 'userId' | 'paymentType' | 'amount'> & Partial<Payment>

/** Each try to pay is a payment of its own: a checkout that is known already starts nothing. */
export function openPayment(state: State, payment: NewPayment): Payment {
  const opened = {
    id: state.newId(),
    number: `PAY-${100_001 + state.payments.length}`,
    checkoutId: state.newId(),
    orderId: null,
    bidId: null,
    word: null,
    outcome: null,
    planned: state.plannedOutcome,
    isUsed: false,
    ...payment,
  }
  state.plannedOutcome = null
  state.payments.push(opened)
  return opened
}

const INSTALMENTS: PaymentType[] = ['TABBY', 'TAMARA', 'TAMAM']
export const isByCard = ({ paymentType }: Payment) => !INSTALMENTS.includes(paymentType)

const isOver = ({ outcome }: Payment) => outcome === 'Paid' || outcome === 'Refused'

/** What the provider says of a payment, unless a test has planned it. The first final word counts. */
export function hearProvider(payment: Payment, word: PaymentOutcome) {
  if (payment.word !== 'Paid' && payment.word !== 'Refused') payment.word = payment.planned ?? word
  payment.planned = null
  return payment.word
}

/**
 * How a payment stands, for the app that asks: unpaid until the provider has spoken. What follows for its order, bid or
 * fee follows now, not when the provider knew: whoever doesn't ask has paid for nothing.
 */
export function askProvider(state: State, payment: Payment): PaymentOutcome | null {
  const word = payment.planned ? hearProvider(payment, payment.planned) : payment.word
  if (!word || isOver(payment)) return payment.outcome
  const wasPending = payment.outcome === 'Pending'
  payment.outcome = word === 'Refused' || fulfil(state, payment, word) ? word : 'Refused'
  if (payment.outcome === 'Refused') letGo(state, payment, wasPending)
  return payment.outcome
}

/** Gives what the money is for; false when it can't be had (any more), and the money goes back. */
function fulfil(state: State, { orderId, bidId, userId, amount }: Payment, outcome: 'Paid' | 'Pending') {
  if (orderId) {
    const order = known(state.orders, orderId)
    const isFree = isLive(state, known(state.products, order.productId))
    if (order.paymentStatus === 'Completed' || (!isPaid(order) && !isFree)) return false
    payOrder(state, order, outcome === 'Paid' ? 'Completed' : 'Pending')
    return true
  }
  if (outcome === 'Pending') return true
  if (bidId) {
    const found = findBid(state, bidId)
    return Boolean(found && authoriseBid(state, found))
  }
  addEntry(state, { userId, type: 'Deposit', status: 'Success', amount })
  state.securityFees.set(userId, 'OnHold')
  return true
}

/** What a payment was kept for while the provider checked it is free again. */
function letGo(state: State, { orderId, bidId }: Payment, wasPending: boolean) {
  const order = byId(state.orders, orderId)
  if (order?.paymentStatus === 'Pending' && wasPending) dropOrder(state, order)
  const bid = bidId && findBid(state, bidId)?.bid
  if (bid && !bid.isPaid) bid.status = 'deleted'
}

export const listingFee = (state: State, country: Country) =>
  Number(settingOf(state, country, 'listing_fees') ?? 0)

type FeeIds = Pick<Payment, 'id' | 'number' | 'checkoutId'>

/** Uses up a paid listing fee for one listing; false when these ids pay for nothing (any more). */
export function spendListingFee(state: State, userId: string, { id, number, checkoutId }: FeeIds) {
  const payment = state.payments.find(
    (entry) =>
      entry.id === id &&
      entry.number === number &&
      entry.checkoutId === checkoutId &&
      entry.userId === userId &&
      !entry.orderId &&
      !entry.bidId,
  )
  if (payment?.outcome !== 'Paid' || payment.isUsed) return false
  payment.isUsed = true
  return true
}
