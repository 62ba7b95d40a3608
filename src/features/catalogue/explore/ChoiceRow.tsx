import { type ReactNode, useEffect, useRef } from 'react'
import { type LayoutRectangle, type StyleProp, View, type ViewStyle } from 'react-native'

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
  const whole = useRef(0)
  const places = useRef(new Map<Id, LayoutRectangle>())
  const rendered = useHasRendered() ? data : data.slice(0, IN_SIGHT)

  useEffect(() => {
    const place = places.current.get(selectedId ?? '')
    if (place)
      row.current?.scrollTo({ x: middleOf(place, { visible: windowSize.width, whole: whole.current }) })
  }, [selectedId])

  return (
    <ScrollView
      ref={row}
      testID={look.testID}
      horizontal
      bounces={false}
      overScrollMode="never"
      showsHorizontalScrollIndicator={false}
      onContentSizeChange={(width) => {
        whole.current = width
      }}
      contentContainerStyle={look.style}
    >
      {rendered.map((item, index) => (
        <View
          key={item._id + index}
          onLayout={({ nativeEvent }) => places.current.set(item._id, nativeEvent.layout)}
        >
          <CardBoundary record={item}>{renderItem(item, index)}</CardBoundary>
        </View>
      ))}
    </ScrollView>
  )
}
