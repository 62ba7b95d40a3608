/*
 * Offers a quick and a fair price as two cards, and an editor for a price of the seller's own. The
 * draft stores just the chosen price, never which card was pressed; the selected card is worked
 * out from that price on each render. Price, market suggestion and record are joined into
 * `priced`, which both the next button and the edit pill hand on. A null price range leads to
 * OwnPrice instead.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { useCurrency } from '#/app/helpers/money'
import { SMART_LOCK_EVENTS } from '#/constants/events'
import { whole } from '#/data/sellingService'
import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { RadioMark } from '#/design/Marks'
import { COLORS, horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'
import { sessionRecording } from '#/platform/sessionRecording'

import { OwnPrice } from './OwnPrice'
import { PriceNote, PricePill } from './priceParts'
import { type Preset, presetAt, presetsOf, priceRecord, suggestionFor } from './prices'
import { PricingStep } from './PricingStep'
import { SaleCard, SaleCards } from './SaleCard'
import { type PriceStep, usePriceStep } from './usePriceStep'

/** The price step of a device that is sold at a fixed price. */
export function DirectSaleScreen() {
  const step = usePriceStep()
  return step.isNullPriceRange ? <OwnPrice step={step} /> : <DirectSale step={step} />
}

function DirectSale({ step }: { step: PriceStep }) {
  const [areQuestionsOpen, setQuestionsOpen] = useState(false)
  const toggleQuestions = () => setQuestionsOpen(!areQuestionsOpen)
  const currency = useCurrency()

  const { market, score } = step
  const chosen = step.draft.chosenPrice
  // Undefined until the market has answered, and everything derived from it below has to cope with
  // that.
  const presets = market && presetsOf(market)
  // The fair price is recommended for every grade here.
  const suggested = market && suggestionFor(score, market)
  // A suggestion that has a condition gets the fair price in place of its own, on a copy; one
  // without a condition goes in unchanged. The chosen price is passed along too, so the record
  // knows both.
  const record =
    presets &&
    suggested &&
    priceRecord(
      suggested.condition ? { ...suggested, price: presets.fair.price } : suggested,
      presets,
      chosen,
    )
  // A chosen price comes before the fair one. Because of `??`, a chosen 0 is not replaced by the
  // fair price.
  const price = whole(chosen?.price ?? presets?.fair.price)
  // Undefined as long as the record is, in which case neither going on nor opening the editor does
  // anything.
  const priced = record && { sell_price: price, isBiddingProduct: false, recommendedPrice: record }
  // Fair is marked while nothing has been chosen, even before the market has answered. If a chosen
  // price belongs to no preset, neither card is marked and the heading above the figure changes
  // from recommendPrice to setPrice.
  const selected = chosen ? presets && presetAt(chosen.price, presets) : 'fair'

  // Stores the price alone. If the draft keeps 300 and the quick preset is 300, it is presetAt
  // that marks the quick card again on the next render. Without presets a press does nothing.
  const choose = (preset: Preset) => presets && step.choosePrice({ price: presets[preset].price })

  function goOn() {
    // Comes before the tracking, so that the event is sent only for a price that is really handed
    // on.
    if (!priced) return
    sessionRecording.trackEvent(SMART_LOCK_EVENTS.NEXT_AFTER_SUBMITTED_PRICE_APP)
    step.goOn(priced)
  }

  return (
    <PricingStep
      testID="screenSellNowDevicePrice"
      title={translate('sellingMethod.price')}
      market={step}
      areQuestionsOpen={areQuestionsOpen}
      toggleQuestions={toggleQuestions}
      next={{ disabled: price <= 0, onPress: goOn }}
    >
      <AppText testID="selectMethod" accessibilityRole="header" size={18} weight="bold" align="center">
        {translate('sellingMethod.selectMethod')}
      </AppText>
      <SaleCards>
        <SpeedCard preset="quick" isSelected={selected === 'quick'} onPress={() => choose('quick')} />
        <SpeedCard preset="fair" isSelected={selected === 'fair'} onPress={() => choose('fair')} />
      </SaleCards>
      <View style={styles.price}>
        <AppText testID="recommendedPriceTxt" size={16} weight="medium" color={COLORS.grayText2}>
          {translate(selected ? 'sellingMethod.recommendPrice' : 'sellingMethod.setPrice')}
        </AppText>
        {price > 0 && (
          <View style={styles.figure}>
            <AppText testID="SellPriceValue" size={56} weight="bold">
              {price}
            </AppText>
            <AppText testID="SellPriceCurrency" size={20} weight="medium" color={COLORS.grayText2}>
              {currency}
            </AppText>
          </View>
        )}
      </View>
      <PricePill
        testID="editButton"
        textTestID="editText"
        iconTestID="editIcon"
        icon={Images.editPencilIcon}
        text={translate('sellingMethod.editPrice')}
        onPress={() => priced && step.openEditor(priced)}
      />
      <PriceNote onPress={toggleQuestions} />
    </PricingStep>
  )
}

/**
 * `stem` is both a translation key and the start of the test ids: quickSale gives quickSaleBtn,
 * quickSaleSelected or quickSaleNotSelected, and quickSaleETA. Renaming it changes the shown text
 * and the ids together. `title` is no text but the test id of the name, and `days` is a
 * translation key.
 */
const SPEEDS = {
  quick: { stem: 'quickSale', title: 'quickSaleTxt', days: '1to2Days' },
  fair: { stem: 'fairSale', title: 'fairSaleText', days: '5to7Days' },
} as const

type SpeedProps = { preset: Preset; isSelected: boolean; onPress: () => void }

function SpeedCard({ preset, isSelected, onPress }: SpeedProps) {
  const { stem, title, days } = SPEEDS[preset]
  // Both texts are needed twice, once on the card and once joined into its label.
  const [name, time] = [translate(`sellingMethod.${stem}`), translate(`sellingMethod.${days}`)]
  return (
    <SaleCard
      testID={`${stem}Btn`}
      label={`${name}, ${time}`}
      isSelected={isSelected}
      isTopChoice={preset === 'quick'}
      onPress={onPress}
    >
      <View style={styles.speed}>
        <RadioMark testID={`${stem}${isSelected ? 'Selected' : 'NotSelected'}`} isSelected={isSelected} />
        <AppText testID={title} weight="semi_bold" color={isSelected ? PALETTE.BRAND_COLOR : undefined}>
          {name}
        </AppText>
      </View>
      <AppText testID={`${stem}ETA`} size={13} color={COLORS.grayText2}>
        {time}
      </AppText>
    </SaleCard>
  )
}

const styles = StyleSheet.create({
  price: { minHeight: verticalScale(120), alignItems: 'center', marginTop: verticalScale(16) },
  figure: { flexDirection: 'row', alignItems: 'baseline', gap: horizontalScale(8) },
  speed: { flexDirection: 'row', alignItems: 'center', gap: horizontalScale(8) },
})
