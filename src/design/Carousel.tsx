import { type ReactNode, useEffect, useRef, useState } from 'react'
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native'

import { ScrollView, type ScrollViewRef } from '#/platform/lists'
import { scrolledFromStart, scrollTarget } from '#/platform/scrolling'

import { CardBoundary } from './CardBoundary'
import { PressNativeTouchable } from './PressNativeTouchable'
import { PALETTE, verticalScale } from './tokens'

type Props<Item> = {
  data: readonly Item[]
  renderItem: (item: Item, index: number) => ReactNode
  keyOf?: (item: Item, index: number) => string
  /** Width of an item, without the gap between two. */
  itemWidth: number
  gap?: number
  /** The space between the edge of the screen and the current item. */
  inset?: number
  /** Scrolls to this item when it changes, for a carousel with buttons. */
  index?: number
  /** Called with the index of the new current item. */
  onChange?: (index: number) => void
  hasDots?: boolean
  /** A press on a dot scrolls to its item. */
  hasDotButtons?: boolean
  /** Styles of the dots. */
  dots?: Omit<DotsProps, 'count' | 'current' | 'onPress'>
  style?: StyleProp<ViewStyle>
}

/** Items to swipe through one at a time, with a dot for each. */
export function Carousel<Item>({ data, renderItem, keyOf, itemWidth, gap = 0, ...props }: Props<Item>) {
  const { inset = 0, index, onChange, hasDots = true } = props
  const [shown, setShown] = useState(0)
  const row = useRef<ScrollViewRef>(null)
  const widths = useRef({ visible: 0, whole: 0 })
  /** Set while scrolling to `index`: the items in between are not reported. */
  const target = useRef<number>(undefined)
  const step = itemWidth + gap

  function follow({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
    const current = Math.round(scrolledFromStart(nativeEvent) / step)
    if (current === target.current) target.current = undefined
    if (current === shown || target.current !== undefined) return
    setShown(current)
    onChange?.(current)
  }

  const scrollTo = (place: number) => row.current?.scrollTo({ x: scrollTarget(place * step, widths.current) })

  useEffect(() => {
    if (index === undefined || index === shown) return
    target.current = index
    row.current?.scrollTo({ x: scrollTarget(index * step, widths.current) })
  }, [index, shown, step])

  return (
    <View style={props.style}>
      <ScrollView
        ref={row}
        // Slides with buttons beside them hold no controls that a keyboard could go to.
        tabIndex={index === undefined ? undefined : 0}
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
        onScrollBeginDrag={() => (target.current = undefined)}
        onLayout={({ nativeEvent }) => (widths.current.visible = nativeEvent.layout.width)}
        onContentSizeChange={(width) => (widths.current.whole = width)}
        contentContainerStyle={inset > 0 && { paddingEnd: inset + gap }}
      >
        {data.map((item, place) => (
          // Browsers snap to the start edge of an item, so the inset is padding inside it, and items overlap.
          <View
            key={keyOf?.(item, place) ?? place}
            style={[styles.item, { width: inset + itemWidth, paddingStart: inset, marginEnd: gap - inset }]}
          >
            <CardBoundary record={item}>{renderItem(item, place)}</CardBoundary>
          </View>
        ))}
      </ScrollView>
      {hasDots && (
        <Dots
          {...props.dots}
          count={data.length}
          current={index ?? shown}
          onPress={props.hasDotButtons ? scrollTo : undefined}
        />
      )}
    </View>
  )
}

type DotsProps = {
  count: number
  current: number
  onPress?: (index: number) => void
  style?: StyleProp<ViewStyle>
  dotStyle?: StyleProp<ViewStyle>
  currentStyle?: StyleProp<ViewStyle>
}

/** Renders nothing for a single item. */
const Dots = ({ count, current, onPress, style, dotStyle, currentStyle }: DotsProps) =>
  count > 1 && (
    <View style={[styles.dots, onPress && styles.buttons, style]}>
      {Array.from({ length: count }, (_, index) => {
        const dot = (
          <View
            key={index}
            testID="dot"
            style={[styles.dot, dotStyle, index === current && [styles.currentDot, currentStyle]]}
          />
        )
        return onPress ? (
          <PressNativeTouchable
            key={index}
            accessibilityLabel={`${index + 1} / ${count}`}
            accessibilityState={{ selected: index === current }}
            onPress={() => onPress(index)}
            style={styles.button}
          >
            {dot}
          </PressNativeTouchable>
        ) : (
          dot
        )
      })}
    </View>
  )

const styles = StyleSheet.create({
  item: { pointerEvents: 'box-none' },
  dots: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    marginTop: verticalScale(12),
  },
  buttons: { gap: 0, marginTop: 0 },
  button: { width: 24, height: 44, alignItems: 'center', justifyContent: 'center' },
  dot: { width: 6, height: 6, borderRadius: 3, backgroundColor: PALETTE.GREY_200 },
  currentDot: { backgroundColor: PALETTE.BRAND_COLOR },
})
