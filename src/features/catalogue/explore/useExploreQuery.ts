import { useQuery } from '@tanstack/react-query'
import { useEffect, useState } from 'react'

import type { Id } from '#/data/records'
import type { TabParams } from '#/navigation/params'

import { useRetryOnFocus, useTabNavigation } from '../retryOnFocus'
import { brandsQuery, categoriesQuery, modelsQuery } from './queries'

type Choice = { categoryId?: Id; brandId?: Id }

const NONE: Choice = {}

/**
 * Categories, the brands of the selected category and the models of the selected brand. Without a selection by the
 * user, the route parameters count, and otherwise the first of the list.
 */
export function useExploreQuery(opened: TabParams['ExploreScreen'] = NONE) {
  const [choice, setChoice] = useState(NONE)
  const [lastOpened, setLastOpened] = useState(opened)
  if (opened !== lastOpened) {
    setLastOpened(opened)
    setChoice(NONE)
  }

  const categoryList = useQuery(categoriesQuery)
  const categories = categoryList.data ?? []
  const firstId = categories[0]?._id
  const categoryId = choice.categoryId ?? opened.categoryId ?? firstId

  const brandList = useQuery(brandsQuery(categoryId))
  const brands = brandList.data ?? []
  const openedBrandId = categoryId === opened.categoryId ? opened.brandId : undefined
  const brandId = choice.brandId ?? openedBrandId ?? brands[0]?._id

  const modelList = useQuery(modelsQuery(categoryId, brandId))

  const failed = [categoryList, brandList, modelList].filter(({ isError }) => isError)
  const readAgain = () => failed.forEach(({ refetch }) => void refetch())
  useRetryOnFocus({ isError: failed.length > 0, refetch: readAgain })

  const navigation = useTabNavigation()
  useEffect(
    () => navigation.addListener('tabPress', () => setChoice({ categoryId: firstId })),
    [navigation, firstId],
  )

  return {
    categories,
    isCategoriesLoading: categoryList.isLoading,
    categoryId,
    setCategoryId: (id: Id) => (id === categoryId ? readAgain() : setChoice({ categoryId: id })),
    brands,
    isBrandsLoading: brandList.isLoading,
    brandId,
    setBrandId: (id: Id) => setChoice({ categoryId, brandId: id }),
    models: modelList.data ?? [],
    isModelsLoading: modelList.isLoading,
    /** One of the lists is missing, since nobody answered. */
    hasFailed: failed.some(({ isLoadingError }) => isLoadingError),
    readAgain,
  }
}
