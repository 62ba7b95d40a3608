import { type ApiEnvelopeV2, postAPI, putAPI, resultOf } from '#/data/http'
import type { Id } from '#/data/records'
import { V2 } from '#/data/url'

/** A buyer asks the seller, or the seller answers. */
export type TextKind = 'sendQuestion' | 'sendAnswer'

type Sent = { type: TextKind; productId: Id; questionId: Id | undefined; text: string }

export function sendText({ type, productId, questionId = '', text }: Sent) {
  const questions = `${V2}product/${encodeURIComponent(productId)}/ask-seller`
  return resultOf(
    type === 'sendQuestion'
      ? postAPI<ApiEnvelopeV2>(questions, { question: text })
      : putAPI<ApiEnvelopeV2>(`${questions}/${encodeURIComponent(questionId)}/answer`, { answer: text }),
  )
}
