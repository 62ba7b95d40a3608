import { StyleSheet, View } from 'react-native'

import { useFavoriteQuery } from '#/data/favourites'
import { Screen } from '#/design/Screen'
import { PALETTE, SHADOWS, verticalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'
import type { ScreenProps } from '#/navigation/params'
import { usePageAlert } from '#/navigation/usePageAlert'

import { VelmoListGrid } from './ListGrid'
import { useCollectionsQuery } from './useCollectionsQuery'
import { SearchBar } from '../filters/SearchBar'

/** All products of one collection. */
export function MultipleCollectionsScreen({ route }: ScreenProps<'MultipleCollectionsScreen'>) {
  const { modelID, from, headerTitle } = route.params
  const { favorites, addFavorites, removeFavorite } = useFavoriteQuery()
  const { items, isNotFound, ...list } = useCollectionsQuery({ id: modelID, from })
  usePageAlert(isNotFound ? translate('unavailableCollection') : undefined)

  return (
    <Screen testID="screenMultipleCollections" isFixed>
      <View testID="containerSearchBar" style={styles.searchBar}>
        <SearchBar withBack showPopUp />
      </View>
      <VelmoListGrid
        key={modelID}
        title={headerTitle}
        data={items}
        isLoading={list.isLoading}
        isLoadingError={list.isLoadingError}
        onTryAgain={list.refetch}
        onEndReached={list.loadMore}
        foot={list.foot}
        favorites={favorites}
        addFavorites={addFavorites}
        removeFavorite={removeFavorite}
      />
    </Screen>
  )
}

const styles = StyleSheet.create({
  searchBar: {
    zIndex: 1000,
    paddingTop: verticalScale(8),
    paddingBottom: verticalScale(12),
    backgroundColor: PALETTE.WHITE,
    ...SHADOWS.M_SHADOW,
  },
})
