import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Gesture, GestureDetector } from 'react-native-gesture-handler'

import { COLORS, PALETTE } from '#/design/tokens'
import { isRTL } from '#/platform/direction'

export type PriceRange = { lowest: number; highest: number }

export const WHOLE_RANGE: PriceRange = { lowest: 0, highest: 10_000 }

const STEP = 100

/** The end that is nearer to the price goes there. */
function moved({ lowest, highest }: PriceRange, price: number): PriceRange {
  return price - lowest < highest - price ? { lowest: price, highest } : { lowest, highest: price }
}

type Props = { range: PriceRange; onChange: (range: PriceRange) => void }

/** A line of prices with a thumb at either end of the range. */
export function PriceSlider({ range, onChange }: Props) {
  const [width, setWidth] = useState(0)
  const share = (price: number) => `${(price / WHOLE_RANGE.highest) * 100}%` as const

  const drag = Gesture.Pan()
    .withTestId('priceSlider')
    .runOnJS(true)
    .activeOffsetX([-5, 5])
    .failOffsetY([-10, 10])
    .onUpdate(({ x }) => {
      const part = Math.min(Math.max((isRTL ? width - x : x) / width, 0), 1)
      onChange(moved(range, Math.round((part * WHOLE_RANGE.highest) / STEP) * STEP))
    })

  return (
    <GestureDetector gesture={drag}>
      <View
        testID="priceSlider"
        onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
        style={styles.area}
      >
        <View style={styles.line} />
        <View
          style={[
            styles.line,
            styles.taken,
            { start: share(range.lowest), end: share(WHOLE_RANGE.highest - range.highest) },
          ]}
        />
        <View style={[styles.thumb, { start: share(range.lowest) }]} />
        <View style={[styles.thumb, { start: share(range.highest) }]} />
      </View>
    </GestureDetector>
  )
}

const THUMB = 24

const styles = StyleSheet.create({
  area: { height: 44, justifyContent: 'center', marginHorizontal: THUMB / 2 },
  line: {
    position: 'absolute',
    start: 0,
    end: 0,
    height: 4,
    borderRadius: 2,
    backgroundColor: PALETTE.GREY_200,
  },
  taken: { backgroundColor: COLORS.primaryBlue },
  thumb: {
    position: 'absolute',
    width: THUMB,
    height: THUMB,
    marginStart: -THUMB / 2,
    borderWidth: 2,
    borderRadius: THUMB / 2,
    borderColor: COLORS.primaryBlue,
    backgroundColor: COLORS.white,
  },
})
