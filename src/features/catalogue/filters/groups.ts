import type { Condition, VariantAttribute } from '#/data/records'
import { byLanguage } from '#/i18n/byLanguage'

/** `id` is what the search engine knows the option by. */
export type FilterOption = { id: string; displayName: string }

/** What a list can be filtered by: a chip of the bar, and the options of its sheet. */
export type FilterGroup = {
  /** Names the group towards the search engine and in events. */
  nameEn: string
  displayName: string
  /** Absent as long as the server has named none. */
  options?: FilterOption[]
}

export const PRICE = 'Price'
export const CONDITION = 'Condition'

/** Price and condition are applied each by itself, the attributes of a device all at once. */
export const isAttribute = (nameEn: string) => nameEn !== PRICE && nameEn !== CONDITION

export const priceGroup = (
  ranges: readonly string[] | undefined,
  label: (range: string) => string,
): FilterGroup => ({
  nameEn: PRICE,
  displayName: byLanguage(PRICE, 'السعر'),
  options: ranges?.map((range) => ({ id: range, displayName: label(range) })),
})

export const conditionGroup = (conditions: readonly Condition[]): FilterGroup => ({
  nameEn: CONDITION,
  displayName: byLanguage(CONDITION, 'الحالة'),
  options: conditions.map(({ name, nameAr }) => {
    const shown = byLanguage(name, nameAr)
    return { id: shown, displayName: shown }
  }),
})

export const attributeGroup = ({ nameEn, nameAr, options }: VariantAttribute): FilterGroup => ({
  nameEn,
  displayName: byLanguage(nameEn, nameAr),
  options: options.map((option) => ({
    id: option.nameEn,
    displayName: byLanguage(option.nameEn, option.nameAr),
  })),
})
