import { textOf } from './http'
import type { GivenAnswer, Questionnaire } from './records'
import type { State } from './state'

type Fields = Record<string, unknown>

const fieldsOf = (value: unknown) => (value && typeof value === 'object' ? value : {}) as Fields
const listOf = (value: unknown): unknown[] => (Array.isArray(value) ? value : [])

function readAnswer(entry: unknown): GivenAnswer {
  const { question_id, answer_ids, choices, text_answer } = fieldsOf(entry)
  const answer = fieldsOf(listOf(answer_ids)[0])
  const [choice] = listOf(choices)
  const text = textOf(text_answer)
  return {
    questionId: textOf(question_id),
    answerId: textOf(answer.answer_id),
    optionIds: listOf(answer.sub_choices).map(textOf),
    choiceId: textOf(fieldsOf(choice).id ?? choice),
    textEn: text,
    textAr: text,
  }
}

/** What a seller answered, and the questionnaire that it belongs to; none for things without questions. */
export function readAnswers({ questionnaires }: State, responses: unknown) {
  const entries = listOf(responses).map(readAnswer)
  const asked = new Set(entries.map(({ questionId }) => questionId))
  const questionnaire = questionnaires.find(({ questions }) => questions.some(({ id }) => asked.has(id)))
  return { questionnaire, answers: questionnaire ? byQuestion(questionnaire, entries) : [] }
}

/** The app asks for all defects under the first question about them: each goes back to its own question. */
function byQuestion({ questions }: Questionnaire, entries: GivenAnswer[]): GivenAnswer[] {
  const marked = new Set(entries.flatMap(({ optionIds = [] }) => optionIds))
  return questions.flatMap((question) => {
    const given = entries.find(({ questionId }) => questionId === question.id)
    const withOptions = question.answers?.find(({ options }) => options.some(({ id }) => marked.has(id)))
    if (!given && !withOptions) return []
    return {
      ...given,
      questionId: question.id,
      answerId: withOptions?.id ?? given?.answerId,
      optionIds: withOptions?.options.map(({ id }) => id).filter((id) => marked.has(id)) ?? [],
    }
  })
}

/** 100 less what the chosen answers, options and choices take off. */
export function scoreOf(questionnaire: Questionnaire | undefined, given: GivenAnswer[]) {
  const chosen = new Set(
    given.flatMap((entry) => [entry.answerId, entry.choiceId, ...(entry.optionIds ?? [])]),
  )
  const scores = (questionnaire?.questions ?? [])
    .flatMap(({ answers = [], choices = [] }) => [
      ...answers,
      ...answers.flatMap(({ options }) => options),
      ...choices,
    ])
    .filter(({ id }) => chosen.has(id))
    .map(({ score }) => score)
  const total = scores.reduce((sum, score) => sum + score, 100)
  return Math.max(0, Math.min(100, total))
}
