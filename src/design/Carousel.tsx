import { type ReactNode, useState } from 'react'
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native'

import { scrolledFromStart } from '#/platform/scrolling'

import { PALETTE, verticalScale } from './tokens'

type Props<Item> = {
  data: readonly Item[]
  renderItem: (item: Item, index: number) => ReactNode
  keyOf?: (item: Item, index: number) => string
  /** Width of an item, and of the room between two. */
  itemWidth: number
  gap?: number
  /** The item in front has changed. */
  onChange?: (index: number) => void
  hasDots?: boolean
  testID?: string
  style?: StyleProp<ViewStyle>
}

/** Items to swipe through, one at a time, with dots that say where one is. */
export function Carousel<Item>({ data, renderItem, keyOf, itemWidth, gap = 0, ...props }: Props<Item>) {
  const [shown, setShown] = useState(0)
  const step = itemWidth + gap

  function follow({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
    const index = Math.round(scrolledFromStart(nativeEvent) / step)
    if (index === shown) return
    setShown(index)
    props.onChange?.(index)
  }

  return (
    <View testID={props.testID} style={props.style}>
      <ScrollView
        horizontal
        pagingEnabled
        snapToInterval={step}
        disableIntervalMomentum
        decelerationRate="fast"
        bounces={false}
        overScrollMode="never"
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={100}
        onScroll={follow}
      >
        {data.map((item, index) => (
          <View key={keyOf?.(item, index) ?? index} style={{ width: itemWidth, marginEnd: gap }}>
            {renderItem(item, index)}
          </View>
        ))}
      </ScrollView>
      {props.hasDots !== false && <Dots count={data.length} current={shown} />}
    </View>
  )
}

/** None for a single item. */
export const Dots = ({ count, current }: { count: number; current: number }) =>
  count > 1 && (
    <View style={styles.dots}>
      {Array.from({ length: count }, (_, index) => (
        <View key={index} testID="dot" style={[styles.dot, index === current && styles.currentDot]} />
      ))}
    </View>
  )

const styles = StyleSheet.create({
  dots: { flexDirection: 'row', justifyContent: 'center', gap: 4, marginTop: verticalScale(12) },
  dot: { width: 6, height: 6, borderRadius: 3, backgroundColor: PALETTE.GREY_200 },
  currentDot: { backgroundColor: PALETTE.BRAND_COLOR },
})
