import { QUESTION_TYPE } from '#/constants/tables'
import type { AnsweredQuestion } from '#/data/records'
import { byLanguage } from '#/i18n/byLanguage'
import { translate } from '#/i18n/translate'

/** A condition question with its answer, in the app's language. */
export type ConditionAnswerRow = { question: string; answer: string }

/** Returns one row per question. Callers find questions by their full text in either language. */
export const mapApiResponse = (
  reply: { responseData?: AnsweredQuestion[] } | undefined,
): ConditionAnswerRow[] => reply?.responseData?.map(rowOf) ?? []

function rowOf(asked: AnsweredQuestion): ConditionAnswerRow {
  const answer = getAnswer(asked)
  // Callers skip rows with an empty question.
  const isLeftOut = asked.question_type === QUESTION_TYPE.TEXTBOX && !answer.trim()
  return { question: isLeftOut ? '' : byLanguage(asked.question_en, asked.question_ar), answer }
}

/** What the seller answered, in the app's language. */
export function getAnswer({ question_type, answers, choices, text_answer }: AnsweredQuestion) {
  switch (question_type) {
    case QUESTION_TYPE.YES_NO_WITH_OPTIONS: {
      const confirmed = answers.filter(({ answer_en }) => answer_en === 'Yes')
      if (confirmed.some(({ sub_choices }) => !sub_choices.length)) return translate('no')
      return confirmed.flatMap(({ sub_choices }) => sub_choices.map(optionOf)).join('\n')
    }
    case QUESTION_TYPE.YES_NO_WITHOUT_OPTIONS:
      return answers[0] ? byLanguage(answers[0].answer_en, answers[0].answer_ar) : ''
    case QUESTION_TYPE.DROPDOWN:
      return choices[0] ? optionOf(choices[0]) : ''
    case QUESTION_TYPE.TEXTBOX:
      return text_answer
    default:
      return ''
  }
}

const optionOf = ({ option_en, option_ar }: { option_en: string; option_ar: string }) =>
  byLanguage(option_en, option_ar)
