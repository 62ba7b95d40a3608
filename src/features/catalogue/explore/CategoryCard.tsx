/*
 * Draws a category as an icon over its name and handles a press in one of two ways. With isMain it
 * calls the home handler, opens the category's screen and records an event; otherwise it only
 * hands the category to the explore handler. The card keeps no state, since the parent decides
 * which one is selected.
 */
import { StyleSheet } from 'react-native'

import type { Category } from '#/data/records'
import { AppImage } from '#/design/AppImage'
import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { horizontalScale, normalizeFontSize, PALETTE, verticalScale } from '#/design/tokens'
import { byLanguage } from '#/i18n/byLanguage'
import { navigate } from '#/navigation/navigate'
import { trackEvent } from '#/platform/engagement'

type Props = {
  item: Category
  /** Its index in the row. */
  index: number
  isSelected: boolean
  /** Opens the category's own screen when pressed. */
  isMain?: boolean
  /**
   * Called before the card itself navigates, so a handler has no need to open the screen.
   */
  onPressHomeMenuCard?: (category: Category) => void
  onPressExploreCard?: (category: Category) => void
}

export function VelmoCategoryCard({ item, index, isSelected, isMain = false, ...handlers }: Props) {
  const name = byLanguage(item.category_name, item.category_name_ar)
  // Selection goes before isMain: a selected card has the brand colour in both places, an
  // unselected one differs in its grey.
  const color = isSelected ? PALETTE.BRAND_COLOR : isMain ? PALETTE.grey_600 : PALETTE.grey_300

  function press() {
    if (!isMain) return handlers.onPressExploreCard?.(item)
    handlers.onPressHomeMenuCard?.(item)
    // This name is the same in either language, so the event doesn't vary with the one shown.
    const categorySelected = item.category_name
    navigate('CategoryScreen', { categoryId: item._id, index, categoryName: name, categorySelected })
    trackEvent('Selected Category (HBF) ', { categorySelected })
  }

  // An empty icon address falls back to the placeholder picture just as a missing one does.
  return (
    <PressNativeTouchable
      testID="cardCategory"
      accessibilityState={{ selected: isSelected }}
      onPress={press}
      style={[styles.card, isSelected && styles.selected]}
    >
      <AppImage
        testID="iconCategory"
        source={item.mini_category_icon || byLanguage(Images.enNoIcon, Images.arNoIcon)}
        contentFit="contain"
        tintColor={color}
        style={styles.icon}
      />
      <AppText
        testID="txtCategoryName"
        numberOfLines={1}
        // Explore's header has no room for larger texts.
        maxFontSizeMultiplier={isMain ? 1.3 : 1}
        size={12}
        weight="medium"
        color={color}
        style={styles.name}
      >
        {name}
      </AppText>
    </PressNativeTouchable>
  )
}

/**
 * The bottom border is there from the start, only transparent, so selecting a card doesn't change
 * its height.
 */
const styles = StyleSheet.create({
  card: {
    minWidth: horizontalScale(44),
    maxWidth: horizontalScale(120),
    alignItems: 'center',
    paddingTop: verticalScale(4),
    paddingBottom: verticalScale(10),
    borderBottomWidth: 2,
    borderBottomColor: 'transparent',
  },
  selected: { borderBottomColor: PALETTE.BRAND_COLOR },
  icon: { width: horizontalScale(24), height: verticalScale(16), marginBottom: verticalScale(8) },
  name: { lineHeight: normalizeFontSize(18) },
})
