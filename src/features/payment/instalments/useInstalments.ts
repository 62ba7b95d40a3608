import { PAYMENT_TYPE } from '#/constants/tables'
import { useIsInFront } from '#/navigation/useIsInFront'

import type { Payable } from '../cards/purchase'
import { trackSelectedPayment } from '../events'
import { type Opening, prepareTabby, prepareTamam, prepareTamara, showIssue } from './preparations'
import { closeLenderPages } from '../shared/lenderPages'

/** Has the marketplace prepare a checkout of an instalment provider, and opens its page. */
export function useInstalments(payable: Payable, nationalId: string) {
  const isInFront = useIsInFront()

  async function prepare(preparation: Promise<Opening>) {
    const open = await preparation.catch(showIssue)
    // No page opens for a buyer who has left meanwhile.
    if (!open || !isInFront()) return
    // One that a link has covered would hear the same return link, or be taken for this one.
    closeLenderPages()
    open()
  }

  return {
    onCheckOutWithTabby() {
      trackSelectedPayment(PAYMENT_TYPE.TABBY_PAY)
      return prepare(prepareTabby(payable))
    },
    onCheckOutWithTamara() {
      trackSelectedPayment(PAYMENT_TYPE.TAMARA_PAY)
      return prepare(prepareTamara(payable))
    },
    onCheckOutWithTamam: () => prepare(prepareTamam(payable, nationalId)),
  }
}
