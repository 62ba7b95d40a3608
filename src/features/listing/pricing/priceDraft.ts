import { readSetting, type Settings } from '#/app/config/settings'
import { discountOf } from '#/app/helpers/prices'
import type { Promo } from '#/data/records'
import type { RecommendedPrice, Selling } from '#/data/selling'

import { bidPriceOf } from './prices'
import { fixedAnswers } from '../data/listingData'

/** What the price steps differ in. */
export type Priced = {
  /** The price on sale or, for a bidding listing, the starting bid. */
  sell_price: number
  isBiddingProduct: boolean
  recommendedPrice: RecommendedPrice
}

type Source = {
  settings: Settings
  promo: Promo | undefined
  score: number
  isNotificationEnabled: boolean
  isNullPriceRange: boolean
}

/** What the settings say about publishing a listing. They are read once more when it is confirmed. */
export const publishingFields = (settings: Settings): Selling => ({
  isListingFeeEnabled: readSetting(settings, 'apply_listing_fees'),
  listingFeeAmount: readSetting(settings, 'listing_fees') ?? 1,
  isDelayedPublishingEnabled: readSetting(settings, 'delay_listing_time') > 0,
})

/** All that a price step writes into the listing draft. */
export function pricingFields(priced: Priced, source: Source): Selling {
  const { settings, promo, score } = source
  const { recommendedPrice, productPrice } = priced.recommendedPrice
  return {
    ...priced,
    ...fixedAnswers(),
    bid_price: bidPriceOf(productPrice, readSetting(settings, 'start_bid_percentage')),
    sellerPromocodeId: promo?._id ?? '',
    sellerDiscount: discountOf(promo, recommendedPrice),
    ...publishingFields(settings),
    listingScore: score,
    score,
    isNotificationEnabled: source.isNotificationEnabled,
    trade_in: false,
    isCategoryHavePriceRange: source.isNullPriceRange,
  }
}
