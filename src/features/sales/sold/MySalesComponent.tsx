/*
 * Shows the sales that wait for the seller and the past ones as two sections of one list that can
 * be pulled to refresh. useSales supplies both groups and the loading state, and a placeholder or
 * a retry view takes the list's place while there is nothing to show. Pulling and every retry
 * button lead to the same refetch.
 */
import { RefreshControl, StyleSheet, View } from 'react-native'

import { AppText } from '#/design/AppText'
import { CardBoundary } from '#/design/CardBoundary'
import { COLORS, horizontalScale, verticalScale } from '#/design/tokens'
import { usePull } from '#/design/usePull'
import { translate } from '#/i18n/translate'
import { SectionList } from '#/platform/lists'

import { SoldOrdersCard } from './SoldOrdersCard'
import { useSales } from './useSales'
import { HorizontalProductsLoading } from '../dashboard/HorizontalProductsLoading'
import { NoProducts } from '../listings/NoProducts'

/** All sales in their sections. Refunded ones stand behind the previous ones, under one header. */
export function MySalesComponent() {
  const { waiting, past, isLoading, isLoadingError, refetch } = useSales()
  const pull = usePull(refetch)
  const read = () => void refetch()

  if (isLoading) return <HorizontalProductsLoading />
  // Sales in either group keep the list on screen after a failed load. The empty section then
  // offers the retry under its own header.
  if (isLoadingError && !waiting.length && !past.length) return <NoProducts noAnswer onRetry={read} />

  // The index in the key keeps two rows of a section apart when they share an order or product id.
  // An empty section renders no items, so its header carries the count of 0 and the NoProducts
  // view.
  return (
    <SectionList
      sections={[
        { title: translate('productsRequireAction'), data: waiting },
        { title: translate('soldOrder.previosSales'), data: past },
      ]}
      keyExtractor={(order, index) => `${order.orderId ?? order.product_id}${index}`}
      renderItem={({ item }) => (
        <CardBoundary record={item}>
          <SoldOrdersCard order={item} />
        </CardBoundary>
      )}
      renderSectionHeader={({ section: { title, data: cards } }) => (
        <View>
          <View style={styles.header}>
            <AppText accessibilityRole="header" size={16} weight="semi_bold">
              {title}
            </AppText>
            <AppText size={12} weight="bold" color={COLORS.primaryBlue} style={styles.count}>
              {cards.length}
            </AppText>
          </View>
          {cards.length === 0 && (
            <NoProducts noAnswer={isLoadingError} onRetry={read} style={styles.nothing} />
          )}
        </View>
      )}
      ItemSeparatorComponent={() => <View style={styles.gap} />}
      stickySectionHeadersEnabled={false}
      refreshControl={<RefreshControl {...pull} />}
      contentContainerStyle={styles.list}
    />
  )
}

/**
 * The count needs its hidden overflow for the rounded corners to clip a text's background on iOS.
 */
const styles = StyleSheet.create({
  list: { paddingBottom: verticalScale(40) },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: horizontalScale(8),
    paddingHorizontal: horizontalScale(16),
    paddingVertical: verticalScale(14),
  },
  count: {
    overflow: 'hidden',
    paddingHorizontal: 8,
    paddingVertical: 2,
    borderRadius: 10,
    backgroundColor: COLORS.aliceBlue,
  },
  gap: { height: verticalScale(12) },
  // One section among others, and not the whole screen.
  nothing: { height: 'auto' },
})
