import { PAYMENT_STATUS } from '#/constants/tables'
import type { Id } from '#/data/records'
import { closeWhere } from '#/navigation/navigate'

import { LENDERS } from './lenders'

const { SUCCESS, BIDDING } = PAYMENT_STATUS

/** The pages that lead to a payment, or take it. */
export const PAYING = ['OrderSummary', 'Payment', ...LENDERS]
/** All pages that are about buying one product. */
export const BUYING = [
  'ProductDetailsScreen',
  'ProductDetailsWrapper',
  ...PAYING,
  'OrderStatusScreen',
  'BidStatusScreen',
  'SellerPaymentStatus',
]

type Page = { params?: object }

/** The product that a page shows. */
export function productOf({ params }: Page) {
  const { product, productId, id } = (params ?? {}) as { product?: { _id?: Id }; productId?: Id; id?: Id }
  return product?._id ?? productId ?? id
}

/** Whether a page thanks for a payment. */
export const isThanks = ({ params }: Page) =>
  [SUCCESS, BIDDING].some((status) => status === (params as { status?: string } | undefined)?.status)

/** Leaves a product that can't be had any more: what its pages lead to would be refused. */
export const leaveProduct = (productId: Id) =>
  closeWhere((route) => BUYING.includes(route.name) && productOf(route) === productId)
