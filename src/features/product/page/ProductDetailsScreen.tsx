import { type RouteProp, useRoute } from '@react-navigation/native'
import { StyleSheet, View } from 'react-native'

import { FreshChatButton } from '#/app/components/FreshChatButton'
import { addProfiler } from '#/app/helpers/profiler'
import { Cars } from '#/constants/tables'
import { Animation } from '#/design/Animation'
import { Images } from '#/design/images'
import { PALETTE, verticalScale } from '#/design/tokens'
import type { RootParams } from '#/navigation/params'
import { KeyboardAwareScrollView } from '#/platform/keyboard'

import { FootBar } from './FootBar'
import { VelmoProductDetailsHeader } from './header/VelmoProductDetailsHeader'
import { Panel } from './Panel'
import { VelmoImagesCarousel } from './pictures/VelmoImagesCarousel'
import { ProductSections } from './ProductSections'
import { useProductPage } from './useProductPage'
import { NudgeWidget } from '../buying/NudgeWidget'
import { VelmoBuyingCTA } from '../buying/VelmoBuyingCTA'
import { SellerNavBar } from '../seller/SellerNavBar'

type Params = RootParams['ProductDetailsScreen']

export const ProductDetailsScreen = addProfiler(ProductPage, 'SPP')

function ProductPage() {
  const { params } = useRoute<RouteProp<{ Product: Params }, 'Product'>>()
  const page = useProductPage(params)
  const { item, user, isLoading, currency, categoryName, isSellerProduct, isBiddingProduct, bids } = page
  const isFirstLoad = isLoading && !item

  return (
    <View style={styles.page}>
      <VelmoProductDetailsHeader item={item} knownName={params.name} user={user} isLoading={isFirstLoad} />
      <KeyboardAwareScrollView
        testID="screenProductDetails"
        bottomOffset={verticalScale(50)}
        keyboardShouldPersistTaps="handled"
        nestedScrollEnabled
        bounces={false}
        overScrollMode="never"
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.body}
      >
        <VelmoImagesCarousel
          data={photosOf(params.productImages, item?.product_images)}
          item={item}
          category={categoryName}
          isLoading={isFirstLoad}
          {...page.favourites}
        />
        <Panel isLoading={isLoading} onTryAgain={page.isProductUnknown ? page.readProductAgain : undefined}>
          {item && !page.isProductUnavailable && <ProductSections page={page} item={item} />}
        </Panel>
      </KeyboardAwareScrollView>
      {!isSellerProduct && categoryName !== Cars.CategoryName && (
        <NudgeWidget
          isBiddingProduct={isBiddingProduct}
          biddingList={page.bidList}
          productDetails={item}
          user={user}
        />
      )}
      <VelmoBuyingCTA
        item={item}
        user={user}
        isSellerProduct={isSellerProduct}
        currency={currency}
        trackProduct={page.weTrackProduct}
        bidding={page.bidList}
        categoryName={categoryName}
        highestBid={page.highestBid.amount}
        isLoading={isLoading}
        onGetYourCalculation={bids.onGetYourCalculation}
        calculationPrice={bids.calculationPrice}
        highestBidRefetch={bids.highestBidRefetch}
      />
      {item && !isLoading && isSellerProduct && !isBiddingProduct && <SellerNavBar item={item} />}
      {isLoading && item && (
        <FootBar>
          <Animation source={Images.dotLoader} autoPlay loop style={styles.loader} />
        </FootBar>
      )}
      <FreshChatButton />
    </View>
  )
}

/** Keeps the card's photo as the first one, so that it isn't replaced when the product has loaded. */
const photosOf = (opened: string | undefined, photos: string[] = []) =>
  opened ? [opened, ...photos.slice(1)] : photos

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: PALETTE.WHITE },
  loader: { height: verticalScale(40) },
  // Leaves room for the buying bar, which overlays the end of the page.
  body: { paddingBottom: verticalScale(120) },
})
