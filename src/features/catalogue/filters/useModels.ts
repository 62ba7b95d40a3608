import { useQueries, type UseQueryResult } from '@tanstack/react-query'

import type { Id, ModelSummary } from '#/data/records'

import { modelsQuery } from '../explore/queries'

/** The category's models of these brands. Each brand is a query of its own, so adding one loads only that one. */
export const useModels = (categoryId: Id | undefined, brandIds: readonly Id[]) =>
  useQueries({ queries: brandIds.map((brandId) => modelsQuery(categoryId, brandId)), combine: joined })

const joined = (replies: UseQueryResult<ModelSummary[]>[]) => ({
  models: replies.flatMap(({ data }) => data ?? []),
  ...stateOfLists(replies),
})

type Read = Pick<UseQueryResult, 'isLoading' | 'failureCount' | 'isLoadingError' | 'refetch'>

/** How the lists stand that are shown together. */
export const stateOfLists = (lists: Read[]) => ({
  // Retries of a failed request don't count as loading.
  isLoading: lists.some(({ isLoading, failureCount }) => isLoading && failureCount === 0),
  /** Set when some couldn't be read. */
  readAgain: lists.some(({ isLoadingError }) => isLoadingError)
    ? () => lists.forEach(({ isLoadingError, refetch }) => isLoadingError && void refetch())
    : undefined,
})
