import { type OpenPayment, type Standing, type Subject, subjectOf } from '#/data/paymentState'
import { LONG_STAY, openToast } from '#/design/toast'
import { translate } from '#/i18n/translate'
import { navigationRef } from '#/navigation/navigate'

import { isThanks } from './pages'

/** Lines that stay true only until the next try to pay, or until a page says how one went. */
let passing: { subject?: Subject; close: () => void }[] = []

/** A line about money stays long enough to be read by who is at something else. */
const openLasting = (text: string, kind: 's' | 'w') => openToast(text, kind, '', undefined, LONG_STAY)

const openPassing = (text: string, subject?: Subject) =>
  void passing.push({ subject, close: openLasting(text, 'w') })

/** Says why nothing is charged now. Where a page thanks for an earlier payment, it isn't for what was just pressed. */
export function openReason(text: string) {
  const front = navigationRef.getCurrentRoute()
  openPassing(front && isThanks(front) ? translate('earlierPaymentHasArrived') : text)
}

/** Ends what isn't true any more once there is news of a subject. */
export function endLines(subject: Subject) {
  const isOver = (line: { subject?: Subject }) => !line.subject || line.subject === subject
  passing.filter(isOver).forEach(({ close }) => close())
  passing = passing.filter((line) => !isOver(line))
}

/** The line that says how a payment stands. */
export function openNews(payment: OpenPayment, status: Standing) {
  const text = translate(lineOf(payment, status))
  // That money has arrived, or goes back, stays true.
  if (status === 'paid' || status === 'gone') openLasting(text, status === 'paid' ? 's' : 'w')
  else openPassing(text, subjectOf(payment))
}

function lineOf(payment: OpenPayment, status: Standing) {
  if (status === 'paid') {
    if (payment.kind === 'fee') return 'feeHasArrived'
    return payment.kind === 'card' && payment.isReservation ? 'depositHasArrived' : 'earlierPaymentHasArrived'
  }
  if (status === 'pending') return payment.kind === 'fee' ? 'paymentPending' : 'earlierPaymentPending'
  if (payment.kind === 'fee') return 'feeHasNotArrived'
  return payment.otherwise === 'paid' ? 'paidOtherwise' : 'earlierPaymentHasFailed'
}

let latestTry = {}

/** Answers how to say why the latest try charges nothing. Who has pressed anew meanwhile waits for that one. */
export function reasonForTry() {
  const own = latestTry
  return (text: string) => {
    if (own === latestTry) openReason(text)
  }
}

/** To be called with each press to pay. Answers how to say that it was stopped before any money could move. */
export function beginTry(subject: Subject) {
  latestTry = {}
  endLines(subject)
  const tellReason = reasonForTry()
  return () => tellReason(translate('leftBeforePaying'))
}
