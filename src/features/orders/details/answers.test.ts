import type { AnsweredQuestion } from '#/data/records'

import { answeredQuestions, answerText } from './answers'

test.each([
  ['No', 'Screen', 'No'],
  ['Yes', 'Screen', 'Screen'],
])('answered %s with the option %s: "%s"', (answer_en, option_en, told) => {
  const answers = [{ answer_en, sub_choices: [{ option_en }] }]
  const question = { question_type: 'yes-no-with-options', answers } as AnsweredQuestion
  expect(answerText(question)).toBe(told)
})

test('questions come in their order, without empty texts', () => {
  const questions = [
    { order: 3 },
    { order: 4, question_type: 'text-box', text_answer: '  ' },
    { order: 1 },
    { order: 5, question_type: 'text-box', text_answer: 'New' },
  ] as AnsweredQuestion[]
  expect(answeredQuestions(questions).map(({ order }) => order)).toEqual([1, 3, 5])
  expect(answeredQuestions(undefined)).toEqual([])
})
