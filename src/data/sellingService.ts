import { SELLING_METHOD } from '#/constants/tables'
import { translate } from '#/i18n/translate'

type SaleMethod = (typeof SELLING_METHOD)[keyof typeof SELLING_METHOD]

/** A way to sell, with its texts for the pricing screens and the price being set. */
export type SellingService = {
  saleMethod: SaleMethod
  priceTitle: string
  priceDescription: string
  editPriceText: string
  expectedTimeSale: string
  expectedTimeSaleAfterUpdate: string
  daysText: string
  vatText: string
  readMore: string
  saleValue: number
}

/** Prices are set in whole numbers. */
export const whole = (value: unknown) => Math.round(Number(value)) || 0

/** A copy with another price. A changed record would not be drawn again. */
export const setSaleValue = <Service extends SellingService>(service: Service, value: unknown): Service => ({
  ...service,
  saleValue: whole(value),
})

type DirectSaleService = SellingService

/** Selling at a fixed price. */
export const directSaleService = (saleValue: unknown = 0): DirectSaleService => ({
  saleMethod: SELLING_METHOD.DIRECT,
  priceTitle: translate('recommendedPrice.ourRecomendedPrice'),
  priceDescription: translate('recommendedPrice.priceBasedCondition'),
  editPriceText: translate('recommendedPrice.editPrice'),
  expectedTimeSale: translate('recommendedPrice.expectedTimeSale'),
  expectedTimeSaleAfterUpdate: translate('recommendedPrice.expectedTimeSaleAfterUpdate'),
  daysText: translate('recommendedPrice.days'),
  vatText: translate('recommendedPrice.priceIncludesFees'),
  readMore: translate('recommendedPrice.readMore'),
  saleValue: whole(saleValue),
})

type StartingBid = { saleValue: number; maxSaleValue: number; recommendedValue: number }
type ReceiveBidsService = SellingService & StartingBid

/** Selling to the highest bidder. */
export const receiveBidsService = (prices: Partial<StartingBid> = {}): ReceiveBidsService => ({
  saleMethod: SELLING_METHOD.BIDDING,
  priceTitle: translate('bidding.ourRecomendedPrice'),
  priceDescription: translate('bidding.priceBasedCondition'),
  editPriceText: translate('bidding.editPrice'),
  expectedTimeSale: translate('bidding.expectedTimeSale'),
  expectedTimeSaleAfterUpdate: translate('bidding.expectedTimeSaleAfterUpdate'),
  daysText: translate('bidding.days'),
  vatText: translate('bidding.priceIncludesFees'),
  readMore: translate('bidding.readMore'),
  saleValue: whole(prices.saleValue),
  maxSaleValue: whole(prices.maxSaleValue),
  recommendedValue: whole(prices.recommendedValue),
})
