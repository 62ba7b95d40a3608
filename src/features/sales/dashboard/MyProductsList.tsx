/*
 * Shows up to five of the seller's active listings in a swipeable carousel, under a header that
 * leads to the full list. The parent runs the query and passes it in; this component cuts its
 * items down, hands the quantity functions on to the cards and keeps one pair of bid sheets for
 * all of them. A card asks for a sheet through the ref, and rejecting a bid there makes the query
 * refetch.
 */
import { useRef, useState } from 'react'
import { StyleSheet } from 'react-native'

import type { Id } from '#/data/records'
import { Carousel } from '#/design/Carousel'
import { Images } from '#/design/images'
import { verticalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'
import { navigate } from '#/navigation/navigate'

import { BlockHeader } from './BlockHeader'
import { ProductLoading } from './HorizontalProductsLoading'
import { Nothing } from './Nothing'
import { SLOT } from './slot'
import { BidDecisionSheets, type BidDecisionRef } from '../listings/BidDecisionSheets'
import { MyProductCard } from '../listings/MyProductCard'
import type { useMyProductsQuery } from '../queries'

const MOST = 5

/** The first of the listings on sale, to be swiped. */
export function MyProductsList({ query }: { query: ReturnType<typeof useMyProductsQuery> }) {
  // Kept here and not in a card, so that the cards share one selected product.
  const [activeSelectedProduct, storeSelectedProduct] = useState<Id>('')
  const sheets = useRef<BidDecisionRef>(null)
  // Must stay below the hooks, since React needs the same hooks in the same order on each render.
  if (query.isLoading) return <ProductLoading />

  // Twelve items give five cards, three give three, and none gives the placeholder below.
  const listings = query.items.slice(0, MOST)
  return (
    <>
      <BlockHeader
        testIDs={{ icon: 'iconActiveProduct', title: 'txtActiveProducts' }}
        icon={Images.activity}
        title={translate('activeProducts')}
        onPress={() => navigate('MyAllProductsScreen', { from: 'Active' })}
      />
      {listings.length > 0 ? (
        <Carousel
          data={listings}
          keyOf={({ _id }) => _id}
          {...SLOT}
          renderItem={(item) => (
            <MyProductCard
              item={item}
              style={styles.card}
              showProductStatus
              quantity={{
                addQuantity: query.addQuantity,
                isAddProductQuantityLoading: query.isAddQuantityLoading,
                storeSelectedProduct,
                activeSelectedProduct,
              }}
              onShowBidInfo={(listing, decision) => sheets.current?.onShowBidInfo(listing, decision)}
            />
          )}
        />
      ) : (
        <Nothing noAnswer={query.isLoadingError} />
      )}
      <BidDecisionSheets ref={sheets} onRejected={() => void query.refetch()} />
    </>
  )
}

const styles = StyleSheet.create({
  // The carousel would cut off the shadow.
  card: { paddingBottom: verticalScale(16) },
})
