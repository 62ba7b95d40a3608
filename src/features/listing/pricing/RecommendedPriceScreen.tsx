/*
 * Chooses what the price step shows. Route parameters lead to the listed price; without them the
 * draft is priced, either by the seller alone or with presets and bids when the market has a price
 * range. The step is created once in DraftPrice and handed down, and useRecommendedPrice derives
 * from it the method, the record and the actions that the parts below display and call. Both draft
 * paths also report the selling method to analytics.
 */
import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { SELLING_METHOD } from '#/constants/tables'
import { useParam } from '#/data/store'
import { Skeleton } from '#/design/Skeleton'
import { COLORS, horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { UnreadSection } from '#/design/UnreadSection'
import { ProductCondition } from '#/features/product/shared/ProductCondition'
import { translate } from '#/i18n/translate'
import type { ScreenProps } from '#/navigation/params'
import { trackEvent } from '#/platform/engagement'

import { ListedPrice } from './ListedPrice'
import { type Method, MethodTabs } from './MethodTabs'
import { OwnPrice } from './OwnPrice'
import { PresetCards } from './PresetCards'
import { PricingStep } from './PricingStep'
import { ProductHighestBid } from './ProductHighestBid'
import { ProductPriceInfo } from './ProductPriceInfo'
import { ProductVatInfo } from './ProductVatInfo'
import { SellerPromoCode } from './SellerPromoCode'
import { type PriceStep, usePriceStep } from './usePriceStep'
import { useRecommendedPrice } from './useRecommendedPrice'

/** The price of a listing on sale or, without parameters, that of the draft. */
export const RecommendedPriceScreen = ({ route }: ScreenProps<'RecommendedPriceScreen'>) =>
  route.params ? <ListedPrice listing={route.params} /> : <DraftPrice />

/**
 * Holds the step above both branches, so it outlives a switch between them when the price range
 * becomes known. The branches are separate components because they call different hooks, which may
 * not be called conditionally within one.
 */
function DraftPrice() {
  const step = usePriceStep()
  return step.isNullPriceRange ? <DirectSale step={step} /> : <RecommendedPrice step={step} />
}

/** Without prices of the market there is nothing that bids could start from. */
function DirectSale({ step }: { step: PriceStep }) {
  // There is no method to choose on this path, so the direct sale is reported as a constant.
  useReportedMethod(SELLING_METHOD.DIRECT)
  return <OwnPrice step={step} />
}

/** The price step where the seller also chooses between a fixed price and bids. */
function RecommendedPrice({ step }: { step: PriceStep }) {
  const price = useRecommendedPrice(step)
  // While missingBid is set, it takes the place of the price: a skeleton as long as it loads, then
  // a message with a retry. The price itself also needs a record.
  const { method, sellingMethod, record, presets, missingBid } = price
  const isBidding = method === SELLING_METHOD.BIDDING
  const [areQuestionsOpen, setQuestionsOpen] = useState(false)
  // Shared by the foot of the step and the link under the price, so either one opens the questions
  // and closes them again.
  const toggleQuestions = () => setQuestionsOpen(!areQuestionsOpen)
  const isCheckingCode = useParam('validatePromoCodeLoading')
  // A price of 0 cannot be confirmed, nor can any price while a promo code is being checked, since
  // the answer may still change the discount. PricingStep adds its own conditions for the market
  // on top of this.
  const isReady = sellingMethod.saleValue > 0 && !isCheckingCode
  useReportedMethod(method)

  return (
    <PricingStep
      testID="screenSellNowDevicePrice"
      title={translate('recommendedPrice.devicePrice')}
      market={step}
      areQuestionsOpen={areQuestionsOpen}
      toggleQuestions={toggleQuestions}
      next={{
        testID: `btnNext ${isReady ? 'enabled' : 'disabled'}`,
        disabled: !isReady,
        onPress: price.finish,
      }}
    >
      <MethodTabs method={method} hasBids={price.isBiddingAllowed} showComponent={price.showComponent} />
      <View style={styles.frame}>
        <View style={[styles.marker, { start: isBidding ? '65%' : '16%' }]} />
        {!isBidding && presets && (
          <PresetCards presets={presets} selected={price.selected} onPress={price.updateRecommendedPrice} />
        )}
        {missingBid?.isLoading && <Skeleton style={styles.bid} />}
        {missingBid && !missingBid.isLoading && (
          <UnreadSection message={translate('bidding.noStartingBid')} onTryAgain={missingBid.retry} />
        )}
        {record && !missingBid && (
          <ProductPriceInfo
            promo={step.draft.promo}
            sellingMethod={sellingMethod}
            productConditionTrack={record}
            navigateToEditPrice={price.navigateToEditPrice}
            decreaseBid={price.decreaseBid}
            increaseBid={price.increaseBid}
          />
        )}
        <ProductVatInfo sellingMethod={sellingMethod} setCollapsedParent={toggleQuestions} />
        {price.grade && (
          <View style={styles.grade}>
            <ProductCondition productConditionTrack={{ condition: price.grade }} />
          </View>
        )}
        {!isBidding && <SellerPromoCode />}
      </View>
      {isBidding && <ProductHighestBid />}
    </PricingStep>
  )
}

/** Says how the device is being sold whenever the screen comes into view, and on each change. */
function useReportedMethod(method: Method) {
  // The effect below depends on this name alone, so other renders of the screen send nothing.
  const event = method === SELLING_METHOD.BIDDING ? 'Seller Chose Bidding' : 'Seller Chose Direct Sale'
  // useFocusEffect runs again whenever its callback changes, so without useCallback every render
  // in view would send an event. The void drops the result of trackEvent, as an effect may return
  // nothing but a cleanup function.
  useFocusEffect(useCallback(() => void trackEvent(event, {}), [event]))
}

/**
 * The marker is a 12-point square turned by 45 degrees and raised by half its height, so its upper
 * corner points out of the frame towards the tabs. Its start offset is set where it is drawn, 16%
 * or 65%, and follows the layout direction.
 */
const styles = StyleSheet.create({
  frame: {
    gap: verticalScale(16),
    padding: horizontalScale(16),
    borderWidth: 1,
    borderRadius: 8,
    borderColor: COLORS.border,
  },
  marker: {
    position: 'absolute',
    top: -6,
    width: 12,
    height: 12,
    transform: [{ rotate: '45deg' }],
    backgroundColor: PALETTE.DARK_BRAND,
  },
  bid: { height: verticalScale(130), borderRadius: 8 },
  // The card brings a margin of its own.
  grade: { marginHorizontal: -horizontalScale(16) },
})
