import { MixpanelParams } from '#/constants/events'
import type { Selling } from '#/data/selling'
import { navigate } from '#/navigation/navigate'
import { mixpanel } from '#/platform/analytics'

const answersOf = ({ capacity, questionAnswers, description }: Selling) => ({
  variant: capacity?.id,
  data: questionAnswers,
  description,
})

/** Leads back to the questions about the device's condition. */
export function editAnswers(draft: Selling) {
  navigate('DeviceStatus', answersOf(draft))
  mixpanel.track(MixpanelParams.Seller_Edit_Price_Confirmation)
}

/** Leads back to where this listing got its price. */
export function editPrice(draft: Selling) {
  const { recommendedPrice, capacity } = draft
  // True for a device that the market has no prices for.
  if (draft.isCategoryHavePriceRange) navigate('RecommendedPriceScreen', answersOf(draft))
  else if (draft.isBiddingProduct) navigate('BiddingScreen', answersOf(draft))
  else if (recommendedPrice && capacity) {
    navigate('PriceListingEditScreen', {
      data: draft.questionAnswers,
      recommendedPrice,
      listingScore: draft.listingScore ?? 0,
      variantId: capacity.id,
      condition: recommendedPrice.condition,
      description: draft.description,
      modelId: capacity.modelId,
      sellerPrice: draft.sell_price,
    })
  }
  mixpanel.track(MixpanelParams.Seller_Edit_Price_Confirmation)
}
