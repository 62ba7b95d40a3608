import type { Filters, SearchHit } from '#/data/records'

export const HITS_PER_PAGE = 10

export type ProductSearch = {
  /** Those of all pages read so far. */
  products: SearchHit[]
  /** How many there are in all; 0 before the first answer. */
  totalProducts: number
  /** A page is on its way. */
  isLoading: boolean
  /** Asks for the next page, if there is one and none is on its way. */
  onLoadMore: () => void
}

/** The products that match the filters, page by page. Other filters start the list anew by themselves. */
export function useProductsByModel(_: { filters: Filters; hitsPerPage?: number }): ProductSearch {
  return { products: [], totalProducts: 0, isLoading: false, onLoadMore() {} }
}

/** The products found for a typed text, page by page. An empty text finds nothing. */
export function useSearchQuery(_: { query: string | undefined }): ProductSearch {
  return { products: [], totalProducts: 0, isLoading: false, onLoadMore() {} }
}
