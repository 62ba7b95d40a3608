import type { Filters, Id } from '#/data/records'

import type { ProductSearch } from '../search/queries'
import type { FilterBarProps } from './VelmoAttributesFilters'

type Options = {
  /** What the screen itself narrows the list to. Its user's choices come on top. */
  within: Filters
  /** Whose attributes can be filtered by. */
  attributesOf: { modelId?: Id | Id[]; categoryId?: Id; brandId?: Id }
  /** Whose conditions can be filtered by. */
  categoryId?: Id
  /** For the events that the filters send. */
  categoryName?: string
}

/** A list of products with a bar of filters above it: what is chosen, what is applied, and what is found. */
export function useListFilters(_: Options): ProductSearch & {
  isAttributesLoading: boolean
  filters: Filters
  /** For `<VelmoAttributesFilters {...filterBar} />`. */
  filterBar: FilterBarProps
} {
  return {
    products: [],
    totalProducts: 0,
    isLoading: false,
    onLoadMore() {},
    isAttributesLoading: false,
    filters: {},
    filterBar: {},
  }
}
