import { useState } from 'react'

import { Tags } from '#/constants/tables'
import type { Filters, Id } from '#/data/records'

import { type Choices, confirmed, filtersOf, isChosen, toggled } from './choices'
import { type FilterGroup, isAttribute } from './groups'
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
    const next = toggled(chosen, group, id)
    setChosen(next)
    if (isAttribute(group.nameEn) && isChosen(chosen, group, id)) apply(next, group)
  }

  function clear(group: FilterGroup) {
    const next = { ...chosen, [group.nameEn]: [] }
    setChosen(next)
    apply(next, group)
  }

  return {
    ...list,
    isAttributesLoading,
    filters,
    /** For `<VelmoAttributesFilters {...filterBar} />`. */
    filterBar: {
      filterData: groups,
      chosen,
      isLoading: isLoading || isAttributesLoading,
      isChoiceOnly,
      toggleVelmoChoiceFilter: setChoiceOnly,
      onPressOption: toggle,
      onShowResults: (group: FilterGroup) => apply(chosen, group),
      onClearAll: clear,
    },
  }
}
