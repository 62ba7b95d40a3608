import { StyleSheet, View } from 'react-native'

import { CarPlates, Cars, RealEstate } from '#/constants/tables'
import type { Product } from '#/data/records'
import { horizontalScale, verticalScale } from '#/design/tokens'

import { VelmoBadgeByPriority } from './badges/VelmoBadgeByPriority'
import { VelmoTagsList } from './badges/VelmoTagsList'
import { VelmoProductDetailsPrice } from './price/VelmoProductDetailsPrice'
import type { ProductPage } from './useProductPage'
import { VelmoBiddingTimer } from '../buying/VelmoBiddingTimer'
import { VelmoDeliveryInfographic } from '../delivery/VelmoDeliveryInfographic'
import { ProductDetailsTabs } from '../information/ProductDetailsTabs'
import { VelmoReliableProfile } from '../seller/VelmoReliableProfile'
import { DeliveryExpectations } from '../shared/delivery/DeliveryExpectations'

/** What the page says about a product that can be bought. Buyers and the seller see different sections. */
export function ProductSections({ page, item }: { page: ProductPage; item: Product }) {
  const { user, currency, categoryName, isSellerProduct, bids, questionsListData } = page
  const isCar = categoryName === Cars.CategoryName
  const isPlate = categoryName === CarPlates.CategoryName
  const cities = item.delivery_rules[0]?.delivery_rule ?? []
  const isDelivered = !isCar && categoryName !== RealEstate.CategoryName && cities.length > 0

  return (
    <>
      <View style={styles.head}>
        <VelmoProductDetailsPrice
          item={item}
          isSellerProduct={isSellerProduct}
          currency={currency}
          sellingPrice={item.sell_price}
          categoryName={categoryName}
        />
        <VelmoBadgeByPriority item={item} isSellerProduct={isSellerProduct} />
      </View>
      <VelmoBiddingTimer
        item={item}
        biddingList={bids.biddingListByProductIdData}
        highestBidData={bids.highestBidData}
        calculationPrice={bids.calculationPrice}
        currency={currency}
        isSellerProduct={isSellerProduct}
        confirmAcceptBid={bids.onGetYourCalculation}
        trackProduct={page.weTrackProduct}
        highestBidRefetch={bids.highestBidRefetch}
        isBiddingProduct={page.isBiddingProduct}
        user={user}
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
      {(isSellerProduct ? !isCar : isPlate) && <VelmoDeliveryInfographic isBuyer={isPlate} />}
      {!isSellerProduct && isDelivered && <DeliveryExpectations cities={cities} />}
      <ProductDetailsTabs
        item={item}
        isSellerProduct={isSellerProduct}
        categoryName={categoryName}
        questions={questionsListData}
        similarProducts={page.similarProducts}
        user={user}
        {...page.favourites}
      />
    </>
  )
}

const styles = StyleSheet.create({
  head: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    justifyContent: 'space-between',
    gap: horizontalScale(12),
    padding: horizontalScale(16),
    paddingTop: verticalScale(20),
  },
})
