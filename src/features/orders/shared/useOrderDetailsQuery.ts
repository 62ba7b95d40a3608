import { useQuery } from '@tanstack/react-query'

import { TYPE_ITEM_HISTORY } from '#/constants/tables'
import { value } from '#/data/complete'
import { completeOrderDetail } from '#/data/defaults'
import { type ApiEnvelopeV2, getAPI, resultOf } from '#/data/http'
import type { Id, OrderDetail, OrderStatus } from '#/data/records'
import { V2 } from '#/data/url'
import { useIsOnScreen } from '#/navigation/useIsOnScreen'

type Order = { orderId: Id; type: 'bought' | 'sold' }

/** An order as one side of it sees the money, with its invoices. */
export function useOrderDetail({ orderId, type }: Order) {
  const side = type === TYPE_ITEM_HISTORY.BOUGHT_ITEM ? 'buyer' : 'seller'
  return useQuery({
    queryKey: ['Order Details', orderId, side],
    queryFn: () =>
      resultOf(
        getAPI<ApiEnvelopeV2<OrderDetail>>(`${V2}order/detail/${encodeURIComponent(orderId)}?type=${side}`),
        ({ responseData }) => responseData && completeOrderDetail(responseData),
      ),
    enabled: Boolean(orderId && type),
  })
}

/** Empty for an order without one. */
export const readOrderStatus = (orderId: Id) =>
  resultOf(
    getAPI<ApiEnvelopeV2<{ name: OrderStatus }>>(`${V2}dm-orders/status/${encodeURIComponent(orderId)}`),
    ({ responseData }) => value<OrderStatus | ''>('')(responseData?.name),
  )

/** Enabled on focus, since the other side, the courier and the marketplace move an order on meanwhile. */
export function useOrderStatus(orderId: Id) {
  const isOnScreen = useIsOnScreen()
  return useQuery({
    queryKey: ['Order Status', orderId],
    queryFn: () => readOrderStatus(orderId),
    enabled: isOnScreen && Boolean(orderId),
  })
}

/** Both of them. */
export function useOrderDetailsQuery(order: Order) {
  const details = useOrderDetail(order)
  const status = useOrderStatus(order.orderId)
  return {
    orderDetails: details.data,
    isOrderDetailsLoading: details.isLoading,
    orderStatus: status.data,
    /** No answer came to one of them, and nothing is shown from before. */
    isMissing: details.isLoadingError || status.isLoadingError,
    refetch() {
      void details.refetch()
      void status.refetch()
    },
  }
}
