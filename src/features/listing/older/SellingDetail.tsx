import { useQuery } from '@tanstack/react-query'
import { useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { useRegionConfig } from '#/app/config/regionConfig'
import { validateDescriptionAndComment } from '#/app/helpers/freeText'
import { useCurrency } from '#/app/helpers/money'
import { discountOf, round2 } from '#/app/helpers/prices'
import { useWholePrice } from '#/app/helpers/useWholePrice'
import { MixpanelParams } from '#/constants/events'
import { updateSelling } from '#/data/actions'
import { answerOf, type ApiEnvelopeV2, getAPI } from '#/data/http'
import type { ModelSummary } from '#/data/records'
import { useDispatch, useParam } from '#/data/store'
import { V2 } from '#/data/url'
import { AppInput } from '#/design/AppInput'
import { AppText } from '#/design/AppText'
import { ListEmptyComponent } from '#/design/ListEmptyComponent'
import { Modalize, type ModalizeRef } from '#/design/Modalize'
import { COLORS, horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { VelmoLoader } from '#/design/VelmoLoader'
import { translate } from '#/i18n/translate'
import { goBack, navigate } from '#/navigation/navigate'
import { crash } from '#/platform/crash'

import { calculateProductVat, feesOf } from './fees'
import { HelpHeading } from './HelpHeading'
import { InstructionModal } from './InstructionModal'
import { buyNowInstructions } from './listingTexts'
import { PriceBoard } from './PriceBoard'
import { ProductTrackerCondition } from './ProductTrackerCondition'
import { SellingReason } from '../condition/SellingReason'
import { ONCE } from '../data/market'
import { ListingStep, Step, Title } from '../kit/ListingStep'
import { reportStep } from '../kit/report'
import { presetsOf, priceRecord, suggestionFor } from '../pricing/prices'
import { SellerPromoCode } from '../pricing/SellerPromoCode'
import { usePriceStep } from '../pricing/usePriceStep'

/** As a share of the price: on this path no setting decides it. */
const STARTING_BID = 0.8
/** Off the current price of the variant. */
const USUAL_PERCENTAGE = 5

/** The price of a device with a fixed commission, and the reason for selling it. */
export function SellingDetail() {
  const dispatch = useDispatch()
  const [typed, setTyped] = useState<number>()
  const step = usePriceStep()
  const reason = step.draft.description ?? ''
  const limit = useHighestPrice()
  const isCheckingCode = useParam('validatePromoCodeLoading') ?? false
  const { regionSettings } = useRegionConfig()
  const instructions = useRef<ModalizeRef>(null)

  const { market, score } = step
  const suggestion = market && suggestionFor(score, market)
  const suggested =
    suggestion && (suggestion.price || (score <= 74.99 ? market.condition[0].extensive_use : 0))
  const price = typed ?? suggested ?? 0
  const discount = discountOf(step.draft.promo, price)
  const fees = feesOf(price, discount, calculateProductVat(regionSettings))
  const { haveContactInfo, havePromoInfo } = validateDescriptionAndComment(reason)
  const noAnswer = step.noAnswer || limit.isError

  function onNext() {
    if (!market || !suggestion) return
    const recommendedPrice = priceRecord(suggestion, presetsOf(market), { price })
    step.writePrice(
      { sell_price: price, isBiddingProduct: false, recommendedPrice },
      {
        bid_price: round2(price * STARTING_BID),
        sellerDiscount: discount,
        cutPrice: fees.net.toFixed(2),
      },
    )
    navigate('PersonalDetailsScreen')
    reportStep(MixpanelParams.Go_Listing_Presonal_Details, {})
  }

  function leave() {
    goBack()
    crash.log(MixpanelParams.Back_Listing_Selling_Details)
  }

  function retry() {
    step.retry()
    if (limit.isError) void limit.refetch()
  }

  return (
    <>
      <ListingStep
        testID="screenSellingDetail"
        title={translate('sellingDetails')}
        stage={4}
        onBack={leave}
        onCancelled={() => reportStep(MixpanelParams.Cancel_Listing_Selling_Details, {})}
        style={styles.content}
        next={{
          disabled: haveContactInfo || havePromoInfo || noAnswer || price <= 0 || !(price < limit.price),
          onNext,
        }}
        sheets={
          <Modalize ref={instructions} modalHeight="80%">
            <InstructionModal
              entries={buyNowInstructions}
              nextTitle={translate('close')}
              onFinalNext={() => instructions.current?.close()}
            />
          </Modalize>
        }
      >
        {noAnswer ? (
          <ListEmptyComponent noAnswer onPress={retry} />
        ) : (
          <>
            <View>
              <Step step={7} />
              <Title title={translate('awesomeYou')} />
            </View>
            <HelpHeading title={translate('setBuyNow')} onPress={() => instructions.current?.open()} />
            <PriceField price={price} suggested={suggested} onChange={setTyped} />
            {price > limit.price && (
              <AppText accessibilityRole="alert" size={12} color={COLORS.red}>
                {translate('sellingPriceHigherThanMarketPrice')}
              </AppText>
            )}
            {suggestion?.condition && <ProductTrackerCondition grade={suggestion.condition} />}
            <PriceBoard price={price} discount={discount} {...fees} />
            <SellingReason
              reason={reason}
              onChange={(description) => dispatch(updateSelling({ description }))}
            />
            <SellerPromoCode title={translate('enterCoupon')} />
          </>
        )}
      </ListingStep>
      <VelmoLoader isVisible={step.isLoading || isCheckingCode} isReading />
    </>
  )
}

/**
 * The market sets a limit, which a price has to stay below. A category without one of its own has the usual. Until it is
 * known it is NaN, and no price is below that.
 */
function useHighestPrice() {
  const { category_id = '', capacity } = useParam('selling')
  const { data, isError, refetch } = useQuery({
    queryKey: ['Price Limit', category_id],
    queryFn: async () => {
      const { responseData } = await answerOf(
        getAPI<ApiEnvelopeV2<ModelSummary[]>>(`${V2}model/summary/${encodeURIComponent(category_id)}`),
      )
      return responseData?.[0]?.maxPercentage ?? USUAL_PERCENTAGE
    },
    ...ONCE,
  })
  const price = ((capacity?.currentPrice ?? NaN) * (100 - (data ?? NaN))) / 100
  return { price, isError, refetch }
}

type FieldProps = { price: number; suggested: number | undefined; onChange: (price: number) => void }

function PriceField({ price, suggested, onChange }: FieldProps) {
  const currency = useCurrency()
  const field = useWholePrice(price, onChange)
  return (
    <View>
      <AppText weight="medium">{translate('enterPrice')}</AppText>
      <AppInput
        testID="inputPrice"
        accessibilityLabel={translate('enterPrice')}
        {...field}
        keyboardType="number-pad"
        returnKeyType="done"
        maxLength={7}
        renderOnTheRight={() => (
          <AppText weight="medium" color={COLORS.grayText2} style={styles.currency}>
            {price > 0 && price === suggested ? `${translate('suggestedPrice')}  ${currency}` : currency}
          </AppText>
        )}
      />
      <AppText size={12} color={PALETTE.grey_500}>
        {translate('priceBeforeCommission')}
      </AppText>
    </View>
  )
}

const styles = StyleSheet.create({
  content: {
    gap: verticalScale(16),
    paddingHorizontal: horizontalScale(16),
    paddingBottom: verticalScale(24),
  },
  currency: { marginHorizontal: horizontalScale(14) },
})
