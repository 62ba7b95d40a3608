/*
 * Checks how each kind of condition question turns into a row of question and answer. The helpers
 * build the smallest reply that a case needs, and `row` sends it through mapApiResponse as a list
 * of one.
 */
import type { AnsweredQuestion } from '#/data/records'
import { loadTexts } from '#/i18n/translate'

import { mapApiResponse } from './mapApiResponse'

// The "No" expected for a Yes without defects comes from translate, so the texts must be loaded
// first.
beforeEach(() => loadTexts('en'))

/**
 * The "-ar" ending makes a pick of the wrong language show up in the result.
 */
const option = (name: string) => ({ option_en: name, option_ar: `${name}-ar` })
const answer = (said: string, ...defects: string[]) => ({
  answer_en: said,
  answer_ar: `${said}-ar`,
  sub_choices: defects.map(option),
})

const row = (question: Partial<AnsweredQuestion>) =>
  mapApiResponse({
    responseData: [{ question_en: 'Q', question_ar: 'س', ...question } as AnsweredQuestion],
  })[0]

test.each<[string, Partial<AnsweredQuestion>, string]>([
  ['defects', { question_type: 'yes-no-with-options', answers: [answer('Yes', 'A', 'B')] }, 'A\nB'],
  ['a Yes without defects', { question_type: 'yes-no-with-options', answers: [answer('Yes')] }, 'No'],
  ['a No', { question_type: 'yes-no-with-options', answers: [answer('No')] }, ''],
  ['a plain answer', { question_type: 'yes-no-without-options', answers: [answer('No')] }, 'No'],
  ['no answer', { question_type: 'yes-no-without-options', answers: [] }, ''],
  ['a choice', { question_type: 'dropdown', choices: [option('Two years')] }, 'Two years'],
  ['no choice', { question_type: 'dropdown', choices: [] }, ''],
  ['a typed text', { question_type: 'text-box', text_answer: ' 40,000 ' }, ' 40,000 '],
  ['an unknown kind', { question_type: 'slider' as 'dropdown', choices: [option('A')] }, ''],
])('%s', (_, question, expected) => expect(row(question)).toEqual({ question: 'Q', answer: expected }))

// Trimming only decides whether the question is dropped; the answer keeps its two spaces.
test('a text left blank has no question either', () => {
  expect(row({ question_type: 'text-box', text_answer: '  ' })).toEqual({ question: '', answer: '  ' })
})

test('nothing answered gives no rows', () => {
  expect(mapApiResponse(undefined)).toEqual([])
  expect(mapApiResponse({})).toEqual([])
})
