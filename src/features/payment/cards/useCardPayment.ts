import { useEffect, useRef, useState } from 'react'

import { validatePaymentForm } from '#/app/helpers/validation'
import { PAYMENT_TYPE } from '#/constants/tables'
import { withTimeout } from '#/data/withTimeout'
import { showError } from '#/design/showError'
import { translate } from '#/i18n/translate'
import { crash } from '#/platform/crash'
import { type CardModule, Hyperpay, onTransactionStatus } from '#/platform/hyperpay'
import { onURL } from '#/platform/linking'

import { trackPlacedOrder, trackSelectedPayment } from '../events'
import { createAwaitedOrders, returnedCheckout } from './awaitedOrders'
import { chargeCard, openBankPage, showDeclined } from './chargeCard'
import { type Checkout, openCheckout } from './checkouts'
import type { CardPaymentType, Payable } from './purchase'
import type { Card } from '../shared/useCardForm'

const { MADA_PAY, VISA_MASTER, VISA_MASTER_PAY, APPLE_PAY } = PAYMENT_TYPE

/** Apple's sheet covers the screen, and may never say that it was closed. */
const SHEET_LIMIT = 1000

/**
 * Pays by card or by Apple Pay, and opens the page with the result. Both functions settle when the pay button may take
 * the next press. `payable` is what the buyer reads as they press.
 */
export function useCardPayment(payable: Payable) {
  const { params, total } = payable
  const [isPaying, setIsPaying] = useState(false)
  const [isAwaitingFee, awaitFee] = useState(false)
  const [orders] = useState(createAwaitedOrders)
  const isOpen = useRef(false)
  const fee = useRef<Checkout>(undefined)

  useEffect(() => {
    isOpen.current = true
    const stops = [
      onURL((url) => {
        // The seller may have been at their bank for longer than the marketplace was asked.
        if (fee.current && returnedCheckout(url) === fee.current.checkoutId) fee.current.askOutcome()
      }),
      onTransactionStatus(({ status, redirectUrl }) => {
        if (redirectUrl) void openBankPage(redirectUrl)
        else if (status === 'completed') orders.finish()
        else showDeclined()
      }),
    ]
    return () => {
      isOpen.current = false
      stops.forEach((stop) => stop())
    }
  }, [orders])

  async function whileCharging(charge: (gateway: CardModule) => Promise<unknown>) {
    // A production build without the gateway's module has none.
    if (!Hyperpay) return showError(translate('paymentIssueFromVelmo'))
    setIsPaying(true)
    await charge(Hyperpay).catch(crash.recordError)
    setIsPaying(false)
  }

  /** Nothing is charged for a buyer who has left meanwhile. */
  async function openWhileHere(paymentType: CardPaymentType) {
    const checkout = await openCheckout(payable, paymentType, { orders, awaitFee })
    return isOpen.current ? checkout : undefined
  }

  async function onCheckOut(card: Card) {
    // Bids aren't paid by card.
    if (params.isActiveBid) return
    const number = card.brand ? card.cardNumber : ''
    if (!validatePaymentForm(card.holderName, number, card.expiryMonth, card.expiryYear, card.cvv)) return
    await whileCharging(async (gateway) => {
      const opening = openWhileHere(card.brand === MADA_PAY ? MADA_PAY : VISA_MASTER)
      trackSelectedPayment(card.brand ?? '', VISA_MASTER_PAY)
      trackPlacedOrder(VISA_MASTER_PAY, params, total)
      const checkout = await opening
      if (!checkout) return
      if (checkout.kind === 'fee') fee.current = checkout
      const charge = await chargeCard(gateway, checkout.checkoutId, card)
      // The event that reports the charge finds nobody when the buyer has left meanwhile.
      const isUnheard = charge === 'charged' && !isOpen.current
      if (charge === 'unknown' || isUnheard || checkout.kind === 'fee') checkout.askOutcome()
    })
  }

  async function onCheckOutApplepay() {
    await whileCharging(async (gateway) => {
      const opening = openWhileHere(APPLE_PAY)
      trackSelectedPayment(APPLE_PAY)
      trackPlacedOrder(APPLE_PAY, params, total)
      const checkout = await opening
      if (!checkout) return
      const { checkoutId: checkoutID, amount, kind, askOutcome } = checkout
      const isBiddingEnabled = params.isBidding ? 'true' : 'false'
      const paying = gateway
        .applepayPayment({ checkoutID, amount, isBiddingEnabled })
        .then((answer) => {
          if (!answer) crash.recordError(new Error('Empty Transaction'))
          return answer || kind === 'bid' ? askOutcome() : undefined
        })
        .catch(crash.recordError)
      await withTimeout(paying, undefined, SHEET_LIMIT)
    })
  }

  return {
    onCheckOut,
    onCheckOutApplepay,
    isPaying,
    /** The card is through, and the marketplace is asked for the fee. Another card may be tried meanwhile. */
    isAwaitingFee,
  }
}
