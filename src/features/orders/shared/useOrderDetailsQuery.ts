import { useQuery } from '@tanstack/react-query'

import { TYPE_ITEM_HISTORY } from '#/constants/tables'
import { type ApiEnvelopeV2, getAPI, resultOf } from '#/data/http'
import type { Id, OrderDetail, OrderStatus } from '#/data/records'
import { V2 } from '#/data/url'

type Order = { orderId: Id; type: 'bought' | 'sold' }

const read = <Result>(path: string) =>
  resultOf(getAPI<ApiEnvelopeV2<Result>>(V2 + path), ({ responseData }) => responseData)

/** An order as one side of it sees the money, with its invoices. */
export function useOrderDetail({ orderId, type }: Order) {
  const side = type === TYPE_ITEM_HISTORY.BOUGHT_ITEM ? 'buyer' : 'seller'
  return useQuery({
    queryKey: ['Order Details', orderId, side],
    queryFn: () => read<OrderDetail>(`order/detail/${encodeURIComponent(orderId)}?type=${side}`),
    enabled: Boolean(orderId && type),
  })
}

/** The same, and the order's current status. */
export function useOrderDetailsQuery({ orderId, type }: Order) {
  const details = useOrderDetail({ orderId, type })
  const status = useQuery({
    queryKey: ['Order Status', orderId],
    queryFn: () => read<{ name: OrderStatus }>(`dm-orders/status/${encodeURIComponent(orderId)}`),
    enabled: Boolean(orderId),
  })
  return {
    orderDetails: details.data,
    isOrderDetailsLoading: details.isLoading,
    /** No answer came, and nothing is shown from before. */
    isOrderDetailsMissing: details.isLoadingError,
    refetchOrderDetails: details.refetch,
    ordersStausData: status.data,
    isOrdersStausLoading: status.isLoading,
    orderStatus: status.data?.name,
    refetchOrderStatus: status.refetch,
  }
}
