import { useIsFocused } from '@react-navigation/native'
import { useQuery } from '@tanstack/react-query'

import { list } from '#/data/complete'
import { completeCondition } from '#/data/defaults'
import { getAPI, resultOf } from '#/data/http'
import type { Condition, Id } from '#/data/records'
import { DM } from '#/data/url'
import { language } from '#/i18n/translate'

/** Stands last among the presets, for a device that none of them describes. */
const OTHER = completeCondition({ id: 'other', isPreset: true })

export const isOther = ({ id }: Condition) => id === OTHER.id

/** The ready-made conditions of a category with their pictures for the listing, and "other" behind them. */
async function getPresetConditionss(categoryId: Id) {
  const url = `${DM}category/condition?categoryId=${encodeURIComponent(categoryId)}&offset=0&limit=100&isPreset=true`
  const items = await resultOf(getAPI<{ items?: Condition[] }>(url), (reply) =>
    list(completeCondition)(reply.items),
  )
  const lang = language() === 'ar' ? 'AR' : 'EN'
  const presets = items.map((condition) => ({
    ...condition,
    banners: condition.banners.filter((banner) => banner.source === 'Listing' && banner.lang === lang),
  }))
  return [...presets, OTHER]
}

/** Read again on each return to the screen, since it decides where "Proceed" leads. */
export function usePresetConditions(categoryId: Id) {
  const isFocused = useIsFocused()
  const { data, isLoading, isFetching } = useQuery({
    queryKey: ['PRESET_CONDITION', categoryId],
    queryFn: () => getPresetConditionss(categoryId),
    enabled: isFocused,
    staleTime: 0,
    gcTime: 0,
  })
  return {
    presetConditions: data,
    loadingPresisitConditions: isLoading,
    fetchingPresetConditions: isFetching,
  }
}
