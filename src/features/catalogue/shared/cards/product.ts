import { createContext, use } from 'react'

import type { ProductCard } from '#/data/records'

/**
 * Long lists recycle their cards. The content of a card reads its product from this context, so that a recycled card
 * doesn't render its frame again.
 */
export const CardProduct = createContext<ProductCard | undefined>(undefined)

export function useCardProduct() {
  const product = use(CardProduct)
  if (!product) throw new Error('useCardProduct was called outside of a product card.')
  return product
}
