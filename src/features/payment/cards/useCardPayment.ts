import { validatePaymentForm } from '#/app/helpers/validation'
import { PAYMENT_TYPE } from '#/constants/tables'
import { notePayment } from '#/data/openPayments'
import type { Id } from '#/data/records'
import { withTimeout } from '#/data/withTimeout'
import { showError } from '#/design/showError'
import { translate } from '#/i18n/translate'
import { useIsInFront } from '#/navigation/useIsInFront'
import { crash } from '#/platform/crash'
import { type CardModule, Hyperpay, onTransactionStatus } from '#/platform/hyperpay'

import { trackPlacedOrder, trackSelectedPayment } from '../events'
import { chargeCard } from './chargeCard'
import { type Checkout, openCardCheckout } from './checkouts'
import type { CardPaymentType, Payable } from './purchase'
import type { Card } from './useCardForm'
import { settleOrFail, whileCharging } from '../shared/settle'
import { useConfirmedCheckout } from '../shared/useConfirmedCheckout'

const { MADA_PAY, VISA_MASTER, VISA_MASTER_PAY, APPLE_PAY } = PAYMENT_TYPE

/** Apple's sheet covers the screen, and may never say that it was closed. */
const SHEET_LIMIT = 1000

let stopWaiting = () => {}

/** Waits for the card whose bank's page is open, until the next payment: the module's event doesn't say whose it is. */
function waitForBank(id: Id) {
  stopWaiting()
  stopWaiting = onTransactionStatus(({ status, redirectUrl }) => {
    if (status === 'completed' && !redirectUrl) void settleOrFail(id)
  })
}

/**
 * Pays by card or by Apple Pay. Both functions settle when the pay button may take the next press. `payable` is what the
 * buyer reads as they press.
 */
export function useCardPayment(payable: Payable) {
  const { params, total } = payable
  const isInFront = useIsInFront()
  const confirmed = useConfirmedCheckout(payable.confirm)

  async function openCheckout(paymentType: CardPaymentType) {
    const checkout = await confirmed(openCardCheckout(payable, paymentType, isInFront))
    if (checkout) stopWaiting()
    return checkout
  }

  async function charge(gateway: CardModule, { id, checkoutId }: Checkout, card: Card) {
    const word = await whileCharging(
      id,
      chargeCard(gateway, checkoutId, card).then(async (said) => {
        if (said) await notePayment(id, { word: said, isRefused: said === 'declined' })
        return said
      }),
    )
    if (word === 'left') waitForBank(id)
    else if (word !== 'declined') await settleOrFail(id)
  }

  async function onCheckOut(card: Card) {
    // Bids aren't paid by card.
    if (params.isActiveBid) return
    const number = card.brand ? card.cardNumber : ''
    if (!validatePaymentForm(card.holderName, number, card.expiryMonth, card.expiryYear, card.cvv)) return
    if (!Hyperpay) return showError(translate('paymentIssueFromVelmo'))

    const opening = openCheckout(card.brand === MADA_PAY ? MADA_PAY : VISA_MASTER)
    trackSelectedPayment(card.brand ?? '', VISA_MASTER_PAY)
    trackPlacedOrder(VISA_MASTER_PAY, params, total)
    const checkout = await opening
    if (checkout) await charge(Hyperpay, checkout, card)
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
    const answer = await whileCharging(id, asking).catch(crash.recordError)
    if (!answer) crash.recordError(new Error('Empty Transaction'))
    await notePayment(id, { word: answer ? 'paid' : 'declined', isRefused: !answer && thing.kind !== 'bid' })
    if (answer || thing.kind === 'bid') await settleOrFail(id)
  }

  return { onCheckOut, onCheckOutApplepay }
}
