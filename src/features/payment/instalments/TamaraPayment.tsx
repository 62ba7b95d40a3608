import { useEffect, useEffectEvent, useRef } from 'react'

import type { ScreenProps } from '#/navigation/params'
import { onURL } from '#/platform/linking'
import type { WebPageHandle } from '#/platform/WebPage'

import { CheckoutPage } from './CheckoutPage'
import { isReturnLink, outcomeOfAddress } from './returns'
import { useLenderPage } from './useLenderPage'
import { isLender } from '../shared/lenders'

/** The buyer pays a purchase or a bid on Tamara's page. */
export function TamaraPayment({ route, navigation }: ScreenProps<'TamaraPayment'>) {
  const { params } = route
  const { finish, leave } = useLenderPage(
    params.isActiveBid ? params.TamaraRes.id : params.TamaraRes.paymentId,
  )
  const page = useRef<WebPageHandle>(null)

  function parseMessage(message: string) {
    if (message === 'canceled' || message === 'declined') void leave()
    if (message === 'approved') void finish()
  }

  function followAddress(address: string) {
    const outcome = outcomeOfAddress(address)
    if (!outcome) return
    page.current?.stopLoading()
    void (outcome === 'canceled' ? leave() : finish())
  }

  const urlHandler = useEffectEvent((url: string) => {
    // The page that was opened last is meant, also if a link has covered it.
    const latest = navigation.getState().routes.findLast(({ name }) => isLender(name))
    if (isReturnLink(url) && latest?.key === route.key) followAddress(url)
  })
  useEffect(() => onURL(urlHandler), [])

  return (
    <CheckoutPage
      testID="screenTamara"
      title="Tamara"
      productId={params.productId}
      uri={params.isActiveBid ? params.TamaraRes.checkoutURL : params.TamaraRes.paymentUrl}
      onMessage={parseMessage}
      onAddress={followAddress}
      page={page}
    />
  )
}
