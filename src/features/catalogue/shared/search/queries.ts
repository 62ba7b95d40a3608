import { usePagedQuery } from '#/data/paging'
import type { Filters, Search, SearchHit } from '#/data/records'

import { multiSearch } from './client'
import { filterExpression } from './filterExpression'
import { useTypeSenseSearch } from './useTypeSenseSearch'

export const HITS_PER_PAGE = 10

export type ProductSearch = {
  /** Those of all pages read so far. */
  products: SearchHit[]
  /** How many there are in all; 0 before the first answer. */
  totalProducts: number
  /** The list could not be read at all. */
  isLoadingError: boolean
  /** The last page asked for did not come. */
  isError: boolean
  /** The first page is on its way. */
  isLoading: boolean
  /** A further page keeps the user waiting. */
  isLoadingMore: boolean
  /** Asks for the next page, if there is one and none is on its way. */
  onLoadMore: () => void
  /** To be called with each choice of a filter: a list whose reading failed is read again. */
  onSelectedFilter: () => void
}

/** The products that match the filters, page by page. Other filters start the list anew by themselves. */
export function useProductsByModel({
  filters,
  hitsPerPage = HITS_PER_PAGE,
  enabled = true,
}: {
  filters: Filters
  hitsPerPage?: number
  enabled?: boolean
}) {
  const filter_by = filterExpression(filters)
  return useProductSearch({ q: '*', per_page: hitsPerPage, filter_by }, enabled && filter_by !== undefined)
}

/** The products found for a typed text, page by page. An empty text finds nothing. */
export const useSearchQuery = ({ query = '' }: { query: string | undefined }) =>
  useProductSearch({ q: query, per_page: HITS_PER_PAGE }, query !== '')

type Query = Pick<Search, 'q' | 'filter_by'> & { per_page: number }

/** The key holds all that the engine is asked, so that no answer lands in a list of other products. */
function useProductSearch(query: Query, enabled: boolean): ProductSearch {
  const collection = useTypeSenseSearch().productsIndexSettings
  const search: Search = { collection, preset: 'default-search', ...query }
  const { items, lastPage, isError, refetch, ...list } = usePagedQuery({
    queryKey: ['ProductSearch', search],
    fetchPage: (page) => multiSearch<SearchHit>({ ...search, page }),
    items: ({ hits }) => hits?.map(({ document }) => document),
    hasNext: ({ found }, pages) => pages * query.per_page < found,
    enabled,
    options: { retry: false, gcTime: 0, staleTime: Infinity },
  })
  function readAgain() {
    if (isError) void refetch()
  }

  return {
    products: items ?? [],
    totalProducts: lastPage?.found ?? 0,
    isLoadingError: list.isLoadingError,
    isError,
    isLoading: list.isLoading,
    isLoadingMore: list.isLoadingMore,
    onLoadMore: list.loadMore,
    onSelectedFilter: readAgain,
  }
}
