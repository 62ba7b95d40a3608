import { queryOptions } from '@tanstack/react-query'

import { type ApiEnvelopeV2, getAPI, resultOf } from './http'
import type { Id, SoldOrder, TradeIn } from './records'
import { V2 } from './url'

/** A list without an order may be missing. */
type MySales = {
  needActionOrder?: SoldOrder[]
  previousSales?: SoldOrder[]
  refundedSales?: SoldOrder[]
}

/** The status that the app gives a device handed in at the office, beside those of the orders. */
export const TRADE_IN = 'trade-in'

export const readTradeIns = () =>
  resultOf(
    getAPI<ApiEnvelopeV2<{ items: TradeIn[] }>>(`${V2}tradein/my-trade-ins?offset=0&limit=100`),
    ({ responseData }) => responseData?.items,
  )

export const readMySales = () =>
  resultOf(getAPI<ApiEnvelopeV2<MySales>>(`${V2}product/my-sales`), ({ responseData }) => responseData)

export const salesQuery = (userId: Id | undefined) =>
  queryOptions({ queryKey: ['SoldOrders', userId], queryFn: readMySales })
