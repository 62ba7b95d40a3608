/*
 * Draws the seller's products in two columns as the content of one profile tab. Rows, paging and
 * the foot come from `seller.listings`, which the parent has read; favourites are read here and
 * passed down to the cards. The scroll handler and the padding arrive in `frame`, which ties this
 * list to the details above it. Without rows it shows placeholders while loading, and a notice
 * afterwards.
 */
import { StyleSheet, View, type ViewProps } from 'react-native'

import { useSetting } from '#/app/config/settings'
import { KEY_EXTRACTOR } from '#/constants/tables'
import { useFavoriteQuery } from '#/data/favourites'
import type { ProductCard } from '#/data/records'
import { AppText } from '#/design/AppText'
import { CardBoundary } from '#/design/CardBoundary'
import { ListFoot } from '#/design/ListFoot'
import { horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { VelmoVerticalProductsLoading } from '#/features/catalogue/shared/cards/Blocks'
import { VelmoVerticalProductCard } from '#/features/catalogue/shared/cards/VerticalProductCard'
import { translate } from '#/i18n/translate'
import { navigate } from '#/navigation/navigate'
import { AnimatedFlatList } from '#/platform/collapsingView'

import { EmptyTab } from './NoDataFound'
import type { TabFrame } from './SellerTabs'
import type { SellerQuery } from '../useMerchantSellerQuery'

type Props = { seller: SellerQuery; frame: TabFrame; itemProps: ViewProps }

/** What the seller has on sale. */
export function ActiveListings({ seller, frame, itemProps }: Props) {
  // Read once for the whole list, so each card gets the same favourites and the same two actions.
  const { favorites, addFavorites, removeFavorite } = useFavoriteQuery()
  // `items` may be undefined; the list treats that like an empty array, with no head and the empty
  // component in place of rows.
  const { items, isLoading, loadMore, foot } = seller.listings

  // `frame` comes first, so a prop written after it wins. `itemProps` need a view to sit on, hence
  // the one around each card. The threshold is a share of the visible length: in a list 800 points
  // high, `loadMore` is called with 240 points left.
  return (
    <AnimatedFlatList
      {...frame}
      testID="scrollView"
      data={items}
      numColumns={2}
      keyExtractor={KEY_EXTRACTOR}
      columnWrapperStyle={styles.row}
      renderItem={({ item }) => (
        <CardBoundary record={item}>
          <View {...itemProps}>
            <VelmoVerticalProductCard
              item={item}
              withName
              favorites={favorites}
              addFavorites={addFavorites}
              removeFavorite={removeFavorite}
              onPress={() => open(item)}
            />
          </View>
        </CardBoundary>
      )}
      onEndReached={loadMore}
      onEndReachedThreshold={0.3}
      ListHeaderComponent={
        items?.length ? <Head total={seller.sellerInfo?.listings.active_listings} /> : null
      }
      ListEmptyComponent={
        isLoading ? (
          <VelmoVerticalProductsLoading />
        ) : (
          <EmptyTab
            seller={seller}
            list={seller.listings}
            title={translate('sellerProfile.NoActiveListings')}
          />
        )
      }
      ListFooterComponent={<ListFoot {...foot} />}
      bounces={false}
      overScrollMode="never"
      showsVerticalScrollIndicator={false}
    />
  )
}

/**
 * A const below its use is fine here, as it is read on a press, long after the module has loaded.
 */
const open = ({ productId, productImage }: ProductCard) =>
  navigate('ProductDetailsScreen', { id: productId, productImages: productImage })

/**
 * Rows can be there while the seller's info is not, so `total` may be missing. It is compared with
 * undefined because 0 is a count to show, and `total &&` would leave a bare 0 outside of a text.
 */
function Head({ total }: { total: number | undefined }) {
  const pricesLackVat = useSetting('show_product_listing_price')
  return (
    <View style={styles.head}>
      <View style={styles.title}>
        <AppText testID="txtAvailableProducts" accessibilityRole="header" size={16} weight="semi_bold">
          {translate('sellerProfile.availableProducts')}
        </AppText>
        {total !== undefined && (
          <View style={styles.bubble}>
            <AppText testID="txtListingCount" size={10} weight="semi_bold" align="center">
              {total}
            </AppText>
          </View>
        )}
      </View>
      {pricesLackVat && (
        <AppText testID="txtVatInfo" size={12} color={PALETTE.grey_400}>
          {translate('sellerProfile.priceVatCom')}
        </AppText>
      )}
    </View>
  )
}

/**
 * Height and least width are the same and the radius is half of them: a short number sits in a
 * circle, a long one stretches it sideways.
 */
const BUBBLE = horizontalScale(22)

const styles = StyleSheet.create({
  row: { justifyContent: 'space-between', paddingHorizontal: horizontalScale(10) },
  head: { gap: verticalScale(4), padding: horizontalScale(16) },
  title: { flexDirection: 'row', alignItems: 'center', gap: horizontalScale(8) },
  bubble: {
    minWidth: BUBBLE,
    height: BUBBLE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: BUBBLE / 2,
    backgroundColor: PALETTE.APP_BG,
  },
})
