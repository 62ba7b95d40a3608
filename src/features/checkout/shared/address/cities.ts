import { useRegionConfig } from '#/app/config/regionConfig'
import { useRemoteConfig } from '#/app/config/remoteConfig'
import { beginsWith, isArabic } from '#/app/helpers/cities'
import { CITIESARRAY, type CityEntry } from '#/constants/cities'
import { DEFAULT_REGION } from '#/data/country'
import { byLanguage } from '#/i18n/byLanguage'

export const findCities = (cities: readonly CityEntry[], text: string) =>
  cities.filter(({ name_en, name_ar }) => beginsWith(text, name_en, name_ar))

/** The name under which a city is offered, and saved. */
export const cityNameFor = ({ name_en, name_ar }: CityEntry, search: string) =>
  isArabic(search) ? name_ar : byLanguage(name_en, name_ar)

/** The country's large cities, or those that a search finds among all that are known. */
export function useCities(search: string): readonly CityEntry[] {
  const { countryCode } = useRegionConfig()
  const large = useRemoteConfig().cities?.[countryCode]
  const known = countryCode === DEFAULT_REGION ? CITIESARRAY : (large ?? [])
  return search.trim() ? findCities(known, search) : (large ?? known)
}
