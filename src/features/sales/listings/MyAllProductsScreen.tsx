/*
 * One screen for three lists, picked by the from param: sales have their own component, while
 * active and expired listings share Listings. That one calls the hooks of both queries, draws the
 * list that is wanted, and puts a count, paging and pull to refresh around its cards. The cards
 * open the bid sheets through a shared ref, and a rejection loads the list again.
 */
import { useIsFocused } from '@react-navigation/native'
import { useQuery } from '@tanstack/react-query'
import { useRef, useState } from 'react'
import { RefreshControl, StyleSheet, View } from 'react-native'

import { ScreenType } from '#/constants/tables'
import { preferencesQuery } from '#/data/preferences'
import type { Id } from '#/data/records'
import { useUser } from '#/data/user'
import { AppText } from '#/design/AppText'
import { CardBoundary } from '#/design/CardBoundary'
import { HeaderWithBack } from '#/design/HeaderWithBack'
import { ListFoot } from '#/design/ListFoot'
import { Screen } from '#/design/Screen'
import { COLORS, horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { usePull } from '#/design/usePull'
import { translate } from '#/i18n/translate'
import { goBack } from '#/navigation/navigate'
import type { ScreenProps } from '#/navigation/params'
import { FlatList } from '#/platform/lists'

import { BidDecisionSheets, type BidDecisionRef } from './BidDecisionSheets'
import { MyProductCard } from './MyProductCard'
import { NoProducts } from './NoProducts'
import { HorizontalProductsLoading } from '../dashboard/HorizontalProductsLoading'
import { useMyExpireProductsQuery, useMyProductsQuery } from '../queries'
import { MySalesComponent } from '../sold/MySalesComponent'

/** All listings on sale, all that ran out, or all sales. */
export const MyAllProductsScreen = ({ route }: ScreenProps<'MyAllProductsScreen'>) => (
  <Screen
    testID="screenMyProducts"
    isFixed
    background={PALETTE.GREY_100}
    header={<HeaderWithBack title={translate('myProducts')} onBackPressHandler={() => goBack()} />}
  >
    {route.params.from === ScreenType.Sold ? (
      <MySalesComponent />
    ) : (
      <Listings isActive={route.params.from === ScreenType.Active} />
    )}
  </Screen>
)

/** Stands in for the total of the active listings where the list comes without one. */
function useActiveListingsCount({ call }: { call: boolean }) {
  // Undefined while there is no user, which keeps the query below off.
  const userId = useUser()?._id
  // False while another screen has the focus, so that the query isn't run from the background.
  const isFocused = useIsFocused()
  const enabled = call && isFocused && userId !== undefined
  const { data } = useQuery({ ...preferencesQuery(userId), enabled })
  // A disabled query still returns what the cache holds, so call is checked again here. Before any
  // data has come the count is 0.
  return call ? (data?.activeListingsCount ?? 0) : 0
}

/**
 * A value of from that is neither Sold nor Active ends up here with isActive false, and so shows
 * the expired listings.
 */
function Listings({ isActive }: { isActive: boolean }) {
  // Both hooks run on each render to keep React's order of hooks; the opposite flags say which of
  // the two lists is wanted.
  const active = useMyProductsQuery({ call: isActive })
  const expired = useMyExpireProductsQuery({ call: !isActive })
  const list = isActive ? active : expired
  // Used only where the list has items but no total. With ten items loaded, a total of 42 shows
  // 42, a total of 0 shows this count, and an empty list shows 0 whatever the count says.
  const count = useActiveListingsCount({ call: isActive })
  const [activeSelectedProduct, storeSelectedProduct] = useState<Id>('')
  const pull = usePull(list.refetch)
  const sheets = useRef<BidDecisionRef>(null)

  // Comes after the hooks, which have to run on each render. The header with the back button is
  // drawn by the screen, so it stays while this loads.
  if (list.isLoading) return <HorizontalProductsLoading />
  return (
    <>
      <View style={styles.head}>
        <AppText testID="myProductsTitle" accessibilityRole="header" size={16} weight="semi_bold">
          {translate(isActive ? 'activeProducts' : 'requiresRenewal')}
        </AppText>
        {!list.isLoadingError && (
          <AppText
            testID="productsCount"
            size={12}
            weight="bold"
            color={COLORS.primaryBlue}
            style={styles.count}
          >
            {list.items.length > 0 ? list.total || count : 0}
          </AppText>
        )}
      </View>
      <FlatList
        data={list.items}
        keyExtractor={({ _id }) => _id}
        renderItem={({ item }) => (
          <CardBoundary record={item}>
            <MyProductCard
              item={item}
              showProductStatus
              showProductRenew={!isActive}
              displayHighestBidBanner
              quantity={
                isActive
                  ? {
                      addQuantity: active.addQuantity,
                      isAddProductQuantityLoading: active.isAddQuantityLoading,
                      storeSelectedProduct,
                      activeSelectedProduct,
                    }
                  : undefined
              }
              onShowBidInfo={(listing, decision) => sheets.current?.onShowBidInfo(listing, decision)}
            />
          </CardBoundary>
        )}
        onEndReached={list.loadMore}
        onEndReachedThreshold={0.5}
        refreshControl={<RefreshControl {...pull} />}
        contentContainerStyle={styles.list}
        ListEmptyComponent={<NoProducts noAnswer={list.isLoadingError} onRetry={() => void list.refetch()} />}
        ListFooterComponent={<ListFoot {...list.foot} />}
      />
      <BidDecisionSheets ref={sheets} onRejected={() => void list.refetch()} />
    </>
  )
}

/**
 * In the list, flexGrow lets the content fill the height when there are few cards or none, so that
 * the empty state has room to stand in.
 */
const styles = StyleSheet.create({
  head: {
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
  list: {
    flexGrow: 1,
    gap: verticalScale(14),
    paddingHorizontal: horizontalScale(12),
    paddingBottom: verticalScale(40),
  },
})
