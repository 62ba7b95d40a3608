import { toggled } from '#/app/helpers/toggled'
import type { Filters } from '#/data/records'

import { CONDITION, type FilterGroup, type FilterOption, isAttribute, PRICE } from './groups'

/** The selected options, by the English name of their group. */
export type Choices = Readonly<Partial<Record<string, readonly string[]>>>

export const isChosen = (choices: Choices, group: FilterGroup, id: string) =>
  choices[group.nameEn]?.includes(id) ?? false

export const toggledOption = (choices: Choices, group: FilterGroup, id: string): Choices => ({
  ...choices,
  [group.nameEn]: toggled(choices[group.nameEn] ?? [], id),
})

/** Adds the selected ones of `known` to a group that lacks them: the models selected since may not have them. */
export function withSelected(
  group: FilterGroup,
  ids: readonly string[],
  known: readonly FilterOption[] = [],
) {
  const { options = [] } = group
  const missing = known.filter(({ id }) => ids.includes(id) && !options.some((option) => option.id === id))
  return missing.length > 0 ? { ...group, options: [...options, ...missing] } : group
}

/** The applied options after a group's sheet is confirmed. */
export function confirmed(applied: Choices, chosen: Choices, { nameEn }: FilterGroup): Choices {
  if (!isAttribute(nameEn)) return { ...applied, [nameEn]: chosen[nameEn] }
  return { ...chosen, [PRICE]: applied[PRICE], [CONDITION]: applied[CONDITION] }
}

/** "Storage_Size:['64GB,128GB']&&Color:['Black']" for the visible groups. */
function attributeExpression(choices: Choices, groups: readonly FilterGroup[]) {
  return groups
    .filter(({ nameEn }) => isAttribute(nameEn) && choices[nameEn]?.length)
    .map(({ nameEn }) => `${nameEn.replace(' ', '_')}:['${choices[nameEn]?.join(',')}']`)
    .join('&&')
}

export const filtersOf = (choices: Choices, groups: readonly FilterGroup[]): Filters => ({
  grades: [...(choices[CONDITION] ?? [])],
  priceRanges: [...(choices[PRICE] ?? [])],
  attributes: attributeExpression(choices, groups),
})
