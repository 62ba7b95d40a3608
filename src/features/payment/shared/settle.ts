import { useSyncExternalStore } from 'react'

import { isOfEarlierStart, noteAnswer, noteTold, noteWord, readPayments } from '#/data/openPayments'
import { isHoldingUp, type OpenPayment, standingOf, type Subject, subjectOf } from '#/data/paymentState'
import { refreshFor } from '#/data/queryClient'
import type { Id } from '#/data/records'
import { withTimeout } from '#/data/withTimeout'
import { translate } from '#/i18n/translate'
import { crash } from '#/platform/crash'

import { askMarketplace } from './askMarketplace'
import { openLine, openNews, tellOutcome } from './tellOutcome'

const PAUSE = 2000

/** How long somebody who waits is kept waiting. A fee has a minute to arrive, and on a slow network that is heard later. */
function patienceFor(payment: OpenPayment) {
  if (!isHoldingUp(payment)) return 0
  return payment.kind === 'fee' ? 70_000 : 30_000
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
  if (!answer) return undefined
  const { payment, news } = await noteAnswer(asked, answer.status)
  if (news) {
    refreshFor(payment.ownerId, payment.productId)
    tellOutcome(payment, { ...answer, status: news }, isAwaited(payment))
  }
  return standingOf(payment)
}

/** Repeats the question for somebody who waits. Answers nothing when nobody knows in time. */
async function waitFor(payment: OpenPayment) {
  const subject = subjectOf(payment)
  const until = Date.now() + patienceFor(payment)
  setAwaited([...awaited, subject])
  try {
    for (;;) {
      const left = Math.max(until - Date.now(), PAUSE)
      const current = (await readPayment(payment.id)) ?? payment
      const standing = await withTimeout(ask(current), undefined, left)
      if (standing || Date.now() + PAUSE > until) return standing
      await new Promise((resolve) => setTimeout(resolve, PAUSE))
    }
  } finally {
    setAwaited(awaited.toSpliced(awaited.indexOf(subject), 1))
  }
}

/** For who is through with the provider's part. What nobody knows in time counts as pending. */
export async function settlePayment(id: Id) {
  const payment = await readPayment(id)
  if (!payment || (await waitFor(payment))) return
  const unsettled = await readPayment(id)
  // Who has been told something goes by that: another payment for the same thing may have arrived meanwhile.
  if (!unsettled || unsettled.told || unsettled.otherwise === 'paid') return
  await noteTold(id, 'pending')
  tellOutcome(payment, { status: 'pending' }, true)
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
  try {
    for (const payment of await readPayments()) if (isMeant(payment) && !isKnown(payment)) await ask(payment)
  } catch (error) {
    crash.recordError(error)
  }
}

/**
 * Whether the same thing is paid for already, or may be: then the buyer hears so, and no other payment begins. What the
 * marketplace has said before the press doesn't count.
 */
export async function isPaidAlready(subject: Subject) {
  const tries = (await readPayments()).filter((payment) => subjectOf(payment) === subject)
  const standings = await Promise.all(tries.map(waitFor))
  for (const standing of ['paid', 'pending', undefined] as const) {
    const payment = tries.find(
      (other, index) => standings[index] === standing && (standing === 'paid' || isHoldingUp(other)),
    )
    if (!payment) continue
    if (!standing && payment.word === 'paid') openNews(payment, 'pending')
    else if (!standing) openLine(translate('earlierPaymentUnknown'), 'w')
    else if (standing === payment.told) tellOutcome(payment, { status: standing }, true)
    // Its thanks could be taken for those of what was just pressed, which may differ by a guarantee or an accessory.
    if (standing === 'paid' && payment.kind !== 'fee') openNews(payment, 'paid')
    return true
  }
  return false
}
