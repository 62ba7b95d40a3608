import { useInfiniteQuery, type QueryKey } from '@tanstack/react-query'
import { useState } from 'react'

import type { retryRead } from './http'

type Paged<Page, Item> = {
  /** Holds every input of the query. */
  queryKey: QueryKey
  /** Pages count from 1. A query that reads the signal is cancelled once no screen shows it. */
  fetchPage: (page: number, context: { signal: AbortSignal }) => Promise<Page>
  items: (page: Page) => Item[] | undefined
  hasNext: (page: Page, number: number) => boolean | undefined
  enabled?: boolean
  /** How the query differs from the others: whether it is repeated, and how long it is kept. */
  options?: { retry?: boolean | typeof retryRead; gcTime?: number; staleTime?: number }
}

/** A further page that comes within this time is not announced: that would draw the screen twice for nothing. */
const PATIENCE = 300

/** A list that the server gives page by page, as one list of all pages fetched so far. */
export function usePagedQuery<Page, Item>({
  queryKey,
  fetchPage,
  items,
  hasNext,
  enabled,
  options,
}: Paged<Page, Item>) {
  const query = useInfiniteQuery({
    queryKey,
    queryFn: (context) => fetchPage(context.pageParam, context),
    initialPageParam: 1,
    getNextPageParam: (page, _, number) => (hasNext(page, number) ? number + 1 : undefined),
    enabled,
    ...options,
  })
  const { hasNextPage, fetchNextPage, isFetchNextPageError } = query
  const [isLoadingMore, setLoadingMore] = useState(false)

  async function fetchMore() {
    const timer = setTimeout(() => setLoadingMore(true), PATIENCE)
    await fetchNextPage({ cancelRefetch: false })
    clearTimeout(timer)
    setLoadingMore(false)
  }

  return {
    items: query.data?.pages.flatMap((page) => items(page) ?? []),
    firstPage: query.data?.pages[0],
    lastPage: query.data?.pages.at(-1),
    isLoading: query.isLoading,
    /** A further page keeps the user waiting. */
    isLoadingMore,
    /** For `ListFoot`. */
    foot: { isLoading: isLoadingMore, onTryAgain: isFetchNextPageError ? fetchMore : undefined },
    /** Not even the first page could be read. */
    isLoadingError: query.isLoadingError,
    /** Joins a fetch that is under way, so that no page is asked for twice. The user repeats one that failed. */
    loadMore: () => {
      if (hasNextPage && !isFetchNextPageError) void fetchMore()
    },
    refetch: query.refetch,
  }
}
