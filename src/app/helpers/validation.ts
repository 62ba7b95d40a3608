import { openToast } from '#/design/toast'
import { translate } from '#/i18n/translate'

type Name = 'holderName' | 'cardNumber' | 'expiryMonth' | 'expiryYear' | 'cvv' | 'phoneNumber'
type Field = [name: Name, value: string, digits: number]

/** Names the first field that isn't filled in. */
export function areComplete(fields: Field[]) {
  for (const [field, value, digits] of fields) {
    if (value.length >= digits) continue
    const name = translate(`paymentForm.${field}`)
    const problem = value
      ? translate('paymentForm.short', { name, digits })
      : translate('paymentForm.missing', { name })
    openToast(problem, 'w')
    return false
  }
  return true
}

export const validatePaymentForm = (
  holderName: string,
  cardNumber: string,
  expiryMonth: string,
  expiryYear: string,
  cvv: string,
) =>
  areComplete([
    ['holderName', holderName, 1],
    ['cardNumber', cardNumber, 16],
    ['expiryMonth', expiryMonth, 2],
    ['expiryYear', expiryYear, 2],
    ['cvv', cvv, 3],
  ])
