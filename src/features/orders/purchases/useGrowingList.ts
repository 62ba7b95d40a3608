import { type InfiniteData, type QueryKey, useInfiniteQuery, useQueryClient } from '@tanstack/react-query'

type Options<Item> = {
  queryKey: QueryKey
  /** Reads the page, or as many items, as the number says. */
  read: (number: number) => Promise<Item[]>
  first: number
  next: (items: Item[], number: number) => number
  /** Each answer is the whole list so far, and replaces the last one. */
  isWhole?: boolean
  enabled: boolean
}

/** A list that is read further at its end, and that can start again without losing what it holds. */
export function useGrowingList<Item>({ queryKey, read, next, first, isWhole, enabled }: Options<Item>) {
  const queries = useQueryClient()
  const { data, ...query } = useInfiniteQuery({
    queryKey,
    queryFn: ({ pageParam }) => read(pageParam),
    initialPageParam: first,
    getNextPageParam: (items, _pages, number) => next(items, number),
    maxPages: isWhole ? 1 : undefined,
    enabled,
  })

  async function restart(from = first) {
    const held = queries.getQueryData<InfiniteData<Item[], number>>(queryKey)
    const keep = (list: typeof held) =>
      queries.setQueryData(queryKey, list, { updatedAt: query.dataUpdatedAt })
    if (held) keep({ pages: held.pages.slice(0, 1), pageParams: [from] })
    const { isError } = await query.refetch()
    if (held && isError) keep(held)
  }

  return {
    items: data?.pages.flat(),
    /** When the server last answered, or last failed to. */
    answeredAt: Math.max(query.dataUpdatedAt, query.errorUpdatedAt),
    /** No answer came, and nothing is shown from before. */
    isMissing: query.isLoadingError,
    isLoadingMore: query.isFetchingNextPage,
    /** A list can report its end again while more is on its way. */
    loadMore: () => query.fetchNextPage({ cancelRefetch: false }),
    restart,
  }
}

export type GrowingList<Item> = ReturnType<typeof useGrowingList<Item>>
