import { useIsFocused } from '@react-navigation/native'
import { useQuery, useQueryClient } from '@tanstack/react-query'
import { useEffect } from 'react'
import useLatestCallback from 'use-latest-callback'

import { SMART_LOCK_EVENTS } from '#/constants/events'
import { answerOf, type ApiEnvelopeV2, getAPI, resultOf } from '#/data/http'
import type { AnsweredQuestion, Id, Product, User } from '#/data/records'
import { useParam } from '#/data/store'
import { Backend, CacheType, getUrl, V2 } from '#/data/url'
import { trackEvent } from '#/platform/engagement'
import { sessionRecording } from '#/platform/sessionRecording'

import { productAttributes } from './productAttributes'
import { isUnavailable } from '../shared/availability'

/** The answers that the seller gave about the product's condition, as the server sends them. */
export type QuestionsListData = ApiEnvelopeV2<AnsweredQuestion[]>

type Props = { productId: Id; collection?: string; user?: User }

/** The product's record, read again whenever its page comes back to the front, and the seller's answers. */
export function useProductDetailsQuery({ productId, collection }: Props) {
  const settings = useParam('settings')
  const queries = useQueryClient()
  const queryKey = ['ProductDetails', productId]
  const product = useQuery({
    queryKey,
    queryFn: () => readProduct(productId),
    enabled: useIsFocused(),
    staleTime: 0,
    // Who comes back to a product that is held already doesn't wait for further attempts.
    retry: (failures) => !queries.getQueryData(queryKey) && failures < 3,
  })
  const productDetails = product.data ?? undefined
  const { isLoading, isFetching } = product

  // Some links name the product by its public number, which other reads don't know.
  const recordId = productDetails?._id ?? productId
  const questions = useQuery({ queryKey: ['QuestionsList', recordId], queryFn: () => readAnswers(recordId) })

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
    isProductDetailsLoading: isLoading,
    isProductDetailsFetching: isFetching,
    isProductUnavailable: isUnavailable(productDetails),
    /** No record is held because no answer came, which says nothing about the product. */
    isProductUnknown: product.isLoadingError,
    readProductAgain: product.refetch,
    questionsListData: questions.data,
    /** The first attempt to read the answers is under way. */
    isQuestionsListLoading: questions.isLoading && questions.failureCount === 0,
    weTrackProduct,
  }
}

/** Null for a product that the server doesn't know. */
async function readProduct(id: Id) {
  const path = `product/${encodeURIComponent(id)}/preview`
  const { responseData } = await answerOf(
    getAPI<ApiEnvelopeV2<{ result?: Product }>>(getUrl(CacheType.INSTANT, Backend.V2API, path)),
    (reply) => reply.responseData,
  )
  return responseData?.result ?? null
}

const readAnswers = (id: Id) =>
  resultOf(
    getAPI<QuestionsListData>(`${V2}response/filter/${encodeURIComponent(id)}`),
    (reply) => reply.responseData && reply,
  )
