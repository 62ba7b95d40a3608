import { type ReactNode, useState } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'

import { FoldArrow } from '#/design/AppIcon'
import { AppText } from '#/design/AppText'
import { CardBoundary } from '#/design/CardBoundary'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { horizontalScale, normalizeFontSize, PALETTE } from '#/design/tokens'
import { translate } from '#/i18n/translate'

const NON_EXPANDED_ITEMS_COUNT = 5

type Props<Item> = {
  data: readonly Item[]
  renderItem: (item: Item) => ReactNode
  style?: StyleProp<ViewStyle>
  showMoreStyle?: StyleProp<ViewStyle>
}

/** Shows the first few items, with a button for the rest. */
export function Expandable<Item extends { id: string }>({
  data,
  renderItem,
  style,
  showMoreStyle,
}: Props<Item>) {
  const [isExpanded, setExpanded] = useState(false)
  return (
    <>
      <View style={style}>
        {(isExpanded ? data : data.slice(0, NON_EXPANDED_ITEMS_COUNT)).map((item) => (
          <CardBoundary key={item.id} record={item}>
            {renderItem(item)}
          </CardBoundary>
        ))}
      </View>
      {data.length > NON_EXPANDED_ITEMS_COUNT && (
        <PressNativeTouchable
          accessibilityState={{ expanded: isExpanded }}
          onPress={() => setExpanded(!isExpanded)}
          style={[styles.toggle, showMoreStyle]}
        >
          <AppText testID="txtShowMoreLess" size={12} weight="medium" color={PALETTE.BRAND_COLOR}>
            {translate(isExpanded ? 'viewLess' : 'showMore')}
          </AppText>
          <FoldArrow isOpen={isExpanded} size={normalizeFontSize(10)} color={PALETTE.BRAND_COLOR} />
        </PressNativeTouchable>
      )}
    </>
  )
}

const styles = StyleSheet.create({
  toggle: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: horizontalScale(6),
  },
})
