/*
 * Draws the small labels that cards put under their text. A common style sets height, padding and
 * rounding, and each label adds its own colours. Some labels look at the product and may draw
 * nothing, while the condition button and the great deal tag draw whenever they are used, so their
 * callers must check first.
 */
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native'

import { Tags } from '#/constants/tables'
import type { Condition, ProductCard } from '#/data/records'
import { AppImage } from '#/design/AppImage'
import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { horizontalScale, normalizeFontSize, PALETTE } from '#/design/tokens'
import { byLanguage } from '#/i18n/byLanguage'
import { translate } from '#/i18n/translate'

type ConditionProps = {
  /**
   * Undefined still draws a chip, only without text or colours; `QualityChips` therefore checks
   * for a condition before using it.
   */
  conditionDetails: Pick<Condition, 'name' | 'nameAr' | 'labelColor' | 'textColor'> | undefined
  /**
   * Comes last in the list of styles, so it can override even the server's background colour.
   */
  style?: StyleProp<ViewStyle>
  titleStyle?: StyleProp<TextStyle>
}

/** The grade of a used device, in the colours that the server gives it. */
export function VelmoConditionButton({ conditionDetails: condition, style, titleStyle }: ConditionProps) {
  // The empty object lets all four fields be read as undefined when there is no condition.
  const { name, nameAr, labelColor, textColor } = condition ?? {}
  return (
    <View testID="btnProductCondition" style={[styles.chip, { backgroundColor: labelColor }, style]}>
      <AppText
        testID="txtVelmoProductCondition"
        numberOfLines={1}
        size={9}
        weight="medium"
        color={textColor}
        style={[styles.text, titleStyle]}
      >
        {byLanguage(name, nameAr)}
      </AppText>
    </View>
  )
}

/** Marks products that can be returned within ten days. */
function VelmoChoice({
  item,
  tagStyle,
}: {
  /**
   * Needs only the tag, so callers don't have to hold a whole product.
   */
  item: Pick<ProductCard, 'tags'>
  tagStyle?: StyleProp<TextStyle>
}) {
  // Compares the whole value, so a product with any other tag, or none, gets no chip.
  if (item.tags !== Tags.VelmoChoice) return null
  return (
    <View style={[styles.chip, styles.choice]}>
      <AppText
        testID="txtVelmoChoice"
        numberOfLines={1}
        size={9}
        weight="medium"
        color={PALETTE.BRAND_COLOR}
        style={[styles.text, tagStyle]}
      >
        {translate('days10BackFree')}
      </AppText>
    </View>
  )
}

/**
 * Doesn't know the product. Use `DealTag` to have the deal and bidding checked, or check
 * `isGreatDeal` before drawing this.
 */
export const VelmoGreatDealTag = ({ style }: { style?: StyleProp<ViewStyle> }) => (
  <View style={[styles.chip, styles.deal, style]}>
    <AppImage
      testID="iconGreatDeal"
      source={Images.fireIconWhite}
      contentFit="contain"
      tintColor={PALETTE.PROGRESS}
      style={styles.flame}
    />
    <AppText testID="txtGreatDeal" numberOfLines={1} size={10} color={PALETTE.PROGRESS} style={styles.text}>
      {translate('greatDeal')}
    </AppText>
  </View>
)

/** Marks a great deal, but not on products with bidding. */
export const DealTag = ({ item, style }: { item: ProductCard; style?: StyleProp<ViewStyle> }) =>
  item.isGreatDeal && !item.activate_bidding && <VelmoGreatDealTag style={style} />

/** The product's condition and its return promise, if it has them. */
export const QualityChips = ({ item }: { item: ProductCard }) => (
  <>
    {item.grade && item.condition && <VelmoConditionButton conditionDetails={item.condition} />}
    <VelmoChoice item={item} />
  </>
)

/**
 * Both `chip` and `text` can shrink, so in a narrow card a long label is cut to one line instead
 * of pushing past the edge. `heightFor` in the product row counts 24 for each line of chips, so a
 * taller chip needs a change there too. `deal` is applied after `chip`, and its padding of 4
 * replaces the 6.
 */
const styles = StyleSheet.create({
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    flexShrink: 1,
    height: normalizeFontSize(20),
    paddingHorizontal: horizontalScale(6),
    borderRadius: 4,
  },
  text: { flexShrink: 1, lineHeight: normalizeFontSize(16) },
  choice: { backgroundColor: 'rgba(0, 113, 242, 0.06)' },
  deal: {
    gap: horizontalScale(4),
    paddingHorizontal: horizontalScale(4),
    backgroundColor: 'rgba(247, 158, 27, 0.1)',
  },
  flame: {
    width: horizontalScale(7),
    height: horizontalScale(9),
  },
})
