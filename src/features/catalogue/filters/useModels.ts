import { useQueries, type UseQueryResult } from '@tanstack/react-query'

import { type ApiEnvelopeV2, getAPI, resultOf } from '#/data/http'
import { logged } from '#/data/logged'
import type { Id, ModelSummary } from '#/data/records'
import { V2 } from '#/data/url'

/** The category's models of these brands. Each brand is a query of its own, so adding one loads only that one. */
export function useModels(categoryId: Id | undefined, brandIds: readonly Id[]) {
  return useQueries({
    queries: (categoryId ? brandIds : []).map((brandId) => ({
      queryKey: ['ModelsOfBrand', categoryId, brandId],
      queryFn: () =>
        logged(addressOf(categoryId ?? '', brandId), (url) =>
          resultOf(getAPI<ApiEnvelopeV2<ModelSummary[]>>(url), ({ responseData }) => responseData),
        ),
    })),
    combine: joined,
  })
}

const addressOf = (categoryId: Id, brandId: Id) =>
  `${V2}model/summary/${encodeURIComponent(categoryId)}?brands=${encodeURIComponent(brandId)}`

const joined = (replies: UseQueryResult<ModelSummary[]>[]) => ({
  models: replies.flatMap(({ data }) => data ?? []),
  // Retries of a failed request don't count as loading.
  isLoading: replies.some(({ isLoading, failureCount }) => isLoading && failureCount === 0),
  /** Set when some couldn't be read. */
  readModelsAgain: replies.some(({ isLoadingError }) => isLoadingError)
    ? () => replies.forEach(({ isLoadingError, refetch }) => isLoadingError && void refetch())
    : undefined,
})
