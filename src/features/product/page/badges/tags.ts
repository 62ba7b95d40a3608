import { MILEAGE_QUESTION, Tags } from '#/constants/tables'
import type { Product } from '#/data/records'
import { formatAmount, translate } from '#/i18n/translate'

import { mapApiResponse } from '../../shared/mapApiResponse'

type Tag = { icon?: 'fireIconWhite' | 'crown' | 'speed' | 'shieldTickIcon'; title: string }
type Tagged = Pick<Product, 'tags' | 'isGreatDeal'>

const choiceTag = ({ tags }: Tagged): Tag[] =>
  tags === Tags.VelmoChoice ? [{ icon: 'crown', title: translate('velmoChoice') }] : []

export function generalTags(item: Tagged): Tag[] {
  const isGuaranteed = item.tags === Tags.Days30Guarantee
  return [
    ...(item.isGreatDeal ? [{ icon: 'fireIconWhite' as const, title: translate('greatDeal') }] : []),
    ...choiceTag(item),
    ...(isGuaranteed ? [{ title: translate('30DayGuarantee') }] : []),
  ]
}

export function carTags(item: Tagged, answers: Parameters<typeof mapApiResponse>[0]): Tag[] {
  const mileage = mapApiResponse(answers).find(({ question }) => MILEAGE_QUESTION.includes(question))?.answer
  return [
    ...choiceTag(item),
    ...(mileage ? [{ icon: 'speed' as const, title: `${grouped(mileage)} ${translate('km')}` }] : []),
    { icon: 'shieldTickIcon', title: translate('1YearWarranty') },
  ]
}

/** Sellers type the mileage as free text, so it may not be a number. */
const grouped = (typed: string) => (Number.isNaN(Number(typed)) ? typed : formatAmount(Number(typed)))
