import { queryOptions } from '@tanstack/react-query'

import type { ApiEnvelopeV2 } from '#/data/http'
import { readAnswers } from '#/data/listings'
import type { AnsweredQuestion, Id } from '#/data/records'

/** The server's reply with the seller's answers about the product's condition. */
export type QuestionsListData = ApiEnvelopeV2<AnsweredQuestion[]>

export const answersQuery = (productId: Id) =>
  queryOptions({ queryKey: ['QuestionsList', productId], queryFn: () => readAnswers(productId) })
