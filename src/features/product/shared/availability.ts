import type { Product } from '#/data/records'

/** Whether a product can no longer be shown: it is sold, deleted or expired, or there is no record of it. */
export function isUnavailable(product: Pick<Product, 'sell_status' | 'expiryDate'> | undefined) {
  if (product?.sell_status !== 'Available') return true
  return !!product.expiryDate && Date.parse(product.expiryDate) < Date.now()
}
