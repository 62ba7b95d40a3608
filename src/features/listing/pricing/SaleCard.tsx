/*
 * Lays out selectable cards side by side as one radio group. A card draws whatever children it is
 * given, and the top choice also gets a coloured tab above it. Selection belongs to the caller,
 * who must mark one card at a time, as the group does not enforce it.
 */
import type { ReactNode } from 'react'
import { Image, StyleSheet, View } from 'react-native'

import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { COLORS, horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'

type Props = {
  testID: string
  /**
   * Screen readers announce this in place of the children, so it has to contain everything the
   * card shows.
   */
  label: string
  isSelected: boolean
  /** Marks the one that most sellers take. */
  isTopChoice?: boolean
  onPress: () => void
  children: ReactNode
}

/** One of the two speeds to sell at. */
export const SaleCard = ({ testID, label, isSelected, isTopChoice = false, onPress, children }: Props) => (
  <View style={styles.place}>
    {isTopChoice && (
      <View style={styles.tab}>
        <Image testID="topchoiceIcon" source={Images.flashIcon} style={styles.flash} />
        <AppText testID="topchoiceTxt" size={12} weight="medium" color={COLORS.white}>
          {translate('sellingMethod.topChoice')}
        </AppText>
      </View>
    )}
    <PressNativeTouchable
      testID={testID}
      accessibilityRole="radio"
      accessibilityLabel={label}
      accessibilityState={{ checked: isSelected }}
      onPress={onPress}
      style={[styles.card, isSelected && styles.selected]}
    >
      {children}
    </PressNativeTouchable>
  </View>
)

export const SaleCards = ({ children }: { children: ReactNode }) => (
  <View accessibilityRole="radiogroup" style={styles.row}>
    {children}
  </View>
)

/**
 * How far the tab reaches under the card. The negative margin pulls the card up over it, which
 * hides the gaps at the rounded corners; the same amount of extra bottom padding keeps the tab's
 * text centred in the part still visible.
 */
const OVERLAP = verticalScale(10)

/**
 * Cards are aligned at their bottom edges, so the tab rises above the row without pushing its own
 * card lower than the other.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-end', gap: horizontalScale(12) },
  place: { flex: 1 },
  tab: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: horizontalScale(6),
    marginBottom: -OVERLAP,
    paddingTop: verticalScale(5),
    paddingBottom: verticalScale(5) + OVERLAP,
    borderTopStartRadius: 8,
    borderTopEndRadius: 8,
    backgroundColor: PALETTE.BRAND_COLOR,
  },
  flash: { width: 12, height: 12, resizeMode: 'contain' },
  card: {
    minHeight: verticalScale(84),
    justifyContent: 'center',
    gap: verticalScale(6),
    padding: horizontalScale(12),
    borderWidth: 1.5,
    borderRadius: 8,
    borderColor: COLORS.border,
    backgroundColor: COLORS.white,
  },
  selected: { borderColor: PALETTE.BRAND_COLOR },
})
