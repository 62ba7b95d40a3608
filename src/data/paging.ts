import { useInfiniteQuery, type QueryKey } from '@tanstack/react-query'
import { useState } from 'react'

import type { retryRead } from './http'

type Paged<Page, Item> = {
  /** Holds every input of the query. */
  queryKey: QueryKey
  /** Pages count from 1. A query that reads the signal is cancelled once no screen shows it. */
  fetchPage: (page: number, context: { signal: AbortSignal }) => Promise<Page>
  items: (page: Page) => Item[] | undefined
  keyOf: (item: Item) => string
  hasNext: (page: Page, number: number) => boolean | undefined
  enabled?: boolean
  /** How the query differs from the others: whether it is repeated, and how long it is kept. */
  options?: { retry?: boolean | typeof retryRead; gcTime?: number; staleTime?: number; maxPages?: number }
}

/** A further page that comes within this time is not announced: that would draw the screen twice for nothing. */
const PATIENCE = 300

/** A list that the server gives page by page, as one list of all pages fetched so far. */
export function usePagedQuery<Page, Item>({
  queryKey,
  fetchPage,
  items,
  keyOf,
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
  const { data, hasNextPage, fetchNextPage, isFetchNextPageError } = query
  const fetched = data?.pages.flatMap((page) => items(page) ?? [])
  const [isLoadingMore, setLoadingMore] = useState(false)

  async function fetchMore() {
    const timer = setTimeout(() => setLoadingMore(true), PATIENCE)
    await fetchNextPage({ cancelRefetch: false })
    clearTimeout(timer)
    setLoadingMore(false)
  }

  return {
    items: fetched && withoutRepeats(fetched, keyOf),
    keyOf,
    firstPage: data?.pages[0],
    lastPage: data?.pages.at(-1),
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

export type PagedList<Item> = Pick<
  ReturnType<typeof usePagedQuery<unknown, Item>>,
  'items' | 'keyOf' | 'foot' | 'isLoadingError' | 'loadMore' | 'refetch'
>

/** What comes in at the start of a list moves an item on to the next page, which then repeats it. */
const withoutRepeats = <Item>(items: Item[], keyOf: (item: Item) => string) => [
  ...new Map(items.map((item) => [keyOf(item) || item, item])).values(),
]
