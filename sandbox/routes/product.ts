/*
 * Shows a product with its answers and inspection, and carries the questions and answers between
 * buyers and the seller. Lookups go through productOf, which hides a draft from everyone but its
 * seller, or through offeredProduct, which also asks for the caller's country. Both are shared
 * with other routes. ask and answer pass their text through readMessage before they store it, and
 * then notify the other side.
 */
import type { InspectionReport } from '#/data/records'

import { isoDate, numberOf, Refusal, textOf, type Call, type Routes } from '../http'
import { byId } from '../lookup'
import { notify } from '../notify'
import type { Product } from '../records'
import { answersReply } from '../views/answers'
import { productReply, questionsOf } from '../views/product'

/** Links carry a product's public number, everything else its id. */
export function productOf({ state, viewer }: Call, id: string): Product {
  const product = state.products.find((entry) => entry.id === id || entry.number === id)
  // A visitor who is not signed in has no viewer, so the comparison with the seller fails and the
  // draft stays hidden. The refusal is the same as for an unknown id and does not reveal that a
  // draft exists.
  const isHidden = product?.saleStatus === 'Draft' && product.sellerId !== viewer?.id
  if (product && !isHidden) return product
  throw unknownProduct()
}
/** The same for whoever may buy it: devices are sold within their country. */
export function offeredProduct(call: Call, id: string): Product {
  const product = productOf(call, id)
  if (product.country === call.country) return product
  throw unknownProduct()
}
/**
 * A function and not a constant, because the preview route writes into the refusal it catches; a
 * shared object would carry that change into other replies.
 */
const unknownProduct = () => new Refusal('This product no longer exists.', 'هذا المنتج لم يعد موجوداً.')
const productInPath = (call: Call) => productOf(call, call.param('productId'))

export const productRoutes: Routes = ({ v1, v2, dm }) => {
  v2.get('product/:productId/preview', (call) => {
    try {
      const product = offeredProduct(call, call.param('productId'))
      remember(call, product)
      return { code: 200, result: productReply(call, product) }
    } catch (error) {
      // Adds the code to a refusal and throws the same object on; other errors pass unchanged.
      if (error instanceof Refusal) error.extra.responseData = { code: 404 }
      throw error
    }
  })
  v1.get('product/detail/:productId', (call) => ({ productData: productReply(call, productInPath(call)) }))

  v2.get('response/filter/:productId', (call) => {
    const { categoryId, responses } = productInPath(call)
    const questionnaire = call.state.questionnaires.find((entry) => entry.categoryId === categoryId)
    return answersReply(call, questionnaire, responses)
  })
  dm.get('product/settings/:productId', (call): InspectionReport => {
    const { inspection } = productInPath(call)
    // A product without an inspection gets the present time and an empty list. In each check,
    // passed is renamed to status and the other fields are kept.
    return {
      createdAt: isoDate(inspection?.at ?? call.state.now()),
      inspections: (inspection?.sections ?? []).map(({ checks, ...names }) => ({
        ...names,
        checks: checks.map(({ passed, ...check }) => ({ ...check, status: passed })),
      })),
    }
  })

  v2.put('product/report/:productId', (call) => {
    const { state, viewer } = call
    const { id } = productInPath(call)
    // A set holds each user once, so repeated reports do not add up. The first report starts from
    // new Set(undefined), which is empty. Without a signed-in user nothing is stored, and no error
    // is raised.
    if (viewer) state.reports.set(id, new Set(state.reports.get(id)).add(viewer.id))
  })
  v2.post('product/validate-sell-data/:productId', (call) => {
    const { sell_price, status, sell_status } = productReply(call, productInPath(call))
    const { body } = call
    // Compares what the app last saw with the product as it is now. A difference is told by the
    // code 400 inside an ordinary reply, not by a refusal.
    const holds =
      numberOf(body.sell_price) === sell_price && body.status === status && body.sell_status === sell_status
    return { code: holds ? 200 : 400 }
  })

  v2.get('product/:productId/ask-seller', (call) => questionsOf(call, productInPath(call)))
  v2.post('product/:productId/ask-seller', (call) => ask(call, productInPath(call)))
  v2.put('product/:productId/ask-seller/:questionId/answer', (call) =>
    answer(call, productInPath(call), call.param('questionId')),
  )
  v1.post('product/answer', (call) =>
    answer(call, productOf(call, textOf(call.body.product_id)), textOf(call.body.question_id)),
  )
}

function remember({ viewer }: Call, { id }: Product) {
  // Puts the product first and drops its earlier entry: viewing b after [a, b, c] gives [b, a, c].
  // The list therefore stays free of duplicates, latest view first.
  if (viewer) viewer.viewedProductIds = [id, ...viewer.viewedProductIds.filter((viewed) => viewed !== id)]
}

const LONGEST_TEXT = 100
/**
 * The first pattern needs nine digits, Latin or Arabic, with only spaces, dots or hyphens between
 * them: "12 34 56 78 9" is refused, "128 GB" passes. None has the g flag, with which test would
 * remember its position from one message to the next.
 */
const CONTACTS = [
  /(?:[\d٠-٩][\s.-]*){9,}/, // a number to call
  /@|www\.|https?:|\.(?:com|net|sa|ae)\b/i,
  /whats\s?app|telegram|snapchat|instagram|واتس|تلجرام|تيليجرام|سناب|انستقرام/i,
]

/** Buyer and seller talk here, where the sale is safe: nothing that leads elsewhere. */
function readMessage(value: unknown) {
  const text = textOf(value)
  if (!text || text.length > LONGEST_TEXT)
    throw new Refusal(`Write up to ${LONGEST_TEXT} characters.`, `اكتب نصاً لا يزيد عن ${LONGEST_TEXT} حرف.`)
  if (CONTACTS.some((contact) => contact.test(text)))
    throw new Refusal('Contact details are not allowed.', 'لا يسمح بكتابة وسائل التواصل.')
  return text
}

function ask({ state, me, body }: Call, product: Product) {
  const asker = me()
  if (asker.id === product.sellerId)
    throw new Refusal('This is your own product.', 'هذا المنتج معروض من قبلك.')
  const text = readMessage(body.question)
  // Nothing is translated, so the same text fills both languages. The null fields mark a question
  // that has no answer yet.
  product.questions.push({
    id: state.newId(),
    askerId: asker.id,
    questionEn: text,
    questionAr: text,
    answerEn: null,
    answerAr: null,
    askedAt: state.now(),
    answeredAt: null,
  })
  notify(state, product.sellerId, 'AskQuestion', product)
}

function answer({ state, me, body }: Call, product: Product, questionId: string) {
  const question = byId(product.questions, questionId)
  // An unknown question and a caller who is not the seller get the same refusal. Being the seller
  // is enough only for questions of this very product, as the search covers no others.
  if (!question || me().id !== product.sellerId)
    throw new Refusal('This question is not yours to answer.', 'لا يمكنك الإجابة عن هذا السؤال.')
  const text = readMessage(body.answer)
  // Writes into the stored question, so a second answer replaces the first.
  Object.assign(question, { answerEn: text, answerAr: text, answeredAt: state.now() })
  notify(state, question.askerId, 'AnswerQuestion', product)
}
