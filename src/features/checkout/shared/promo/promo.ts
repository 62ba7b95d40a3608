import type { Promo } from '#/data/records'

/** Whether a code holds for a payment option; without one, whether it holds for any. */
export function canPromoBeApplied(
  promo: Pick<Promo, 'availablePayments'> | null | undefined,
  paymentProvider?: string,
  paymentProviderType?: string,
) {
  const payments = promo?.availablePayments ?? []
  if (!paymentProvider || !paymentProviderType) return payments.length > 0
  return payments.some(
    (payment) =>
      payment.paymentProvider === paymentProvider && payment.paymentProviderType === paymentProviderType,
  )
}
