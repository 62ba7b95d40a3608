import { QUESTION_TYPE } from '#/constants/tables'
import type { Question } from '#/data/records'
import type { Selling } from '#/data/selling'

import { markedAnswer, markedChoice } from '../../condition/answers'

type Texts = { en: string; ar: string }

/** What the seller marked, in words; undefined for a question that was left open or is answered in writing. */
function answerTo(question: Question): Texts | undefined {
  if (question.type === QUESTION_TYPE.DROPDOWN) {
    const choice = markedChoice(question)
    return choice && { en: choice.option_en, ar: choice.option_ar }
  }
  if (question.type === QUESTION_TYPE.TEXTBOX) return undefined

  const answer = markedAnswer(question)
  if (!answer) return undefined
  if (question.type === QUESTION_TYPE.YES_NO_WITHOUT_OPTIONS || answer.sub_choices.length === 0) {
    return { en: answer.answer_en, ar: answer.answer_ar }
  }
  const marked = answer.sub_choices.filter(({ isAnswer }) => isAnswer)
  return {
    en: marked.map(({ option_en }) => option_en).join(', '),
    ar: marked.map(({ option_ar }) => option_ar).join(', '),
  }
}

/** The condition questions with their answers in both languages, as the listing is posted with them. */
export function answerPairs(
  questions: readonly Question[] = [],
): Required<Pick<Selling, 'answer_to_questions' | 'answer_to_questions_ar'>> {
  const answered = questions.map((question) => ({ ...question, given: answerTo(question) }))
  return {
    answer_to_questions: answered.map(({ question_en, given }) => ({
      question: question_en,
      answer: given?.en,
    })),
    answer_to_questions_ar: answered.map(({ question_ar, given }) => ({
      question: question_ar,
      answer: given?.ar,
    })),
  }
}
