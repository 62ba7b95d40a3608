import { useIsFetching, useMutation, useQueryClient } from '@tanstack/react-query'

import { showError } from '#/design/showError'

import { list, record } from './complete'
import { completeCard } from './defaults'
import {
  type ApiEnvelopeV2,
  type ApiError,
  type CallOptions,
  deleteAPI,
  getAPI,
  postAPI,
  resultOf,
  retryRead,
} from './http'
import { logged } from './logged'
import { usePagedQuery } from './paging'
import type { Id, ProductCard } from './records'
import { V2 } from './url'
import { useUser } from './user'

type Page = { docs: ProductCard[]; page: number; hasNextPage: boolean }

const completePage = record<Page>({ docs: list(completeCard), page: 1, hasNextPage: false })

const KEY = ['Favorites']

/**
 * The signed-in user's favourites. Every screen that calls it shares the one list. Most only mark products by it, and
 * don't ask for a sign-in to read it.
 */
export function useFavoriteQuery({ opensSignIn = false }: CallOptions = {}) {
  const user = useUser()
  const queries = useQueryClient()
  const list = usePagedQuery({
    queryKey: KEY,
    fetchPage: (page) =>
      logged(`${V2}favorite/?page=${page}&size=100`, (url) =>
        resultOf(
          getAPI<ApiEnvelopeV2<Page>>(url, undefined, { opensSignIn }),
          ({ responseData }) => responseData && completePage(responseData),
        ),
      ),
    items: ({ docs }) => docs,
    keyOf: ({ productId }) => productId,
    hasNext: ({ hasNextPage }) => hasNextPage,
    enabled: Boolean(user),
    // Each change ends with a read of the list. With an older list at hand, one retry is enough.
    options: {
      retry: (failures, error) => (failures < 1 || !queries.getQueryData(KEY)) && retryRead(failures, error),
    },
  })
  const isFetching = useIsFetching({ queryKey: KEY }) > 0

  /** As the server has it now, or as it was known last if it doesn't answer. */
  async function isFavourite(productId: Id) {
    const { data } = await list.refetch()
    return data?.pages.some(({ docs }) => docs.some((card) => card.productId === productId)) ?? false
  }

  const add = useChange('Add Favorites', {
    change: (productId) =>
      logged(`${V2}favorite`, (url) => resultOf(postAPI<ApiEnvelopeV2>(url, { productId }))),
    isDone: isFavourite,
  })
  const remove = useChange('Remove Favorites', {
    change: (productId) =>
      logged(`${V2}favorite/${encodeURIComponent(productId)}`, (url) =>
        resultOf(deleteAPI<ApiEnvelopeV2>(url)),
      ),
    isDone: async (productId) => !(await isFavourite(productId)),
  })

  return {
    favorites: list.items,
    isLoadingError: list.isLoadingError,
    isFavoritesLoading: list.isLoading,
    isFavoritesFetching: isFetching,
    isFetchingNextPage: list.isLoadingMore,
    foot: list.foot,
    loadMore: list.loadMore,
    refetchFavorites: list.refetch,
    addFavorites: add,
    removeFavorite: remove,
  }
}

type Change = {
  change: (productId: Id) => Promise<unknown>
  /** Whether the server has made the change. Reads the list again. */
  isDone: (productId: Id) => Promise<boolean>
}

/** Resolves once the list shows what the server made of it, also of a failed one. */
function useChange(name: string, { change, isDone }: Change) {
  const { mutateAsync } = useMutation({
    mutationKey: [name],
    mutationFn: ({ productId }: { productId: Id }) => change(productId),
    async onSettled(_, error, { productId }) {
      // A change whose answer was lost may have been saved.
      if (!(await isDone(productId)) && error) showError((error as ApiError).reason)
    },
  })
  return (product: { productId: Id }) => mutateAsync(product).then(done, done)
}

const done = () => {}
