import { useState } from 'react'

import { Tags } from '#/constants/tables'
import type { Filters, Id } from '#/data/records'

import { type Choices, confirmed, filtersOf, isChosen, toggledOption, withSelected } from './choices'
import { type FilterGroup, type FilterOption, isAttribute } from './groups'
import { type AttributesOf, useFilterGroups } from './useFilterGroups'
import { useProductsByModel } from '../shared/search/queries'

type Options = {
  /** The screen's own filters, combined with the user's. */
  within: Filters
  attributesOf: AttributesOf
  /** The category whose conditions are offered. */
  categoryId?: Id
}

/**
 * A product list with a filter bar. Options selected in a sheet are applied when it is confirmed; a deselected
 * attribute is applied at once.
 */
export function useListFilters({ within, attributesOf, categoryId }: Options) {
  const [chosen, setChosen] = useState<Choices>({})
  const [applied, setApplied] = useState<Choices>({})
  /** The selected options with their names, which a group may lose while they are selected. */
  const [known, setKnown] = useState<Partial<Record<string, readonly FilterOption[]>>>({})
  const [isChoiceOnly, setChoiceOnly] = useState(false)
  const { groups, isAttributesLoading } = useFilterGroups(attributesOf, categoryId)

  const filters: Filters = {
    ...within,
    ...filtersOf(applied, groups),
    tags: isChoiceOnly ? [Tags.VelmoChoice] : [],
  }
  const list = useProductsByModel({ filters })
  const { isLoading, onSelectedFilter } = list

  function apply(choices: Choices, group: FilterGroup) {
    setApplied(confirmed(applied, choices, group))
    onSelectedFilter()
  }

  function toggle(group: FilterGroup, id: string) {
    const next = toggledOption(chosen, group, id)
    setChosen(next)
    const options = group.options?.filter((option) => next[group.nameEn]?.includes(option.id)) ?? []
    setKnown({ ...known, [group.nameEn]: options })
    if (isAttribute(group.nameEn) && isChosen(chosen, group, id)) apply(next, group)
  }

  function clear(group: FilterGroup) {
    const next = { ...chosen, [group.nameEn]: [] }
    setChosen(next)
    apply(next, group)
  }

  return {
    ...list,
    filters,
    /** For `<VelmoAttributesFilters {...filterBar} />`. */
    filterBar: {
      filterData: groups.map((group) => withSelected(group, chosen[group.nameEn] ?? [], known[group.nameEn])),
      chosen,
      applied,
      isLoading: isLoading || isAttributesLoading,
      isChoiceOnly,
      toggleVelmoChoiceFilter: setChoiceOnly,
      onPressOption: toggle,
      onShowResults: (group: FilterGroup) => apply(chosen, group),
      onClearAll: clear,
    },
  }
}
