import { queryOptions } from '@tanstack/react-query'

import { type ApiEnvelopeV2, getAPI, resultOf } from '#/data/http'
import type { AnsweredQuestion, Id } from '#/data/records'
import { V2 } from '#/data/url'

/** The server's reply with the seller's answers about the product's condition. */
export type QuestionsListData = ApiEnvelopeV2<AnsweredQuestion[]>

export const answersQuery = (productId: Id) =>
  queryOptions({
    queryKey: ['QuestionsList', productId],
    queryFn: () =>
      resultOf(
        getAPI<QuestionsListData>(`${V2}response/filter/${encodeURIComponent(productId)}`),
        (reply) => reply.responseData && reply,
      ),
  })
