import { QUESTION_TYPE } from '#/constants/tables'
import type { AnsweredQuestion } from '#/data/records'
import { Images } from '#/design/images'
import { getAnswer } from '#/features/product/shared/mapApiResponse'
import { byLanguage } from '#/i18n/byLanguage'

/**
 * What the seller answered. The product's page passes over a plain No, which is told here, and reads "No" where no option
 * was marked, which says nothing here.
 */
export function answerText(question: AnsweredQuestion) {
  const answer = question.answers[0]
  if (question.question_type !== QUESTION_TYPE.YES_NO_WITH_OPTIONS || !answer) return getAnswer(question)
  if (answer.answer_en === 'No') return byLanguage(answer.answer_en, answer.answer_ar)
  return answer.sub_choices.length ? getAnswer(question) : ''
}

const ICONS = [Images.wrench, Images.mobile, Images.setting, Images.box, Images.battery]

/** The picture of the question at this place, from 1. */
export const getIconMatch = (order: number) => ICONS[order - 1]

/** The questions in their order, without those that were to be answered in writing and weren't. */
export const answeredQuestions = (questions: readonly AnsweredQuestion[] = []) =>
  questions
    .filter(({ question_type, text_answer }) => question_type !== QUESTION_TYPE.TEXTBOX || text_answer.trim())
    .toSorted((a, b) => a.order - b.order)
