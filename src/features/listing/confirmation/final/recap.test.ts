import { completeAnsweredQuestion } from '#/data/defaults'
import type { AnsweredQuestion } from '#/data/records'

import { recapOf } from './recap'

const option = (name: string) => ({ option_en: name, option_ar: '' })
const entry = (question_type: AnsweredQuestion['question_type'], rest: Partial<AnsweredQuestion>) =>
  completeAnsweredQuestion({ question_type, question_en: 'Q', ...rest })
const answer = (...options: string[]) => [
  { answer_en: 'Yes', answer_ar: '', sub_choices: options.map(option) },
]

test.each([
  ['yes-no-without-options', { answers: answer() }, 'Yes'],
  ['yes-no-with-options', { answers: answer() }, 'No'],
  ['yes-no-with-options', { answers: answer('A', 'B') }, 'A , B'],
  ['dropdown', { choices: [option('A'), option('B')] }, 'A'],
  ['text-box', { text_answer: ' Fine ' }, ' Fine '],
  ['text-box', { text_answer: '  ' }, undefined],
  ['text-box', {}, undefined],
  ['yes-no-with-options', {}, undefined],
  ['dropdown', { choices: [{}] }, undefined],
] as const)('%s with %j reads %s', (type, rest, shown) => {
  expect(recapOf([entry(type, rest as Partial<AnsweredQuestion>)]).map((row) => row.answer)).toEqual(
    shown === undefined ? [] : [shown],
  )
})
