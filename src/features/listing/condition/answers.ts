import { QUESTION_TYPE } from '#/constants/tables'
import type { Answer, Id, Question, Questionnaire } from '#/data/records'

const change = (
  questionnaire: Questionnaire,
  id: Id,
  edit: (question: Question) => Question,
): Questionnaire => ({
  ...questionnaire,
  questions: questionnaire.questions.map((question) => (question._id === id ? edit(question) : question)),
})

/** Marks an answer, and turns the mark of one of its options around. All pages of defects share one question. */
export const markAnswer = (questionnaire: Questionnaire, questionId: Id, answerId: Id, optionId?: Id) =>
  change(questionnaire, questionId, (question) => ({
    ...question,
    answers: question.answers.map((answer) => ({
      ...answer,
      isAnswer: answer._id === answerId,
      sub_choices:
        answer._id === answerId && optionId
          ? answer.sub_choices.map((option) =>
              option._id === optionId ? { ...option, isAnswer: !option.isAnswer } : option,
            )
          : answer.sub_choices,
    })),
  }))

export const markChoice = (questionnaire: Questionnaire, questionId: Id, choiceId: Id) =>
  change(questionnaire, questionId, (question) => ({
    ...question,
    choices: question.choices.map((choice) => ({ ...choice, isAnswer: choice._id === choiceId })),
  }))

export const writeAnswer = (questionnaire: Questionnaire, questionId: Id, text_answer: string) =>
  change(questionnaire, questionId, (question) => ({ ...question, text_answer }))

export const markedAnswer = ({ answers }: Question) => answers.find(({ isAnswer }) => isAnswer)
export const markedChoice = ({ choices }: Question) => choices.find(({ isAnswer }) => isAnswer)

/** Marking no option, and writing nothing, are answers too. */
export function isAnswered(question: Question) {
  switch (question.type) {
    case QUESTION_TYPE.YES_NO_WITHOUT_OPTIONS:
      return Boolean(markedAnswer(question))
    case QUESTION_TYPE.DROPDOWN:
      return Boolean(markedChoice(question))
    case QUESTION_TYPE.TEXTBOX:
      return !question.is_mandatory || Boolean(question.text_answer)
    default:
      return true
  }
}

const isAboutBattery = ({ question_en }: Question) => question_en.includes('Battery')

/** A page's answer as the server scores it. */
function responseOf(question: Question): Answer {
  const question_id = question._id
  if (question.type === QUESTION_TYPE.TEXTBOX) {
    return { question_id, text_answer: question.text_answer ?? '' }
  }
  if (question.type === QUESTION_TYPE.DROPDOWN) {
    const { _id = '', option_en = '' } = markedChoice(question) ?? {}
    if (isAboutBattery(question)) return { question_id, choices: [{ id: _id, value: option_en }] }
    return { question_id, choices: [_id] }
  }
  const { _id = '', answer_en, sub_choices = [] } = markedAnswer(question) ?? {}
  const marked = sub_choices.filter(({ isAnswer }) => isAnswer).map((option) => option._id)
  const hasOptions = answer_en === 'Yes' && sub_choices.length > 0
  return { question_id, answer_ids: [{ ...(hasOptions && { sub_choices: marked }), answer_id: _id }] }
}

export const responsesOf = ({ questions }: Questionnaire) => questions.map(responseOf)
