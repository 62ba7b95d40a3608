import type { Id } from './records'

/** What is paid for, with what the marketplace asks for to say how it stands. */
export type PaidThing =
  | { kind: 'card'; productId: Id; orderId: Id; optionId: Id; isReservation?: boolean }
  | {
      kind: 'lender'
      productId: Id
      orderId: Id
      lender: 'TABBY' | 'TAMARA' | 'TAMAM'
      paymentId: Id
      paymentNumber?: string
    }
  | { kind: 'bid'; productId: Id; bidId: Id; lender?: 'TABBY' | 'TAMARA'; sellerId?: Id }
  | {
      kind: 'fee'
      productId: Id
      paymentId: Id
      paymentNumber: string
      amount: number
      isListingFeeEnabled: boolean
    }

/**
 * "refused" is true of its moment: the buyer may still be at their bank, or the money on its way. "gone" is what somebody
 * else has got: the money for it goes back.
 */
export type Standing = 'paid' | 'pending' | 'refused' | 'gone'

export const isUnpaid = (standing?: Standing) => standing === 'refused' || standing === 'gone'

/** A try to pay: three facts, from which all else follows. */
export type OpenPayment = PaidThing & {
  /** The checkout's, which the link from a bank's page names; of a bid its own. */
  id: Id
  ownerId: Id
  openedAt: number
  /**
   * What the provider's side has said last: "left" is a page that may still be open, "failed" an end without a word on
   * the money. Nothing while a card is charged, or when that was cut off.
   */
  word?: 'paid' | 'declined' | 'left' | 'failed'
  /** What the marketplace has answered last. */
  answer?: Standing
  /** What the buyer was told last, or takes for granted. */
  told?: Standing
}

/** What a payment is for: a product, or a fee, which is the same whatever listing it was opened for. */
export type Subject = Id | 'fee'
export const subjectOf = ({ kind, productId }: PaidThing): Subject => (kind === 'fee' ? kind : productId)

/** By a card or Apple Pay, not by a lender. */
const isByCard = (thing: PaidThing) => !('lender' in thing && thing.lender)

const MINUTE = 60_000
const DAY = 24 * 60 * MINUTE
/** Also by a clock that was ahead as the payment was opened, and has been set right since. */
const isYoungerThan = (age: number, { openedAt }: OpenPayment) => Math.abs(Date.now() - openedAt) < age

/** The payment after an answer of the marketplace. Money that has arrived stays. */
export function withAnswer(payment: OpenPayment, answer: Standing): OpenPayment {
  if (payment.answer === 'paid') return payment
  // What was pending and isn't paid now was refused by the provider: no money comes any more.
  const isDeclined = payment.answer === 'pending' && isUnpaid(answer)
  return { ...payment, answer, word: isDeclined ? 'declined' : payment.word }
}

/** How it stands; nothing while nobody knows, or while money may be on its way that the marketplace calls unpaid. */
export function standingOf(payment: OpenPayment): Standing | undefined {
  const { kind, word, answer } = payment
  const isCharging = !word && isByCard(payment) && isYoungerThan(5 * MINUTE, payment)
  // The marketplace has no word for a fee that is pending.
  const isFeePending = kind === 'fee' && word === 'paid' && isYoungerThan(DAY, payment)
  return isUnpaid(answer) && (isCharging || isFeePending) ? undefined : answer
}

/** What the buyer has to hear: how it stands, where that differs from what they were told last. */
export function newsOf(payment: OpenPayment): Standing | undefined {
  const { word, told } = payment
  const standing = standingOf(payment)
  // Who has left a page unpaid, or was refused by the card's form, expects no word on that.
  const isExpected = standing === 'refused' && !told && word !== 'paid' && word !== 'failed'
  const isHeard = standing === told || (isUnpaid(standing) && isUnpaid(told))
  return isHeard || isExpected ? undefined : standing
}

/** Whether nothing can change any more that its buyer would have to hear. To be asked after an answer. */
export function isOver(payment: OpenPayment) {
  const { kind, word, answer, told } = payment
  // A paid fee is kept for the next listing.
  if (answer === 'paid') return told === 'paid' && kind !== 'fee'
  return isUnpaid(answer) && !newsOf(payment) && (word === 'declined' || !isYoungerThan(DAY, payment))
}

/** Whether its bank's page may still be open. Lenders' pages open inside the app, and close there. */
export const isAtBank = (payment: OpenPayment) =>
  isByCard(payment) && payment.word === 'left' && payment.answer !== 'paid'

/** Most payments arrive within minutes, if they do. */
export const isRecent = (payment: OpenPayment) => isYoungerThan(10 * MINUTE, payment)
