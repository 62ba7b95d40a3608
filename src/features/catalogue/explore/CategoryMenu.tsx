import { useEffect, useRef } from 'react'
import { type LayoutRectangle, ScrollView, StyleSheet, View } from 'react-native'

import type { Category, Id } from '#/data/records'
import { AppText } from '#/design/AppText'
import { FONTS, horizontalScale, normalizeFontSize, PALETTE, verticalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'
import { middleOf } from '#/platform/scrolling'
import { windowSize } from '#/platform/window'

import { VelmoCategoryCard } from './CategoryCard'
import { VelmoCategoriesLoading } from './Loaders'

type Props = {
  data: Category[]
  /** The selected one. */
  categoryId: Id | undefined
  /** On the home screen a press leads to the category's own screen. */
  isMain?: boolean
  withTitle?: boolean
  isLoading?: boolean
  onPressHomeMenuCard?: (category: Category) => void
  onPressExploreCard?: (category: Category) => void
}

/** The row of categories at the top of home and explore. */
export function CategoryMenu({ data, categoryId, withTitle = false, isLoading = false, ...card }: Props) {
  const { row, keepWidth, keepPlace } = useInView(categoryId)
  if (isLoading) return <VelmoCategoriesLoading withHeader={withTitle} />

  return (
    <View>
      {withTitle && <AppText style={styles.title}>{translate('deviceType')}</AppText>}
      <ScrollView
        ref={row}
        horizontal
        showsHorizontalScrollIndicator={false}
        onContentSizeChange={keepWidth}
        contentContainerStyle={[styles.row, card.isMain && styles.mainRow]}
      >
        {data.map((item, index) => (
          <VelmoCategoryCard
            key={item._id}
            {...card}
            item={item}
            index={index}
            isSelected={item._id === categoryId}
            onLayout={({ nativeEvent }) => keepPlace(item._id, nativeEvent.layout)}
          />
        ))}
      </ScrollView>
    </View>
  )
}

/** Moves the row so that the selected item stands in view. */
function useInView(selected: Id | undefined) {
  const row = useRef<ScrollView>(null)
  const width = useRef(0)
  const places = useRef(new Map<Id, LayoutRectangle>())

  useEffect(() => {
    const place = selected && places.current.get(selected)
    if (!place) return
    row.current?.scrollTo({ x: middleOf(place, { visible: windowSize.width, whole: width.current }) })
  }, [selected])

  return {
    row,
    keepWidth: (whole: number) => {
      width.current = whole
    },
    keepPlace: (id: Id, place: LayoutRectangle) => {
      places.current.set(id, place)
    },
  }
}

const styles = StyleSheet.create({
  title: {
    ...FONTS.semi_bold,
    marginHorizontal: horizontalScale(16),
    marginVertical: verticalScale(10),
    fontSize: normalizeFontSize(14),
    lineHeight: normalizeFontSize(20),
    color: PALETTE.grey_500,
  },
  row: { flexGrow: 1, gap: horizontalScale(16), paddingHorizontal: horizontalScale(16) },
  mainRow: { gap: horizontalScale(24) },
})
