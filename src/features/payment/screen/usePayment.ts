import { SMART_LOCK_EVENTS } from '#/constants/events'
import { PAYMENT_TYPE } from '#/constants/tables'
import { openToast } from '#/design/toast'
import { translate } from '#/i18n/translate'
import { trackClickPurchase } from '#/platform/attribution'
import { sessionRecording } from '#/platform/sessionRecording'

import type { Payable } from '../cards/purchase'
import { useCardPayment } from '../cards/useCardPayment'
import { useInstalments } from '../instalments/useInstalments'
import type { Card } from '../shared/useCardForm'

const { MADA_PAY, VISA_MASTER_PAY, APPLE_PAY, TABBY_PAY, TAMARA_PAY, TAMAM_PAY } = PAYMENT_TYPE

/** What the pay button does for the selected method. */
export function usePayment(payable: Payable, method: string, card: Card, nationalId = '') {
  const { onCheckOut, onCheckOutApplepay, isPaying, isAwaitingFee } = useCardPayment(payable)
  const instalments = useInstalments(payable, nationalId)

  const start: Partial<Record<string, () => Promise<unknown>>> = {
    [MADA_PAY]: () => onCheckOut(card),
    [VISA_MASTER_PAY]: () => onCheckOut(card),
    [APPLE_PAY]: onCheckOutApplepay,
    [TABBY_PAY]: instalments.onCheckOutWithTabby,
    [TAMARA_PAY]: instalments.onCheckOutWithTamara,
    [TAMAM_PAY]: instalments.onCheckOutWithTamam,
  }

  /** Settles when the button may take the next press. */
  function onPayNowPressHandler() {
    trackClickPurchase()
    sessionRecording.trackEvent(SMART_LOCK_EVENTS.CHECKOUT_COMPLETED_APP)
    const pay = start[method]
    if (pay) return pay()
    openToast(translate('pleaseSelectPaymentMethod'), 'w')
    return undefined
  }

  return { onPayNowPressHandler, isPaying: isPaying || instalments.isPreparing, isAwaitingFee }
}
