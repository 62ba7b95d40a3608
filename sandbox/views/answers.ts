/*
 * Matches a seller's given answers to a questionnaire and returns them as question, answer and
 * choice texts in both languages. The questionnaire's answers, options and choices are first
 * flattened into one list each. Every given answer is then looked up in those lists by id and
 * yields one entry or none.
 */
import type { AnsweredQuestion } from '#/data/records'

import { inLanguage, pictureUrl, type Call } from '../http'
import { byId, byIds } from '../lookup'
import type { GivenAnswer, Option, Questionnaire } from '../records'

const option = ({ nameEn, nameAr }: Option) => ({ option_en: nameEn, option_ar: nameAr })

/** What a seller answered, as the product page shows it. Options may belong to any question of the questionnaire. */
export function answersReply(
  call: Call,
  questionnaire: Questionnaire | undefined,
  given: GivenAnswer[],
): AnsweredQuestion[] {
  // Without a questionnaire the lists below are all empty, so no question is found and the reply
  // is an empty array.
  const questions = questionnaire?.questions ?? []
  const answers = questions.flatMap((question) => question.answers ?? [])
  const options = answers.flatMap((answer) => answer.options)
  const choices = questions.flatMap((question) => question.choices ?? [])
  return given.flatMap(({ questionId, answerId, optionIds = [], choiceId, textEn = '', textAr = '' }) => {
    const question = byId(questions, questionId)
    // flatMap adds nothing for an empty array, so an answer whose question isn't found vanishes
    // without leaving a gap.
    if (!question) return []
    const answer = byId(answers, answerId)
    const choice = byId(choices, choiceId)
    return {
      order: question.order,
      question_key: question.key,
      question_type: question.type,
      question_en: question.textEn,
      question_ar: question.textAr,
      answers: answer
        ? [
            {
              answer_en: answer.nameEn,
              answer_ar: answer.nameAr,
              sub_choices: byIds(options, optionIds).map(option),
            },
          ]
        : [],
      choices: choice
        ? [{ ...option(choice), icon: choice.icon ? pictureUrl(call, choice.icon) : undefined }]
        : [],
      text_answer: inLanguage(call, { textEn, textAr }, 'text'),
    }
  })
}
