import type { Product } from '#/data/records'

/** Whether a product can't be shown because it is sold, deleted, expired or unknown. */
export function isUnavailable(product: Pick<Product, 'sell_status' | 'expiryDate'> | undefined) {
  if (product?.sell_status !== 'Available') return true
  return !!product.expiryDate && Date.parse(product.expiryDate) < Date.now()
}
