/*
 * Posts a buyer's question about a product, or puts the seller's answer to one, and turns a thrown
 * error into "noAnswer", so that callers read an Outcome instead of catching.
 */
import { type ApiEnvelopeV2, type Outcome, outcomeOf, postAPI, putAPI } from '#/data/http'
import type { Id } from '#/data/records'
import { V2 } from '#/data/url'

/** A buyer asks the seller, or the seller answers. */
export type TextKind = 'sendQuestion' | 'sendAnswer'

/**
 * questionId is used only in the path of an answer; a new question has none yet.
 */
type Sent = { type: TextKind; productId: Id; questionId: Id | undefined; text: string }

export async function sendText({ type, productId, questionId = '', text }: Sent): Promise<Outcome> {
  const questions = `${V2}product/${encodeURIComponent(productId)}/ask-seller`
  try {
    return outcomeOf(
      await (type === 'sendQuestion'
        ? postAPI<ApiEnvelopeV2>(questions, { question: text })
        : putAPI<ApiEnvelopeV2>(`${questions}/${encodeURIComponent(questionId)}/answer`, { answer: text })),
    )
  } catch {
    return 'noAnswer'
  }
}
