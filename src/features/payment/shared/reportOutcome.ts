import { readCurrencyCode } from '#/app/helpers/money'
import { MixpanelParams } from '#/constants/events'
import { PAYMENT_STATUS, PAYMENT_TYPE } from '#/constants/tables'
import { repeated } from '#/data/http'
import type { OpenPayment } from '#/data/paymentState'
import { store } from '#/data/store'
import { knownUser } from '#/data/storedUser'
import { readOrder } from '#/features/orders/shared/readOrder'
import type { OrderStatusRouteParams } from '#/navigation/params'
import { mixpanel } from '#/platform/analytics'
import { trackFailedPayment, trackPendingPayment, trackRevenue } from '#/platform/attribution'
import { crash } from '#/platform/crash'
import { setUserId, setUserLogout, trackEvent } from '#/platform/engagement'
import { Satismeter } from '#/platform/survey'

import type { Answer } from './askMarketplace'
import { checkoutProperties } from './checkoutProperties'
import { pageOf } from './tellOutcome'

const { SUCCESS, PENDING } = PAYMENT_STATUS

/** Tells the outside services how a payment stands, wherever its buyer is. To be called once for each news. */
export function reportOutcome(payment: OpenPayment, answer: Answer) {
  const [name, result] = pageOf(payment, answer)
  if (name === 'OrderStatusScreen') {
    reportStatus(result)
    if (result.status === SUCCESS) void reportOrder(result).catch(crash.recordError)
  } else if (payment.kind === 'bid') reportBid(payment)
  // The marketplace has no word for a fee that is pending.
  else if (answer.status !== 'pending') mixpanel.track(MixpanelParams.Listing_fee_payment, result)
}

async function reportOrder(result: OrderStatusRouteParams) {
  const { orderId = '' } = result
  const order = await repeated(() => readOrder(orderId))
  trackEvent('Checkout Completed', checkoutProperties(order, result))
  trackRevenue(orderId, order.grand_total, await readCurrencyCode())
}

/** Of a bid by Tabby both sides hear, each on their own profile. */
function reportBid({ bidId, productId, lender, sellerId, ownerId }: OpenPayment & { kind: 'bid' }) {
  crash.log(MixpanelParams.Place_Order_Bid)
  if (lender !== 'TABBY' || !sellerId) return
  setUserId(sellerId)
  trackEvent('Seller - Bid Placed', { 'Bid ID': bidId, 'Product ID': productId })
  setUserLogout()
  setUserId(ownerId)
  trackEvent('Buyer - Successfully Placed Bid', { 'Seller ID': sellerId })
}

function reportStatus({ status, orderId, paymentType, isBidding }: OrderStatusRouteParams) {
  crash.log(MixpanelParams.Place_Order)
  const isPending = status === PENDING
  if (status === SUCCESS || isPending) {
    const result = { PaymentSuccessful: true, Pending: isPending, OrderID: orderId }
    mixpanel.track(MixpanelParams.Place_Order, result)
    reportBuyer()
    if (isPending) trackPendingPayment()
    return
  }
  if (!isBidding) mixpanel.track(MixpanelParams.Place_Order, { PaymentSuccessful: false, OrderID: orderId })
  if (paymentType !== PAYMENT_TYPE.MADA_PAY) trackFailedPayment()
}

function reportBuyer() {
  // News of a payment may come as the app starts, before the profile has been read.
  const user = store.getState().params.user ?? knownUser()
  if (!user) return
  // Whatever the server adds to the profile: nobody else learns of bank accounts and tokens.
  const { bankDetail, accessToken, refreshToken, token, ...profile } = user as typeof user &
    Record<string, unknown>
  Satismeter.hook(user._id, { name: user.name, mobileNumber: user.mobileNumber })
  mixpanel.track(MixpanelParams.ORDERS_SUCESS, profile)
  crash.log(`${MixpanelParams.ORDERS_SUCESS} data: ${JSON.stringify(profile)}`)
}
