import { withTimeout } from '#/data/withTimeout'
import { showError } from '#/design/showError'
import { openToast } from '#/design/toast'
import { translate } from '#/i18n/translate'
import { crash } from '#/platform/crash'
import {
  type CardAnswer,
  type CardModule,
  type CardRequest,
  onTransactionStatus,
  type TransactionStatus,
} from '#/platform/hyperpay'
import { openURL } from '#/platform/linking'

import type { Card } from '../shared/useCardForm'

/** How long a card may take, and the module's event after its answer. */
const CARD_LIMIT = 60_000
const EVENT_LIMIT = 3000

/** What the module says of a card. "unknown" when nobody can say whether it was charged. */
type Charge = 'charged' | 'uncharged' | 'unknown'

/** Hands the card to the gateway's module and tells the buyer what they must know. */
export async function chargeCard(gateway: CardModule, checkoutID: string, card: Card): Promise<Charge> {
  const request: CardRequest = {
    checkoutID,
    paymentBrand: card.brand ?? '',
    cardNumber: card.cardNumber,
    holderName: card.holderName,
    expiryMonth: card.expiryMonth,
    expiryYear: `20${card.expiryYear}`,
    cvv: card.cvv,
  }
  let stopListening = () => {}
  const event = new Promise<TransactionStatus>((resolve) => {
    stopListening = onTransactionStatus(resolve)
  })
  const charge = await follow(ask(gateway, request), event)
  stopListening()
  return charge
}

async function ask(gateway: CardModule, request: CardRequest): Promise<CardAnswer | null> {
  try {
    return await gateway.transactionPayment(request)
  } catch (error) {
    // Without the module's own text, which may quote the card.
    crash.recordError(new Error(`Card module: ${(error as { code?: unknown }).code ?? 'failed'}`))
    return null
  }
}

/** The event is dealt with by the screen. It may come before the answer, after it or in its place. */
async function follow(
  answering: Promise<CardAnswer | null>,
  event: Promise<TransactionStatus>,
): Promise<Charge> {
  const heard = event.then(({ status, redirectUrl }): Charge =>
    status === 'completed' && !redirectUrl ? 'charged' : 'uncharged',
  )
  const answer = await withTimeout(Promise.race([answering, heard]), null, CARD_LIMIT)
  if (typeof answer === 'string') return answer
  if (!answer) {
    crash.recordError(new Error('Empty Transaction'))
    return 'unknown'
  }

  const { status, redirectURL, message } = answer
  if (status === 'completed') {
    if (message) openToast(message)
    return withTimeout<Charge>(heard, 'unknown', EVENT_LIMIT)
  }
  if (status === 'pending') {
    if (redirectURL) await openBankPage(redirectURL)
  } else if (!redirectURL) {
    crash.recordError(new Error(`Card payment: ${status}`))
    showDeclined()
  }
  return 'uncharged'
}

export const showDeclined = () => showError(translate('paymentForm.incorrect'))

/** Where the buyer proves to their bank who they are. It leads back by a link to the app. */
export async function openBankPage(url: string) {
  try {
    await openURL(url)
  } catch (error) {
    crash.recordError(error)
    showError(translate('paymentIssueFromVelmo'))
  }
}
