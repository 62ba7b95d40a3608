import type { Settings } from '#/app/config/settings'
import { lendersFor, quarterOf } from '#/app/helpers/prices'
import { RealEstate } from '#/constants/tables'
import type { ProductCard } from '#/data/records'

/** The monthly price in four instalments and who offers them; undefined if nobody does. An auction has no price yet. */
export function instalmentsOf({ sellPrice, keywords_en, activate_bidding }: ProductCard, settings: Settings) {
  if (sellPrice === undefined || activate_bidding || keywords_en.includes(RealEstate.CategoryName))
    return undefined

  const { tabby: byTabby, tamara: byTamara } = lendersFor(sellPrice, settings)
  return byTabby || byTamara ? { monthly: quarterOf(sellPrice), byTabby, byTamara } : undefined
}
