import { completeOrder } from '#/data/defaults'
import { type ApiEnvelopeV1, getAPI, resultOf } from '#/data/http'
import type { Id, Order } from '#/data/records'
import { V1 } from '#/data/url'

export const readOrder = (orderId: Id) =>
  resultOf(
    getAPI<ApiEnvelopeV1<{ OrderData: Order }>>(`${V1}order/detail/${encodeURIComponent(orderId)}`),
    ({ OrderData }) => OrderData && completeOrder(OrderData),
  )
