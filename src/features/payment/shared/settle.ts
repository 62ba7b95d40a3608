import { useSyncExternalStore } from 'react'

import {
  endPayment,
  notePayment,
  type OpenPayment,
  readPayments,
  replaceOthers,
  type Subject,
  subjectOf,
} from '#/data/openPayments'
import type { Id } from '#/data/records'
import { withTimeout } from '#/data/withTimeout'
import { openToast } from '#/design/toast'
import { translate } from '#/i18n/translate'
import { crash } from '#/platform/crash'

import { type Answer, askMarketplace } from './askMarketplace'
import { tellOutcome } from './tellOutcome'

/** How long somebody who waits is kept waiting before the payment counts as pending. */
export const PATIENCE = 30_000
const PAUSE = 2000
/** A charge that was cut off, or whose card never answered, can still arrive. */
const GRACE = 5 * 60_000
/** A fee that the provider has charged arrives some time. */
const DAY = 24 * 3_600_000
/** A fee has no word for "unpaid". Who comes back from a bank's page pays again after this. */
const FEE_PAUSE = 8000
/** How often an open payment is asked about by itself, and for how long. */
const RHYTHM = 15_000
const LAST_CALL = 10 * 60_000

const readPayment = async (id: Id) => (await readPayments()).find((payment) => payment.id === id)

type Run = {
  subject?: Subject
  /** Until when somebody waits for the answer; 0 while nobody does. */
  waitsUntil: number
  since: number
  answer: Promise<Answer | undefined>
}

const runs = new Map<Id, Run>()
/** Cards that the gateway is charging now. */
const charges = new Map<Id, Promise<unknown>>()

const listeners = new Set<() => void>()
const announce = () => listeners.forEach((listener) => listener())

/** Whether a payment for this is being checked that somebody waits for. */
export const useIsChecking = (subject: Subject) =>
  useSyncExternalStore(
    (listener) => {
      listeners.add(listener)
      return () => listeners.delete(listener)
    },
    () => [...runs.values()].some((run) => run.waitsUntil > 0 && run.subject === subject),
  )

/** Keeps questions about a payment back while its card is being charged. */
export function whileCharging<Result>(id: Id, charge: Promise<Result>) {
  charges.set(id, charge)
  return charge.finally(() => {
    charges.delete(id)
    keepAsking()
  })
}

/**
 * Asks the marketplace how a payment stands, tells its owner, and answers it. Several questions at once share one
 * answer. For somebody who waits for it, as long as their `patience`, it is repeated, and counts as pending at the end.
 * Answers nothing when nobody knows, and when the owner has been told already.
 */
export function settlePayment(id: Id, { patience }: { patience?: number } = {}) {
  let run = runs.get(id)
  if (!run) {
    run = { waitsUntil: 0, since: Date.now(), answer: Promise.resolve(undefined) }
    runs.set(id, run)
    run.answer = follow(id, run)
      .catch((error) => void crash.recordError(error))
      .finally(() => {
        runs.delete(id)
        announce()
        keepAsking()
      })
  }
  if (patience !== undefined) run.waitsUntil = Date.now() + patience
  announce()
  return run.answer
}

async function follow(id: Id, run: Run): Promise<Answer | undefined> {
  const asked = await readPayment(id)
  run.subject = asked && subjectOf(asked)
  announce()
  await withTimeout(charges.get(id) ?? Promise.resolve(), undefined, PATIENCE)
  for (;;) {
    const payment = await readPayment(id)
    if (!payment) return undefined
    const left = run.waitsUntil ? Math.max(run.waitsUntil - Date.now(), PAUSE) : PATIENCE
    const { waitsUntil } = run
    const answer = await withTimeout(askMarketplace(payment), undefined, left)
    // Somebody who began to wait meanwhile may have paid after the marketplace looked.
    if (run.waitsUntil !== waitsUntil && answer?.status !== 'paid') continue
    const isLate = Date.now() + PAUSE > run.waitsUntil
    const isPending = run.waitsUntil > 0 && isLate && !payment.isRefused
    const verdict = judge(payment, answer, run) ?? (isPending ? { status: 'pending' as const } : undefined)
    if (verdict) {
      await conclude(payment, verdict, run.waitsUntil > 0)
      return verdict
    }
    if (isLate) return undefined
    await new Promise((resolve) => setTimeout(resolve, PAUSE))
  }
}

/** What an answer means, given what the provider has said; nothing while it means nothing yet. */
function judge({ kind, word, openedAt }: OpenPayment, answer: Answer | undefined, { since }: Run) {
  if (!answer || answer.status === 'paid') return answer
  const age = Date.now() - openedAt
  const isCutOff = !word && age < GRACE
  if (kind === 'card') return answer.status === 'refused' && isCutOff ? undefined : answer
  if (kind !== 'fee') return answer
  const isAwaited = isCutOff || (word === 'paid' && age < DAY)
  const isTooSoon = word === 'left' && Date.now() - since < FEE_PAUSE
  return isAwaited || isTooSoon ? undefined : { status: 'refused' as const }
}

async function conclude(payment: OpenPayment, verdict: Answer, isAwaited: boolean) {
  const { id, kind } = payment
  const { status } = verdict
  if (status === 'refused') return notePayment(id, { isRefused: true })
  if (status === 'pending' && !isAwaited) return
  await replaceOthers(id, payment)
  if (status === 'paid') await (kind === 'fee' ? notePayment(id, { hasArrived: true }) : endPayment(id))
  return tellOutcome(payment, verdict, isAwaited)
}

/** As above, for who is through with the provider's part: they hear of a refusal too. */
export async function settleOrFail(id: Id) {
  const answer = await settlePayment(id, { patience: PATIENCE })
  const payment = await readPayment(id)
  if (payment && answer?.status === 'refused') tellOutcome(payment, answer, true)
}

/** The link back from a bank's page names its checkout: "velmo://result?id=8ac7". */
export async function followReturn(url: string | null) {
  const checkoutId = url && /result|^velmo:/.test(url) && /[?&]id=([^&#]+)/.exec(url)?.[1]
  if (!checkoutId) return
  const payment = await readPayment(checkoutId)
  // The page is closed. A fee has no word for "unpaid" and is given longer after "left".
  if (payment?.kind === 'card') await notePayment(checkoutId, { word: 'failed' })
  await settleOrFail(checkoutId)
}

/** Whether the money may be on its way: the provider hasn't refused it, nor waits for the buyer. */
export const isUnderWay = ({ word, isRefused, hasArrived }: OpenPayment) =>
  word !== 'left' && !isRefused && !hasArrived

const isOpen = ({ hasArrived }: OpenPayment) => !hasArrived

/** Asks about every payment that is still open: at the start, on return to the app, and as the purchases open. */
export async function settlePayments() {
  const answers = await Promise.all((await readPayments()).filter(isOpen).map(({ id }) => settlePayment(id)))
  return answers.some((answer) => answer?.status === 'paid')
}

let timer: ReturnType<typeof setTimeout> | undefined

/** Whether a payment may still arrive by itself: soon, and not after a refusal, which only a fee has no word for. */
const mayArrive = ({ kind, openedAt, isRefused, hasArrived }: OpenPayment) =>
  !hasArrived && Date.now() - openedAt < LAST_CALL && (kind === 'fee' || !isRefused)

function keepAsking() {
  clearTimeout(timer)
  timer = setTimeout(async () => {
    if ((await readPayments()).some(mayArrive)) await settlePayments()
  }, RHYTHM)
}

/**
 * Whether the same thing is paid for already, or may be: then its page says so, and no other payment begins. A fee is
 * the same whatever listing it was opened for.
 */
export async function isPaidAlready(isSame: (payment: OpenPayment) => boolean) {
  for (const payment of (await readPayments()).filter(isSame)) {
    if (payment.hasArrived) {
      tellOutcome(payment, { status: 'paid' }, true)
      return true
    }
    const answer = await settlePayment(payment.id, { patience: payment.isRefused ? 0 : PATIENCE })
    // Its thanks could be taken for those of what was just pressed, which may differ by a guarantee or an accessory.
    if (answer?.status === 'paid' && payment.kind !== 'fee')
      openToast(translate('earlierPaymentHasArrived'), 's')
    if (answer && answer.status !== 'refused') return true
  }
  return false
}
