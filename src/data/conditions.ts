import { queryOptions, useQuery } from '@tanstack/react-query'

import { list } from './complete'
import { completeCondition } from './defaults'
import { getAPI, resultOf } from './http'
import type { Condition, Id } from './records'
import { DM } from './url'

/** The grades that used devices of a category can have, best first. */
export const conditionsQuery = (categoryId: Id = '') =>
  queryOptions({
    queryKey: ['ConditionsCategory', categoryId],
    queryFn: () =>
      resultOf(
        getAPI<{ items: Condition[] }>(
          `${DM}category/condition?categoryId=${encodeURIComponent(categoryId)}`,
        ),
        ({ items }) => list(completeCondition)(items),
      ),
  })

export const useConditionsQuery = (categoryId?: Id) => ({
  conditions: useQuery(conditionsQuery(categoryId)).data,
})

/** Whether a listing's score earns this grade. */
export const isEarnedBy = (score: number, { scoreRange: { min, max } }: Pick<Condition, 'scoreRange'>) =>
  min <= score && score <= max

/** The grade that a listing's score earns. Categories without grades have none for any score. */
export const conditionOfScore = (conditions: readonly Condition[] | undefined, score: number) =>
  conditions?.find((condition) => isEarnedBy(score, condition))
