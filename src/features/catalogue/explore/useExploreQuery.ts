import { useQuery } from '@tanstack/react-query'
import { useEffect, useState } from 'react'

import type { Id } from '#/data/records'
import type { TabParams } from '#/navigation/params'

import { useAnotherTry, useTabNavigation } from '../anotherTry'
import { brandsQuery, categoriesQuery, modelsQuery } from './reads'

type Choice = { categoryId?: Id; brandId?: Id }

const NONE: Choice = {}

/**
 * The catalogue from category to brand to model. Where the user has chosen nothing, what the screen was opened
 * with counts, and the first of the list otherwise.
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

  useAnotherTry(categoryList)
  useAnotherTry(brandList)
  useAnotherTry(modelList)

  const navigation = useTabNavigation()
  useEffect(
    () => navigation.addListener('tabPress', () => setChoice({ categoryId: firstId })),
    [navigation, firstId],
  )

  return {
    categories,
    isCategoriesLoading: categoryList.isLoading,
    categoryId,
    setCategoryId: (id: Id) => id !== categoryId && setChoice({ categoryId: id }),
    brands,
    isBrandsLoading: brandList.isLoading,
    brandId,
    setBrandId: (id: Id) => setChoice({ categoryId, brandId: id }),
    models: modelList.data ?? [],
    isModelsLoading: modelList.isLoading,
  }
}
