import { useEffect, useEffectEvent, useRef } from 'react'

import { PAYMENT_TYPE } from '#/constants/tables'
import { closeScreens, goBack, navigate } from '#/navigation/navigate'
import type { ScreenProps } from '#/navigation/params'
import { onURL } from '#/platform/linking'
import type { WebPageHandle } from '#/platform/WebPage'

import { isPlaced, showBid } from '../bids'
import { CheckoutPage } from './CheckoutPage'
import { acknowledge } from './orders'
import { isReturnLink, outcomeOfAddress, resultOfPayment } from './returns'
import { useFirstSignal } from './useFirstSignal'

type Params = ScreenProps<'TamaraPayment'>['route']['params']

/** The buyer pays a purchase or a bid on Tamara's page. */
export function TamaraPayment({ route: { params } }: ScreenProps<'TamaraPayment'>) {
  const { end, isAsking } = useFirstSignal()
  const page = useRef<WebPageHandle>(null)

  const succeed = () => end(() => (params.isActiveBid ? handleSuccessBid(params) : handleSuccess(params)))

  function parseMessage(message: string) {
    if (message === 'canceled' || message === 'declined') end(goBack)
    if (message === 'approved') succeed()
  }

  function followAddress(address: string) {
    const outcome = outcomeOfAddress(address)
    if (!outcome) return
    page.current?.stopLoading()
    if (outcome === 'canceled') end(goBack)
    else succeed()
  }

  const urlHandler = useEffectEvent((url: string) => {
    if (!isReturnLink(url)) return
    if (url.includes('canceled')) end(goBack)
    else succeed()
  })
  useEffect(() => onURL(urlHandler), [])

  return (
    <CheckoutPage
      testID="screenTamara"
      title="Tamara"
      uri={params.isActiveBid ? params.TamaraRes.checkoutURL : params.TamaraRes.paymentUrl}
      isAsking={isAsking}
      onMessage={parseMessage}
      onAddress={followAddress}
      page={page}
    />
  )
}

async function handleSuccess({ TamaraRes, productId }: Extract<Params, { isActiveBid?: false }>) {
  const { paymentNumber, paymentId, orderId } = TamaraRes
  const status = resultOfPayment(await acknowledge({ paymentNumber, paymentId }), ['Completed'])
  navigate('OrderStatusScreen', { status, orderId, productId, paymentType: PAYMENT_TYPE.TAMARA_PAY })
}

async function handleSuccessBid({ TamaraRes, productId }: Extract<Params, { isActiveBid: true }>) {
  await showBid({ ...TamaraRes, productId }, isPlaced)
  // From a failure one step leads back to the payment screen.
  closeScreens('TamaraPayment')
}
