import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { SELLING_METHOD } from '#/constants/tables'
import { useDispatch, useParam } from '#/data/store'
import { useUser } from '#/data/user'
import { COLORS, horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { ProductCondition } from '#/features/product/shared/ProductCondition'
import { translate } from '#/i18n/translate'
import { goBack } from '#/navigation/navigate'
import type { ScreenProps } from '#/navigation/params'
import { trackEvent } from '#/platform/engagement'

import { ListedPrice } from './ListedPrice'
import { ManualPrice } from './ManualPrice'
import { type Method, MethodTabs } from './MethodTabs'
import { PresetCards } from './PresetCards'
import { PricingStep } from './PricingStep'
import { ProductHighestBid } from './ProductHighestBid'
import { ProductPriceInfo } from './ProductPriceInfo'
import { ProductVatInfo } from './ProductVatInfo'
import { SellerPromoCode } from './SellerPromoCode'
import { useRecommendedPrice } from './useRecommendedPrice'
import { initializeTradeInData } from '../tradein/defaults'

type Props = ScreenProps<'RecommendedPriceScreen'>

/** The price step where the device may also be one that the market has no prices for. */
export const RecommendedPriceScreen = ({ route }: Props) =>
  route.params?.editListingPrice ? (
    <ListedPrice listing={route.params} />
  ) : (
    <RecommendedPrice params={route.params} />
  )

function RecommendedPrice({ params }: { params: Props['route']['params'] }) {
  const step = useRecommendedPrice(params)
  const { method, sellingMethod, record, isNullPriceRange } = step
  const isBidding = method === SELLING_METHOD.BIDDING
  const [areQuestionsOpen, setQuestionsOpen] = useState(false)
  const toggleQuestions = () => setQuestionsOpen(!areQuestionsOpen)
  const promoCodeMessage = useParam('promoCodeMessage')
  const isCheckingCode = useParam('validatePromoCodeLoading')
  const isReady = sellingMethod.saleValue > 0 && !isCheckingCode
  const goBackToOffer = useWayBack(params)
  useReportedMethod(method)

  return (
    <PricingStep
      testID="screenSellNowDevicePrice"
      title={translate('recommendedPrice.devicePrice')}
      market={step}
      areQuestionsOpen={areQuestionsOpen}
      toggleQuestions={toggleQuestions}
      onBack={goBackToOffer}
      next={{
        testID: `btnNext ${isReady ? 'enabled' : 'disabled'}`,
        disabled: !isReady,
        onPress: step.finish,
      }}
    >
      {!isNullPriceRange && (
        <MethodTabs method={method} hasBids={step.isBiddingAllowed} showComponent={step.showComponent} />
      )}
      <View style={styles.frame}>
        {!isNullPriceRange && <View style={[styles.marker, { start: isBidding ? '65%' : '16%' }]} />}
        {isNullPriceRange ? (
          <ManualPrice price={step.typedPrice} onChange={step.typePrice} />
        ) : (
          <>
            {!isBidding && step.presets && (
              <PresetCards
                presets={step.presets}
                selected={step.selected}
                onPress={step.updateRecommendedPrice}
              />
            )}
            {record && (
              <ProductPriceInfo
                promoCodeMessage={promoCodeMessage}
                sellingMethod={sellingMethod}
                productConditionTrack={record}
                navigateToEditPrice={step.navigateToEditPrice}
                decreaseBid={step.decreaseBid}
                increaseBid={step.increaseBid}
              />
            )}
          </>
        )}
        <ProductVatInfo sellingMethod={sellingMethod} setCollapsedParent={toggleQuestions} />
        {!isNullPriceRange && step.grade && (
          <View style={styles.grade}>
            <ProductCondition productConditionTrack={{ condition: step.grade }} />
          </View>
        )}
        {!isBidding && <SellerPromoCode />}
      </View>
      {isBidding && <ProductHighestBid />}
    </PricingStep>
  )
}

/** Back may lead to the offer to hand the device in, which posts the draft as a trade-in. */
function useWayBack(params: Props['route']['params']) {
  const dispatch = useDispatch()
  const userId = useUser()?._id
  return () => {
    if (userId) dispatch(initializeTradeInData(params?.data ?? [], userId))
    goBack()
  }
}

/** Says how the device is being sold whenever the screen comes into view, and on each change. */
function useReportedMethod(method: Method) {
  const event = method === SELLING_METHOD.BIDDING ? 'Seller Chose Bidding' : 'Seller Chose Direct Sale'
  useFocusEffect(useCallback(() => void trackEvent(event, {}), [event]))
}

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
  // The card brings a margin of its own.
  grade: { marginHorizontal: -horizontalScale(16) },
})
