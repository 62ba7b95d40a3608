/*
 * Provides the three parts that present a price: the stepper that changes it, a row that puts its
 * label into words, and a scale that marks its band. None of them keeps state; the stepper reports
 * presses, and the new price and label come back through props. The row and the scale take their
 * icons, texts and colours from the shared looks, so one label gives matching results in both.
 */
import { Image, StyleSheet, View } from 'react-native'

import type { PriceLabel } from '#/data/records'
import { AppText } from '#/design/AppText'
import { HoldTouchable } from '#/design/HoldTouchable'
import { Images } from '#/design/images'
import { COLORS, horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'
import { isRTL } from '#/platform/direction'

import { lookOf, priceLooks } from './looks'

/**
 * There is a canDecrease but no counterpart for increasing: the plus button stays enabled, and any
 * upper limit is up to onIncrease. The price is rounded for display only, and its size depends on
 * the rounded digits: six or fewer get 42, seven get 36 and eight get 31.5.
 */
type StepperProps = {
  price: number
  currency: string
  canDecrease: boolean
  onIncrease: () => void
  onDecrease: () => void
}

/** Fits six digits between the buttons, and more of them smaller. */
const priceSize = (price: string) => 42 * Math.min(1, 6 / price.length)

/**
 * The price between the buttons that change it, written like the suggested price above it. The buttons keep their
 * places in both languages.
 */
export const PriceStepper = ({ price, currency, canDecrease, onIncrease, onDecrease }: StepperProps) => (
  <View style={styles.stepper}>
    <HoldTouchable accessibilityLabel={translate('increasePrice')} onPress={onIncrease} style={styles.step}>
      <Image testID="iconIncrement" source={Images.incrementIcon} style={styles.stepIcon} />
    </HoldTouchable>
    <View accessibilityLiveRegion="polite" style={styles.price}>
      <AppText
        testID="txtProductPrice"
        size={priceSize(String(Math.round(price)))}
        weight="bold"
        numberOfLines={1}
        adjustsFontSizeToFit
      >
        {Math.round(price)}
      </AppText>
      <AppText testID="txtCurrency">{currency}</AppText>
    </View>
    <HoldTouchable
      accessibilityLabel={translate('decreasePrice')}
      disabled={!canDecrease}
      onPress={onDecrease}
      style={[styles.step, !canDecrease && styles.inert]}
    >
      <Image testID="iconDecrement" source={Images.decreaseIcon} style={styles.stepIcon} />
    </HoldTouchable>
  </View>
)

/** What the price means, and how long it will take to sell where that isn't said elsewhere. */
export function LabelRow({ label, days }: { label: PriceLabel; days?: number }) {
  // Days are compared with undefined rather than tested for truthiness, so a value of 0 would
  // still be shown. Without days the second half isn't rendered, and the label takes the full
  // width.
  const { icon, title, subtitle, ink } = lookOf(label)
  return (
    <View style={styles.row}>
      <View style={styles.half}>
        <Image testID="iconConditionPrice" source={icon} style={styles.icon} />
        <View style={styles.words}>
          <AppText testID="txtConditionPriceTitle" weight="semi_bold" color={ink}>
            {title}
          </AppText>
          <AppText testID="txtConditionPriceSubTitle" size={11} color={ink}>
            {subtitle}
          </AppText>
        </View>
      </View>
      {days !== undefined && (
        <View style={styles.half}>
          <AppText size={11} color={PALETTE.grey_500} style={styles.words}>
            {translate('expectedTime')}
          </AppText>
          <AppText size={22} weight="bold">
            {days}
          </AppText>
          <AppText size={11}>{translate('days')}</AppText>
        </View>
      )}
    </View>
  )
}

/** The five bands of the market, with a marker at the one that the price falls into. */
export const PriceScale = ({ label }: { label: PriceLabel }) => (
  <View style={styles.scale}>
    {priceLooks().map(({ label: band, bar, marker, lines, testIDs }, index) => {
      // At most one band matches, and it gets the marker, bold text and black colour. The marker's
      // container is drawn for every band, even when empty, because its fixed height keeps the
      // coloured bars level with each other. The first line of a band's text has a test ID ending
      // in Main, later ones in Sub.
      const isCurrent = band === label
      return (
        <View key={band} style={[styles.band, index === 0 && styles.wideBand]}>
          <View style={styles.marker}>
            {isCurrent && <Image testID={testIDs.icon} source={marker} style={styles.icon} />}
          </View>
          <View style={[styles.bar, { backgroundColor: bar }]} />
          {lines.map((line, place) => (
            <AppText
              key={place}
              testID={testIDs.lines + (place === 0 ? 'Main' : 'Sub')}
              size={9}
              weight={isCurrent ? 'bold' : 'regular'}
              align="center"
              numberOfLines={1}
              color={isCurrent ? COLORS.black : PALETTE.grey_500}
            >
              {line}
            </AppText>
          ))}
        </View>
      )
    })}
  </View>
)

/**
 * React Native already mirrors a row in right-to-left layouts, so row-reverse there turns it back
 * and keeps plus on the left and minus on the right. The first band is wider than the rest: with
 * five bands it takes 1.7 of 5.7 parts, about 30 per cent of the width before gaps.
 */
const styles = StyleSheet.create({
  stepper: {
    flexDirection: isRTL ? 'row-reverse' : 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    alignSelf: 'center',
    width: '85%',
    marginTop: verticalScale(12),
  },
  step: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  stepIcon: { width: 30, height: 30, resizeMode: 'contain' },
  inert: { opacity: 0.3 },
  price: {
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'baseline',
    gap: 6,
    paddingHorizontal: horizontalScale(8),
    borderBottomWidth: 1,
    borderColor: COLORS.border,
  },
  row: { flexDirection: 'row', gap: horizontalScale(12) },
  half: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: horizontalScale(6) },
  words: { flex: 1 },
  icon: { width: 26, height: 26, resizeMode: 'contain' },
  scale: { flexDirection: 'row', gap: 2 },
  band: { flex: 1 },
  wideBand: { flex: 1.7 },
  marker: { height: 30, alignItems: 'center', justifyContent: 'center' },
  bar: { height: 6, marginBottom: verticalScale(4), borderRadius: 3 },
})
