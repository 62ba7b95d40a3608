import type { Condition, VariantAttribute } from '#/data/records'
import { byLanguage } from '#/i18n/byLanguage'

/** `id` is the option's value in the search engine. */
export type FilterOption = { id: string; displayName: string }

/** A filter: a chip in the filter bar, with a sheet of options. */
export type FilterGroup = {
  /** The group's name in the search engine and in events. */
  nameEn: string
  displayName: string
  /** Undefined until the server has sent them. */
  options?: FilterOption[]
}

export const PRICE = 'Price'
export const CONDITION = 'Condition'

/** Price and condition are applied separately, the device attributes all together. */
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
