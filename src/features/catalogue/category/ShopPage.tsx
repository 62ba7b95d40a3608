import { useIsFocused } from '@react-navigation/native'
import { type ComponentProps, useEffect } from 'react'
import { StyleSheet, View } from 'react-native'

import { useRemoteConfig } from '#/app/remoteConfig'
import { useFavoriteQuery } from '#/data/favourites'
import { PALETTE, verticalScale } from '#/design/tokens'
import { sessionRecording } from '#/platform/sessionRecording'

import { CollapsingHeader, useCollapsingHeader } from '../CollapsingHeader'
import { SearchBar } from '../filters/SearchBar'
import type { useListFilters } from '../filters/useListFilters'
import { VelmoAttributesFilters } from '../filters/VelmoAttributesFilters'
import { VelmoListGrid } from '../lists/ListGrid'

type ListProps = ComponentProps<typeof VelmoListGrid>

type Props = Pick<
  ListProps,
  'totalProducts' | 'isFetching' | 'header' | 'categoryName' | 'categorySelected'
> & {
  testID: string
  list: ReturnType<typeof useListFilters>
}

/** A part of the shop: its products below a search bar and filters, and above them a way to narrow it further. */
export function ShopPage({ testID, list, ...props }: Props) {
  const favourites = useFavoriteQuery()
  const { showWelcomePopUp, isConfigLoaded } = useRemoteConfig()
  const header = useCollapsingHeader({ height: verticalScale(145) })

  const isFocused = useIsFocused()
  useEffect(() => sessionRecording.stop(), [isFocused])

  return (
    <View testID={testID} style={styles.page}>
      <VelmoListGrid
        {...favourites}
        {...props}
        data={list.products}
        isLoading={list.isLoading}
        onEndReached={list.onLoadMore}
        onScroll={header.onScroll}
        contentContainerStyle={{ paddingTop: header.room + verticalScale(20) }}
      />
      <CollapsingHeader header={header}>
        <View style={styles.searchBar}>
          <SearchBar withBack showPopUp={showWelcomePopUp && isConfigLoaded} />
        </View>
        <VelmoAttributesFilters {...list.filterBar} categoryName={props.categoryName} />
      </CollapsingHeader>
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: PALETTE.WHITE },
  searchBar: { height: verticalScale(70), justifyContent: 'center' },
})
