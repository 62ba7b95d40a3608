import { queryOptions } from '@tanstack/react-query'

import { list } from '#/data/complete'
import { completeAnsweredQuestion } from '#/data/defaults'
import { type ApiEnvelopeV2, getAPI, postAPI, resultOf } from '#/data/http'
import type { Answer, AnsweredQuestion, Id } from '#/data/records'
import type { Selling } from '#/data/selling'
import { V2 } from '#/data/url'

import { recapOf } from './recap'
import { ONCE } from '../../data/market'

/** The answers as the server keeps them. The same reply tells whether the seller is one of the large ones. */
export const recapQuery = (responses: Answer[] = []) =>
  queryOptions({
    queryKey: ['Answers Recap', responses],
    async queryFn() {
      const saving = postAPI<ApiEnvelopeV2<{ _id: Id }>>(`${V2}response`, { responses })
      const _id = await resultOf(saving, ({ responseData }) => responseData?._id)
      const reading = getAPI<
        ApiEnvelopeV2<{ isKeySeller?: boolean; returnedResponseArr?: AnsweredQuestion[] }>
      >(`${V2}response/get-full-response/${encodeURIComponent(_id)}`)
      const answers = await resultOf(reading, ({ responseData }) => responseData)
      return {
        isKeySeller: answers.isKeySeller ?? false,
        rows: recapOf(list(completeAnsweredQuestion)(answers.returnedResponseArr)),
      }
    },
    ...ONCE,
  })

/** What the seller gets for the device. Other answers may bring another sum for the same price. */
export function payoutQuery(draft: Selling) {
  const { model, capacity, sell_price = 0, recommendedPrice, questionAnswers } = draft
  const path = [model?.model_id, capacity?.id, sell_price].map((piece) => encodeURIComponent(piece ?? ''))
  const query = new URLSearchParams({
    promoCodeId: draft.sellerPromocodeId ?? '',
    grade: recommendedPrice?.condition ?? '',
    condition: recommendedPrice?.priceCondition ?? '',
  })
  const url = `${V2}product/calculate/${path.join('/')}?${query}`
  return queryOptions({
    queryKey: ['Payout', url, questionAnswers],
    queryFn: () => resultOf(getAPI<ApiEnvelopeV2<number>>(url), ({ responseData }) => responseData),
    ...ONCE,
  })
}

export const readTransactions = () =>
  resultOf(
    getAPI<ApiEnvelopeV2<number>>(`${V2}dm-orders/count/transactions`),
    ({ responseData }) => responseData,
  )
