import { sendWhatsApp } from '#/app/helpers/whatsApp'
import { FireBase_Analytics, MixpanelParams } from '#/constants/events'
import { PAYMENT_STATUS, PAYMENT_TYPE, TYPE_ITEM_HISTORY } from '#/constants/tables'
import { Images } from '#/design/images'
import { translate } from '#/i18n/translate'
import { finish, goBack } from '#/navigation/navigate'
import type { OrderStatusRouteParams } from '#/navigation/params'
import { mixpanel } from '#/platform/analytics'
import { logCustomEvent } from '#/platform/appAnalytics'
import { trackSuccessfulPayment } from '#/platform/attribution'
import { crash } from '#/platform/crash'

import { leaveProduct } from '../shared/pages'

const { SUCCESS, PENDING, BIDDING } = PAYMENT_STATUS

/** The picture and the texts of a result. A status that nobody knows is a failure. */
export function lookOf({ status, paymentType, isReservation, isGone, isBidRefused }: OrderStatusRouteParams) {
  if (status === SUCCESS)
    return {
      picture: Images.orderSuccess,
      title: translate(isReservation ? 'paymentSuccessForReservation' : 'paymentSuccess'),
      message: translate(isReservation ? 'yourReservationPlacedSuccess' : 'yourOrderPlacedSuccess'),
    }
  if (status === PENDING)
    return {
      picture: Images.orderPending,
      title: translate('paymentPending'),
      message: translate('yourPaymentUnderProcess'),
    }
  if (status === BIDDING)
    return {
      picture: Images.bidOnBid,
      title: translate('bidOnBidStatus'),
      message: translate('bidOnBidSummary'),
    }
  const reason = paymentType === PAYMENT_TYPE.MADA_PAY ? 'madapaymentfailedmsg' : 'yourCardWasDeclined'
  return {
    picture: Images.orderFailed,
    title: translate('paymentFailed'),
    message: translate(isGone ? 'paidForWhatIsGone' : isBidRefused ? 'bidNotPlaced' : reason),
  }
}

type Button = { testID: string; title: string; variant?: 'outline'; onPress: () => unknown }

/** The buyer's tab with the list that holds what was paid for. */
export const buyerTab = (open: 'bids' | 'purchases') =>
  ({ screen: 'MyProductsScreen', params: { screen: 'MyPurchases', params: { open } } }) as const

/** Where the buyer can go from here. The phone's back button does what the first one does. */
export function buttonsOf({
  status,
  orderId,
  productId = '',
  isBidding,
  isReservation,
  isGone,
}: OrderStatusRouteParams): Button[] {
  if (status === SUCCESS) {
    const onPress = () => {
      trackSuccessfulPayment()
      if (isReservation) return finish('MyReservations')
      const order = { orderId, type: TYPE_ITEM_HISTORY.BOUGHT_ITEM, productId, fromOrderPage: true }
      finish('MySalesScreen', { ...order, ...buyerTab('purchases') })
    }
    return [{ testID: 'btnDone', title: translate('doneText'), onPress }]
  }
  if (status === PENDING) {
    const onPress = () => {
      logCustomEvent(FireBase_Analytics.Purchase)
      track(MixpanelParams.Go_To_My_Orders_Payment_Success)
      if (isReservation) return finish('MyReservations')
      finish('MySalesScreen', { fromOrderStatus: true, ...buyerTab(isBidding ? 'bids' : 'purchases') })
    }
    return [{ testID: 'btnGoToMyOrders', title: translate('goToMyOrders'), onPress }]
  }
  if (status === BIDDING) {
    const onPress = () => {
      track(MixpanelParams.Go_To_My_Sales_Payment_Success)
      logCustomEvent(FireBase_Analytics.Purchase)
      finish('MySalesScreen', { fromMyVelmos: true, ...buyerTab('bids') })
    }
    const title = translate('CheckBidStatus')
    return [
      { testID: 'btnCheckBiddingStatus', title, variant: 'outline', onPress },
      { testID: 'btnDone', title: translate('doneText'), onPress },
    ]
  }
  return [
    isGone
      ? { testID: 'btnTryAnotherProduct', title: translate('ok'), onPress: () => leaveProduct(productId) }
      : {
          testID: 'btnTryAnotherPaymentMethod',
          title: translate('tryAnotherPaymentMethod'),
          onPress: () => goBack(),
        },
    { testID: 'btnContactUs', title: translate('contactUs'), variant: 'outline', onPress: contact },
  ]
}

function contact() {
  track(MixpanelParams.Contact_Us_Payment_Failed)
  return sendWhatsApp()
}

function track(event: string) {
  mixpanel.track(event)
  crash.log(event)
}
