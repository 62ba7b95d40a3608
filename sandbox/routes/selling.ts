import { readAnswers, scoreOf } from '../answers'
import { numberOf, Refusal, textOf, type Call, type Routes } from '../http'
import { liveListings } from '../listings'
import { byId } from '../lookup'
import { findPromo, sellerAmounts } from '../money'
import { postDraft } from '../posting'
import type { Grade } from '../records'
import { answersReply } from '../views/answers'
import { questionnaireReply } from '../views/questionnaire'

const GRADES: Record<string, Grade> = { excellent: 'excellent', goodCondition: 'good', fair: 'fair' }

/** The way to a new listing: questions, their score, the payout, the post itself. */
export const sellingRoutes: Routes = ({ v1, v2 }) => {
  v2.post('questionnaire/filter', (call) =>
    call.state.questionnaires
      .filter(({ categoryId }) => categoryId === call.body.category_id)
      .map((questionnaire) => questionnaireReply(call, questionnaire)),
  )
  v2.post('response', saveAnswers)
  v2.get('response/get-full-response/:id', (call) => {
    const given = call.state.responses.get(call.param('id'))
    if (!given) throw new Refusal('These answers no longer exist.', 'هذه الإجابات لم تعد موجودة.')
    const questionnaire = call.state.questionnaires.find(({ questions }) =>
      questions.some(({ id }) => id === given[0]?.questionId),
    )
    return {
      isKeySeller: call.me().isKeySeller,
      returnedResponseArr: answersReply(call, questionnaire, given),
    }
  })

  v2.get('product/calculate/:modelNumber/:variantId/:price', ({ state, me, country, param, query }) => {
    const model = state.models.find(({ number }) => number === param('modelNumber'))
    const variant = byId(state.variants, param('variantId'))
    const price = numberOf(param('price'))
    if (!model || variant?.modelId !== model.id || !(price >= 0))
      throw new Refusal('The payout cannot be calculated.', 'تعذر حساب المبلغ المستحق.')
    const grade = GRADES[query('grade')] ?? null
    const item = { country, categoryId: model.categoryId, variantId: variant.id, grade }
    return sellerAmounts(state, item, me(), price, findPromo(state, 'Seller', query('promoCodeId'))).payout
  })
  v2.get(
    'product/countBetterPriceListings',
    ({ state, country, query }) =>
      liveListings(state, country).filter(
        ({ variantId, score, price }) =>
          variantId === query('variantId') &&
          score >= numberOf(query('score')) &&
          price < numberOf(query('listingPrice')),
      ).length,
  )

  v1.post('product', async (call) => ({ product_id: await postDraft(call) }))

  v2.put('tradein/cap', ({ state, me, body }) => {
    const model = byId(state.models, textOf(body.modelId))
    if (body.userId !== me().id || !model?.tradeIn)
      throw new Refusal('This device cannot be traded in.', 'لا يمكن استبدال هذا الجهاز.')
  })
}

function saveAnswers({ state, me, body }: Call) {
  const user = me()
  const { questionnaire, answers } = readAnswers(state, body.responses)
  const score = scoreOf(questionnaire, answers)
  if (questionnaire && score < questionnaire.lowestScore) throw new Refusal(questionnaire.refusal)

  const _id = state.newId()
  state.responses.set(_id, answers)
  const listingId = textOf(body.product_id)
  const listing = state.products.find(({ id, sellerId }) => id === listingId && sellerId === user.id)
  const tradeIn = state.tradeIns.find(({ id, userId }) => id === listingId && userId === user.id)
  if (listing) listing.responses = answers
  if (listingId && !listing && !tradeIn)
    throw new Refusal('This listing no longer exists.', 'هذا الإعلان لم يعد موجوداً.')
  return { _id, score }
}
