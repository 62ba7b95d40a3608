import { round2 } from '#/app/helpers/prices'
import { PAYMENT_TYPE } from '#/constants/tables'
import type { Order, OrderDetail } from '#/data/records'

export type Breakdown = {
  devicePrice?: number
  serviceFee: number
  /** What the buyer paid, or the seller receives. */
  total?: number
  discount: number
} & Partial<Record<'addOns' | 'shipping' | 'instalmentFee' | 'realEstateVat' | 'otherCosts', number>>

/** What an order's price consists of, for one side of it. */
export function breakdownOf(
  detail: OrderDetail,
  order: Pick<Order, 'shipping_charge'>,
  isBuyer: boolean,
): Breakdown {
  const { original_break_down: price, totalDiscount: discount, grand_total: total } = detail
  const devicePrice = price.sell_price
  if (!isBuyer) return { devicePrice, serviceFee: detail.commission + detail.vat, discount, total }

  const { addOnsTotal = 0, addOnsVat = 0 } = detail.addOnsSummary ?? {}
  const { paymentCommissionWithVat, realEstateVat } = detail.commissionAnalysis
  const instalmentFee = detail.paymentType === PAYMENT_TYPE.TAMARA_PAY ? paymentCommissionWithVat : 0
  const rows = {
    devicePrice,
    addOns: addOnsTotal,
    shipping: order.shipping_charge ?? 0,
    serviceFee: price.commission + price.vat + addOnsVat - instalmentFee,
    instalmentFee,
    realEstateVat,
  }
  // The price of a longer guarantee, for example, which the server doesn't name. Unknown without one of the others.
  const named = Object.values(rows).reduce<number>((sum, amount = NaN) => sum + amount, 0)
  const otherCosts = round2((total ?? NaN) + discount - named) || 0
  return { ...rows, otherCosts, discount, total }
}
