import { translate } from '#/i18n/translate'

const duration = (_id: number, value: number, option_en: string, option_ar: string, isAnswer = false) => ({
  _id,
  option_en,
  option_ar,
  value,
  isAnswer,
})

/** No screen asks it: every listing takes the default. */
const fixedListingDurationQuestion = {
  _id: 'listing-duratrion',
  question_en: translate('listDuration'),
  question_ar: translate('listDuration'),
  subQuestion: translate('productWillRemove'),
  choices: [
    duration(1, 1, '1 Day', 'يوم'),
    duration(2, 2, '2 Days', 'يومان'),
    duration(3, 3, '3 Days', '٣ ايام'),
    duration(4, 7, '1 Week', 'اسبوع'),
    duration(5, 14, '2 Weeks', 'اسبوعان', true),
    duration(6, 30, '1 Month', 'شهر'),
  ],
}

/** No screen asks it either. */
const fixedListingSomeWhereQuestion = {
  _id: 'listing-somewhere',
  question_en: translate('listingSomeWhere'),
  question_ar: translate('listingSomeWhere'),
  answers: [
    { _id: 1, answer_en: 'No', answer_ar: 'لا', isAnswer: true },
    { _id: 2, answer_en: 'Yes', answer_ar: 'نعم', isAnswer: false },
  ],
}

/** What the price step writes into the draft for the two questions above. */
export function fixedAnswers() {
  const listingDuration = fixedListingDurationQuestion.choices.find(({ isAnswer }) => isAnswer)!
  const answer = fixedListingSomeWhereQuestion.answers.find(({ isAnswer }) => isAnswer)!
  return {
    listingDuration,
    expiryAfterInDays: listingDuration.value,
    isListedBefore: answer.answer_en.toLowerCase() as 'yes' | 'no',
  }
}
