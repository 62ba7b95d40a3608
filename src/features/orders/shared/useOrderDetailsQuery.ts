import { useQuery } from '@tanstack/react-query'

import { TYPE_ITEM_HISTORY } from '#/constants/tables'
import { type ApiEnvelopeV2, getAPI, resultOf } from '#/data/http'
import type { Id, OrderDetail, OrderStatus } from '#/data/records'
import { V2 } from '#/data/url'

type Order = { orderId: Id; type: 'bought' | 'sold' }

const read = <Result>(path: string) =>
  resultOf(getAPI<ApiEnvelopeV2<Result>>(V2 + path), ({ responseData }) => responseData)

/** An order as one side of it sees the money, and its current status. */
export function useOrderDetailsQuery({ orderId, type }: Order) {
  const side = type === TYPE_ITEM_HISTORY.BOUGHT_ITEM ? 'buyer' : 'seller'
  const id = encodeURIComponent(orderId)
  const status = useQuery({
    queryKey: ['Order Status', orderId],
    queryFn: () => read<{ name: OrderStatus }>(`dm-orders/status/${id}`),
    enabled: Boolean(orderId),
  })
  const details = useQuery({
    queryKey: ['Order Details', orderId, side],
    queryFn: () => read<OrderDetail>(`order/detail/${id}?type=${side}`),
    enabled: Boolean(orderId && type),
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
  }
}
