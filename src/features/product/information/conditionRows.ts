import { CarPlates, Cars, RealEstate } from '#/constants/tables'
import type { PlainKey } from '#/i18n/keys'
import { translate } from '#/i18n/translate'

import type { Answers } from './answers'
import { mapApiResponse } from '../shared/mapApiResponse'

const PROMISES = [
  'fullyFunctional',
  'neverOpenedMaintenance',
  'noScratchesInsignificantScratches',
  'batteriesHigherThan85',
] as const satisfies PlainKey[]

/** Categories whose products have no grade. */
const GRADELESS: (string | undefined)[] = [RealEstate.CategoryName, CarPlates.CategoryName]

type Props = {
  data: Answers
  isMerchant: boolean
  categoryName?: string
  hasCondition: boolean
}

/**
 * What is told of a product's condition: the seller's answers, or, of a merchant's device without a grade, what all
 * merchants promise. Undefined where the section is left out.
 */
export function conditionRows({ data, isMerchant, categoryName, hasCondition }: Props) {
  if (isMerchant && hasCondition) return undefined
  if (isMerchant && !GRADELESS.includes(categoryName)) {
    const rows = PROMISES.map((promise) => ({ question: translate(promise), answer: '' }))
    return { isPromised: true, rows }
  }
  if (categoryName === Cars.CategoryName) return undefined
  return { isPromised: false, rows: mapApiResponse(data) }
}
