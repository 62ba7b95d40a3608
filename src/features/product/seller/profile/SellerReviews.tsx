/*
 * Draws the seller's reviews as a paged list below a summary of rating and count. The rows come
 * from `seller.reviews`, the rating and the total from other fields of the same query result, so
 * the summary can count reviews that are not loaded yet. While loading, a loader stands in for the
 * rows; after that an empty list gets its notice.
 */
import { StyleSheet, View } from 'react-native'

import { KEY_EXTRACTOR } from '#/constants/tables'
import { AppText } from '#/design/AppText'
import { CardBoundary } from '#/design/CardBoundary'
import { ListFoot } from '#/design/ListFoot'
import { horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { VelmoLoader } from '#/design/VelmoLoader'
import { countText } from '#/i18n/countText'
import { translate } from '#/i18n/translate'
import { AnimatedFlatList } from '#/platform/collapsingView'

import { EmptyTab } from './NoDataFound'
import { SellerReviewComponent } from './SellerReviewComponent'
import type { TabFrame } from './SellerTabs'
import { Stars } from './Stars'
import type { SellerQuery } from '../useMerchantSellerQuery'

type Props = { seller: SellerQuery; frame: TabFrame }

/** What buyers say of the seller. */
export function SellerReviews({ seller, frame }: Props) {
  const { items, isLoading, loadMore, foot } = seller.reviews
  // Compared with `index + 1` to find the last row. With 12 reviews, index 11 gives 12 and loses
  // its dividing line, while index 9 gives 10 and keeps it, even if no later row is loaded yet.
  const total = seller.totalReviews

  // The list stays mounted while loading, with nothing in place of its rows, and the loader is its
  // sibling. The head waits for the first row, so an empty list shows the notice alone.
  return (
    <>
      <AnimatedFlatList
        {...frame}
        testID="scrollView"
        data={items}
        keyExtractor={KEY_EXTRACTOR}
        renderItem={({ item, index }) => (
          <CardBoundary record={item}>
            <SellerReviewComponent review={item} isLast={index + 1 === total} />
          </CardBoundary>
        )}
        onEndReached={loadMore}
        onEndReachedThreshold={0.3}
        ListHeaderComponent={
          items?.length ? <Summary rate={seller.sellerRate?.rate ?? 0} total={total} /> : null
        }
        ListEmptyComponent={
          isLoading ? null : (
            <EmptyTab
              seller={seller}
              list={seller.reviews}
              title={translate('sellerProfile.NoSellerReviews')}
            />
          )
        }
        ListFooterComponent={<ListFoot {...foot} />}
        bounces={false}
        overScrollMode="never"
        showsVerticalScrollIndicator={false}
      />
      <VelmoLoader isVisible={isLoading} isReading />
    </>
  )
}

/**
 * A missing rating arrives as 0, which leaves all five stars grey. The 5 is written out because
 * `Stars` has a fixed scale.
 */
const Summary = ({ rate, total }: { rate: number; total: number }) => (
  <View style={styles.summary}>
    <View style={styles.row}>
      <AppText testID="txtSellerRating" size={24} weight="bold">
        {rate}
      </AppText>
      <AppText size={22} color={PALETTE.grey_400}>
        /
      </AppText>
      <AppText testID="txtOutOfFive" size={18} weight="medium" color={PALETTE.grey_400}>
        5
      </AppText>
    </View>
    <View style={styles.row}>
      <Stars testID="iconStar" rate={rate} size={horizontalScale(20)} />
      <AppText testID="txtReviewCount" size={14} color={PALETTE.grey_400} style={styles.count}>
        {countText('reviews', total)}
      </AppText>
    </View>
    <AppText
      testID="txtCustomersReviews"
      accessibilityRole="header"
      size={16}
      weight="semi_bold"
      style={styles.heading}
    >
      {translate('sellerProfile.customersReviews')}
    </AppText>
  </View>
)

/**
 * The small gap suits the digits around the slash; `count` adds its own margin to stand clear of
 * the stars.
 */
const styles = StyleSheet.create({
  summary: { gap: verticalScale(4), padding: horizontalScale(16) },
  row: { flexDirection: 'row', alignItems: 'center', gap: 2 },
  count: { marginStart: horizontalScale(8) },
  heading: { marginTop: verticalScale(20) },
})
