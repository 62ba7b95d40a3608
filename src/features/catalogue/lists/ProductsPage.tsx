import { type ComponentProps, type ReactNode, useEffect, useRef } from 'react'
import { StyleSheet, View } from 'react-native'

import { useFavoriteQuery } from '#/data/favourites'
import { CollapsingHeader, useCollapsingHeader } from '#/design/CollapsingHeader'
import { PALETTE, verticalScale } from '#/design/tokens'

import { type ListHandle, VelmoListGrid } from './ListGrid'
import { SearchBar } from '../filters/SearchBar'
import type { ProductSearch } from '../shared/search/queries'

type ListProps = ComponentProps<typeof VelmoListGrid>

type Props = Pick<ListProps, 'title' | 'totalProducts' | 'header' | 'categoryName' | 'categorySelected'> & {
  testID: string
  search: ProductSearch
  searchBar?: ComponentProps<typeof SearchBar>
  /** Shown below the search bar. */
  filterBar?: ReactNode
}

/** Search results below a collapsing search bar. */
export function ProductsPage({ testID, search, searchBar, filterBar, ...list }: Props) {
  const { favorites, addFavorites, removeFavorite } = useFavoriteQuery()
  const header = useCollapsingHeader({ height: verticalScale(filterBar ? 145 : 70) })
  const listRef = useRef<ListHandle>(null)

  // Changed filters empty the list first.
  const isEmpty = search.products.length === 0
  useEffect(() => {
    if (isEmpty) listRef.current?.scrollToOffset({ offset: 0, animated: false })
  }, [isEmpty])

  return (
    <View testID={testID} style={styles.page}>
      <CollapsingHeader header={header}>
        <View style={styles.searchBar}>
          <SearchBar withBack {...searchBar} />
        </View>
        {filterBar}
      </CollapsingHeader>
      <VelmoListGrid
        {...list}
        listRef={listRef}
        data={search.products}
        isLoading={search.isLoading}
        isLoadingError={search.isLoadingError}
        onTryAgain={search.onSelectedFilter}
        onEndReached={search.onLoadMore}
        foot={search.foot}
        onScroll={header.onScroll}
        onLayoutChange={header.show}
        contentContainerStyle={{ paddingTop: header.room + (list.header ? verticalScale(20) : 0) }}
        favorites={favorites}
        addFavorites={addFavorites}
        removeFavorite={removeFavorite}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: PALETTE.WHITE },
  searchBar: { height: verticalScale(70), justifyContent: 'center' },
})
