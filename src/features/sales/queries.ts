/*
 * Pages through the seller's listings on sale and the expired ones, changes a listing's quantity,
 * and has both lists read again on request. Both lists are fetched only while the caller wants
 * them, the screen is showing and the user is known. Their keys begin with a constant followed by
 * the user's id, so invalidating by the constant alone reaches the list of any user.
 */
import { useMutation, useQueryClient } from '@tanstack/react-query'

import { getAPI, resultOf, type ApiEnvelopeV2 } from '#/data/http'
import { changeQuantity, completeListings } from '#/data/listings'
import { usePagedQuery } from '#/data/paging'
import type { ListingPages } from '#/data/params'
import type { Id } from '#/data/records'
import { V2 } from '#/data/url'
import { useUser } from '#/data/user'
import { showError } from '#/design/showError'
import { useIsOnScreen } from '#/navigation/useIsOnScreen'

const ACTIVE = 'MySellProducts'
const EXPIRED = 'MySellExpiredProducts'

const readPage = (url: string) =>
  resultOf(getAPI<ApiEnvelopeV2<ListingPages>>(url), ({ responseData }) => completeListings(responseData))

const listingsOf = ({ productList }: ListingPages) => productList

/** The seller's listings on sale. Read again on each return to the screen. */
export function useMyProductsQuery({ call }: { call: boolean }) {
  const userId = useUser()?._id
  const isOnScreen = useIsOnScreen()
  const queries = useQueryClient()
  const list = usePagedQuery({
    queryKey: [ACTIVE, userId],
    fetchPage: (page) => readPage(`${V2}user/my-sell-products?page=${page}&size=10`),
    items: listingsOf,
    keyOf: ({ _id }) => _id,
    // The 10 must match the size in the URL. Of 25 listings, page 2 has a next one (20 < 25) and
    // page 3 has none. Without a total, reading goes on until a page comes back empty.
    hasNext: ({ productList, totalProducts }, page) =>
      productList.length > 0 && (totalProducts === undefined || page * 10 < totalProducts),
    enabled: call && isOnScreen && userId !== undefined,
  })
  const quantity = useMutation({
    mutationKey: ['Add Quantity'],
    // The id is a listingGroupId, not the _id that keys the list, and its listing must be among
    // the pages already loaded.
    mutationFn: ({ id, quantity: chosen }: { id: Id; quantity: number }) =>
      changeQuantity(
        list.items!.find(({ listingGroupId }) => listingGroupId === id)!,
        chosen,
      ),
    onError: (error) => showError((error as { reason?: string }).reason),
    // Returned, so the loading flag stays set until the list has been read again, after a failure
    // too.
    onSettled: () => queries.invalidateQueries({ queryKey: [ACTIVE] }),
  })
  return {
    ...list,
    items: list.items ?? [],
    total: list.lastPage?.totalProducts,
    addQuantity: quantity.mutate,
    isAddQuantityLoading: quantity.isPending,
  }
}

/** The listings that have run out. */
export function useMyExpireProductsQuery({ call }: { call: boolean }) {
  const userId = useUser()?._id
  const isOnScreen = useIsOnScreen()
  const list = usePagedQuery({
    queryKey: [EXPIRED, userId],
    fetchPage: (page) => readPage(`${V2}user/my-expired-products?page=${page}`),
    items: listingsOf,
    keyOf: ({ _id }) => _id,
    // An answer without pagination counts as the last page.
    hasNext: ({ pagination }, page) => page < (pagination?.pages ?? 0),
    enabled: call && isOnScreen && userId !== undefined,
  })
  // The total is missing until a page has been read, and only then falls back to 0.
  return { ...list, items: list.items ?? [], total: list.lastPage && (list.lastPage.pagination?.total ?? 0) }
}

/** Reads both lists again, after a listing has moved from one to the other. */
export function useRefreshListings() {
  const queries = useQueryClient()
  return () => {
    void queries.invalidateQueries({ queryKey: [ACTIVE] })
    void queries.invalidateQueries({ queryKey: [EXPIRED] })
  }
}
