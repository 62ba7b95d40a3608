import { useSyncExternalStore } from 'react'

import { isFeeTaken } from '#/data/listingFee'
import {
  isOfEarlierStart,
  noteAnswer,
  noteOwned,
  notePending,
  noteWord,
  readPayments,
} from '#/data/openPayments'
import { isHoldingUp, type OpenPayment, standingOf, type Subject, subjectOf } from '#/data/paymentState'
import { refreshFor } from '#/data/queryClient'
import type { Id } from '#/data/records'
import { store } from '#/data/store'
import { withTimeout } from '#/data/withTimeout'
import { translate } from '#/i18n/translate'
import { crash } from '#/platform/crash'

import { type Answer, askMarketplace } from './askMarketplace'
import { openNews, reasonForTry } from './lines'
import { reportOutcome } from './reportOutcome'
import { tellOutcome } from './tellOutcome'

const SECOND = 1000

/** How often the marketplace is asked for somebody who waits, and for how long. A fee has a minute to arrive. */
function patienceFor(payment: OpenPayment) {
  const [pause, limit] = payment.kind === 'fee' ? [15 * SECOND, 60 * SECOND] : [2 * SECOND, 30 * SECOND]
  return { pause, limit: isHoldingUp(payment) ? limit : 0 }
}

/** Nothing also when the device can't read it: whoever has paid is asked after again, and reads of no failure now. */
async function readPayment(id: Id) {
  try {
    return (await readPayments()).find((payment) => payment.id === id)
  } catch (error) {
    crash.recordError(error)
    return undefined
  }
}

/** What somebody waits for. */
let awaited: Subject[] = []
const listeners = new Set<() => void>()
function setAwaited(subjects: Subject[]) {
  awaited = subjects
  listeners.forEach((listener) => listener())
}

/** Whether a payment for this is being checked that somebody waits for. */
export const useIsChecking = (subject: Subject) =>
  useSyncExternalStore(
    (listener) => {
      listeners.add(listener)
      return () => listeners.delete(listener)
    },
    () => awaited.includes(subject),
  )

const isAwaited = (payment: OpenPayment) => awaited.includes(subjectOf(payment))

/** Asks the marketplace how a payment stands, and tells its owner what is news to them. */
async function ask(asked: OpenPayment) {
  const answer = await askMarketplace(asked, isAwaited(asked))
  return answer && tellNews(asked, answer)
}

async function tellNews(asked: OpenPayment, answer: Answer) {
  if (answer.isOwn) await noteOwned(asked.id)
  const { payment, news } = await noteAnswer(asked, answer.status)
  if (news) {
    refreshFor(payment.ownerId, payment.productId)
    const outcome = { ...answer, status: news }
    tellOutcome(payment, outcome, isAwaited(payment))
    reportOutcome(payment, outcome)
  }
  return standingOf(payment)
}

/**
 * Repeats the question for somebody who waits. Answers nothing when nobody knows in time. Who is about to pay anew needs
 * the answer of the last moment: money may have arrived since the one before.
 */
async function waitFor(payment: OpenPayment, isPayingAnew = false) {
  const subject = subjectOf(payment)
  const { pause, limit } = patienceFor(payment)
  const start = Date.now()
  const read = async () => (await readPayment(payment.id)) ?? payment
  /** Judges the answer to the last question once more. */
  let judgeAgain: (() => ReturnType<typeof tellNews>) | undefined
  async function question() {
    judgeAgain = undefined
    const asked = await read()
    const answer = await askMarketplace(asked, true)
    if (!answer) return undefined
    judgeAgain = () => tellNews(asked, answer)
    return judgeAgain()
  }
  setAwaited([...awaited, subject])
  try {
    for (let time = 0; time === 0 || time < limit;) {
      const standing = await withTimeout(question(), undefined, Math.max(limit - time, 2 * SECOND))
      if (standing || !limit) return standing
      time = (Math.floor((Date.now() - start) / pause) + 1) * pause
      await new Promise((resolve) => setTimeout(resolve, start + time - Date.now()))
    }
    // The time in which money may be on its way is over, so the same answer may mean more.
    const judge = (!isPayingAnew && judgeAgain) || question
    return await withTimeout(judge(), undefined, 2 * SECOND)
  } finally {
    setAwaited(awaited.toSpliced(awaited.indexOf(subject), 1))
  }
}

/** For who is through with the provider's part. What nobody knows in time counts as pending. */
export async function settlePayment(id: Id) {
  const payment = await readPayment(id)
  if (!payment || (await waitFor(payment))) return
  if (!(await notePending(id))) return
  tellOutcome(payment, { status: 'pending' }, true)
  reportOutcome(payment, { status: 'pending' })
}

/** The link back from a bank's page names its checkout: "velmo://result?id=8ac7". */
export async function followReturn(url: string | null) {
  const checkoutId = url && /result|^velmo:/.test(url) && /[?&]id=([^&#]+)/.exec(url)?.[1]
  if (!checkoutId) return
  // The system hands out the link that started the app at later starts, too.
  const isKnown = isOfEarlierStart(checkoutId) && (await readPayment(checkoutId))?.word === 'failed'
  if (!isKnown) await noteWord(checkoutId, 'failed')
  await settlePayment(checkoutId)
}

/** Asks about all payments that aren't over, or about those of a kind. */
export async function settlePayments(isMeant = (_: OpenPayment) => true) {
  const isKnown = ({ answer, told }: OpenPayment) => answer === 'paid' && told === 'paid'
  // Who waits for a fee asks after it already.
  const isAsked = (payment: OpenPayment) => payment.kind === 'fee' && isAwaited(payment)
  try {
    for (const payment of await readPayments())
      if (isMeant(payment) && !isKnown(payment) && !isAsked(payment)) await ask(payment)
  } catch (error) {
    crash.recordError(error)
  }
}

/**
 * Whether the same thing is paid for already, or may be: then the buyer hears so, and no other payment begins. What the
 * marketplace has said before the press doesn't count.
 */
export async function isPaidAlready(subject: Subject) {
  const tellReason = reasonForTry()
  const { drafts } = store.getState().params
  const tries = (await readPayments()).filter(
    (payment) => subjectOf(payment) === subject && !isFeeTaken(payment.id, drafts),
  )
  const standings = await Promise.all(tries.map((payment) => waitFor(payment, true)))
  for (const standing of ['paid', 'pending', undefined] as const) {
    const payment = tries.find(
      (other, index) => standings[index] === standing && (standing === 'paid' || isHoldingUp(other)),
    )
    if (!payment) continue
    if (!standing && payment.word === 'paid') openNews(payment, 'pending')
    else if (!standing) tellReason(translate('earlierPaymentUnknown'))
    else if (standing === payment.told) tellOutcome(payment, { status: standing }, true)
    // Its thanks could be taken for those of what was just pressed, which may differ by a guarantee or an accessory.
    if (standing === 'paid' && payment.kind !== 'fee') openNews(payment, 'paid')
    return true
  }
  return false
}
