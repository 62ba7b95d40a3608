import { conditionOfScore } from './conditions'
import type { Condition } from './records'

const withRange = (name: string, min: number, max: number) =>
  ({ name, scoreRange: { min, max } }) as Condition

const conditions = [
  withRange('sealed', 100, 100),
  withRange('excellent', 98, 99.99),
  withRange('good', 90, 97.99),
  withRange('fair', 75, 89.99),
]

test.each([
  [100, 'sealed'],
  [99.99, 'excellent'],
  [95.5, 'good'],
  [75, 'fair'],
  [60, undefined],
])('a score of %p earns %p', (score, name) => {
  expect(conditionOfScore(conditions, score)?.name).toBe(name)
  expect(conditionOfScore(undefined, score)).toBeUndefined()
})
