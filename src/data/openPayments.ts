import { crash } from '#/platform/crash'
import { isInBackground } from '#/platform/returnToApp'
import { readText, writeText } from '#/platform/storage'

import {
  isForSame,
  isOver,
  isUnpaid,
  mayComeOtherwise,
  newsOf,
  type OpenPayment,
  type PaidThing,
  type Standing,
  type Subject,
  subjectOf,
  withAnswer,
} from './paymentState'
import type { Id } from './records'
import { readUser } from './storedUser'

/** The tries to pay that aren't over, of everybody who uses the device. They outlive the screen, the app and the session. */
const KEY = 'openPayments'

/** The list while the device can't write it. */
let unwritten: OpenPayment[] | undefined

/** Rejects when the device can't read it: what is taken for an empty list would be written over the real one. */
const load = async (): Promise<OpenPayment[]> => unwritten ?? JSON.parse((await readText(KEY)) || '[]')

let last: Promise<unknown> = Promise.resolve()

/** One after the other, so that no change is lost to another one. Rejects when it isn't written, though it counts. */
function change(edit: (payments: OpenPayment[]) => OpenPayment[]) {
  const changed = last.then(async () => {
    unwritten = edit(await load())
    await writeText(KEY, JSON.stringify(unwritten))
    unwritten = undefined
  })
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
  // There may be room for it by now.
  if (unwritten) await change((payments) => payments).catch(() => {})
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
  const payment: OpenPayment = { ...thing, id, ownerId, spokenAt: Date.now() }
  try {
    await change((payments) => [...payments, payment])
  } catch (error) {
    await endPayment(id).catch(() => {})
    throw error
  }
  keptSinceStart.add(id)
}

/** Whoever presses to pay anew isn't at their earlier tries any more: a line is enough to say how those went. */
export async function noteNewTry(subject: Subject) {
  const earlier = (await readPayments()).filter((payment) => subjectOf(payment) === subject)
  const isEarlier = (payment: OpenPayment) => earlier.some(({ id }) => id === payment.id)
  await change((payments) => withOtherwise(payments, isEarlier, 'begun')).catch(crash.recordError)
}

const withOtherwise = (
  payments: OpenPayment[],
  isMeant: (payment: OpenPayment) => boolean,
  otherwise: 'begun' | 'paid',
) =>
  payments.map((payment) =>
    isMeant(payment) && payment.otherwise !== 'paid' ? { ...payment, otherwise } : payment,
  )

/** What the provider's side has said. That the payment was unpaid before is outdated then, as an answer and as news. */
export const noteWord = (id: Id, word: OpenPayment['word']) =>
  changeOne(id, (payment) => {
    if (payment.answer === 'paid') return payment
    const told = isUnpaid(payment.told) ? undefined : payment.told
    return { ...payment, word, spokenAt: Date.now(), answer: undefined, told }
  })

/** Its buyer has got the same thing without it, by another device for example. */
export const noteOwned = (id: Id) => changeOne(id, (payment) => ({ ...payment, otherwise: 'paid' }))

/** For who has waited in vain. Answers whether they are to be told so: they may have heard something else meanwhile. */
export async function notePending(id: Id) {
  let isNews = false
  await changeOne(id, (payment) => {
    isNews = !payment.told && payment.otherwise !== 'paid'
    return isNews ? { ...payment, told: 'pending' } : payment
  })
  return isNews
}

/** Answers the payment as it stands now, and what its buyer is to be told. Each news is answered once. */
export async function noteAnswer(asked: OpenPayment, answer: Standing) {
  let payment = withAnswer(asked, answer)
  let news: Standing | undefined
  await change((payments) => {
    const kept = payments.find(({ id }) => id === asked.id)
    // In the background nobody would read it. It is asked for again.
    if (!kept || isInBackground()) return payments
    // Only money that has arrived counts whatever was heard since the question.
    const isOutdated = answer !== 'paid' && (kept.spokenAt !== asked.spokenAt || kept.answer !== asked.answer)
    payment = isOutdated ? kept : withAnswer(kept, answer)
    news = newsOf(payment)
    // It may have come by another try, which isn't decided yet. Who is back from their bank's page reads at least that.
    if (mayComeOtherwise(payment, payments))
      news = payment.word === 'failed' && !payment.told ? 'pending' : undefined
    const told = { ...payment, told: news ?? payment.told }
    const isOther = (other: OpenPayment) => isForSame(told, other)
    const others = told.answer === 'paid' ? withOtherwise(payments, isOther, 'paid') : payments
    return others.flatMap((other) => (other.id !== told.id ? other : isOver(told) ? [] : told))
  }).catch(crash.recordError)
  return { payment, news }
}

export const endPayment = (id: Id) => change((payments) => payments.filter((payment) => payment.id !== id))
