/*
 * Shows the price of the current selling method in one of two forms: a bid with buttons to step it
 * down and up, or a fixed price with a link to edit it and the expected time of sale. The wording
 * and the amount come from sellingMethod, while the price record feeds just the time of sale.
 * Nothing is computed or stored here; presses go out through the three callbacks, and the new
 * amount comes back as props.
 */
import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native'

import { useCurrency } from '#/app/helpers/money'
import { SELLING_METHOD } from '#/constants/tables'
import type { Promo } from '#/data/records'
import type { RecommendedPrice } from '#/data/selling'
import type { SellingService } from '#/data/sellingService'
import { AppText } from '#/design/AppText'
import { HoldTouchable } from '#/design/HoldTouchable'
import { Images } from '#/design/images'
import { GREEN_INK, RED_INK } from '#/design/inks'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { COLORS, commonStyles, horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'

type Props = {
  /**
   * Without a promo the banner is left out; with one, it shows the code in both forms.
   */
  promo?: Promo
  sellingMethod: SellingService
  /**
   * Read for a fixed price alone; the bidding form ignores it.
   */
  productConditionTrack: RecommendedPrice
  navigateToEditPrice: () => void
  /**
   * The two bid callbacks carry no amount, so the size of a step and its limits are up to the
   * caller. The labels -50 and +10 are plain text and must be changed together with those steps.
   */
  decreaseBid: () => void
  increaseBid: () => void
}

/** The price of the chosen way to sell, and how to change it. */
export function ProductPriceInfo({ promo, sellingMethod, productConditionTrack, ...actions }: Props) {
  const isBidding = sellingMethod.saleMethod === SELLING_METHOD.BIDDING
  // Becomes part of the test IDs, such as txtRecommendedBidsTitle, so a change here breaks tests
  // that look for them.
  const stem = isBidding ? 'RecommendedBids' : 'OurRecommendedPrice'
  const align = isBidding ? 'center' : undefined
  return (
    <View style={styles.card}>
      {promo && (
        <AppText weight="bold" align="center" color={GREEN_INK} style={styles.banner}>
          {`${promo.code} ${translate('recommendedPrice.promoCodeApplied')}`}
        </AppText>
      )}
      <AppText testID={`txt${stem}Title`} accessibilityRole="header" size={16} weight="bold" align={align}>
        {sellingMethod.priceTitle}
      </AppText>
      <AppText testID={`txt${stem}Description`} size={13} color={COLORS.grayText2} align={align}>
        {sellingMethod.priceDescription}
      </AppText>
      {isBidding ? (
        <View style={styles.stepper}>
          <StepButton
            testID="iconDecrement"
            source={Images.decreaseIcon}
            label="-50"
            onPress={actions.decreaseBid}
          />
          <Amount testID="txtRecommendedBidPrice" value={sellingMethod.saleValue} size={22} />
          <StepButton
            testID="iconIncrement"
            source={Images.incrementIcon}
            label="+10"
            onPress={actions.increaseBid}
          />
        </View>
      ) : (
        <>
          <View style={styles.row}>
            <Amount testID="txtPriceAfterDiscount" value={sellingMethod.saleValue} size={33} />
            <PressNativeTouchable
              testID="btnEditPrice"
              onPress={actions.navigateToEditPrice}
              style={styles.edit}
            >
              <AppText testID="txtEditPrice" weight="medium" color={PALETTE.BRAND_COLOR} style={styles.link}>
                {sellingMethod.editPriceText}
              </AppText>
            </PressNativeTouchable>
          </View>
          <SaleTime sellingMethod={sellingMethod} price={productConditionTrack} />
        </>
      )}
    </View>
  )
}

/**
 * Prints the value as it comes, without rounding or grouping, so it must arrive fit for display.
 * The currency is nested in the same text to stay on its line in a smaller size, and the space
 * before it is part of the string.
 */
const Amount = ({ testID, value, size }: { testID: string; value: number; size: number }) => (
  <AppText testID={testID} size={size} weight="bold">
    {value}
    <AppText testID="txtCurrency" size={16} weight="medium">{` ${useCurrency()}`}</AppText>
  </AppText>
)

type StepProps = { testID: string; source: ImageSourcePropType; label: string; onPress: () => void }

/**
 * The button holds nothing but an image, so the label is all that a screen reader can announce.
 * The test ID sits on the image and not on the touchable around it.
 */
const StepButton = ({ testID, source, label, onPress }: StepProps) => (
  <HoldTouchable accessibilityLabel={label} onPress={onPress} style={styles.step}>
    <Image testID={testID} source={source} style={styles.stepIcon} />
  </HoldTouchable>
)

/**
 * Builds one sentence from a lead-in, a number and a unit. The pieces are joined by non-breaking
 * spaces, which keep the number on the same line as its neighbours; JSX would drop the plain line
 * breaks between them.
 */
function SaleTime({ sellingMethod, price }: { sellingMethod: SellingService; price: RecommendedPrice }) {
  // An exact comparison. With 800 recommended and 800 chosen the first wording is used; a choice
  // of 888.8 switches to the wording for a changed price.
  const isRecommended = price.recommendedPrice === price.productPrice
  // Colours the number of days and nothing else: red for this one label, green for any other. The
  // match is case-sensitive.
  const isExpensive = price.priceCondition === 'Expensive'
  return (
    <AppText size={13} color={COLORS.grayText2}>
      <AppText testID="txtExpectedTimeOfSale">
        {isRecommended ? sellingMethod.expectedTimeSale : sellingMethod.expectedTimeSaleAfterUpdate}
      </AppText>
      {'\u00A0'}
      <AppText testID="txtNoOfDays" size={18} weight="bold" color={isExpensive ? RED_INK : GREEN_INK}>
        {price.expectedTimeSale}
      </AppText>
      {'\u00A0'}
      <AppText testID="txtDays">{sellingMethod.daysText}</AppText>
    </AppText>
  )
}

const styles = StyleSheet.create({
  card: {
    ...commonStyles.shadow,
    gap: verticalScale(8),
    padding: horizontalScale(16),
    borderRadius: 8,
    backgroundColor: COLORS.white,
  },
  banner: {
    overflow: 'hidden',
    padding: horizontalScale(8),
    borderRadius: 6,
    backgroundColor: COLORS.babyGreen,
  },
  stepper: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: horizontalScale(16),
  },
  step: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  stepIcon: { width: 30, height: 30, resizeMode: 'contain' },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  edit: { minHeight: 44, justifyContent: 'center' },
  link: { textDecorationLine: 'underline' },
})
