import { useQuery, useQueryClient } from '@tanstack/react-query'
import { useEffect } from 'react'

import { completeProduct } from '#/data/defaults'
import { type ApiEnvelopeV2, getAPI, resultOf } from '#/data/http'
import type { Id, Product } from '#/data/records'
import { V2 } from '#/data/url'
import type { Navigation } from '#/navigation/params'
import { crash } from '#/platform/crash'

type Preview = ApiEnvelopeV2<{ result?: Product }>

/** The last questions about a product, read past any cache whenever another screen covers the page or leaves it. */
export function useProductQuestions(product: Product, navigation: Navigation) {
  const productId = product._id
  const queries = useQueryClient()
  const queryKey = ['Product Questions', productId]
  const { data, refetch } = useQuery({
    queryKey,
    queryFn: () => readQuestions(productId),
    // The product already contains them. Without a placeholder the sections below would move.
    initialData: { questions: product.questionsAndAnswers, total: product.totalQuestions },
  })

  useEffect(() => {
    const read = () => void refetch()
    const stops = [navigation.addListener('focus', read), navigation.addListener('blur', read)]
    return () => stops.forEach((stop) => stop())
  }, [navigation, refetch])

  async function showNewList({ questions }: Questions) {
    await queries.cancelQueries({ queryKey }) // an older read
    queries.setQueryData<Questions>(queryKey, (shown) => shown && { ...shown, questions })
  }

  return {
    questions: data.questions,
    total: data.total,
    /** Brings the list alone: the link to all questions doesn't come or go under the user's finger. */
    refresh: () => readQuestions(productId).then(showNewList).catch(crash.recordError),
  }
}

type Questions = { questions: Product['questionsAndAnswers']; total: number }

async function readQuestions(productId: Id): Promise<Questions> {
  const url = `${V2}product/${encodeURIComponent(productId)}/preview`
  const { responseData } = await resultOf(getAPI<Preview>(url))
  const { questionsAndAnswers, totalQuestions } = completeProduct(responseData?.result)
  return { questions: questionsAndAnswers, total: totalQuestions }
}
