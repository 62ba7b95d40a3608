import type { Question } from '#/data/records'

import { answerPairs } from './answerPairs'

const yes = { answer_en: 'Yes', answer_ar: 'نعم' }
const option = (name: string, isAnswer = false) => ({ option_en: name, option_ar: `${name}-ar`, isAnswer })
const ask = (type: Question['type'], rest: object) =>
  ({ type, question_en: 'Q', question_ar: 'س', answers: [], choices: [], ...rest }) as unknown as Question

test.each([
  ['yes-no-without-options', { answers: [{ ...yes, isAnswer: true, sub_choices: [] }] }, 'Yes', 'نعم'],
  ['yes-no-without-options', { answers: [{ ...yes, sub_choices: [] }] }, undefined, undefined],
  [
    'yes-no-with-options',
    {
      answers: [{ ...yes, isAnswer: true, sub_choices: [option('A', true), option('B'), option('C', true)] }],
    },
    'A, C',
    'A-ar, C-ar',
  ],
  ['yes-no-with-options', { answers: [{ ...yes, isAnswer: true, sub_choices: [option('A')] }] }, '', ''],
  ['yes-no-with-options', { answers: [{ ...yes, isAnswer: true, sub_choices: [] }] }, 'Yes', 'نعم'],
  ['dropdown', { choices: [option('A'), option('B', true)] }, 'B', 'B-ar'],
  ['dropdown', { choices: [option('A')] }, undefined, undefined],
  ['text-box', { text_answer: 'Scratched' }, undefined, undefined],
] as const)('%s with %j is posted as %s', (type, rest, english, arabic) => {
  expect(answerPairs([ask(type, rest)])).toEqual({
    answer_to_questions: [{ question: 'Q', answer: english }],
    answer_to_questions_ar: [{ question: 'س', answer: arabic }],
  })
})
