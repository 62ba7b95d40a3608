/*
 * Supplies the header of each part of the history, and the message for a part that is empty. Both
 * find their texts in one table by the name of the part. Whether a part is open is held by the
 * caller: the header only shows it and passes the press on.
 */
import { Image, StyleSheet } from 'react-native'

import { FoldArrow } from '#/design/AppIcon'
import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { COLORS, horizontalScale, normalizeFontSize, PALETTE, verticalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'
import { navigate } from '#/navigation/navigate'

import type { HistorySection } from './sections'

/**
 * Indexed by HistorySection, so a new part needs an entry here. "title" and "empty" are
 * translation keys, and "icon" is a key of Images; "as const" keeps them literal, which lets the
 * compiler check the lookup.
 */
const SECTIONS = {
  bought: { testID: 'sectionBoughtHistory', icon: 'cartIcon', title: 'boughtHistory', empty: 'noBought' },
  sold: { testID: 'sectionSoldHistory', icon: 'tagIcon', title: 'soldHistory', empty: 'noSold' },
  bids: { testID: 'sectionBidHistory', icon: 'tagBid', title: 'bidHistory', empty: 'noBids' },
} as const

type Props = { section: HistorySection; isOpen: boolean; onPress: () => void }

/** Opens and closes a part of the history. */
export function SectionHeader({ section, isOpen, onPress }: Props) {
  const { testID, icon, title } = SECTIONS[section]
  // The expanded state tells a screen reader what the arrow shows only to the eye.
  return (
    <PressNativeTouchable
      testID={testID}
      accessibilityState={{ expanded: isOpen }}
      onPress={onPress}
      style={styles.header}
    >
      <Image source={Images[icon]} style={styles.icon} />
      <AppText size={16} weight="medium" style={styles.title}>
        {translate(title)}
      </AppText>
      <FoldArrow isOpen={isOpen} size={normalizeFontSize(14)} color={PALETTE.grey_500} />
    </PressNativeTouchable>
  )
}

/** Says that a part holds nothing, and leads to the products. */
export const EmptyMessage = ({ section }: { section: HistorySection }) => (
  <PressNativeTouchable onPress={() => navigate('ProductsScreen')} style={styles.empty}>
    <AppText testID="txtEmptyHistoryMsg" color={PALETTE.grey_500} align="center">
      {`${translate(SECTIONS[section].empty)} `}
      <AppText color={COLORS.primaryBlue} style={styles.here}>
        {translate('here')}
      </AppText>
    </AppText>
  </PressNativeTouchable>
)

/**
 * The title takes the free width and so pushes the arrow to the far edge. The empty message can be
 * pressed anywhere on its area, at least 44 high, though only the last word is underlined.
 */
const styles = StyleSheet.create({
  header: {
    minHeight: verticalScale(56),
    flexDirection: 'row',
    alignItems: 'center',
    gap: horizontalScale(12),
    borderBottomWidth: 1,
    borderColor: PALETTE.GREY_200,
    paddingHorizontal: horizontalScale(16),
    backgroundColor: PALETTE.WHITE,
  },
  icon: { width: 24, height: 24, resizeMode: 'contain' },
  title: { flex: 1 },
  empty: { minHeight: 44, paddingVertical: verticalScale(24), paddingHorizontal: horizontalScale(32) },
  here: { textDecorationLine: 'underline' },
})
