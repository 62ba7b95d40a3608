import { queryOptions } from '@tanstack/react-query'

import { type Complete, list } from '#/data/complete'
import { completeBrand, completeCategory, completeModelSummary } from '#/data/defaults'
import { type ApiEnvelopeV2, getAPI, resultOf } from '#/data/http'
import { logged } from '#/data/logged'
import type { Id } from '#/data/records'
import { Backend, CacheType, getUrl } from '#/data/url'

const read = <Item>(path: string, complete: Complete<Item>) =>
  logged(getUrl(CacheType.MEDIUM, Backend.V2API, path), (url) =>
    resultOf(getAPI<ApiEnvelopeV2<Item[]>>(url), ({ responseData }) => list(complete)(responseData)),
  )

export const categoriesQuery = queryOptions({
  queryKey: ['categories'],
  queryFn: () => read('category', completeCategory),
})

/** The brands of a category, shared by all screens that show them. */
export const brandsQuery = (categoryId: Id = '') =>
  queryOptions({
    queryKey: ['Brands', categoryId],
    queryFn: () => read(`brand/category/${encodeURIComponent(categoryId)}`, completeBrand),
    enabled: categoryId !== '',
  })

export const modelsQuery = (categoryId: Id = '', brandId: Id = '') =>
  queryOptions({
    queryKey: ['Models', categoryId, brandId],
    queryFn: () =>
      read(
        `model/summary/${encodeURIComponent(categoryId)}?brands=${encodeURIComponent(brandId)}`,
        completeModelSummary,
      ),
    enabled: categoryId !== '' && brandId !== '',
  })
