/*
 * Lays out the categories as a scrolling row of cards, or a placeholder while they load. ChoiceRow
 * brings the selected card into view and VelmoCategoryCard handles the presses. The selection
 * itself belongs to the parent, which passes it in and hears of presses through the handlers.
 */
import { StyleSheet, View } from 'react-native'

import type { Category, Id } from '#/data/records'
import { AppText } from '#/design/AppText'
import { horizontalScale, normalizeFontSize, PALETTE, verticalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'

import { VelmoCategoryCard } from './CategoryCard'
import { ChoiceRow } from './ChoiceRow'
import { VelmoCategoriesLoading } from './Loaders'

type Props = {
  data: Category[]
  /** The selected category. */
  categoryId: Id | undefined
  /** On the home screen a press opens the category's screen. */
  isMain?: boolean
  /**
   * Also makes the placeholder include a title; once loaded, an empty list shows none.
   */
  withTitle?: boolean
  isLoading?: boolean
  onPressHomeMenuCard?: (category: Category) => void
  onPressExploreCard?: (category: Category) => void
}

/** The row of categories at the top of home and explore. */
export function CategoryMenu({ data, categoryId, withTitle = false, isLoading = false, ...card }: Props) {
  if (isLoading) return <VelmoCategoriesLoading withHeader={withTitle} />
  // The rest props in card are isMain and the two handlers, which each card receives unchanged.
  return (
    <View>
      {withTitle && data.length > 0 && (
        <AppText
          maxFontSizeMultiplier={1}
          size={14}
          weight="semi_bold"
          color={PALETTE.grey_500}
          style={styles.title}
        >
          {translate('deviceType')}
        </AppText>
      )}
      <ChoiceRow
        data={data}
        selectedId={categoryId}
        style={[styles.row, card.isMain && styles.mainRow]}
        renderItem={(item, index) => (
          <VelmoCategoryCard {...card} item={item} index={index} isSelected={item._id === categoryId} />
        )}
      />
    </View>
  )
}

/**
 * On home, mainRow follows row and widens the gap from 16 to 24, while the padding stays.
 */
const styles = StyleSheet.create({
  title: {
    marginHorizontal: horizontalScale(16),
    marginBottom: verticalScale(8),
    lineHeight: normalizeFontSize(20),
  },
  row: { gap: horizontalScale(16), paddingHorizontal: horizontalScale(16) },
  mainRow: { gap: horizontalScale(24) },
})
