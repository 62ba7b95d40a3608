import { crash } from '#/platform/crash'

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

/** "refused" is true of its moment: the buyer may still be at their bank, or the money on its way. */
export type Standing = 'paid' | 'pending' | 'refused'

/** A try to pay. It holds three facts, and outlives the screen, the app and the session. */
export type OpenPayment = PaidThing & {
  /** The checkout's, which the link from a bank's page names; of a bid its own. */
  id: Id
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

const MINUTE = 60_000
const DAY = 24 * 60 * MINUTE
const ageOf = ({ openedAt }: OpenPayment) => Date.now() - openedAt

/** How it stands; nothing while nobody knows, or while money may be on its way that the marketplace calls unpaid. */
function standingOf(payment: OpenPayment) {
  const { kind, word, answer } = payment
  const isByCard = !('lender' in payment && payment.lender)
  const isCharging = !word && isByCard && ageOf(payment) < 5 * MINUTE
  const isFeeDue = kind === 'fee' && word === 'paid' && ageOf(payment) < DAY
  return answer === 'refused' && (isCharging || isFeeDue) ? undefined : answer
}

/** The payment after an answer, and once its buyer has been told what differs from before. */
function withAnswer<Payment extends OpenPayment>(payment: Payment, answer: Standing): Payment {
  // Only the provider can have ended what the marketplace has called pending.
  const word = payment.answer === 'pending' && answer === 'refused' ? 'declined' : payment.word
  const heard = { ...payment, word, answer }
  const standing = standingOf(heard)
  // Who has left a page unpaid, or was refused by the card's form, expects no word on that.
  const isExpected = standing !== 'refused' || heard.told || word === 'paid' || word === 'failed'
  return { ...heard, told: (isExpected && standing) || heard.told }
}

/** Whether nothing can change any more that its buyer would have to hear. A paid fee is kept for the next listing. */
function isOver(payment: OpenPayment) {
  const { kind, word, answer } = payment
  if (answer === 'paid') return kind !== 'fee'
  return answer === 'refused' && (word === 'declined' || ageOf(payment) > DAY)
}

/** What a payment is for: a product, or a fee, which is the same whatever listing it was opened for. */
export type Subject = Id | 'fee'
export const subjectOf = ({ kind, productId }: PaidThing): Subject => (kind === 'fee' ? kind : productId)

const { change, keep, end, read } = keptRecords<OpenPayment>('openPayments')
export { end as endPayment }

/** Those of the signed-in user, latest first. Only their owner is told how they stand. */
export const readPayments = async () => (await read()).reverse()

/** To be waited for before any money can move. Rejects when the device can't keep the record. */
export async function keepPayment(id: Id, thing: PaidThing) {
  await takeOthersForUnpaid(id, thing)
  await keep({ ...thing, id, openedAt: Date.now() })
}

/** As whoever pays anew, or has paid, does. Only the money of other tries would still be news. */
const takeOthersForUnpaid = (id: Id, thing: PaidThing) =>
  change((payments) =>
    payments.map((payment) =>
      payment.id !== id && payment.answer !== 'paid' && subjectOf(payment) === subjectOf(thing)
        ? { ...payment, told: 'refused' }
        : payment,
    ),
  )

/** What the marketplace has answered before counts no more then, unless it was the end. */
export const notePayment = (id: Id, facts: Pick<OpenPayment, 'word' | 'told'>) =>
  change((payments) =>
    payments.map((payment) =>
      payment.id === id && payment.answer !== 'paid' ? { ...payment, ...facts, answer: undefined } : payment,
    ),
  ).catch(crash.recordError)

/** Answers how the payment stands now, and what its buyer is to be told. Each news is answered once. */
export async function noteAnswer(asked: OpenPayment, answer: Standing) {
  let standing = standingOf({ ...asked, answer })
  let news: Standing | undefined
  await change((payments) =>
    payments.flatMap((payment) => {
      if (payment.id !== asked.id) return payment
      // When the provider has spoken since the question, only money counts.
      const isOutdated = payment.word !== asked.word && answer !== 'paid'
      const heard = isOutdated ? payment : withAnswer(payment, answer)
      standing = standingOf(heard)
      if (heard.told !== payment.told) news = heard.told
      return isOver(heard) ? [] : heard
    }),
  ).catch(crash.recordError)
  if (news === 'paid') await takeOthersForUnpaid(asked.id, asked).catch(crash.recordError)
  return { standing, news }
}
