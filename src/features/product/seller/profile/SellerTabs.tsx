/*
 * Draws the row of tabs and defines which ones exist. The parent owns the selection: it passes the
 * chosen tab in and hears of presses through `onSelect`.
 */
import { type ScrollViewProps, StyleSheet, View } from 'react-native'

import { AppText } from '#/design/AppText'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { horizontalScale, PALETTE } from '#/design/tokens'
import { translate } from '#/i18n/translate'

/**
 * Shown in this order. Each name also builds a test ID and a text key, `txtreviews` and
 * `sellerProfile.reviews`, so a new tab needs a text, and a branch in `SellerProfile`.
 */
const TABS = ['listings', 'about', 'reviews'] as const
export type SellerTab = (typeof TABS)[number]

/**
 * Exported because the lists add it to their top padding.
 */
export const TABS_HEIGHT = 48

/** What the list of each tab takes, so that the seller's details above it leave and come back with it. */
export type TabFrame = Pick<ScrollViewProps, 'onScroll' | 'contentContainerStyle'>

type Props = { selected: SellerTab; onSelect: (tab: SellerTab) => void }

export const SellerTabs = ({ selected, onSelect }: Props) => (
  <View accessibilityRole="tablist" style={styles.row}>
    {TABS.map((tab) => {
      const isSelected = tab === selected
      return (
        <PressNativeTouchable
          key={tab}
          accessibilityRole="tab"
          accessibilityState={{ selected: isSelected }}
          onPress={() => onSelect(tab)}
          style={[styles.tab, isSelected && styles.selected]}
        >
          <AppText
            testID={`txt${tab}`}
            size={14}
            weight="medium"
            color={isSelected ? PALETTE.BRAND_COLOR : PALETTE.grey_400}
          >
            {translate(`sellerProfile.${tab}`)}
          </AppText>
        </PressNativeTouchable>
      )
    })}
  </View>
)

/**
 * Each tab has the border, white until chosen, so choosing one changes a colour and moves no text.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    gap: horizontalScale(24),
    height: TABS_HEIGHT,
    paddingHorizontal: horizontalScale(16),
  },
  tab: {
    minWidth: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderBottomWidth: 2,
    borderColor: PALETTE.WHITE,
  },
  selected: { borderColor: PALETTE.BRAND_COLOR },
})
