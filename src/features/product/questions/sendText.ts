import { list } from '#/data/complete'
import { completeProductQuestion } from '#/data/defaults'
import { type ApiEnvelopeV2, getAPI, postAPI, putAPI, resultOf } from '#/data/http'
import type { Id, ProductQuestion } from '#/data/records'
import { recover } from '#/data/recover'
import { readUser } from '#/data/storedUser'
import { V2 } from '#/data/url'

/** A buyer asks the seller, or the seller answers. */
export type TextKind = 'sendQuestion' | 'sendAnswer'

type Sent = { type: TextKind; productId: Id; questionId: Id | undefined; text: string }

export function sendText({ type, productId, questionId = '', text }: Sent) {
  const questions = `${V2}product/${encodeURIComponent(productId)}/ask-seller`
  if (type === 'sendAnswer')
    return resultOf(
      putAPI<ApiEnvelopeV2>(`${questions}/${encodeURIComponent(questionId)}/answer`, { answer: text }),
    )
  return recover(resultOf(postAPI<ApiEnvelopeV2>(questions, { question: text })), () =>
    isAsked(questions, text),
  )
}

/** Whether the user's question waits for its answer already. Sent once more, it would stand there twice. */
async function isAsked(questions: string, text: string) {
  const call = getAPI<ApiEnvelopeV2<ProductQuestion[]>>(`${questions}?isSeller=false`)
  const [user, asked] = await Promise.all([
    readUser(),
    resultOf(call, ({ responseData }) => list(completeProductQuestion)(responseData)),
  ])
  return asked.some(
    ({ questioner_id, question, answer }) =>
      !answer && questioner_id === user?._id && question.trim() === text.trim(),
  )
}
