import { keptRecords } from './keptRecords'
import type { Id } from './records'

/** What is paid for, with what the marketplace asks for to say how it stands. */
export type PaidThing =
  | { kind: 'card'; productId: Id; orderId: Id; optionId: Id }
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

/** A payment that the marketplace hasn't settled. It outlives the screen, the app and the session. */
export type OpenPayment = PaidThing & {
  /** The checkout's, which the link from a bank's page names; of a bid its own. */
  id: Id
  openedAt: number
  /**
   * How the provider's part ended, as far as the app has heard: "left" is a page that may still be open, "failed" an
   * end without a word on the money.
   */
  word?: 'paid' | 'declined' | 'left' | 'failed'
  /** The marketplace calls it unpaid. That may change while a bank's page is open, so it is asked again for a day. */
  isRefused?: boolean
  /** Another payment for the same thing has begun or arrived since. Only the money of this one would still be news. */
  isReplaced?: boolean
  /** A fee that has arrived. It counts for the next listing that is posted. */
  hasArrived?: boolean
}

const { change, keep, end, read } = keptRecords<OpenPayment>('openPayments')
const DAY = 24 * 3_600_000

const isOver = ({ isRefused, openedAt }: OpenPayment) => isRefused && Date.now() - openedAt > DAY

/** What a payment is for: a product, or a fee, which is the same whatever listing it was opened for. */
export type Subject = Id | 'fee'
export const subjectOf = ({ kind, productId }: PaidThing): Subject => (kind === 'fee' ? kind : productId)

/** To be waited for before any money can move. */
export async function keepPayment(id: Id, thing: PaidThing) {
  await change((payments) => payments.filter((payment) => !isOver(payment)))
  await replaceOthers(id, thing)
  await keep({ ...thing, id, openedAt: Date.now() })
}

/** Once a payment has begun or arrived, a refusal of another one for the same thing is no news. */
export const replaceOthers = (id: Id, thing: PaidThing) =>
  change((payments) =>
    payments.map((payment) =>
      payment.id !== id && subjectOf(payment) === subjectOf(thing)
        ? { ...payment, isReplaced: true }
        : payment,
    ),
  )

type News = Pick<OpenPayment, 'word' | 'isRefused' | 'hasArrived'>

export const notePayment = (id: Id, news: News) =>
  change((payments) => payments.map((payment) => (payment.id === id ? { ...payment, ...news } : payment)))

export const endPayment = end

/** Those of the signed-in user, latest first. Only their owner is told how they stand. */
export const readPayments = async () => (await read()).filter((payment) => !isOver(payment)).reverse()
