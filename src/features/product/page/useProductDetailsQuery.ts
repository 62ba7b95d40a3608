import { useIsFocused } from '@react-navigation/native'
import { keepPreviousData, useQuery, useQueryClient } from '@tanstack/react-query'
import { useEffect } from 'react'
import useLatestCallback from 'use-latest-callback'

import { SMART_LOCK_EVENTS } from '#/constants/events'
import { completeProduct } from '#/data/defaults'
import { type ApiEnvelopeV2, decisionOf, getAPI, retryRead } from '#/data/http'
import type { Id, Product, User } from '#/data/records'
import { useParam } from '#/data/store'
import { Backend, CacheType, getUrl } from '#/data/url'
import { useShortWait } from '#/design/useDelayedFlag'
import { trackEvent } from '#/platform/engagement'
import { sessionRecording } from '#/platform/sessionRecording'

import { productAttributes } from './productAttributes'
import { answersQuery } from '../shared/answersQuery'
import { isUnavailable } from '../shared/availability'

/** Begins the keys of the products read. */
export const PRODUCT_KEY = 'ProductDetails'

type Props = { productId: Id; collection?: string; user?: User }

/** Fetches the product, again each time its screen regains focus, and the seller's answers about its condition. */
export function useProductDetailsQuery({ productId, collection, user }: Props) {
  const settings = useParam('settings')
  const queries = useQueryClient()
  // Its seller, and the buyer whose bid was accepted, are told another price than everybody else.
  const queryKey = [PRODUCT_KEY, productId, user?._id]
  const isFocused = useIsFocused()
  const product = useQuery({
    queryKey,
    queryFn: () => readProduct(productId),
    enabled: isFocused,
    staleTime: 0,
    // Who has just signed in waits for a price of their own behind the photos that are there.
    placeholderData: keepPreviousData,
    // With a cached product, retries would only keep the user waiting behind the loader.
    retry: (failures, error) => !queries.getQueryData(queryKey) && retryRead(failures, error),
  })
  const productDetails = product.data ?? undefined
  const { isFetching } = product
  const isLoading = product.isLoading || product.isPlaceholderData

  // Links may contain the product's public number, which only the preview endpoint accepts.
  const recordId = productDetails?._id ?? productId
  const questions = useQuery({ ...answersQuery(recordId), enabled: isFocused })

  const weTrackProduct = useLatestCallback((event: string) => {
    if (productDetails) trackEvent(event, productAttributes(productDetails, { collection, settings }))
  })

  const id = productDetails?._id
  useEffect(() => {
    if (!id || isLoading || isFetching) return
    weTrackProduct('SPP Viewed')
    sessionRecording.trackEvent(SMART_LOCK_EVENTS.SELECTED_SPP_APP)
  }, [id, isLoading, isFetching, weTrackProduct])

  return {
    productDetails,
    productReadAt: product.dataUpdatedAt,
    isProductDetailsLoading: isLoading,
    isProductDetailsFetching: isFetching,
    isProductUnavailable: isUnavailable(productDetails),
    /** The request failed without an answer, so the product may still be available. */
    isProductUnknown: product.isLoadingError,
    readProductAgain: product.refetch,
    questionsListData: questions.data,
    isQuestionsListLoading: useShortWait(questions.isLoading),
    /** Set when the answers couldn't be read. */
    readAnswersAgain: questions.isLoadingError ? questions.refetch : undefined,
    weTrackProduct,
  }
}

/** Returns null for an unknown product. */
async function readProduct(id: Id) {
  const path = `product/${encodeURIComponent(id)}/preview`
  const { responseData } = await decisionOf(
    getAPI<ApiEnvelopeV2<{ result?: Product }>>(getUrl(CacheType.INSTANT, Backend.V2API, path)),
    (reply) => reply.responseData,
  )
  return responseData?.result ? completeProduct(responseData.result) : null
}
