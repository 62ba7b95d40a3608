import { useQuery } from '@tanstack/react-query'
import { useEffect, useEffectEvent } from 'react'

import { useCurrencyCode } from '#/app/helpers/money'
import { MixpanelParams } from '#/constants/events'
import { PAYMENT_STATUS, PAYMENT_TYPE } from '#/constants/tables'
import { type ApiEnvelopeV1, getAPI, resultOf } from '#/data/http'
import type { Order } from '#/data/records'
import { store } from '#/data/store'
import { V1 } from '#/data/url'
import type { OrderStatusRouteParams } from '#/navigation/params'
import { mixpanel } from '#/platform/analytics'
import { trackFailedPayment, trackPendingPayment, trackRevenue } from '#/platform/attribution'
import { crash } from '#/platform/crash'
import { trackEvent } from '#/platform/engagement'
import { Satismeter } from '#/platform/survey'

import { checkoutProperties } from './checkoutProperties'

const { SUCCESS, PENDING, BIDDING, FAILED } = PAYMENT_STATUS

/** Tells the outside services how a payment ended, once. */
export function useResultEvents(result: OrderStatusRouteParams) {
  const { status, orderId, paymentType, isBidding } = result
  const currency = useCurrencyCode()
  const { data: order } = useQuery({
    queryKey: ['paidOrder', orderId],
    enabled: Boolean(orderId),
    staleTime: Infinity,
    queryFn: () =>
      resultOf(
        getAPI<ApiEnvelopeV1<{ OrderData: Order }>>(`${V1}order/detail/${encodeURIComponent(orderId ?? '')}`),
        ({ OrderData }) => OrderData,
      ),
  })

  useEffect(
    () => reportStatus({ status, orderId, paymentType, isBidding }),
    [status, orderId, paymentType, isBidding],
  )

  const reportOrder = useEffectEvent((paid: Order) => {
    trackEvent('Checkout Completed', checkoutProperties(paid, result))
    trackRevenue(orderId ?? '', paid.grand_total, currency)
  })
  useEffect(() => {
    if (order && status === SUCCESS) reportOrder(order)
  }, [order, status])
}

function reportStatus({ status, orderId, paymentType, isBidding }: OrderStatusRouteParams) {
  if (status === BIDDING) {
    crash.log(MixpanelParams.Place_Order_Bid)
    return
  }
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
  if (status === FAILED && paymentType !== PAYMENT_TYPE.MADA_PAY) trackFailedPayment()
}

function reportBuyer() {
  const { user } = store.getState().params
  if (!user) return
  // Whatever the server adds to the profile: nobody else learns of bank accounts and tokens.
  const { bankDetail, accessToken, refreshToken, token, ...profile } = user as typeof user &
    Record<string, unknown>
  Satismeter.hook(user._id, { name: user.name, mobileNumber: user.mobileNumber })
  mixpanel.track(MixpanelParams.ORDERS_SUCESS, profile)
  crash.log(`${MixpanelParams.ORDERS_SUCESS} data: ${JSON.stringify(profile)}`)
}
