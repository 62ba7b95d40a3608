import { openToast } from '#/design/toast'

type Field = [name: string, value: string, digits: number]

/** Names the first field that isn't filled in. */
function areComplete(fields: Field[]) {
  for (const [name, value, digits] of fields) {
    if (value.length >= digits) continue
    openToast(value ? `${name} should be ${digits} digits` : `Please enter the ${name}`, 'w')
    return false
  }
  return true
}

export const validateSTCPAY = (phone: string) => areComplete([['phone number', phone, 10]])

export const validatePaymentForm = (
  holderName: string,
  cardNumber: string,
  expiryMonth: string,
  expiryYear: string,
  cvv: string,
) =>
  areComplete([
    ['holder name', holderName, 1],
    ['card number', cardNumber, 16],
    ['expiry month', expiryMonth, 2],
    ['expiry year', expiryYear, 2],
    ['CVV', cvv, 3],
  ])
