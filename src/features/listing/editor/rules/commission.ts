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
  if (!general.toggleStatus) return undefined
  if (sellerType !== 'KeySeller') return general
  return key?.toggleStatus ? key : undefined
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

/** What the marketplace takes of a price: a fixed amount and a percentage. */
export function getSellerCommission(price: number, label: PriceLabel, table: SellerCommission | undefined) {
  const band = table?.priceRange.find(
    ({ priceRange }) => priceRange.startValue <= price && price <= priceRange.endValue,
  )
  const { commissionTotalFixed = 0, commissionTotalPercentage = 0 } = band ?? table?.base ?? {}
  const quality = table?.priceQuality.at(-1)?.[QUALITY[label]] ?? 0
  return { commissionTotalFixed, commissionTotalPercentage: commissionTotalPercentage + quality }
}
