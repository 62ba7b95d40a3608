import { useState } from 'react'

import { SMART_LOCK_EVENTS } from '#/constants/events'
import { PAYMENT_TYPE } from '#/constants/tables'
import type { ApiError } from '#/data/http'
import { noteNewTry } from '#/data/openPayments'
import { showError } from '#/design/showError'
import { openToast } from '#/design/toast'
import { translate } from '#/i18n/translate'
import { useIsInFront } from '#/navigation/useIsInFront'
import { trackClickPurchase } from '#/platform/attribution'
import { sessionRecording } from '#/platform/sessionRecording'

import type { Payable } from '../cards/purchase'
import type { Card } from '../cards/useCardForm'
import { useCardPayment } from '../cards/useCardPayment'
import { useInstalments } from '../instalments/useInstalments'
import { askWhetherGone } from '../shared/gone'
import { beginTry } from '../shared/lines'
import { isPaidAlready } from '../shared/settle'
import { BuyerHasLeft } from '../shared/useConfirmedCheckout'

const { MADA_PAY, VISA_MASTER_PAY, APPLE_PAY, TABBY_PAY, TAMARA_PAY, TAMAM_PAY } = PAYMENT_TYPE

/** What the pay button does for the selected method. Nothing is paid for twice: an earlier payment is asked after first. */
export function usePayment(payable: Payable, method: string, card: Card, nationalId = '') {
  const { product, actionType } = payable.params
  const isInFront = useIsInFront()
  const { onCheckOut, onCheckOutApplepay } = useCardPayment(payable)
  const { onCheckOutWithTabby, onCheckOutWithTamara, onCheckOutWithTamam } = useInstalments(
    payable,
    nationalId,
  )
  const [isPaying, setPaying] = useState(false)

  const start: Partial<Record<string, () => Promise<unknown>>> = {
    [MADA_PAY]: () => onCheckOut(card),
    [VISA_MASTER_PAY]: () => onCheckOut(card),
    [APPLE_PAY]: onCheckOutApplepay,
    [TABBY_PAY]: onCheckOutWithTabby,
    [TAMARA_PAY]: onCheckOutWithTamara,
    [TAMAM_PAY]: onCheckOutWithTamam,
  }
  const isFee = actionType === 'sell'
  const subject = isFee ? 'fee' : product._id

  async function payOnce(pay: () => Promise<unknown>) {
    await noteNewTry(subject)
    if (await isPaidAlready(subject)) return
    // Nothing is ordered for a buyer who has left meanwhile.
    if (!isInFront()) throw new BuyerHasLeft()
    await pay()
  }

  /** What fails does so before any money moves. No other way to pay helps where somebody else has got the product. */
  async function explain(error: Error, tellStopped: () => void) {
    if (error instanceof BuyerHasLeft) return tellStopped()
    const { reason, code } = error as ApiError
    // Without an answer there is nothing to find out, and the buyer has waited long enough.
    const isRefused = !isFee && code !== 0
    const tellGone = isRefused && (await askWhetherGone(product._id))
    // A refused promo code has run out, for example: then the price is another one, which the buyer reads instead.
    const isSame = tellGone || !isRefused || !payable.confirm || (await payable.confirm())
    if (!isInFront()) return tellStopped()
    if (tellGone) tellGone(translate('nothingWasCharged'))
    else if (isSame) showError(reason ?? translate('paymentIssueFromVelmo'))
  }

  /** Settles when the button may take the next press. */
  async function onPayNowPressHandler() {
    trackClickPurchase()
    sessionRecording.trackEvent(SMART_LOCK_EVENTS.CHECKOUT_COMPLETED_APP)
    const pay = start[method]
    if (!pay) return openToast(translate('pleaseSelectPaymentMethod'), 'w')

    setPaying(true)
    const tellStopped = beginTry(subject)
    await payOnce(pay).catch((error) => explain(error, tellStopped))
    setPaying(false)
  }

  return { onPayNowPressHandler, isPaying }
}
