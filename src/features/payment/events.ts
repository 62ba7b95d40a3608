import { round2 } from '#/app/helpers/prices'
import { MixpanelParams, WEB_ENGAGE_EVENTS } from '#/constants/events'
import { PAYMENT_TYPE } from '#/constants/tables'
import { store } from '#/data/store'
import type { PaymentParams } from '#/navigation/params'
import { mixpanel } from '#/platform/analytics'
import { crash } from '#/platform/crash'
import { trackEvent } from '#/platform/engagement'

/** The buyer pays this way. `type` names the card's brand where `method` is the row for cards. */
export function trackSelectedPayment(type: string, method = type) {
  trackEvent(WEB_ENGAGE_EVENTS.SELECTED_PAYMENT, { Payment_Type: type })
  mixpanel.track(MixpanelParams.Selected_Paymet, { Payment_Type: type })
  crash.log(`${MixpanelParams.Selected_Paymet} data: ${JSON.stringify({ Payment_Type: method })}`)
}

/** The buyer goes on to pay an order, a bid or a fee. `total` is the sum that the screen shows. */
export function trackPlacedOrder(method: string, { product, ...params }: PaymentParams, total: number) {
  const sum =
    method === PAYMENT_TYPE.TABBY_PAY
      ? params.tabbyPrice
      : params.actionType === 'sell'
        ? params.productAmout
        : total
  mixpanel.track(MixpanelParams.Buyer_Place_Order, {
    productId: product._id,
    totalValue: round2(sum ?? 0),
    paymentMethod: method,
    sellerName: product.seller_name,
    deliveryCity: store.getState().params.address?.responseData.at(-1)?.city,
  })
}

/** The buyer goes on to pay a bid. */
export function trackPlacedBid(method: string, product: PaymentParams['product'], amount: number) {
  trackEvent(WEB_ENGAGE_EVENTS.BUYER_PLACED_BID, {
    'payment method used': method,
    'Product ID': product._id,
    'Seller ID': product.seller_id,
    'Buyer Id': store.getState().params.user?._id,
    'Bid Amount': amount,
    'Payment Status': 'Pending',
  })
}
