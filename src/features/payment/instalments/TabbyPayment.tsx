import { PAYMENT_STATUS } from '#/constants/tables'
import { closeScreens, goBack, navigate } from '#/navigation/navigate'
import type { ScreenProps } from '#/navigation/params'
import { setUserId, setUserLogout, trackEvent } from '#/platform/engagement'

import { isPlaced, showBid } from '../bids'
import { CheckoutPage } from './CheckoutPage'
import { acknowledge } from './orders'
import { resultOfPayment } from './returns'
import { useFirstSignal } from './useFirstSignal'

type Params = ScreenProps<'TabbyPayment'>['route']['params']

/** The buyer pays a purchase or a bid on Tabby's page. */
export function TabbyPayment({ route: { params } }: ScreenProps<'TabbyPayment'>) {
  const { end, isAsking } = useFirstSignal()

  function parseMessage(message: string) {
    if (message === 'close' || message === 'rejected') end(goBack)
    if (message === 'authorized') end(() => finish(params))
  }

  return (
    <CheckoutPage
      testID="screenTabby"
      title="Tabby"
      uri={params.isActiveBid ? params.TabbyRes.checkoutURL : params.TabbyRes.paymentUrl}
      isAsking={isAsking}
      onMessage={parseMessage}
    />
  )
}

async function finish(params: Params) {
  if (params.isActiveBid) await handleSuccessBid(params)
  else await handleSuccess(params)
  // From a failure one step leads back to the payment screen.
  closeScreens('TabbyPayment')
}

async function handleSuccess({ TabbyRes, productId }: Extract<Params, { isActiveBid?: false }>) {
  const { paymentNumber, paymentId, orderId } = TabbyRes
  const paymentStatus = await acknowledge({ paymentNumber, paymentId })
  const status = resultOfPayment(paymentStatus, ['Completed', 'Authorised'])
  if (status === PAYMENT_STATUS.FAILED) navigate('OrderStatusScreen', { status })
  else navigate('OrderStatusScreen', { status, orderId, productId, isBidding: false })
}

async function handleSuccessBid(params: Extract<Params, { isActiveBid: true }>) {
  const { TabbyRes, productId, product, buyerId } = params
  const bid = await showBid({ ...TabbyRes, productId }, isPlaced)
  if (!bid || !product?.seller_id || !buyerId) return
  // Both hear of the bid, each on their own profile.
  setUserId(product.seller_id)
  trackEvent('Seller - Bid Placed', { 'Bid ID': bid.id, 'Product ID': productId })
  setUserLogout()
  setUserId(buyerId)
  trackEvent('Buyer - Successfully Placed Bid', { 'Seller ID': product.seller_id })
}
