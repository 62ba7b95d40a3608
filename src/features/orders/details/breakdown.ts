import { round2 } from '#/app/helpers/prices'
import { PAYMENT_TYPE } from '#/constants/tables'
import type { Order, OrderDetail } from '#/data/records'

export type Breakdown = {
  devicePrice: number
  serviceFee: number
  /** What the buyer paid, or the seller receives. */
  total: number
  discount: number
} & Partial<Record<'addOns' | 'shipping' | 'instalmentFee' | 'realEstateVat' | 'guarantee', number>>

type Terms = Pick<Order, 'shipping_charge' | 'billingSettings'>

/** What an order's price consists of, for one side of it. */
export function breakdownOf(detail: OrderDetail, order: Terms, isBuyer: boolean): Breakdown {
  const { original_break_down: price, totalDiscount: discount, grand_total: total } = detail
  const devicePrice = price.sell_price
  if (!isBuyer) return { devicePrice, serviceFee: detail.commission + detail.vat, discount, total }

  const { addOnsTotal = 0, addOnsVat = 0 } = detail.addOnsSummary ?? {}
  const { paymentCommissionWithVat, realEstateVat } = detail.commissionAnalysis
  const instalmentFee = detail.paymentType === PAYMENT_TYPE.TAMARA_PAY ? paymentCommissionWithVat : 0
  const rows = {
    devicePrice,
    addOns: addOnsTotal,
    shipping: order.shipping_charge,
    serviceFee: price.commission + price.vat + addOnsVat - instalmentFee,
    instalmentFee,
    realEstateVat,
  }
  // The server names no price for a longer guarantee: it is what the buyer paid beyond the rest.
  const rest = total + discount - Object.values(rows).reduce((sum, amount) => sum + amount, 0)
  const hasPaidGuarantee = order.billingSettings.extended_check_interval > 1
  return { ...rows, guarantee: hasPaidGuarantee ? round2(rest) : 0, discount, total }
}
