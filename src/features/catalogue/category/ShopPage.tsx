/*
 * Fills in the search, search bar and filter bar of ProductsPage from one useListFilters result
 * and passes the other props through.
 */
import { useIsFocused } from '@react-navigation/native'
import { type ComponentProps, useEffect } from 'react'

import { sessionRecording } from '#/platform/sessionRecording'

import type { useListFilters } from '../filters/useListFilters'
import { VelmoAttributesFilters } from '../filters/VelmoAttributesFilters'
import { ProductsPage } from '../lists/ProductsPage'

/**
 * The three omitted props are set here, so a caller can't pass them.
 */
type Props = Omit<ComponentProps<typeof ProductsPage>, 'search' | 'searchBar' | 'filterBar'> & {
  list: ReturnType<typeof useListFilters>
}

/** A product list with search bar, filters and a header to narrow it further. */
export function ShopPage({ list, ...page }: Props) {
  const isFocused = useIsFocused()
  // The focus flag only reruns the effect: stop is called on mount and again whenever focus comes
  // or goes.
  useEffect(() => sessionRecording.stop(), [isFocused])

  return (
    <ProductsPage
      {...page}
      search={list}
      searchBar={{ showPopUp: true }}
      filterBar={<VelmoAttributesFilters {...list.filterBar} categoryName={page.categoryName} />}
    />
  )
}
