/*
 * Reads what the marketplace tells of a seller: the profile, the rating, and the active listings
 * and reviews page by page. Each read hands its reply to resultOf together with a function that
 * completes it or passes on a missing responseData. The rating has one definition, rateQuery, so
 * both hooks share a single cache entry per seller. The larger hook gathers its four queries into
 * one object, which can also read them all again.
 */
import { queryOptions, useQuery } from '@tanstack/react-query'

import { list, record } from '#/data/complete'
import { completeCard, completeReview, completeSeller } from '#/data/defaults'
import { type ApiEnvelopeV2, getAPI, resultOf } from '#/data/http'
import { usePagedQuery } from '#/data/paging'
import type { Id, ProductCard, Review, Seller } from '#/data/records'
import { DM, V2 } from '#/data/url'

export type SellerRate = { rate: number }

type ListingsPage = { activeListings: ProductCard[]; hasNextPage: boolean }
/**
 * Unlike ListingsPage, which arrives inside an envelope's responseData, this is the whole reply.
 */
type ReviewsPage = { items: Review[]; total: number; hasNextPage: boolean }

const completeRate = record<SellerRate>({ rate: 0 })
const completeListings = record<ListingsPage>({ activeListings: list(completeCard), hasNextPage: false })
const completeReviews = record<ReviewsPage>({ items: list(completeReview), total: 0, hasNextPage: false })

const rateQuery = (sellerId: Id | undefined) =>
  queryOptions({
    queryKey: ['Seller Rate', sellerId],
    // The empty id only satisfies the type: enabled holds back the automatic read until there is a
    // seller.
    queryFn: () =>
      resultOf(
        getAPI<SellerRate>(`${DM}review/rate/user/?id=${encodeURIComponent(sellerId ?? '')}`),
        completeRate,
      ),
    enabled: Boolean(sellerId),
  })

/** How buyers have rated a seller, once the seller is known. */
export const useSellerRate = (sellerId: Id | undefined) => useQuery(rateQuery(sellerId)).data

/** All that the marketplace tells of a seller. */
export function useMerchantSellerQuery({ sellerId }: { sellerId: Id }) {
  // Encoded for the addresses only. The query keys keep the plain id, as rateQuery's does.
  const id = encodeURIComponent(sellerId)

  const info = useQuery({
    queryKey: ['Merchant Seller', sellerId],
    queryFn: () =>
      resultOf(
        getAPI<ApiEnvelopeV2<Seller>>(`${V2}user/${id}/merchant`),
        ({ responseData }) => responseData && completeSeller(responseData),
      ),
  })
  // Each page asks for 10 listings. The page number comes from usePagedQuery, and hasNextPage from
  // the server tells whether another can follow.
  const listings = usePagedQuery({
    queryKey: ['Active Listings', sellerId],
    fetchPage: (page) =>
      resultOf(
        getAPI<ApiEnvelopeV2<ListingsPage>>(`${V2}product/user/${id}?page=${page}&size=10`),
        ({ responseData }) => responseData && completeListings(responseData),
      ),
    items: (page) => page.activeListings,
    keyOf: ({ productId }) => productId,
    hasNext: (page) => page.hasNextPage,
  })
  // Same paging as the listings, but keyed by orderId. The total comes with each page, so the
  // result below takes it from the last page read and shows 0 before there is one.
  const reviews = usePagedQuery({
    queryKey: ['Seller Reviews', sellerId],
    fetchPage: (page) =>
      resultOf(getAPI<ReviewsPage>(`${DM}review/user/?id=${id}&page=${page}&size=10`), completeReviews),
    items: (page) => page.items,
    keyOf: ({ orderId }) => orderId,
    hasNext: (page) => page.hasNextPage,
  })
  const rate = useQuery(rateQuery(sellerId))

  return {
    sellerInfo: info.data,
    /** Ends with the first attempt: what follows a failed one must not keep the user waiting. */
    isSellerInfoLoading: info.isLoading && info.failureCount === 0,
    isSellerInfoError: info.isLoadingError,
    listings,
    reviews,
    totalReviews: reviews.lastPage?.total ?? 0,
    sellerRate: rate.data,
    // Waits for all four reads, unless one of them rejects: Promise.all then rejects at once.
    readAgain: () => Promise.all([info, listings, reviews, rate].map((query) => query.refetch())),
  }
}

export type SellerQuery = ReturnType<typeof useMerchantSellerQuery>
