/*
 * Checks the plain functions that turn a seller's answers into what the page tells: battery, car
 * papers, warranty and condition rows. Two builders make the answers, one for a chosen option and
 * one for yes or no, and tables of cases run them through the functions without rendering
 * anything.
 */
import type { AnsweredQuestion } from '#/data/records'
import { loadTexts } from '#/i18n/translate'

import { conditionRows } from './conditionRows'
import { getBatteryHealth, getCarPapers } from './specifications'
import { getWarrantyData } from './warranty'

// The expected promise is an English text, and so are the options read by language.
beforeEach(() => loadTexts('en'))

/**
 * Fills in only a few fields of the record, hence the cast.
 */
const chosen = (question_key: string, option_en: string, icon?: string) =>
  ({
    question_key,
    question_type: 'dropdown',
    question_en: question_key,
    choices: [{ option_en, icon }],
  }) as AnsweredQuestion

const yesNo = (question_en: string, answer_en: string) =>
  ({ question_en, question_type: 'yes-no-without-options', answers: [{ answer_en }] }) as AnsweredQuestion

// '95' gains a percent sign, '95%' already has one, and Headphones keep the bare '20'. Cameras
// aren't among the categories with a battery, so their '95' is dropped.
test.each([
  ['Mobiles', '95', '95 %'],
  ['Laptops', '95%', '95%'],
  ['Smartwatches', '90', '90 %'],
  ['Headphones', '20', '20'],
  ['Cameras', '95', ''],
  ['Mobiles', '', ''],
])('battery of %s answered with "%s": "%s"', (category, value, shown) => {
  expect(getBatteryHealth({ responseData: [chosen('Battery', value)] }, category)).toBe(shown)
  expect(getBatteryHealth({ responseData: [] }, category)).toBe('')
})

test('a car’s papers are told where the seller spoke of them', () => {
  const responseData = [yesNo('Is dealer warranty valid?', 'YES')]
  expect(getCarPapers({ responseData })).toEqual({ hasDealerWarranty: true, hasServiceRecord: undefined })
  // 'YES' and 'No' differ in case on purpose of the comparison, which lowers the answer first.
  responseData.push(yesNo('Is the service record available?', 'No'))
  expect(getCarPapers({ responseData })).toEqual({ hasDealerWarranty: true, hasServiceRecord: false })
})

describe('the warranty', () => {
  const maker = chosen('Warranty', 'Maker', 'https://logo')
  // Two kinds of nothing are kept apart: '' is a warranty without a period, undefined means that
  // no warranty came back at all.
  test.each<[string, AnsweredQuestion[], string | undefined]>([
    ['that still holds', [maker, chosen('WarrantyInterval', 'A year')], 'A year'],
    ['without a period', [maker], ''],
    ['without a logo', [chosen('Warranty', 'None')], undefined],
    ['that has run out', [maker, chosen('WarrantyInterval', 'There is no warranty')], undefined],
    ['that nobody asked about', [chosen('WarrantyInterval', 'A year')], undefined],
  ])('%s', (_, answers, interval) => expect(getWarrantyData(answers)?.interval).toBe(interval))
})

describe('what is told of the condition', () => {
  const data = { responseData: [yesNo('Does it work?', 'Yes')] }
  const answers = ['Does it work?']
  // Passes if this promise is among the rows, whatever the others say.
  const promises = expect.arrayContaining(['All features are fully functional'])

  test.each([
    ['a seller’s phone', 'Mobiles', { isMerchant: false, hasCondition: true }, answers],
    ['a merchant’s phone with a grade', 'Mobiles', { isMerchant: true, hasCondition: true }, undefined],
    ['a merchant’s phone without one', 'Mobiles', { isMerchant: true, hasCondition: false }, promises],
    ['a merchant’s flat', 'Real Estate', { isMerchant: true, hasCondition: false }, answers],
    ['a car', 'Cars', { isMerchant: false, hasCondition: false }, undefined],
  ])('%s', (_, categoryName, listing, questions) => {
    // An undefined result stands for a section left out, and the optional chaining carries it
    // through to the comparison.
    const told = conditionRows({ data, categoryName, ...listing })
    expect(told?.rows.map(({ question }) => question)).toEqual(questions)
  })
})
