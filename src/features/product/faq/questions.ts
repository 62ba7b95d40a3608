import { Cars, RealEstate } from '#/constants/tables'
import type { PlainKey } from '#/i18n/keys'

export type FaqQuestion = {
  question: PlainKey
  answer: PlainKey
  /** What to do one after the other, each with a title. */
  steps?: { title: PlainKey; text: PlainKey }[]
  /** The answer ends with a link to the support chat. */
  hasChat?: boolean
}

type FaqSet = { title: PlainKey; questions: FaqQuestion[] }

const general: FaqSet = {
  title: 'sppFaqs',
  questions: [
    { question: 'faqQuestionOne', answer: 'faqAnswerOne' },
    { question: 'faqQuestionTwo', answer: 'faqAnswerTwo', hasChat: true },
    { question: 'faqQuestionThree', answer: 'faqAnswerThree' },
    { question: 'faqQuestionFour', answer: 'faqAnswerFour' },
    { question: 'faqQuestionFive', answer: 'faqAnswerFive' },
  ],
}

const cars: FaqSet = {
  title: 'carsSppFaqs',
  questions: [
    { question: 'carsFaqQuestionOne', answer: 'carsFaqAnswerOne' },
    { question: 'carsFaqQuestionTwo', answer: 'carsFaqAnswerTwo' },
    { question: 'carsFaqQuestionThree', answer: 'carsFaqAnswerThree' },
    { question: 'carsFaqQuestionFour', answer: 'carsFaqAnswerFour' },
    { question: 'carsFaqQuestionFive', answer: 'carsFaqAnswerFive' },
    { question: 'carsFaqQuestionSix', answer: 'carsFaqAnswerSix' },
    { question: 'carsFaqQuestionSeven', answer: 'carsFaqAnswerSeven' },
  ],
}

const realEstate: FaqSet = {
  title: 'dorvaneSppFaqs',
  questions: [
    { question: 'dorvaneFaqQuestionOne', answer: 'dorvaneFaqAnswerOne' },
    { question: 'dorvaneFaqQuestionTwo', answer: 'dorvaneFaqAnswerTwo' },
    { question: 'dorvaneFaqQuestionThree', answer: 'dorvaneFaqAnswerThree' },
    { question: 'dorvaneFaqQuestionFour', answer: 'dorvaneFaqAnswerFour' },
    { question: 'dorvaneFaqQuestionFive', answer: 'dorvaneFaqAnswerFive' },
    { question: 'dorvaneFaqQuestionSix', answer: 'dorvaneFaqAnswerSix' },
    {
      question: 'dorvaneFaqQuestionSeven',
      answer: 'dorvaneFaqAnswerSeven_one',
      steps: [
        { title: 'dorvaneFaqAnswerSeven_1', text: 'dorvaneFaqAnswerSeven_Tow' },
        { title: 'dorvaneFaqAnswerSeven_2', text: 'dorvaneFaqAnswerSeven_Three' },
        { title: 'dorvaneFaqAnswerSeven_3', text: 'dorvaneFaqAnswerSeven_Four' },
        { title: 'dorvaneFaqAnswerSeven_4', text: 'dorvaneFaqAnswerSeven_Five' },
      ],
    },
    { question: 'dorvaneFaqQuestionEight', answer: 'dorvaneFaqAnswerEight' },
  ],
}

/** What people ask about products of a category, known by its English name. */
export function faqOf(categoryName?: string) {
  if (categoryName === RealEstate.CategoryName) return realEstate
  if (categoryName === Cars.CategoryName) return cars
  return general
}
