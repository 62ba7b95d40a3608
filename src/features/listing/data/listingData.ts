import { Images, ListingImages } from '#/design/images'
import { translate } from '#/i18n/translate'

export type ClassicSlide = { title: string; subtitle: string; illustration: number }
export type NewSlide = {
  title1: string
  title2: string
  subtitle1: string
  subtitle2: string
  illustration: number
}

/** How selling works, in three steps. */
export const getSellingInstructions = (): NewSlide[] => [
  {
    title1: translate('instructionsProductsTitle1'),
    title2: translate('instructionsProductsTitle2'),
    subtitle1: translate('instructionsProductsSubTitle1'),
    subtitle2: translate('instructionsProductsSubTitle2'),
    illustration: Images.instructionsProducts,
  },
  // The names of the next two pictures and those of their texts are crossed.
  {
    title1: translate('instructionsSmsTitle1'),
    title2: translate('instructionsSmsTitle2'),
    subtitle1: translate('instructionsSmsSubTitle1'),
    subtitle2: translate('instructionsSmsSubTitle2'),
    illustration: Images.instructionsShipping,
  },
  {
    title1: translate('instructionsShippingTitle1'),
    title2: translate('instructionsShippingTitle2'),
    subtitle1: translate('instructionsShippingSubTitle1'),
    subtitle2: translate('instructionsShippingSubTitle2'),
    illustration: Images.instructionsSms,
  },
]

export const buyNowInstructions: ClassicSlide[] = [
  {
    title: translate('whatIsBuyNow'),
    subtitle: `${translate('buyerCan')}\n${translate('noteThatYouBuy')}`,
    illustration: ListingImages.buyNowPrice,
  },
]

export const biddingInstructions: ClassicSlide[] = [
  {
    title: translate('whatIsBidding'),
    subtitle: `${translate('theMinBidding')}\n${translate('noteThatUrBidding')}`,
    illustration: ListingImages.biddingPrice,
  },
]

const duration = (_id: number, value: number, option_en: string, option_ar: string, isAnswer = false) => ({
  _id,
  option_en,
  option_ar,
  value,
  isAnswer,
})

/** No screen asks it: every listing takes the default. */
export const fixedListingDurationQuestion = {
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
export const fixedListingSomeWhereQuestion = {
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

export const conditionRating = {
  _1: { condition: translate('likeNew'), conditionDesc: translate('likeNewDesc') },
  _2: { condition: translate('lightlyUsed'), conditionDesc: translate('lightlyUsedDesc') },
  _3: { condition: translate('fair'), conditionDesc: translate('fairDesc') },
  _4: { condition: translate('extensiveUse'), conditionDesc: translate('extensiveUseDesc') },
}
