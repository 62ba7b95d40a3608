import { validatePaymentForm } from '#/app/helpers/validation'
import { PAYMENT_TYPE } from '#/constants/tables'
import { noteWord } from '#/data/openPayments'
import { withTimeout } from '#/data/withTimeout'
import { showError } from '#/design/showError'
import { translate } from '#/i18n/translate'
import { crash } from '#/platform/crash'
import { type CardModule, Hyperpay } from '#/platform/hyperpay'

import { trackPlacedOrder, trackSelectedPayment } from '../events'
import { chargeCard, openBankPage } from './chargeCard'
import { type Checkout, openCardCheckout } from './checkouts'
import type { CardPaymentType, Payable } from './purchase'
import type { Card } from './useCardForm'
import { openReason } from '../shared/lines'
import { settlePayment } from '../shared/settle'
import { useConfirmedCheckout } from '../shared/useConfirmedCheckout'

const { MADA_PAY, VISA_MASTER, VISA_MASTER_PAY, APPLE_PAY } = PAYMENT_TYPE

/** Whether a card is with the module. It takes one at a time: its events don't say whose they are. */
let isCharging = false

/** Apple's sheet covers the screen, and may never say that it was closed. */
const SHEET_LIMIT = 1000

/**
 * Pays by card or by Apple Pay. Both functions settle when the pay button may take the next press. `payable` is what the
 * buyer reads as they press.
 */
export function useCardPayment(payable: Payable) {
  const { params, total } = payable
  const confirmed = useConfirmedCheckout(payable.confirm)

  const openCheckout = (paymentType: CardPaymentType) => confirmed(openCardCheckout(payable, paymentType))

  async function payBy(gateway: CardModule, { id, checkoutId }: Checkout, card: Card) {
    isCharging = true
    const { word, bankPage } = await chargeCard(gateway, checkoutId, card).finally(() => {
      isCharging = false
    })
    // Before the page opens: the buyer may be back, or the phone have ended the app, before this goes on.
    await noteWord(id, word)
    if (bankPage) await openBankPage(bankPage)
    else if (word !== 'declined') await settlePayment(id)
  }

  async function onCheckOut(card: Card) {
    // Bids aren't paid by card.
    if (params.isActiveBid) return
    const number = card.brand ? card.cardNumber : ''
    if (!validatePaymentForm(card.holderName, number, card.expiryMonth, card.expiryYear, card.cvv)) return
    if (!Hyperpay) return showError(translate('paymentIssueFromVelmo'))

    if (isCharging) return openReason(translate('otherCardUnderWay'))
    const opening = openCheckout(card.brand === MADA_PAY ? MADA_PAY : VISA_MASTER)
    trackSelectedPayment(card.brand ?? '', VISA_MASTER_PAY)
    trackPlacedOrder(VISA_MASTER_PAY, params, total)
    const checkout = await opening
    if (checkout) await payBy(Hyperpay, checkout, card)
  }

  async function onCheckOutApplepay() {
    if (!Hyperpay) return showError(translate('paymentIssueFromVelmo'))
    const opening = openCheckout(APPLE_PAY)
    trackSelectedPayment(APPLE_PAY)
    trackPlacedOrder(APPLE_PAY, params, total)
    const checkout = await opening
    if (checkout) await withTimeout(openSheet(Hyperpay, checkout), undefined, SHEET_LIMIT)
  }

  async function openSheet(gateway: CardModule, { id, checkoutId: checkoutID, amount, thing }: Checkout) {
    const isBiddingEnabled = params.isBidding ? 'true' : 'false'
    const asking = gateway.applepayPayment({ checkoutID, amount, isBiddingEnabled })
    const word = await asking.then(
      (answer) => (answer ? 'paid' : thing.kind === 'bid' ? 'failed' : 'declined'),
      () => undefined,
    )
    if (word !== 'paid') crash.recordError(new Error('Empty Transaction'))
    await noteWord(id, word)
    if (word !== 'declined') await settlePayment(id)
  }

  return { onCheckOut, onCheckOutApplepay }
}
