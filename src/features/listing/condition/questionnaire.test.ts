import type { Question, Questionnaire } from '#/data/records'

import { isAnswered, markAnswer, markChoice, responsesOf, writeAnswer } from './answers'
import { prepareQuestions } from './pages'

const option = (id: string) => ({ _id: id, option_en: id, option_ar: id, icon: '', score: -5 })

const question = (
  _id: string,
  type: Question['type'],
  question_en: string,
  options: string[] = [],
): Question => ({
  _id,
  type,
  question_en,
  question_ar: question_en,
  icon: '',
  answers: type.startsWith('yes')
    ? [
        { _id: `${_id}-yes`, answer_en: 'Yes', answer_ar: 'نعم', score: 0, sub_choices: options.map(option) },
        { _id: `${_id}-no`, answer_en: 'No', answer_ar: 'لا', score: 0, sub_choices: [] },
      ]
    : [],
  choices: type === 'dropdown' ? options.map(option) : [],
})

const questionnaire: Questionnaire = {
  _id: 'phones',
  questions: [
    question('note', 'text-box', 'Anything else?'),
    question('battery', 'dropdown', 'Battery health', ['90%', '80%']),
    question('box', 'yes-no-with-options', 'What comes in the BOX?', ['charger']),
    question('screen', 'yes-no-with-options', 'Screen defects?', ['a', 'b']),
    question('works', 'yes-no-without-options', 'Does it work?'),
    question('body', 'yes-no-with-options', 'Body defects?', ['c', 'd', 'e']),
    question('parts', 'yes-no-with-options', 'Functions?', ['f', 'g']),
  ],
}

const outline = ({ questions }: Questionnaire) =>
  questions.map(({ _id, answers, questionNumber }) => [
    questionNumber,
    _id,
    (answers[0]?.sub_choices ?? []).map((choice) => choice._id).join(''),
  ])

it('pools all defects into pages of four, and comes out the same from its own result', () => {
  const paged = prepareQuestions(questionnaire)
  expect(outline(paged)).toEqual([
    [1, 'works', ''],
    [2, 'screen', 'abcd'],
    [3, 'screen', 'efg'],
    [4, 'box', 'charger'],
    [5, 'battery', ''],
    [6, 'note', ''],
  ])
  const marked = markAnswer(paged, 'screen', 'screen-yes', 'f')
  expect(prepareQuestions(marked)).toEqual(marked)
})

it('posts what the seller marked, page by page', () => {
  let answered = prepareQuestions(questionnaire)
  const [works, , , , battery] = answered.questions
  expect([isAnswered(works!), isAnswered(battery!)]).toEqual([false, false])

  answered = markAnswer(answered, 'works', 'works-no')
  answered = markAnswer(answered, 'screen', 'screen-yes', 'b')
  answered = markAnswer(answered, 'screen', 'screen-yes', 'g')
  answered = markChoice(answered, 'battery', '80%')
  answered = writeAnswer(answered, 'note', 'Works well')

  expect(answered.questions.every(isAnswered)).toBe(true)
  expect(responsesOf(answered)).toEqual([
    { question_id: 'works', answer_ids: [{ answer_id: 'works-no' }] },
    { question_id: 'screen', answer_ids: [{ answer_id: 'screen-yes', sub_choices: ['b'] }] },
    { question_id: 'screen', answer_ids: [{ answer_id: 'screen-yes', sub_choices: ['g'] }] },
    { question_id: 'box', answer_ids: [{ answer_id: 'box-yes', sub_choices: [] }] },
    { question_id: 'battery', choices: [{ id: '80%', value: '80%' }] },
    { question_id: 'note', text_answer: 'Works well' },
  ])
})
