import { useEffect, useEffectEvent, useState } from 'react'

import { useCurrency } from '#/app/helpers/money'
import { SMART_LOCK_EVENTS } from '#/constants/events'
import { useParam } from '#/data/store'
import { isAuthentication } from '#/data/user'
import { translate } from '#/i18n/translate'
import type { ScreenProps } from '#/navigation/params'
import { showAlert } from '#/platform/alert'
import { crash } from '#/platform/crash'
import { sessionRecording } from '#/platform/sessionRecording'

import { paymentParams } from './paymentParams'
import { trackCheckout } from './trackCheckout'
import type { useOrder } from './useOrder'
import { nameProblem } from '../buyer/buyerName'
import type { useBuyer } from '../buyer/useBuyer'
import { isAddressComplete } from '../shared/address/address'

type Checkout = ScreenProps<'OrderSummary'> & {
  order: ReturnType<typeof useOrder>
  buyer: ReturnType<typeof useBuyer>
  onGuest: () => void
  onBadAddress: () => void
}

/** The way from the order summary to the payment. */
export function useProceed({ navigation, route, order, buyer, onGuest, onBadAddress }: Checkout) {
  const { product, status, isBiddingProduct = false, link } = route.params
  const currency = useCurrency()
  const settings = useParam('settings')
  const [hasBadAddress, setBadAddress] = useState(false)

  async function toPayment() {
    if (!(await isAuthentication())) return onGuest()

    const problem = nameProblem(buyer.name)
    if (problem) return showAlert(problem, undefined, [{ text: translate('ok') }])

    const isComplete = isAddressComplete(buyer.address)
    setBadAddress(!isComplete)
    if (!isComplete) return onBadAddress()

    buyer.save()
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
        guaranteeIntervalValue: order.guaranteeInterval,
        addOns: order.addOns,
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

  return { proceed, addressError: hasBadAddress && translate('errMessageAddreessInputs') }
}

/** A link can lead straight on to the payment, once price and address are known. */
function useLink(isAsked: boolean, follow: () => void) {
  const isLoading = [useParam('validatePromoCodeLoading'), useParam('calculateBuyProductLoading')].some(
    Boolean,
  )
  const isDue = isAsked && !isLoading
  const go = useEffectEvent(follow)
  useEffect(() => {
    if (isDue) go()
  }, [isDue])
}
