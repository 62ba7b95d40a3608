import { useState } from 'react'

import { Tags } from '#/constants/tables'
import type { Filters, Id } from '#/data/records'

import { type Choices, confirmed, filtersOf, isChosen, toggled } from './choices'
import { type FilterGroup, isAttribute } from './groups'
import { type AttributesOf, useFilterGroups } from './useFilterGroups'
import { useProductsByModel } from '../shared/search/queries'

type Options = {
  /** What the screen itself narrows the list to. The user's choices come on top. */
  within: Filters
  attributesOf: AttributesOf
  /** Whose conditions can be filtered by. */
  categoryId?: Id
}

/**
 * A list of products below a bar of filters. What is chosen in a sheet counts once the sheet is confirmed; an
 * attribute that is taken back counts at once.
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
