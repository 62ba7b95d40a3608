import { StyleSheet, View } from 'react-native'

import { CarPlates, Cars, RealEstate } from '#/constants/tables'
import type { Product } from '#/data/records'
import { Animation } from '#/design/Animation'
import { Images } from '#/design/images'
import { Skeleton } from '#/design/Skeleton'
import { horizontalScale, verticalScale } from '#/design/tokens'
import { useHasRendered } from '#/design/useHasRendered'

import { VelmoBadgeByPriority } from './badges/VelmoBadgeByPriority'
import { VelmoTagsList } from './badges/VelmoTagsList'
import { VelmoProductDetailsPrice } from './price/VelmoProductDetailsPrice'
import type { ProductPageState } from './useProductPage'
import { VelmoBiddingTimer } from '../buying/VelmoBiddingTimer'
import { VelmoDeliveryInfographic } from '../delivery/VelmoDeliveryInfographic'
import { ProductDetailsTabs } from '../information/ProductDetailsTabs'
import { VelmoCarsChecked } from '../inspection/VelmoCarsChecked'
import { VelmoReliableProfile } from '../seller/VelmoReliableProfile'
import { DeliveryExpectations } from '../shared/delivery/DeliveryExpectations'

/** The sections below the photos. Which ones are shown depends on the category and on who is looking. */
export function ProductSections({ page, item }: { page: ProductPageState; item: Product }) {
  const { user, currency, categoryName, isSellerProduct, bids, highestBid, questionsListData } = page
  const hasRendered = useHasRendered()
  const isCar = categoryName === Cars.CategoryName
  const isPlate = categoryName === CarPlates.CategoryName
  const cities = item.delivery_rules[0]?.delivery_rule ?? []
  const isDelivered = !isCar && categoryName !== RealEstate.CategoryName && cities.length > 0

  return (
    <>
      <View style={styles.top}>
        <View style={styles.head}>
          <VelmoProductDetailsPrice
            item={item}
            isSellerProduct={isSellerProduct}
            currency={currency}
            sellingPrice={item.sell_price}
            highestBid={highestBid.amount}
            categoryName={categoryName}
          />
          <VelmoBadgeByPriority item={item} isSellerProduct={isSellerProduct} />
        </View>
        {bids.isHighestBidDataFetching && highestBid.amount && !highestBid.expiresAt && (
          <Skeleton style={[styles.bidToCome, isSellerProduct && styles.ownBidToCome]} />
        )}
        <VelmoBiddingTimer
          item={item}
          biddingList={page.bidList}
          highestBidData={highestBid}
          calculationPrice={bids.calculationPrice}
          currency={currency}
          isSellerProduct={isSellerProduct}
          confirmAcceptBid={bids.onGetYourCalculation}
          trackProduct={page.weTrackProduct}
          highestBidRefetch={bids.highestBidRefetch}
          isBiddingProduct={page.isBiddingProduct}
        />
        <VelmoReliableProfile
          item={item}
          isMerchant={item.isMerchant}
          sellerRate={page.sellerRate}
          categoryName={categoryName}
        />
        {!isSellerProduct && (
          <VelmoTagsList item={item} categoryName={categoryName} questionsListData={questionsListData} />
        )}
        {!isSellerProduct && <VelmoCarsChecked categoryName={categoryName} />}
        {(isSellerProduct ? !isCar : isPlate) && <VelmoDeliveryInfographic isBuyer={isPlate} />}
        {!isSellerProduct && isDelivered && <DeliveryExpectations cities={cities} />}
      </View>
      {hasRendered &&
        (page.isQuestionsListLoading ? (
          <Animation source={Images.dotLoader} autoPlay loop style={styles.tabsToCome} />
        ) : (
          <ProductDetailsTabs
            item={item}
            isSellerProduct={isSellerProduct}
            categoryName={categoryName}
            questions={questionsListData}
            readAnswersAgain={page.readAnswersAgain}
            inspectionReport={page.inspectionReport}
            inspectionReportLoading={page.inspectionReportLoading}
            readInspectionAgain={page.readInspectionAgain}
            user={user}
            {...page.favourites}
          />
        ))}
    </>
  )
}

const styles = StyleSheet.create({
  top: { gap: verticalScale(12), paddingVertical: verticalScale(20) },
  // The height of VelmoBiddingTimer, which replaces it.
  bidToCome: {
    height: verticalScale(67),
    marginHorizontal: horizontalScale(16),
    marginVertical: verticalScale(8),
    borderRadius: 8,
  },
  ownBidToCome: { height: verticalScale(114) },
  tabsToCome: { height: verticalScale(65) },
  head: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    justifyContent: 'space-between',
    gap: horizontalScale(12),
    paddingHorizontal: horizontalScale(16),
  },
})
