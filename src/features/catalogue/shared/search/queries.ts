import { completeCard } from '#/data/defaults'
import { usePagedQuery } from '#/data/paging'
import type { Filters, ProductCard, Search } from '#/data/records'
import type { ListFootProps } from '#/design/ListFoot'

import { multiSearch } from './client'
import { filterExpression } from './filterExpression'
import { useTypeSenseSearch } from './useTypeSenseSearch'

const HITS_PER_PAGE = 10

export type ProductSearch = {
  /** The products of all loaded pages. */
  products: ProductCard[]
  /** The total number of matches; 0 before the first response. */
  totalProducts: number
  /** The first page failed. */
  isLoadingError: boolean
  /** The first page is loading. */
  isLoading: boolean
  foot: ListFootProps
  /** Loads the next page, if there is one and none is loading. */
  onLoadMore: () => void
  /** Call it when a filter is chosen, to retry a list that failed. */
  onSelectedFilter: () => void
}

/** The products that match the filters, page by page. Changed filters start a new list. */
export function useProductsByModel({
  filters,
  hitsPerPage = HITS_PER_PAGE,
}: {
  filters: Filters
  hitsPerPage?: number
}) {
  const filter_by = filterExpression(filters)
  return useProductSearch({ q: '*', per_page: hitsPerPage, filter_by }, filter_by !== undefined)
}

/** The products that match a search text, page by page. An empty text matches nothing. */
export const useSearchQuery = ({ query = '' }: { query: string | undefined }) =>
  useProductSearch({ q: query, per_page: HITS_PER_PAGE }, query !== '')

type Query = Pick<Search, 'q' | 'filter_by'> & { per_page: number }

/** The key holds the whole search, so that a late response can't end up in another list. */
function useProductSearch(query: Query, enabled: boolean): ProductSearch {
  const collection = useTypeSenseSearch().productsIndexSettings
  const search: Search = { collection, preset: 'default-search', ...query }
  const { items, lastPage, refetch, ...list } = usePagedQuery({
    queryKey: ['ProductSearch', search],
    fetchPage: async (page, context) => {
      const [{ hits, found }] = await multiSearch<[ProductCard]>(context, { ...search, page })
      return { products: hits.map(({ document }) => completeCard(document)), found }
    },
    items: ({ products }) => products,
    keyOf: ({ productId }) => productId,
    hasNext: ({ found }, pages) => pages * query.per_page < found,
    enabled,
    options: { retry: false, gcTime: 0, staleTime: Infinity },
  })
  function readAgain() {
    if (list.isLoadingError) void refetch()
  }

  return {
    products: items ?? [],
    totalProducts: lastPage?.found ?? 0,
    isLoadingError: list.isLoadingError,
    isLoading: list.isLoading,
    foot: list.foot,
    onLoadMore: list.loadMore,
    onSelectedFilter: readAgain,
  }
}
