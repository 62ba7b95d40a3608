import { QUESTION_TYPE } from '#/constants/tables'
import type { AnsweredQuestion } from '#/data/records'
import { byLanguage } from '#/i18n/byLanguage'

export type QuestionRecapRow = { question: string; answer: string }

type Option = { option_en: string; option_ar: string }

const nameOf = ({ option_en, option_ar }: Option) => byLanguage(option_en, option_ar)

/** What a question was answered; nothing for one that the seller left open. */
function answerTo({ question_type, answers: [answer], choices: [choice], text_answer }: AnsweredQuestion) {
  switch (question_type) {
    case QUESTION_TYPE.YES_NO_WITHOUT_OPTIONS:
      return answer && byLanguage(answer.answer_en, answer.answer_ar)
    case QUESTION_TYPE.YES_NO_WITH_OPTIONS:
      return answer && (answer.sub_choices.map(nameOf).join(' , ') || byLanguage('No', 'لا'))
    case QUESTION_TYPE.DROPDOWN:
      return choice && nameOf(choice)
    case QUESTION_TYPE.TEXTBOX:
      return text_answer.trim() ? text_answer : undefined
    default:
      return undefined
  }
}

/** The seller's answers, as the server has understood them. */
export const recapOf = (answered: readonly AnsweredQuestion[]): QuestionRecapRow[] =>
  answered.flatMap((entry) => {
    const answer = answerTo(entry)
    return answer ? { question: byLanguage(entry.question_en, entry.question_ar), answer } : []
  })
