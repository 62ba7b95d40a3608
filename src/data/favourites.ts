import { useIsFetching, useMutation, useQueryClient } from '@tanstack/react-query'

import { showError } from '#/design/showError'

import { type ApiEnvelopeV2, type ApiError, deleteAPI, getAPI, postAPI, resultOf } from './http'
import { logged } from './logged'
import { usePagedQuery } from './paging'
import type { Id, ProductCard } from './records'
import { V2 } from './url'
import { useUser } from './user'

type Page = { docs: ProductCard[]; page: number; hasNextPage: boolean }

const KEY = ['Favorites']

/** The signed-in user's favourites. Every screen that calls it shares the one list. */
export function useFavoriteQuery() {
  const user = useUser()
  const list = usePagedQuery({
    queryKey: KEY,
    fetchPage: (page) =>
      logged(`${V2}favorite/?page=${page}&size=100`, (url) =>
        resultOf(getAPI<ApiEnvelopeV2<Page>>(url), (reply) => reply.responseData),
      ),
    items: ({ docs }) => docs,
    hasNext: ({ hasNextPage }) => hasNextPage,
    enabled: Boolean(user),
  })
  const isFetching = useIsFetching({ queryKey: KEY }) > 0
  const add = useChange('Add Favorites', (productId) =>
    logged(`${V2}favorite`, (url) => resultOf(postAPI<ApiEnvelopeV2>(url, { productId }))),
  )
  const remove = useChange('Remove Favorites', (productId) =>
    logged(`${V2}favorite/${encodeURIComponent(productId)}`, (url) =>
      resultOf(deleteAPI<ApiEnvelopeV2>(url)),
    ),
  )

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

/** Resolves once the list shows what the server made of it, also of a failed one. */
function useChange(name: string, change: (productId: Id) => Promise<unknown>) {
  const queries = useQueryClient()
  const { mutateAsync } = useMutation({
    mutationKey: [name],
    mutationFn: ({ productId }: { productId: Id }) => change(productId),
    onError: (error) => showError((error as ApiError).reason),
    onSettled: () => queries.invalidateQueries({ queryKey: KEY }),
  })
  return (product: { productId: Id }) => mutateAsync(product).then(done, done)
}

const done = () => {}
