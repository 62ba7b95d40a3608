import { type ReactNode, useEffect, useRef } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'

import type { Id } from '#/data/records'
import { CardBoundary } from '#/design/CardBoundary'
import { useHasRendered } from '#/design/useHasRendered'
import { ScrollView, type ScrollViewRef } from '#/platform/lists'
import { middleOf } from '#/platform/scrolling'
import { windowSize } from '#/platform/window'

type Props<Item> = {
  data: Item[]
  /** Scrolled into view when it changes. */
  selectedId: Id | undefined
  renderItem: (item: Item, index: number) => ReactNode
  style?: StyleProp<ViewStyle>
  testID?: string
}

/** As many as fit the screen. */
const IN_SIGHT = 6

/** A horizontal list of options of any width. */
export function ChoiceRow<Item extends { _id: Id }>({ data, selectedId, renderItem, ...look }: Props<Item>) {
  const row = useRef<ScrollViewRef>(null)
  const items = useRef<View>(null)
  const selected = useRef<View>(null)
  const rendered = useHasRendered() ? data : data.slice(0, IN_SIGHT)
  const isRendered = rendered.some(({ _id }) => _id === selectedId)

  useEffect(() => {
    const all = items.current
    // Measured each time: in a row that runs from right to left, items added at its end move the others.
    all?.measure((_x, _y, whole) =>
      selected.current?.measureLayout(all, (x, _top, width) =>
        row.current?.scrollTo({ x: middleOf({ x, width }, { visible: windowSize.width, whole }) }),
      ),
    )
  }, [selectedId, isRendered])

  return (
    <ScrollView
      ref={row}
      testID={look.testID}
      horizontal
      bounces={false}
      overScrollMode="never"
      showsHorizontalScrollIndicator={false}
    >
      <View ref={items} style={[styles.items, look.style]}>
        {rendered.map((item, index) => (
          <View key={item._id + index} ref={item._id === selectedId ? selected : undefined}>
            <CardBoundary record={item}>{renderItem(item, index)}</CardBoundary>
          </View>
        ))}
      </View>
    </ScrollView>
  )
}

const styles = StyleSheet.create({ items: { flexDirection: 'row' } })
