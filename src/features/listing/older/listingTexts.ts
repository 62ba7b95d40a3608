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

export const conditionRating = {
  _1: { condition: translate('likeNew'), conditionDesc: translate('likeNewDesc') },
  _2: { condition: translate('lightlyUsed'), conditionDesc: translate('lightlyUsedDesc') },
  _3: { condition: translate('fair'), conditionDesc: translate('fairDesc') },
  _4: { condition: translate('extensiveUse'), conditionDesc: translate('extensiveUseDesc') },
}
