import { FlatList, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

import { useFavoriteQuery } from '#/data/favourites'
import { HeaderWithBack } from '#/design/HeaderWithBack'
import { ListEmptyComponent } from '#/design/ListEmptyComponent'
import { horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'
import { goBack } from '#/navigation/navigate'
import type { ScreenProps } from '#/navigation/params'

import { MerchantProductsLoading, VelmoMerchantProduct } from './MerchantProduct'
import { useProductsByModel } from '../shared/search/queries'

/** The first ten offers of one model by merchants. */
export function MerchantsScreen({ route }: ScreenProps<'MerchantsScreen'>) {
  const { bottom } = useSafeAreaInsets()
  const { products, isLoading } = useProductsByModel({ filters: { models: [route.params.modelId] } })
  const { favorites, addFavorites, removeFavorite } = useFavoriteQuery()

  return (
    <View testID="screenMerchants" style={styles.screen}>
      <HeaderWithBack title={translate('velmoMerchants')} onBackPressHandler={() => goBack()} />
      <FlatList
        data={products}
        keyExtractor={({ productId }, index) => productId + index}
        numColumns={2}
        columnWrapperStyle={styles.row}
        contentContainerStyle={[styles.content, { paddingBottom: bottom + verticalScale(16) }]}
        showsVerticalScrollIndicator={false}
        ListEmptyComponent={
          isLoading ? (
            <MerchantProductsLoading />
          ) : (
            <ListEmptyComponent message={translate('noProductsFound')} />
          )
        }
        renderItem={({ item }) => (
          <VelmoMerchantProduct
            item={item}
            favorites={favorites}
            addFavorites={addFavorites}
            removeFavorite={removeFavorite}
          />
        )}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: PALETTE.WHITE },
  content: { flexGrow: 1, gap: verticalScale(16), paddingTop: verticalScale(16) },
  row: { justifyContent: 'space-between', paddingHorizontal: horizontalScale(16) },
})
