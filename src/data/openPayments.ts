import { crash } from '#/platform/crash'
import { isInBackground } from '#/platform/returnToApp'
import { readText, writeText } from '#/platform/storage'

import {
  isOver,
  isUnpaid,
  newsOf,
  type OpenPayment,
  type PaidThing,
  type Standing,
  standingOf,
  subjectOf,
  withAnswer,
} from './paymentState'
import type { Id } from './records'
import { readUser } from './storedUser'

/** The tries to pay that aren't over, of everybody who uses the device. They outlive the screen, the app and the session. */
const KEY = 'openPayments'

/** Rejects when the device can't read it: what is taken for an empty list would be written over the real one. */
const load = async (): Promise<OpenPayment[]> => JSON.parse((await readText(KEY)) || '[]')

let last: Promise<unknown> = Promise.resolve()

/** One after the other, so that no change is lost to another one. */
function change(edit: (payments: OpenPayment[]) => OpenPayment[]) {
  const changed = last.then(async () => writeText(KEY, JSON.stringify(edit(await load()))))
  last = changed.catch(() => {})
  return changed
}

const changeOne = (id: Id, edit: (payment: OpenPayment) => OpenPayment) =>
  change((payments) => payments.map((payment) => (payment.id === id ? edit(payment) : payment))).catch(
    crash.recordError,
  )

/** Those of the signed-in user, latest first. Only their owner is told how they stand. */
export async function readPayments() {
  await last
  const [user, payments] = await Promise.all([readUser(), load()])
  return payments.filter(({ ownerId }) => ownerId === user?._id).reverse()
}

const keptSinceStart = new Set<Id>()

/** Whether the app has been started anew since this payment was opened. */
export const isOfEarlierStart = (id: Id) => !keptSinceStart.has(id)

/** To be waited for before any money can move. Rejects when the device can't keep the record. */
export async function keepPayment(id: Id, thing: PaidThing) {
  const ownerId = (await readUser())?._id
  if (!ownerId) throw new Error('Nobody is signed in.')
  const payment = { ...thing, id, ownerId, openedAt: Date.now() }
  await change((payments) => [...withOthersUnpaid(payments, payment), payment])
  keptSinceStart.add(id)
}

/** Whoever pays anew, or has paid, takes their other tries for unpaid. Only money of these would still be news. */
const withOthersUnpaid = (payments: OpenPayment[], payment: OpenPayment) =>
  payments.map((other) =>
    other.id !== payment.id &&
    other.ownerId === payment.ownerId &&
    other.answer !== 'paid' &&
    subjectOf(other) === subjectOf(payment)
      ? { ...other, told: 'refused' as const }
      : other,
  )

/** What the provider's side has said. An answer from before that is outdated, unless the money had arrived. */
export const noteWord = (id: Id, word: OpenPayment['word']) =>
  changeOne(id, (payment) => (payment.answer === 'paid' ? payment : { ...payment, word, answer: undefined }))

export const noteTold = (id: Id, told: Standing) => changeOne(id, (payment) => ({ ...payment, told }))

/** Answers how the payment stands now, and what its buyer is to be told. Each news is answered once. */
export async function noteAnswer(asked: OpenPayment, answer: Standing) {
  let heard = withAnswer(asked, answer)
  let news: Standing | undefined
  await change((payments) => {
    const kept = payments.find(({ id }) => id === asked.id)
    if (!kept) return payments
    // "Unpaid" counts only if nothing was heard since the question.
    const isOutdated = isUnpaid(answer) && (kept.word !== asked.word || kept.answer !== asked.answer)
    heard = isOutdated ? kept : withAnswer(kept, answer)
    // In the background nobody would read it.
    news = isInBackground() ? undefined : newsOf(heard)
    const told = { ...heard, told: news ?? heard.told }
    const others = told.answer === 'paid' ? withOthersUnpaid(payments, told) : payments
    return others.flatMap((payment) => (payment.id !== told.id ? payment : isOver(told) ? [] : told))
  }).catch(crash.recordError)
  return { standing: standingOf(heard), news }
}

export const endPayment = (id: Id) => change((payments) => payments.filter((payment) => payment.id !== id))
