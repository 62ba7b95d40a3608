/*
 * Stacks the condition card, the seller's answers and the verified banner. One condition object,
 * built here, goes both to the card and to Questions. The banner waits for the reply with the
 * answers and is left out for cars.
 */
import { Cars } from '#/constants/tables'
import type { Product } from '#/data/records'

import type { Answers } from './answers'
import { Questions } from './Questions'
import { VelmoVerifyBanner } from './VelmoVerifyBanner'
import type { PlacedCondition } from '../shared/condition'
import { ProductCondition } from '../shared/ProductCondition'

type Props = {
  item: Pick<Product, 'condition' | 'grade' | 'listingSource'>
  questions: Answers
  readAnswersAgain?: () => unknown
  /** The English name of the product's category. */
  categoryName?: string
}

/** In what state the product is, and who says so. */
export function VelmoConditionTab({ item, questions, readAnswersAgain, categoryName }: Props) {
  // Without a condition this stays falsy and no card is drawn. Otherwise it is a copy, so adding
  // the source leaves item.condition as it was.
  const condition: PlacedCondition | undefined = item.condition && { ...item.condition, source: 'SPP' }
  return (
    <>
      {condition && <ProductCondition conditionDetails={condition} />}
      <Questions
        data={questions}
        readAgain={readAnswersAgain}
        grade={item.grade}
        isMerchant={item.listingSource === 'merchant'}
        categoryName={categoryName}
        itemCondition={condition}
      />
      {questions && categoryName !== Cars.CategoryName && <VelmoVerifyBanner />}
    </>
  )
}
