import type {
  CommissionSettings,
  ModelCommission,
  PriceLabel,
  SellerCommission,
  UserPreferences,
} from '#/data/records'

type SellerType = 'KeySeller' | 'MerchantSeller' | 'IndividualSeller'

export const sellerTypeOf = ({ isKeySeller, isMerchant }: Partial<UserPreferences>): SellerType =>
  isKeySeller ? 'KeySeller' : isMerchant ? 'MerchantSeller' : 'IndividualSeller'

/** The lower commission for a competitive price; undefined where it isn't offered. */
export function competitiveCommissions(
  { commissionSettings: general, keySellerCommissionSettings: key }: ModelCommission,
  sellerType: SellerType,
): CommissionSettings | undefined {
  const settings = sellerType === 'KeySeller' ? key : general
  const isKnown = settings && !Object.values(settings).some(Number.isNaN)
  return general.toggleStatus && settings?.toggleStatus && isKnown ? settings : undefined
}

export function competitiveCommissionOf(label: PriceLabel, settings: CommissionSettings) {
  if (label === 'Excellent') return settings.excellentCommission
  return label === 'Expensive' ? settings.expensiveLBCommission : settings.fairCommission
}

const QUALITY = {
  Excellent: 'excellentPercentage',
  Fair: 'fairPercentage',
  FairExpensive: 'fairPercentage',
  Above: 'fairPercentage',
  Expensive: 'expensivePercentage',
} as const

const NO_FEES = { commissionTotalFixed: 0, commissionTotalPercentage: 0 }

/** What the marketplace takes of a price: a fixed amount and a percentage. */
export function getSellerCommission(price: number, label: PriceLabel, table: SellerCommission | undefined) {
  const band = table?.priceRange.find(
    ({ priceRange }) => priceRange.startValue <= price && price <= priceRange.endValue,
  )
  const { commissionTotalFixed, commissionTotalPercentage } = band ?? table?.base ?? NO_FEES
  const quality = table?.priceQuality.at(-1)?.[QUALITY[label]] ?? 0
  return { commissionTotalFixed, commissionTotalPercentage: commissionTotalPercentage + quality }
}
