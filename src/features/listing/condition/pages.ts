import { QUESTION_TYPE } from '#/constants/tables'
import type { Question, Questionnaire } from '#/data/records'

const DEFECTS = {
  question_en: 'Does the device have any of these defects?',
  question_ar: 'هل يوجد في الجهاز أي من العيوب التالية؟',
}
const DEFECTS_PER_PAGE = 4

const isOfType = (type: Question['type']) => (question: Question) => question.type === type
const isAboutBox = ({ question_en }: Question) => /box|accessories/i.test(question_en)

/** Options are answers without a "Yes" of their own, so the answer that carries them counts as given. */
export function withFirstMarked(question: Question, options = question.answers[0]?.sub_choices): Question {
  const [first, ...others] = question.answers
  if (!first) return question
  return { ...question, answers: [{ ...first, isAnswer: true, sub_choices: options ?? [] }, ...others] }
}

/** The defects of all questions, four to a page, under one question. */
function defectPages(questions: Question[]) {
  const [template] = questions
  const defects = questions.flatMap((question) => question.answers[0]?.sub_choices ?? [])
  if (!template) return []
  return Array.from({ length: Math.ceil(defects.length / DEFECTS_PER_PAGE) }, (_, page) =>
    withFirstMarked(
      { ...template, ...DEFECTS },
      defects.slice(page * DEFECTS_PER_PAGE, (page + 1) * DEFECTS_PER_PAGE),
    ),
  )
}

/** The questionnaire as pages of one question each. Its own result comes out unchanged, marks included. */
export function prepareQuestions(questionnaire: Questionnaire): Questionnaire {
  const { questions } = questionnaire
  const withOptions = questions.filter(isOfType(QUESTION_TYPE.YES_NO_WITH_OPTIONS))
  const pages = [
    ...questions.filter(isOfType(QUESTION_TYPE.YES_NO_WITHOUT_OPTIONS)),
    ...defectPages(withOptions.filter((question) => !isAboutBox(question))),
    ...withOptions.filter(isAboutBox).map((question) => withFirstMarked(question)),
    ...questions.filter(isOfType(QUESTION_TYPE.DROPDOWN)),
    ...questions
      .filter(isOfType(QUESTION_TYPE.TEXTBOX))
      .map((question) => ({ ...question, text_answer: question.text_answer ?? '' })),
  ]
  return { ...questionnaire, questions: pages.map((page, index) => ({ ...page, questionNumber: index + 1 })) }
}
