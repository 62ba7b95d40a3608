import { PAYMENT_TYPE } from '#/constants/tables'
import type { Id } from '#/data/records'
import { closeWhere } from '#/navigation/navigate'

import type { Payable } from '../cards/purchase'
import { trackSelectedPayment } from '../events'
import { type LenderCheckout, prepareTabby, prepareTamam, prepareTamara } from './preparations'
import { isLender } from '../shared/lenders'
import { useConfirmedCheckout } from '../shared/useConfirmedCheckout'

/** Has the marketplace prepare a checkout of an instalment provider, and opens its page. */
export function useInstalments(payable: Payable, nationalId: string) {
  const confirmed = useConfirmedCheckout(payable.confirm)

  async function openPage(preparation: Promise<LenderCheckout>) {
    const checkout = await confirmed(preparation)
    if (!checkout) return
    // One for the same product, which a link has covered, could be paid as well.
    closeWhere(
      ({ name, params }) =>
        isLender(name) && (params as { productId?: Id }).productId === checkout.thing.productId,
    )
    checkout.open()
  }

  return {
    onCheckOutWithTabby() {
      trackSelectedPayment(PAYMENT_TYPE.TABBY_PAY)
      return openPage(prepareTabby(payable))
    },
    onCheckOutWithTamara() {
      trackSelectedPayment(PAYMENT_TYPE.TAMARA_PAY)
      return openPage(prepareTamara(payable))
    },
    onCheckOutWithTamam: () => openPage(prepareTamam(payable, nationalId)),
  }
}
