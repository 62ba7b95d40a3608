import { toAscii } from '#/app/helpers/digits'
import type { Id, VariantAttribute } from '#/data/records'
import { byLanguage } from '#/i18n/byLanguage'

/** An attribute of the variant, with what the seller chose of it. */
export type Level = { attribute: VariantAttribute; chosen?: Id }

type Named = { nameEn: string; nameAr: string }
export const nameOf = ({ nameEn, nameAr }: Named) => byLanguage(nameEn, nameAr)

export const chosenIds = (levels: readonly Level[]) => levels.flatMap(({ chosen }) => chosen ?? [])

/** The choice on one level. The levels below it depended on the former choice. */
export const chooseOn = (levels: readonly Level[], index: number, chosen: Id): Level[] =>
  levels.slice(0, index + 1).map((level, place) => (place === index ? { ...level, chosen } : level))

/** The options whose names begin with what was typed. */
export function optionsFor({ attribute, chosen }: Level, search: string) {
  const typed = toAscii(search).toLowerCase()
  return chosen || !typed
    ? attribute.options
    : attribute.options.filter((option) => nameOf(option).toLowerCase().startsWith(typed))
}
