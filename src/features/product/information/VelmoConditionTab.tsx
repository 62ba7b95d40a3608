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
  /** The English name of the product's category. */
  categoryName?: string
}

/** In what state the product is, and who says so. */
export function VelmoConditionTab({ item, questions, categoryName }: Props) {
  const condition: PlacedCondition | undefined = item.condition && { ...item.condition, source: 'SPP' }
  return (
    <>
      {condition && <ProductCondition conditionDetails={condition} />}
      <Questions
        data={questions}
        grade={item.grade}
        isMerchant={item.listingSource === 'merchant'}
        categoryName={categoryName}
        itemCondition={condition}
      />
      {categoryName !== Cars.CategoryName && <VelmoVerifyBanner />}
    </>
  )
}
