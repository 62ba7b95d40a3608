import type { OpenPayment } from '#/data/paymentState'
import { withTimeout } from '#/data/withTimeout'
import { showError } from '#/design/showError'
import { openToast } from '#/design/toast'
import { translate } from '#/i18n/translate'
import { crash } from '#/platform/crash'
import { type CardAnswer, type CardModule, type CardRequest, onTransactionStatus } from '#/platform/hyperpay'
import { openURL } from '#/platform/linking'

import type { Card } from './useCardForm'

/** How long a card may take. */
const CARD_LIMIT = 60_000

/** What the module says of a card, and the page on which its owner's bank asks who they are. */
type Charge = { word: OpenPayment['word']; bankPage?: string }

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
  // The module may name the bank's page in an event. Other events say nothing: they could be about an earlier card.
  const page = new Promise<CardAnswer>((resolve) => {
    stopListening = onTransactionStatus(({ redirectUrl: redirectURL }) => {
      if (redirectURL) resolve({ status: 'pending', redirectURL })
    })
  })
  const answer = ask(gateway, request).then((given) =>
    given?.status === 'pending' && !given.redirectURL ? page : given,
  )
  const charge = await follow(Promise.race([answer, page]))
  stopListening()
  return charge
}

/** Answers nothing when the module breaks off: the card may be charged all the same. */
async function ask(gateway: CardModule, request: CardRequest): Promise<CardAnswer | null> {
  try {
    return (await gateway.transactionPayment(request)) ?? { status: 'failed' }
  } catch (error) {
    // Without the module's own text, which may quote the card.
    crash.recordError(new Error(`Card module: ${(error as { code?: unknown }).code ?? 'failed'}`))
    return null
  }
}

async function follow(answering: Promise<CardAnswer | null>): Promise<Charge> {
  const answer = await withTimeout(answering, null, CARD_LIMIT)
  if (!answer) {
    crash.recordError(new Error('Empty Transaction'))
    return { word: undefined }
  }
  const { status, redirectURL, message } = answer
  if (redirectURL) return { word: 'left', bankPage: redirectURL }
  if (status === 'completed') {
    if (message) openToast(message)
    return { word: 'paid' }
  }
  if (status === 'failed') return { word: 'failed' }
  crash.recordError(new Error(`Card payment: ${status}`))
  showError(translate('paymentForm.incorrect'))
  return { word: 'declined' }
}

/** It leads back by a link to the app. */
export async function openBankPage(url: string) {
  try {
    await openURL(url)
  } catch (error) {
    crash.recordError(error)
    showError(translate('paymentIssueFromVelmo'))
  }
}
