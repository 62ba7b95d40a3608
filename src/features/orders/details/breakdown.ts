import { PAYMENT_TYPE } from '#/constants/tables'
import type { OrderDetail } from '#/data/records'

/** What an order's price consists of, for one side of it. Fees of 0 that nobody needs to read are left out. */
export function breakdownOf(detail: OrderDetail, isBuyer: boolean) {
  const { original_break_down: price, addOnsSummary, commissionAnalysis, paymentType } = detail
  const { nonPaymentCommissionWithVat = 0, paymentCommissionWithVat = 0 } = commissionAnalysis ?? {}
  const isTamara = paymentType === PAYMENT_TYPE.TAMARA_PAY
  const isInInstalments = isTamara || paymentType === PAYMENT_TYPE.TABBY_PAY

  function serviceFee() {
    if (!isBuyer) return detail.commission + (detail.vat ?? 0)
    if (isInInstalments) return nonPaymentCommissionWithVat + (addOnsSummary?.addOnsVat ?? 0)
    return price && price.commission + (price.vat ?? 0)
  }

  return {
    devicePrice: price?.sell_price,
    addOns: addOnsSummary?.addOnsTotal || undefined,
    serviceFee: serviceFee(),
    instalmentFee: isTamara && paymentCommissionWithVat > 0 ? paymentCommissionWithVat : undefined,
    discount: detail.totalDiscount || undefined,
    total: detail.grand_total,
  }
}
