import { createContext, use } from 'react'

import type { ProductCard } from '#/data/records'

/**
 * A long list lends a card to one product after the other. Its parts read the product from here, so that the
 * frame around them, which is the most of a card, is not drawn again.
 */
export const CardProduct = createContext<ProductCard | undefined>(undefined)

export function useCardProduct() {
  const product = use(CardProduct)
  if (!product) throw new Error('A part of a card stands outside of one.')
  return product
}
