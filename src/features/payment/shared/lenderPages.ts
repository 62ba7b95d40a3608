import type { Id } from '#/data/records'
import { closeWhere } from '#/navigation/navigate'

export const LENDERS = ['TabbyPayment', 'TamaraPayment', 'TamamPayment']

/** Closes the open pages of lenders: those for one product, or all. */
export const closeLenderPages = (productId?: Id) =>
  closeWhere(
    ({ name, params }) =>
      LENDERS.includes(name) && (!productId || (params as { productId: Id }).productId === productId),
  )
