import type { LocalFile } from '#/platform/filePart'

import type { Answer, Id, Model, PriceLabel, Promo, Questionnaire, Variant } from './records'

/** A condition question and its answer in one language. */
type AnswerPair = { question: string; answer: string | undefined }

/** What the pricing step recommended for the device. */
export type RecommendedPrice = {
  condition: string
  priceCondition: string
  expectedTimeSale: number
  recommendedPrice: number
  productPrice: number
}

/** A price that the seller chose. One from the price editor has its label and, where they are known, its days. */
export type ChosenPrice = { price: number; label?: PriceLabel; days?: number }

/** The listing draft: each step of the sell flow adds its fields, the post sends them. */
export type Selling = Partial<{
  key: string // the same at every try to post it
  category_id: Id
  category_name: string
  brand_id: Id
  brand_name: string
  model: Model
  capacity: Variant
  color: undefined
  condition_id: Id | 'other' | '' // the preset condition; `conditionId` is the grade of the score
  questionnaire: Questionnaire
  questionAnswers: Answer[]
  answersId: Id // under which the server keeps them
  photos: LocalFile[]

  // What the seller wants for it. The price steps make the fields below of it.
  isBiddingProduct: boolean
  chosenPrice: ChosenPrice
  startingBid: number
  isTradeInOffered: boolean

  sell_price: number // for a bidding listing the starting bid
  bid_price: number
  current_price: number
  description: string
  listingDuration: { _id: number; option_en: string; option_ar: string; value: number; isAnswer: boolean }
  expiryAfterInDays: number
  isListedBefore: 'yes' | 'no'
  promo: Promo // the seller's code
  sellerPromocodeId: Id
  sellerDiscount: number
  cutPrice: number | string
  recommendedPrice: RecommendedPrice
  listingScore: number
  score: number
  isNotificationEnabled: boolean
  trade_in: boolean
  isCategoryHavePriceRange: boolean // true when there is NO price range
  isListingFeeEnabled: boolean
  listingFeeAmount: number
  isDelayedPublishingEnabled: boolean

  pick_up_address: Id // of the seller, not of an address
  answer_to_questions: AnswerPair[]
  answer_to_questions_ar: AnswerPair[]
  conditionId: Id
}>

/** What a seller sees next who has posted a listing. */
export const screenAfterPost = ({ isNotificationEnabled }: Selling) =>
  isNotificationEnabled ? 'PostListingWalkthrough' : 'ForceEnableNotification'
