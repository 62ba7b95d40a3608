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
 * "refused" is true of its moment: the buyer may still be at their bank, or the money on its way. "gone" is what nobody can
 * pay for any more: the money for it goes back.
 */
export type Standing = 'paid' | 'pending' | 'refused' | 'gone'

export const isUnpaid = (standing?: Standing) => standing === 'refused' || standing === 'gone'

/** A try to pay: a few facts, from which all else follows. */
export type OpenPayment = PaidThing & {
  /** The checkout's, which the link from a bank's page names; of a bid its own. */
  id: Id
  ownerId: Id
  /**
   * What the provider's side has said last: "left" is a page that may still be open, "failed" an end without a word on
   * the money. Nothing while a card is charged, or when that was cut off.
   */
  word?: 'paid' | 'declined' | 'left' | 'failed'
  /** When that was; at first, when the payment was opened. */
  spokenAt: number
  /** What the marketplace has answered last since then. */
  answer?: Standing
  /** What the buyer was told last. */
  told?: Standing
  /** What the same buyer has done about the same thing since: pressed to pay anew, or paid by another try. */
  otherwise?: 'begun' | 'paid'
}

/** What a payment is for: a product, or a fee, which is the same whatever listing it was opened for. */
export type Subject = Id | 'fee'
export const subjectOf = ({ kind, productId }: PaidThing): Subject => (kind === 'fee' ? kind : productId)

/** Whether two tries of one buyer are for the same thing. */
export const isForSame = (payment: OpenPayment, other: OpenPayment) =>
  payment.id !== other.id && payment.ownerId === other.ownerId && subjectOf(payment) === subjectOf(other)

/** By a card or Apple Pay, not by a lender. */
const isByCard = (thing: PaidThing) => !('lender' in thing && thing.lender)

const MINUTE = 60_000
const DAY = 24 * 60 * MINUTE
/** Also by a clock that was ahead then, and has been set right since. */
const isWithin = (age: number, { spokenAt }: OpenPayment) => Math.abs(Date.now() - spokenAt) < age

/** The payment after an answer of the marketplace. "paid" is final, and "gone" isn't taken back by a mere "refused". */
export function withAnswer(payment: OpenPayment, answer: Standing): OpenPayment {
  if (payment.answer === 'paid' || (payment.answer === 'gone' && answer === 'refused')) return payment
  // What was pending and isn't paid now was refused by the provider: no money comes any more.
  const isDeclined = payment.answer === 'pending' && isUnpaid(answer)
  return { ...payment, answer, word: isDeclined ? 'declined' : payment.word }
}

/** For how long after the provider's last word money may be on its way that the marketplace calls unpaid. */
function timeToArrive(payment: OpenPayment) {
  const { kind, word } = payment
  if (!word && isByCard(payment)) return 5 * MINUTE
  // The marketplace has no word for a fee that is pending.
  if (kind !== 'fee' || word === 'declined') return 0
  return word === 'paid' ? DAY : MINUTE
}

/** How it stands; nothing while nobody knows. */
export function standingOf(payment: OpenPayment): Standing | undefined {
  const { kind, answer, otherwise } = payment
  if (!isUnpaid(answer)) return answer
  if (isWithin(timeToArrive(payment), payment)) return undefined
  // Nobody has two bids on one product.
  return kind === 'bid' && otherwise === 'paid' ? 'gone' : answer
}

/** A payment that nobody decides on holds up others for the same thing, but not for ever. */
export const isHoldingUp = (payment: OpenPayment) => isWithin(DAY, payment)

/** What the buyer has to hear: how it stands, where that differs from what they were told last. */
export function newsOf(payment: OpenPayment): Standing | undefined {
  const { word, told } = payment
  const standing = standingOf(payment)
  if (standing === told) return undefined
  if (!isUnpaid(standing) || told === 'pending') return standing
  if (word === 'declined') return undefined
  // Who has left a page unpaid, or ended the app at a lender's, expects no word on that. Where it can't be paid any more,
  // its money may have come too late.
  const hasLeft = word ? word === 'left' : !isByCard(payment)
  return (!told && !hasLeft) || standing === 'gone' ? standing : undefined
}

/** Whether the same buyer may get by another try what can't be had by this one. They hear of that first. */
export const mayComeOtherwise = (payment: OpenPayment, payments: OpenPayment[]) =>
  standingOf(payment) === 'gone' &&
  payments.some((other) => isForSame(payment, other) && isHoldingUp(other) && !isUnpaid(standingOf(other)))

/** Whether nothing can change any more that its buyer would have to hear. To be asked after an answer. */
export function isOver(payment: OpenPayment) {
  const { kind, word, answer, told } = payment
  // A paid fee is kept for the next listing.
  if (answer === 'paid') return told === 'paid' && kind !== 'fee'
  return isUnpaid(answer) && !newsOf(payment) && (word === 'declined' || !isHoldingUp(payment))
}

/**
 * Whether money may still come from its bank's page. Nobody says of a fee that it was refused, so a page that was closed
 * counts too. Lenders' pages open inside the app, and close there.
 */
export const isAtBank = (payment: OpenPayment) =>
  isByCard(payment) &&
  payment.answer !== 'paid' &&
  (payment.word === 'left' || (payment.word === 'failed' && payment.kind === 'fee')) &&
  isHoldingUp(payment)

/** Most payments arrive within minutes, if they do. */
export const isRecent = (payment: OpenPayment) => isWithin(10 * MINUTE, payment)
