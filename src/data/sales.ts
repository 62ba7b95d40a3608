import { queryOptions } from '@tanstack/react-query'

import { list, record } from './complete'
import { completeSoldOrder, completeTradeIn } from './defaults'
import { type ApiEnvelopeV2, getAPI, resultOf } from './http'
import type { Id, SoldOrder, TradeIn } from './records'
import { V2 } from './url'

type MySales = Record<'needActionOrder' | 'previousSales' | 'refundedSales', SoldOrder[]>

const soldOrders = list(completeSoldOrder)
const completeSales = record<MySales>({
  needActionOrder: soldOrders,
  previousSales: soldOrders,
  refundedSales: soldOrders,
})

/** The status that the app gives a device handed in at the office, beside those of the orders. */
export const TRADE_IN = 'trade-in'

export const readTradeIns = () =>
  resultOf(
    getAPI<ApiEnvelopeV2<{ items: TradeIn[] }>>(`${V2}tradein/my-trade-ins?offset=0&limit=100`),
    ({ responseData }) => list(completeTradeIn)(responseData?.items),
  )

export const readMySales = () =>
  resultOf(getAPI<ApiEnvelopeV2<MySales>>(`${V2}product/my-sales`), ({ responseData }) =>
    completeSales(responseData),
  )

export const salesQuery = (userId: Id | undefined) =>
  queryOptions({ queryKey: ['SoldOrders', userId], queryFn: readMySales })
