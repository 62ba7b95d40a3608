/*
 * Draws the card that sets a device's name and condition badge beside its suggested price, with an
 * optional button that returns to that price. The caller must first pass the raw condition text
 * through isGrade. That narrows it to a key of the badge table, and the same key then picks the
 * badge's colours and its translated title. The card keeps no state: the price, the button's
 * visibility and the reset action come from the caller.
 */
import { StyleSheet, View } from 'react-native'

import { useCurrency } from '#/app/helpers/money'
import { AppButton } from '#/design/AppButton'
import { AppText } from '#/design/AppText'
import { GREEN_INK } from '#/design/inks'
import { COLORS, horizontalScale, normalizeFontSize, PALETTE, verticalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'

import { GradientText } from './GradientText'

/**
 * The keys do double duty: they form the Grade type and are inserted into the translation key
 * editListingPrice.<key>.title. A new grade therefore needs a translation as well as its two
 * colours.
 */
const BADGES = {
  excellent: { ink: GREEN_INK, background: 'rgba(36, 192, 129, 0.08)' },
  goodCondition: { ink: '#0E8484', background: 'rgba(49, 205, 205, 0.08)' },
  fair: { ink: '#A15C00', background: 'rgba(247, 158, 27, 0.08)' },
}

type Grade = keyof typeof BADGES

/**
 * Narrows a plain string to Grade for the caller. An empty condition, as a draft without a
 * recommendation has, gives false, and the screen then leaves the card out.
 */
export const isGrade = (condition: string): condition is Grade => condition in BADGES

type Props = {
  condition: Grade
  modelname: string
  recommendedPrice: number
  showResetBtn: boolean
  resetPriceToRecommendedPrice: () => void
}

/** The device, its condition, and the price that goes with them. */
export function ConditionListingPriceComponent({ condition, modelname, recommendedPrice, ...reset }: Props) {
  const currency = useCurrency()
  // There is no fallback here: a condition outside the table would make this destructuring throw,
  // which is why isGrade has to run first.
  const { ink, background } = BADGES[condition]
  return (
    <View style={styles.card}>
      <View style={styles.row}>
        <AppText testID="txtModelName" size={18} weight="bold" style={styles.name}>
          {modelname}
        </AppText>
        <AppText
          testID="txtProductCondition"
          size={12}
          weight="bold"
          color={ink}
          style={[styles.badge, { backgroundColor: background }]}
        >
          {translate(`editListingPrice.${condition}.title`)}
        </AppText>
      </View>
      <View style={styles.row}>
        <AppText
          testID="txtSuggestedPriceDescription"
          size={12}
          weight="medium"
          color={PALETTE.grey_600}
          style={styles.name}
        >
          {translate('editListingPrice.suggestPrice')}
        </AppText>
        <View style={styles.price}>
          <GradientText testID="txtSuggestedPrice">{String(Math.round(recommendedPrice))}</GradientText>
          <AppText testID="txtCurrency" size={15} weight="medium" color={COLORS.primaryBlue}>
            {currency}
          </AppText>
        </View>
      </View>
      {reset.showResetBtn && (
        <AppButton
          testID="btnResetToRecommendedPrice"
          variant="outline"
          title={translate('editListingPrice.resetBtnTitle')}
          onPress={reset.resetPriceToRecommendedPrice}
          titleStyle={styles.resetTitle}
          style={styles.reset}
        />
      )}
    </View>
  )
}

/**
 * The flexible name style takes up the spare width in both rows, so the badge and the price sit at
 * the far end and long names wrap instead of pushing them out.
 */
const styles = StyleSheet.create({
  card: {
    gap: verticalScale(10),
    padding: horizontalScale(14),
    borderWidth: 1,
    borderRadius: 8,
    borderColor: COLORS.border,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: horizontalScale(10) },
  name: { flex: 1 },
  badge: { overflow: 'hidden', paddingHorizontal: 12, paddingVertical: 4, borderRadius: 20 },
  price: { alignItems: 'flex-end' },
  reset: { width: 'auto', height: 44, alignSelf: 'flex-start', paddingHorizontal: horizontalScale(16) },
  resetTitle: { fontSize: normalizeFontSize(12) },
})
