import { useState } from 'react'
import { Platform, StyleSheet, TextInput, View } from 'react-native'

import { toEnglishNumber } from '#/app/helpers/digits'
import { useCurrency } from '#/app/helpers/money'
import { receiveBidsService } from '#/data/sellingService'
import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { COLORS, FONTS, horizontalScale, normalizeFontSize, verticalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'
import type { ScreenProps } from '#/navigation/params'

import { PriceNote, PricePill } from './priceParts'
import { presetsOf, priceRecord, suggestionFor } from './prices'
import { PricingStep } from './PricingStep'
import { useStartingBid } from './useMarket'
import { useKeptPrice, usePriceStep } from './usePriceStep'

const isIOS = Platform.OS === 'ios'

/** The price step of a device that is sold to the highest bidder. */
export function BiddingScreen({ route }: ScreenProps<'BiddingScreen'>) {
  const step = usePriceStep(route.params)
  const starting = useStartingBid(step.variantId, step.score)
  const { recommendedValue } = receiveBidsService(starting.data?.bids ?? undefined)
  const kept = useKeptPrice(route.params?.data, true)
  const [typed, setTyped] = useState(String(kept?.price ?? ''))
  const [areQuestionsOpen, setQuestionsOpen] = useState(false)
  const toggleQuestions = () => setQuestionsOpen(!areQuestionsOpen)
  const price = Number(typed)

  function goOn() {
    const { market, score } = step
    if (!market) return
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
      next={{ disabled: price < 1, onPress: goOn }}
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
        <StartingPrice value={typed} onChange={setTyped} />
      </View>
      <PricePill
        textTestID="resetToRecommendedPriceTxt"
        iconTestID="resetToRecommendedPriceImg"
        icon={Images.refreshIcon}
        text={translate('sellingMethod.recommendedPrice')}
        onPress={() => setTyped(String(recommendedValue))}
      />
      <PriceNote onPress={toggleQuestions} />
    </PricingStep>
  )
}

const MOST_DIGITS = 6
const SIZE = normalizeFontSize(56)
/** A little more than a digit takes, since the field doesn't grow by itself. */
const DIGIT = SIZE * 0.64

type FieldProps = { value: string; onChange: (value: string) => void }

function StartingPrice({ value, onChange }: FieldProps) {
  const currency = useCurrency()
  const isEmpty = Number(value) === 0
  const hint = translate('sellingMethod.yourPrice')
  return (
    <>
      <View style={styles.figure}>
        <TextInput
          testID="priceInput"
          accessibilityLabel={translate('sellingMethod.startingPrice')}
          value={value}
          onChangeText={(text) => onChange(toEnglishNumber(text))}
          onBlur={() => isEmpty && onChange('')}
          placeholder={isIOS ? hint : '0'}
          placeholderTextColor={COLORS.darkGray}
          keyboardType="number-pad"
          returnKeyType="done"
          maxLength={MOST_DIGITS}
          allowFontScaling={false}
          style={[styles.input, { width: isIOS && !value ? undefined : DIGIT * Math.max(value.length, 1) }]}
        />
        <AppText testID="currency" size={20} weight="medium" color={COLORS.grayText2}>
          {currency}
        </AppText>
      </View>
      {!isIOS && (
        <AppText size={13} color={COLORS.grayText2}>
          {isEmpty ? hint : ' '}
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
