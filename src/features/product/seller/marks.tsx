/*
 * Two stateless pieces drawn from the design tokens: a rounded pill with an icon before its text,
 * and a small round dot.
 */
import { type ImageRequireSource, StyleSheet, View } from 'react-native'

import { AppImage } from '#/design/AppImage'
import { AppText } from '#/design/AppText'
import { horizontalScale, PALETTE, verticalScale } from '#/design/tokens'

/**
 * Icon and text have their own test IDs, the pill around them has none.
 */
type Props = { icon: ImageRequireSource; iconTestID: string; title: string; testID: string }

/** What the marketplace vouches for about a seller. */
export const SellerChip = ({ icon, iconTestID, title, testID }: Props) => (
  <View style={styles.chip}>
    <AppImage testID={iconTestID} source={icon} contentFit="contain" style={styles.icon} />
    <AppText testID={testID} size={11} weight="medium" color={PALETTE.BRAND_COLOR}>
      {title}
    </AppText>
  </View>
)

/**
 * It has no margin, so the parent's layout has to space it.
 */
export const Dot = () => <View style={styles.dot} />

/**
 * The dot's radius is half of its side, 2 of 4, which makes it a circle.
 */
const styles = StyleSheet.create({
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: horizontalScale(4),
    paddingVertical: verticalScale(2),
    paddingHorizontal: horizontalScale(8),
    borderRadius: 20,
    backgroundColor: PALETTE.BRAND_LIGHTER,
  },
  icon: { width: horizontalScale(11), height: horizontalScale(11) },
  dot: { width: 4, height: 4, borderRadius: 2, backgroundColor: PALETTE.DARK_BRAND },
})
