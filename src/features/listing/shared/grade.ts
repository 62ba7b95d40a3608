import type { ListingGrade } from '#/features/product/shared/condition'

type Grade = {
  condition: ListingGrade
  min: number
  max: number
  /** The market price of a device in this condition. */
  price: 'like_new' | 'light_use' | 'good_condition'
}

const GRADES: readonly Grade[] = [
  { condition: 'excellent', min: 98, max: 100, price: 'like_new' },
  { condition: 'goodCondition', min: 90, max: 97.99, price: 'light_use' },
  { condition: 'fair', min: 75, max: 89.99, price: 'good_condition' },
]

/** The grade that a listing's score earns. A score between two grades has none. */
export const gradeOf = (score: number) => GRADES.find(({ min, max }) => min <= score && score <= max)
