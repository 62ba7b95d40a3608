import { StyleSheet } from 'react-native'

import { useFavoriteQuery } from '#/data/favourites'
import { HeaderWithBack } from '#/design/HeaderWithBack'
import { ListEmptyComponent } from '#/design/ListEmptyComponent'
import { Screen } from '#/design/Screen'
import { verticalScale } from '#/design/tokens'
import { useBackButton } from '#/design/useBackButton'
import { translate } from '#/i18n/translate'
import { backToMenu } from '#/navigation/backToMenu'
import { navigate } from '#/navigation/navigate'

import { VelmoListGrid } from './ListGrid'

/** The user's favourites. Back always leads to the menu, also after opening a link. */
export function MyFavoritesScreen() {
  const { favorites, addFavorites, removeFavorite, ...list } = useFavoriteQuery({ opensSignIn: true })
  useBackButton(backToMenu)

  return (
    <Screen
      testID="screenMyWishlist"
      isFixed
      header={<HeaderWithBack title={translate('MyFavorites')} onBackPressHandler={backToMenu} />}
    >
      <VelmoListGrid
        testID="favoriteProducts"
        title={translate('favoriteProducts')}
        data={favorites}
        totalProducts={favorites?.length}
        fromFav
        isLoading={list.isFavoritesLoading}
        isLoadingError={list.isLoadingError}
        onTryAgain={list.refetchFavorites}
        onEndReached={list.loadMore}
        foot={list.foot}
        favorites={favorites}
        addFavorites={addFavorites}
        removeFavorite={removeFavorite}
        listEmptyComponent={
          <ListEmptyComponent
            title={translate('wishListTitle')}
            message={translate('wishListMessage')}
            buttonTitle={translate('wishListButtonTitle')}
            onPress={() => navigate('ExploreScreen')}
            style={styles.empty}
          />
        }
      />
    </Screen>
  )
}

const styles = StyleSheet.create({
  empty: { marginTop: -verticalScale(100) },
})
