import { useInfiniteQuery, type QueryKey } from '@tanstack/react-query'

type Paged<Page, Item> = {
  /** Holds every input of the query. */
  queryKey: QueryKey
  /** Pages count from 1. */
  fetchPage: (page: number) => Promise<Page>
  items: (page: Page) => Item[] | undefined
  hasNext: (page: Page, number: number) => boolean | undefined
  enabled?: boolean
}

/** A list that the server gives page by page, as one list of all pages fetched so far. */
export function usePagedQuery<Page, Item>({
  queryKey,
  fetchPage,
  items,
  hasNext,
  enabled,
}: Paged<Page, Item>) {
  const query = useInfiniteQuery({
    queryKey,
    queryFn: ({ pageParam }) => fetchPage(pageParam),
    initialPageParam: 1,
    getNextPageParam: (page, _, number) => (hasNext(page, number) ? number + 1 : undefined),
    enabled,
  })
  const { hasNextPage, isFetchingNextPage, fetchNextPage } = query

  return {
    items: query.data?.pages.flatMap((page) => items(page) ?? []),
    isLoading: query.isLoading,
    isFetching: query.isFetching,
    isFetchingNextPage,
    isError: query.isError,
    loadMore: () => {
      if (hasNextPage && !isFetchingNextPage) void fetchNextPage()
    },
    refetch: query.refetch,
  }
}
