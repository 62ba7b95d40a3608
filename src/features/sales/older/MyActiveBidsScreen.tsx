/*
 * Lists the seller's listings with bids and lets each card open the sheets for deciding on one. A
 * read goes through the store: it dispatches a request, and the listings and loading flag come
 * back as params. It runs when the screen gains focus, on a pull, on a retry and after a
 * rejection.
 */
import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useRef, useState } from 'react'
import { RefreshControl, StyleSheet, View } from 'react-native'

import { requestMyActiveBids } from '#/data/older/actions'
import { useDispatch, useParam } from '#/data/store'
import { isAuthentication } from '#/data/user'
import { horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { FlatList } from '#/platform/lists'

import { HorizontalProductsLoading } from '../dashboard/HorizontalProductsLoading'
import { BidDecisionSheets, type BidDecisionRef } from '../listings/BidDecisionSheets'
import { MyProductCard } from '../listings/MyProductCard'
import { NoProducts } from '../listings/NoProducts'

const FIRST_PAGE = { page: 1, size: 10 }

/** The seller's listings that have bids to decide on. */
export function MyActiveBidsScreen() {
  const dispatch = useDispatch()
  const isLoading = useParam('myActiveBidsLoading') ?? false
  const listings = useParam('myActiveBids')?.productList ?? []
  const [isPulled, setPulled] = useState(false)
  const sheets = useRef<BidDecisionRef>(null)

  // Dispatches nothing unless the user is signed in. It has to keep its identity between renders,
  // because the focus effect depends on it and would otherwise run, and read, again.
  const read = useCallback(async () => {
    if (await isAuthentication()) dispatch(requestMyActiveBids(FIRST_PAGE))
  }, [dispatch])
  useFocusEffect(
    useCallback(() => {
      // Clears an earlier pull, so a read caused by focus doesn't show the pull spinner.
      setPulled(false)
      void read()
    }, [read]),
  )

  // The spinner needs both this flag and the loading flag, so it goes away when loading ends.
  function refresh() {
    setPulled(true)
    void read()
  }

  // The placeholder is for loading with nothing to show. Later reads leave the listings on screen,
  // and with them the mounted sheets.
  if (isLoading && listings.length === 0) return <HorizontalProductsLoading />
  return (
    <View style={styles.screen}>
      <FlatList
        data={listings}
        keyExtractor={({ _id }) => _id}
        renderItem={({ item }) => (
          <MyProductCard
            item={item}
            onShowBidInfo={(listing, decision) => sheets.current?.onShowBidInfo(listing, decision)}
          />
        )}
        refreshControl={<RefreshControl refreshing={isPulled && isLoading} onRefresh={refresh} />}
        contentContainerStyle={styles.list}
        ListEmptyComponent={<NoProducts onRetry={() => void read()} />}
      />
      <BidDecisionSheets ref={sheets} onRejected={() => void read()} />
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: PALETTE.GREY_100 },
  list: { flexGrow: 1, gap: verticalScale(14), padding: horizontalScale(12) },
})
