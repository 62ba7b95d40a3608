import { PAYMENT_TYPE } from '#/constants/tables'

import { isCardRow } from './methods'

const { TABBY_PAY, TAMARA_PAY, TAMAM_PAY, APPLE_PAY } = PAYMENT_TYPE

type Purchase = {
  /** The selected row. */
  method: string
  isCardFilled: boolean
  nationalId: string | null
  /** The product takes bids, which aren't paid by card. */
  isActiveBid?: boolean
  /** Whether the provider takes this purchase. */
  tabby: boolean
  tamara: boolean
  applepay: boolean
}

/** Whether the buyer has chosen a way to pay and filled in what it needs. */
export function checkAllowCompleteOrder({ method, isCardFilled, nationalId, ...purchase }: Purchase) {
  if (isCardRow(method)) return isCardFilled && !purchase.isActiveBid
  if (method === TABBY_PAY) return purchase.tabby
  if (method === TAMARA_PAY) return purchase.tamara
  if (method === TAMAM_PAY) return Boolean(nationalId)
  return method === APPLE_PAY && purchase.applepay
}

/** The same for a seller's fee, which isn't paid in instalments. */
export const checkAllowListingFee = (method: string, isCardFilled: boolean) =>
  isCardRow(method) ? isCardFilled : method === APPLE_PAY
