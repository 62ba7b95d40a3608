import { type ApiEnvelopeV2, getAPI, resultOf } from './http'
import type { SoldOrder } from './records'
import { V2 } from './url'

/** A list without an order may be missing. */
type MySales = {
  needActionOrder?: SoldOrder[]
  previousSales?: SoldOrder[]
  refundedSales?: SoldOrder[]
}

export const readMySales = () =>
  resultOf(getAPI<ApiEnvelopeV2<MySales>>(`${V2}product/my-sales`), ({ responseData }) => responseData)
