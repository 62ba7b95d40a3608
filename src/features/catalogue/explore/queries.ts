import { queryOptions } from '@tanstack/react-query'

import { type ApiEnvelopeV2, getAPI, resultOf } from '#/data/http'
import { logged } from '#/data/logged'
import type { Brand, Category, Id, ModelSummary } from '#/data/records'
import { Backend, CacheType, getUrl } from '#/data/url'

const read = <Item>(path: string) =>
  logged(getUrl(CacheType.MEDIUM, Backend.V2API, path), (url) =>
    resultOf(getAPI<ApiEnvelopeV2<Item[]>>(url), ({ responseData }) => responseData),
  )

export const categoriesQuery = queryOptions({
  queryKey: ['categories'],
  queryFn: () => read<Category>('category'),
})

/** The brands of a category, shared by all screens that show them. */
export const brandsQuery = (categoryId: Id = '') =>
  queryOptions({
    queryKey: ['Brands', categoryId],
    queryFn: () => read<Brand>(`brand/category/${encodeURIComponent(categoryId)}`),
    enabled: categoryId !== '',
  })

export const modelsQuery = (categoryId: Id = '', brandId: Id = '') =>
  queryOptions({
    queryKey: ['Models', categoryId, brandId],
    queryFn: () =>
      read<ModelSummary>(
        `model/summary/${encodeURIComponent(categoryId)}?brands=${encodeURIComponent(brandId)}`,
      ),
    enabled: categoryId !== '' && brandId !== '',
  })
