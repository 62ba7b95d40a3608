import type { Condition } from '#/data/records'
import { APP_COLORS } from '#/design/tokens'

/** The grades that have texts and colours of their own. */
export type ListingGrade = 'excellent' | 'goodCondition' | 'fair'

export const conditionsStyle: Record<ListingGrade, { bgColor: string; txtColor: string }> = {
  excellent: { bgColor: APP_COLORS.customRgb(36, 192, 129, 0.08), txtColor: APP_COLORS.green },
  goodCondition: { bgColor: APP_COLORS.customRgb(49, 205, 205, 0.08), txtColor: APP_COLORS.secondaryGreen },
  fair: { bgColor: APP_COLORS.customRgb(247, 158, 27, 0.08), txtColor: APP_COLORS.deepYellow },
}

/** Conditions have banners for the product's page, "SPP", and for the one that lists a product. */
export type PlacedCondition = Condition & { source?: Condition['banners'][number]['source'] }
