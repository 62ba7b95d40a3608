import { useRegionConfig } from '#/app/config/regionConfig'
import { useRemoteConfig } from '#/app/config/remoteConfig'
import { CITIESARRAY, type CityEntry } from '#/constants/cities'
import { DEFAULT_REGION } from '#/data/country'
import { byLanguage } from '#/i18n/byLanguage'

const isArabic = (text: string) => /[\u0600-\u06ff]/.test(text)

/** The cities whose name begins with a text, in the language that it is typed in. */
export const findCities = (cities: readonly CityEntry[], text: string) =>
  cities.filter(({ name_en, name_ar }) =>
    isArabic(text)
      ? name_ar.trim().startsWith(text.trim())
      : name_en.toLowerCase().startsWith(text.trim().toLowerCase()),
  )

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
