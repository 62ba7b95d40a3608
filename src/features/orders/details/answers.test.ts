/*
 * Checks the text made from a seller's answer, and which questions are listed in what order. The
 * records hold just a few fields and are cast to the full type.
 */
import type { AnsweredQuestion } from '#/data/records'

import { answeredQuestions, answerText } from './answers'

// A "No" is told even with an option marked, while a "Yes" without options gives an empty text.
test.each([
  ['No', ['Screen'], 'No'],
  ['Yes', ['Screen', 'Case'], 'Screen\nCase'],
  ['Yes', [], ''],
])('answered %s with the options %j: %j', (answer_en, options, told) => {
  const answers = [{ answer_en, sub_choices: options.map((option_en) => ({ option_en })) }]
  const question = { question_type: 'yes-no-with-options', answers } as AnsweredQuestion
  expect(answerText(question)).toBe(told)
})

test('questions come in their order, without empty texts', () => {
  // Order 4 drops out because its text is only spaces. Orders 3 and 1 have no type, so they pass
  // before their missing text would be trimmed.
  const questions = [
    { order: 3 },
    { order: 4, question_type: 'text-box', text_answer: '  ' },
    { order: 1 },
    { order: 5, question_type: 'text-box', text_answer: 'New' },
  ] as AnsweredQuestion[]
  expect(answeredQuestions(questions).map(({ order }) => order)).toEqual([1, 3, 5])
  expect(answeredQuestions(undefined)).toEqual([])
})
