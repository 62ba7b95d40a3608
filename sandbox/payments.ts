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

/** The provider's word on a payment, with what follows for the order, bid or fee. The first final word counts. */
export function decidePayment(state: State, payment: Payment, word: PaymentOutcome) {
  if (payment.outcome === 'Paid' || payment.outcome === 'Refused') return
  const outcome = payment.planned ?? word
  const wasPending = payment.outcome === 'Pending'
  payment.planned = null
  payment.outcome = outcome === 'Refused' || fulfil(state, payment, outcome) ? outcome : 'Refused'
  if (payment.outcome === 'Refused') letGo(state, payment, wasPending)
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

/** How a payment stands: unpaid until the provider has spoken, unless a test has planned its outcome. */
export function askProvider(state: State, payment: Payment): PaymentOutcome | null {
  if (payment.planned) decidePayment(state, payment, payment.planned)
  return payment.outcome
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
