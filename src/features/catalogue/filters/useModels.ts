import type { Id, ModelSummary } from '#/data/records'

/** The category's models of these brands, brand by brand. */
export function useModels(
  _categoryId: Id | undefined,
  _brandIds: readonly Id[],
): { models: ModelSummary[]; isLoading: boolean } {
  return { models: [], isLoading: false }
}
