import { StyleSheet } from 'react-native'

import { useFavoriteQuery } from '#/data/favourites'
import { CardBoundary } from '#/design/CardBoundary'
import { HeaderWithBack } from '#/design/HeaderWithBack'
import { ListEmptyComponent } from '#/design/ListEmptyComponent'
import { Screen } from '#/design/Screen'
import { horizontalScale, verticalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'
import { goBack } from '#/navigation/navigate'
import type { ScreenProps } from '#/navigation/params'
import { FlatList } from '#/platform/lists'

import { MerchantProductsLoading, VelmoMerchantProduct } from './MerchantProduct'
import { useRetryOnFocus } from '../retryOnFocus'
import { useProductsByModel } from '../shared/search/queries'

/** The first ten offers of one model by merchants. */
export function MerchantsScreen({ route }: ScreenProps<'MerchantsScreen'>) {
  const { products, isLoading, isLoadingError, onSelectedFilter } = useProductsByModel({
    filters: { models: [route.params.modelId] },
  })
  useRetryOnFocus({ isError: isLoadingError, refetch: onSelectedFilter })
  const { favorites, addFavorites, removeFavorite } = useFavoriteQuery()

  return (
    <Screen
      testID="screenMerchants"
      isFixed
      header={<HeaderWithBack title={translate('velmoMerchants')} onBackPressHandler={() => goBack()} />}
    >
      <FlatList
        data={products}
        keyExtractor={({ productId }, index) => productId + index}
        numColumns={2}
        columnWrapperStyle={styles.row}
        contentContainerStyle={styles.content}
        showsVerticalScrollIndicator={false}
        ListEmptyComponent={
          isLoading ? (
            <MerchantProductsLoading />
          ) : (
            <ListEmptyComponent
              noAnswer={isLoadingError}
              message={translate('noProductsFound')}
              onPress={onSelectedFilter}
            />
          )
        }
        renderItem={({ item }) => (
          <CardBoundary record={item}>
            <VelmoMerchantProduct
              item={item}
              favorites={favorites}
              addFavorites={addFavorites}
              removeFavorite={removeFavorite}
            />
          </CardBoundary>
        )}
      />
    </Screen>
  )
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, gap: verticalScale(16), paddingVertical: verticalScale(16) },
  row: { justifyContent: 'space-between', paddingHorizontal: horizontalScale(16) },
})
