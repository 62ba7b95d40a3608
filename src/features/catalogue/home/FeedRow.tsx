/*
 * Renders the titled rows of cards: collections from the feed, the recently viewed products and a
 * placeholder for loading. The two real rows share `RowHead` for the title and `Cards` for the
 * content, which picks the kind of card from the items themselves. `favourites` is handed through
 * to the product cards and isn't used for merchant models.
 */
import { memo, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'

import type { Feed, MerchantModel, ProductCard } from '#/data/records'
import { AppText } from '#/design/AppText'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { Skeleton } from '#/design/Skeleton'
import { horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { byLanguage } from '#/i18n/byLanguage'
import { translate } from '#/i18n/translate'
import { navigate } from '#/navigation/navigate'

import { VelmoMerchantModel } from './Merchants'
import type { Favourites } from '../shared/cards/FavouriteToggle'
import { CardRow, ProductRow, ProductRowLoading } from '../shared/cards/ProductRow'

/**
 * A row's items carry no explicit kind, so the two are told apart by `isProduct`.
 */
type Item = ProductCard | MerchantModel

/**
 * Tests whether the key exists, not its value: an item with an undefined `productId` still counts
 * as a product. `MerchantModel` must therefore never gain a field of that name.
 */
const isProduct = (item: Item): item is ProductCard => 'productId' in item

/** A collection with a link to all of its products. The merchants' collection has none and no link. */
export const FeedRow = memo(function FeedRow({ feed, favourites }: { feed: Feed; favourites: Favourites }) {
  // Serves as the visible title and as both names sent to the collection's screen, whereas the
  // cards' test ID is the English name in either language.
  const name = byLanguage(feed.enName, feed.arName)

  // Passes the whole feed along with its id, so the target screen receives the items already held
  // here.
  const openAll = () =>
    navigate('MultipleCollectionsScreen', {
      headerTitle: name,
      modelID: feed.id,
      displayCollection: feed,
      collection: name,
      from: 'Home',
    })

  // The cards are left out for a collection without items, but its title and link stay.
  return (
    <View style={styles.section}>
      <RowHead title={name} testID="txtCollectionName">
        {feed.feedType !== 'Merchants' && (
          <PressNativeTouchable testID="btnViewAll" hitSlop={12} onPress={openAll}>
            <AppText size={12} weight="medium" color={PALETTE.BRAND_COLOR}>
              {translate('viewMore')}
            </AppText>
          </PressNativeTouchable>
        )}
      </RowHead>
      {feed.items.length > 0 && <Cards testID={feed.enName} data={feed.items} favourites={favourites} />}
    </View>
  )
})

type RecentProps = { data: ProductCard[] | undefined; favourites: Favourites }

export function RecentlyViewed({ data, favourites }: RecentProps) {
  // Covers both undefined and an empty list, and removes the title too, unlike `FeedRow`.
  if (!data?.length) return null
  return (
    <View style={styles.section}>
      <RowHead title={translate('recentlyViewedCollection')} testID="RecentlyViewedCollection" />
      <Cards data={data} favourites={favourites} />
    </View>
  )
}

/** The placeholder of a row. */
export const VelmoVerticalCollectionsLoading = () => (
  <View style={styles.section}>
    <View style={styles.head}>
      <Skeleton style={styles.titleBlock} />
    </View>
    <ProductRowLoading />
  </View>
)

/**
 * `children` stand at the end of the heading, after the title, which takes up the remaining width.
 */
type HeadProps = { title: string; testID: string; children?: ReactNode }

const RowHead = ({ title, testID, children }: HeadProps) => (
  <View style={styles.head}>
    <AppText
      testID={testID}
      accessibilityRole="header"
      numberOfLines={1}
      size={16}
      weight="semi_bold"
      color={PALETTE.BLACK}
      style={styles.title}
    >
      {title}
    </AppText>
    {children}
  </View>
)

type CardsProps = { testID?: string; data: Item[]; favourites: Favourites }

/**
 * One item that isn't a product is enough to choose the merchant row, which then keeps just the
 * merchant models. An empty list would count as all products, though both callers check for that
 * first. The index is part of the key because a model may occur twice: "a" at positions 0 and 2
 * gives "a0" and "a2".
 */
const Cards = ({ testID, data, favourites }: CardsProps) =>
  data.every(isProduct) ? (
    <ProductRow testID={testID} products={data} favourites={favourites} />
  ) : (
    <CardRow
      testID={testID}
      data={data.filter((item): item is MerchantModel => !isProduct(item))}
      keyExtractor={({ modelId }, index) => `${modelId}${index}`}
      renderItem={(item) => <VelmoMerchantModel item={item} />}
      contentContainerStyle={styles.modelRow}
    />
  )

/**
 * `head` has a fixed height and is used by the placeholder as well, so the cards don't move when
 * the lower `titleBlock` gives way to the real title.
 */
const styles = StyleSheet.create({
  section: { marginBottom: verticalScale(20) },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: horizontalScale(16),
    height: verticalScale(28),
    marginHorizontal: horizontalScale(16),
    marginBottom: verticalScale(12),
  },
  title: { flex: 1 },
  modelRow: { paddingBottom: verticalScale(24) },
  titleBlock: { width: '45%', height: verticalScale(18) },
})
