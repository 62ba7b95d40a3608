import { memo, type ReactNode } from 'react'
import { FlatList, StyleSheet, View } from 'react-native'

import { Tags } from '#/constants/tables'
import type { Feed, MerchantModel, ProductCard } from '#/data/records'
import { AppText } from '#/design/AppText'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { Skeleton } from '#/design/Skeleton'
import { FONTS, horizontalScale, normalizeFontSize, PALETTE, verticalScale } from '#/design/tokens'
import { byLanguage } from '#/i18n/byLanguage'
import { translate } from '#/i18n/translate'
import { push } from '#/navigation/navigate'
import { ROW_WINDOW } from '#/platform/scrolling'

import { VelmoMerchantModel } from './Merchants'
import type { Favourites } from '../shared/cards/FavouriteToggle'
import { VelmoVerticalCollectionCard } from '../shared/cards/VerticalCollectionCard'

type Item = ProductCard | MerchantModel

const isProduct = (item: Item): item is ProductCard => 'productId' in item

/** A collection of the marketplace's, with the way to all of it: that of the shops holds no products. */
export const FeedRow = memo(function FeedRow({ feed, favourites }: { feed: Feed; favourites: Favourites }) {
  const name = byLanguage(feed.enName, feed.arName)

  const openAll = () =>
    push('MultipleCollectionsScreen', {
      headerTitle: name,
      modelID: feed.id,
      displayCollection: feed,
      collection: name,
      from: 'Home',
    })

  return (
    <View style={styles.section}>
      <RowHead title={name} testID="txtCollectionName">
        {feed.feedType !== 'Merchants' && (
          <PressNativeTouchable testID="btnViewAll" hitSlop={12} onPress={openAll}>
            <AppText style={styles.more}>{translate('viewMore')}</AppText>
          </PressNativeTouchable>
        )}
      </RowHead>
      <Cards testID={feed.enName} data={feed.items} favourites={favourites} />
    </View>
  )
})

type RecentProps = { data: ProductCard[] | undefined; favourites: Favourites }

/** A refusal is no list. */
export function RecentlyViewed({ data, favourites }: RecentProps) {
  if (!Array.isArray(data) || data.length === 0) return null
  return (
    <View style={styles.section}>
      <RowHead title={translate('recentlyViewedCollection')} testID="RecentlyViewedCollection" />
      <Cards data={data} favourites={favourites} />
    </View>
  )
}

/** The place of a row that is on its way. */
export const VelmoVerticalCollectionsLoading = () => (
  <View style={styles.section}>
    <View style={styles.head}>
      <Skeleton style={styles.titleBlock} />
    </View>
    <View style={[styles.row, styles.productRow, styles.loadingRow]}>
      {[0, 1, 2].map((index) => (
        <View key={index}>
          <Skeleton style={styles.photoBlock} />
          {LINES.map((width) => (
            <Skeleton key={width} style={[styles.lineBlock, { width }]} />
          ))}
        </View>
      ))}
    </View>
  </View>
)

const LINES = ['90%', '70%', '40%', '60%'] as const

type HeadProps = { title: string; testID: string; children?: ReactNode }

const RowHead = ({ title, testID, children }: HeadProps) => (
  <View style={styles.head}>
    <AppText testID={testID} accessibilityRole="header" numberOfLines={1} style={styles.title}>
      {title}
    </AppText>
    {children}
  </View>
)

type CardsProps = { testID?: string; data: Item[]; favourites: Favourites }

const Cards = ({ testID, data, favourites }: CardsProps) => (
  <FlatList
    testID={testID}
    horizontal
    data={data}
    keyExtractor={(item, index) => `${isProduct(item) ? item.productId : item.modelId}${index}`}
    renderItem={({ item }) =>
      isProduct(item) ? (
        <VelmoVerticalCollectionCard {...favourites} item={item} />
      ) : (
        <VelmoMerchantModel item={item} />
      )
    }
    initialNumToRender={3}
    maxToRenderPerBatch={3}
    windowSize={ROW_WINDOW}
    showsHorizontalScrollIndicator={false}
    contentContainerStyle={[styles.row, data.every(isProduct) ? heightFor(data) : styles.modelRow]}
  />
)

const PHOTO = horizontalScale(127)

/** Room for the tallest card, so that nothing below moves when one scrolls into view. */
const heightFor = (products: ProductCard[]) =>
  products.some(({ isGreatDeal, tags }) => isGreatDeal && tags === Tags.VelmoChoice)
    ? styles.tallRow
    : styles.productRow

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
  title: { ...FONTS.semi_bold, flex: 1, fontSize: normalizeFontSize(16), color: PALETTE.BLACK },
  more: { ...FONTS.medium, fontSize: normalizeFontSize(12), color: PALETTE.BRAND_COLOR },
  row: { gap: horizontalScale(24), paddingHorizontal: horizontalScale(16) },
  productRow: { minHeight: PHOTO + normalizeFontSize(118) },
  tallRow: { minHeight: PHOTO + normalizeFontSize(142) },
  modelRow: { paddingBottom: verticalScale(24) },
  loadingRow: { flexDirection: 'row', overflow: 'hidden' },
  titleBlock: { width: '45%', height: verticalScale(18) },
  photoBlock: { width: PHOTO, height: PHOTO, borderRadius: 8 },
  lineBlock: { height: normalizeFontSize(14), marginTop: normalizeFontSize(8) },
})
