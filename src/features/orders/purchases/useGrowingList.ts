import { type QueryKey, useInfiniteQuery } from '@tanstack/react-query'

type Options<Item> = {
  queryKey: QueryKey
  keyOf: (item: Item) => string
  /** Reads the page, or as many items, as the number says. */
  read: (number: number) => Promise<Item[]>
  first: number
  /** Undefined at the end of the list. */
  next: (items: Item[], number: number) => number | undefined
  /** Each answer is the whole list so far, and replaces the last one. */
  isWhole?: boolean
  enabled: boolean
}

/** A list that is read further at its end. Reading it again keeps what is shown until the answer. */
export function useGrowingList<Item>({
  queryKey,
  keyOf,
  read,
  next,
  first,
  isWhole,
  enabled,
}: Options<Item>) {
  const { data, ...query } = useInfiniteQuery({
    queryKey,
    queryFn: ({ pageParam }) => read(pageParam),
    initialPageParam: first,
    getNextPageParam: (items, _pages, number) => next(items, number),
    maxPages: isWhole ? 1 : undefined,
    enabled,
  })
  return {
    keyOf,
    // What comes in at the start of the list moves an item on to the next page, which then repeats it.
    items: data && [...new Map(data.pages.flat().map((item) => [keyOf(item) || item, item])).values()],
    /** No answer came, and nothing is shown from before. */
    isMissing: query.isLoadingError,
    /** For `ListFoot`. */
    foot: {
      isLoading: query.isFetchingNextPage,
      onTryAgain: query.isFetchNextPageError ? () => query.fetchNextPage() : undefined,
    },
    /** A list can report its end again while more is on its way. The user repeats what failed. */
    loadMore: () =>
      query.hasNextPage && !query.isFetchNextPageError && query.fetchNextPage({ cancelRefetch: false }),
    refetch: query.refetch,
  }
}

export type GrowingList<Item> = ReturnType<typeof useGrowingList<Item>>
