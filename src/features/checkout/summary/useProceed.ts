import { useEffect, useEffectEvent, useState } from 'react'

import { useCurrency } from '#/app/helpers/money'
import { SMART_LOCK_EVENTS } from '#/constants/events'
import { useParam } from '#/data/store'
import { isAuthentication } from '#/data/user'
import { askWhetherGone } from '#/features/payment/shared/gone'
import { translate } from '#/i18n/translate'
import type { ScreenProps } from '#/navigation/params'
import { useIsInFront } from '#/navigation/useIsInFront'
import { showAlert } from '#/platform/alert'
import { crash } from '#/platform/crash'
import { sessionRecording } from '#/platform/sessionRecording'

import { paymentParams } from './paymentParams'
import { trackCheckout } from './trackCheckout'
import type { useOrderDraft } from './useOrderDraft'
import { nameProblem } from '../buyer/buyerName'
import type { useBuyer } from '../buyer/useBuyer'
import { isAddressComplete } from '../shared/address/address'

type Checkout = ScreenProps<'OrderSummary'> & {
  order: ReturnType<typeof useOrderDraft>
  buyer: ReturnType<typeof useBuyer>
  onGuest: () => void
  onBadAddress: () => void
}

/** The way from the order summary to the payment. */
export function useProceed({ navigation, route, order, buyer, onGuest, onBadAddress }: Checkout) {
  const { product, status, isBiddingProduct = false, link, ...choice } = route.params
  const { promoCodeName, guaranteeIntervalValue = 0 } = choice
  const isInFront = useIsInFront()
  const currency = useCurrency()
  const settings = useParam('settings')
  const [hasBadAddress, setBadAddress] = useState(false)
  const [isProceeding, setProceeding] = useState(false)

  async function toPayment() {
    if (!(await isAuthentication())) return onGuest()

    const problem = nameProblem(buyer.name)
    if (problem) return showAlert(problem, undefined, [{ text: translate('ok') }])

    const isComplete = isAddressComplete(buyer.address)
    setBadAddress(!isComplete)
    if (!isComplete) return onBadAddress()

    setProceeding(true)
    const tellGone = await askWhetherGone(product._id)
    const answers = tellGone ? [] : await Promise.all([order.confirm(), buyer.save()])
    setProceeding(false)
    if (!answers.every(Boolean) || !isInFront()) return
    if (tellGone) return tellGone()
    navigation.navigate(
      'Payment',
      paymentParams({
        product,
        status,
        isReservation: order.deposit > 0,
        isBiddingProduct,
        bidAmount: order.bid,
        grandTotal: order.grandTotal,
        userAdress: buyer.address,
        choice: { promoCodeName, guaranteeIntervalValue, addOns: order.addOns },
      }),
    )
  }

  function proceed() {
    sessionRecording.trackEvent(SMART_LOCK_EVENTS.CHECKOUT_STARTED_APP)
    const steps = toPayment().catch(crash.recordError)
    trackCheckout(product, currency, settings)
    return steps
  }

  useLink(link === 'checkout' && order.isReady && buyer.isKnown, () => {
    navigation.setParams({ link: '' })
    void toPayment().catch(crash.recordError)
  })

  const isStillBad = hasBadAddress && !isAddressComplete(buyer.address)
  return { proceed, isProceeding, addressError: isStillBad && translate('errMessageAddreessInputs') }
}

/** A link can lead straight on to the payment, once price and address are known. */
function useLink(isDue: boolean, follow: () => void) {
  const go = useEffectEvent(follow)
  useEffect(() => {
    if (isDue) go()
  }, [isDue])
}
