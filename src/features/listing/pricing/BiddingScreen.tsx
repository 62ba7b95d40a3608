/*
 * Lets the seller set a starting bid and go on to the next step with it. The draft behind
 * usePriceStep holds the bid: typing and the recommended-price pill both write it through
 * chooseBid, and the field, the button and goOn read it back from there. Market data and the
 * starting bids load separately, and the step counts as loading while either does. A null price
 * range leads to OwnPrice instead.
 */
import { useState } from 'react'
import { Platform, StyleSheet, TextInput, View } from 'react-native'

import { useCurrency } from '#/app/helpers/money'
import { useWholePrice } from '#/app/helpers/useWholePrice'
import { receiveBidsService } from '#/data/sellingService'
import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { COLORS, FONTS, horizontalScale, normalizeFontSize, verticalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'

import { OwnPrice } from './OwnPrice'
import { PriceNote, PricePill } from './priceParts'
import { presetsOf, priceRecord, suggestionFor } from './prices'
import { PricingStep } from './PricingStep'
import { useStartingBid } from './useMarket'
import { type PriceStep, usePriceStep } from './usePriceStep'

const isIOS = Platform.OS === 'ios'

/** The price step of a device that is sold to the highest bidder. */
export function BiddingScreen() {
  const step = usePriceStep()
  return step.isNullPriceRange ? <OwnPrice step={step} /> : <Bidding step={step} />
}

/**
 * Kept apart from BiddingScreen so that the starting bid is asked for only where there is a price
 * range; a hook can't be called conditionally within one component.
 */
function Bidding({ step }: { step: PriceStep }) {
  const starting = useStartingBid(step.variantId, step.score)
  // The `?? undefined` turns null bids into undefined before the service sees them. Without a
  // recommended value the pill that resets the bid is disabled.
  const { recommendedValue } = receiveBidsService(starting.data?.bids ?? undefined)
  const [areQuestionsOpen, setQuestionsOpen] = useState(false)
  const toggleQuestions = () => setQuestionsOpen(!areQuestionsOpen)
  const price = step.draft.startingBid

  function goOn() {
    const { market, score } = step
    // The button is disabled without a price but not without a market, so this guard is what stops
    // a press while there is no market data.
    if (!market || !price) return
    // The seller's bid travels as sell_price, while this record keeps what the market suggests.
    // The last argument is undefined because a bid is not a chosen fixed price.
    const recommendedPrice = priceRecord(suggestionFor(score, market), presetsOf(market), undefined)
    step.goOn({ sell_price: price, isBiddingProduct: true, recommendedPrice })
  }

  return (
    <PricingStep
      testID="screenBidingDevicePrice"
      title={translate('sellingMethod.price')}
      market={{ ...step, isLoading: step.isLoading || starting.isLoading }}
      areQuestionsOpen={areQuestionsOpen}
      toggleQuestions={toggleQuestions}
      next={{ disabled: !price, onPress: goOn }}
    >
      <View>
        <AppText testID="biddingHederText" accessibilityRole="header" size={18} weight="bold" align="center">
          {translate('sellingMethod.biddingHeading')}
        </AppText>
        {([1, 2] as const).map((line) => (
          <AppText key={line} testID={`biddingDesc${line}`} align="center" color={COLORS.grayText2}>
            {translate(`sellingMethod.biddingDescLine${line}`)}
          </AppText>
        ))}
      </View>
      <View style={styles.price}>
        <AppText testID="priceTxt" size={16} weight="medium" color={COLORS.grayText2}>
          {translate('sellingMethod.startingPrice')}
        </AppText>
        <StartingPrice bid={price} onChange={step.chooseBid} />
      </View>
      <PricePill
        textTestID="resetToRecommendedPriceTxt"
        iconTestID="resetToRecommendedPriceImg"
        icon={Images.refreshIcon}
        text={translate('sellingMethod.recommendedPrice')}
        disabled={!recommendedValue}
        onPress={() => step.chooseBid(recommendedValue)}
      />
      <PriceNote onPress={toggleQuestions} />
    </PricingStep>
  )
}

/**
 * Limits the starting bid to 999999.
 */
const MOST_DIGITS = 6
const SIZE = normalizeFontSize(56)
/** A little more than a digit takes, since the field doesn't grow by itself. */
const DIGIT = SIZE * 0.64

type FieldProps = { bid: number | undefined; onChange: (bid: number | undefined) => void }

function StartingPrice({ bid, onChange }: FieldProps) {
  const currency = useCurrency()
  // The draft holds undefined instead of 0, so a typed 0 counts as no bid and keeps the next
  // button disabled.
  const field = useWholePrice(bid, (typed) => onChange(typed || undefined))
  const hint = translate('sellingMethod.yourPrice')
  // The width follows the text: four characters take 4 × 0.64 = 2.56 times the font size, and an
  // empty field still has room for one. On iOS the hint is the placeholder, which is longer than a
  // digit, so the empty field gets no width there. Elsewhere the placeholder is 0 and the hint
  // stands on a line below, which turns into a single space once there is a bid, so that the
  // layout keeps its height.
  return (
    <>
      <View style={styles.figure}>
        <TextInput
          testID="priceInput"
          accessibilityLabel={translate('sellingMethod.startingPrice')}
          {...field}
          placeholder={isIOS ? hint : '0'}
          placeholderTextColor={COLORS.darkGray}
          keyboardType="number-pad"
          returnKeyType="done"
          maxLength={MOST_DIGITS}
          allowFontScaling={false}
          style={[
            styles.input,
            { width: isIOS && !field.value ? undefined : DIGIT * Math.max(field.value.length, 1) },
          ]}
        />
        <AppText testID="currency" size={20} weight="medium" color={COLORS.grayText2}>
          {currency}
        </AppText>
      </View>
      {!isIOS && (
        <AppText size={13} color={COLORS.grayText2}>
          {bid ? ' ' : hint}
        </AppText>
      )}
    </>
  )
}

const styles = StyleSheet.create({
  price: { alignItems: 'center', marginTop: verticalScale(16) },
  figure: { flexDirection: 'row', alignItems: 'center', gap: horizontalScale(8) },
  input: { ...FONTS.bold, padding: 0, fontSize: SIZE, textAlign: 'center', color: COLORS.black },
})
