/*
 * Draws a line with two thumbs and turns a horizontal drag into a new price range. The range
 * belongs to the caller: each update goes out through onChange and comes back as a prop, which
 * moves the thumbs. At the start of a drag the nearer thumb is picked, and it stays the held one
 * until the drag ends.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Gesture, GestureDetector } from 'react-native-gesture-handler'
import { useSharedValue } from 'react-native-reanimated'

import { COLORS, PALETTE } from '#/design/tokens'
import { isRTL } from '#/platform/direction'

/**
 * lowest never exceeds highest, as long as each change goes through moved.
 */
type PriceRange = { lowest: number; highest: number }

/**
 * Both the initial choice and the scale. The conversions divide by highest alone, so they rely on
 * lowest being 0.
 */
export const WHOLE_RANGE: PriceRange = { lowest: 0, highest: 10_000 }

const STEP = 100

/** Moves one end of the range, at most to the other end. */
const moved = ({ lowest, highest }: PriceRange, isLowest: boolean, price: number): PriceRange =>
  isLowest ? { lowest: Math.min(price, highest), highest } : { lowest, highest: Math.max(price, lowest) }

type Props = { range: PriceRange; onChange: (range: PriceRange) => void }

/** A range slider for prices. */
export function PriceSlider({ range, onChange }: Props) {
  // Set by onLayout. priceAt divides by it, so it has to be measured before a drag.
  const [width, setWidth] = useState(0)
  // A shared value outlives the renders that each onChange causes in mid-drag.
  const isLowestHeld = useSharedValue(false)
  const share = (price: number) => `${(price / WHOLE_RANGE.highest) * 100}%` as const

  // Mirrors x in right-to-left layouts, limits it to the line and rounds to the nearest STEP: x
  // 70.4 of 100 gives 7040, then 7000.
  function priceAt(x: number) {
    const part = Math.min(Math.max((isRTL ? width - x : x) / width, 0), 1)
    return Math.round((part * WHOLE_RANGE.highest) / STEP) * STEP
  }

  // Five points sideways start the drag, while ten up or down give it up, which leaves vertical
  // moves to the surrounding scroll view. With equal distances the upper thumb is taken.
  const drag = Gesture.Pan()
    .withTestId('priceSlider')
    .runOnJS(true)
    .activeOffsetX([-5, 5])
    .failOffsetY([-10, 10])
    .onStart(({ x }) => isLowestHeld.set(priceAt(x) - range.lowest < range.highest - priceAt(x)))
    .onUpdate(({ x }) => onChange(moved(range, isLowestHeld.get(), priceAt(x))))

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

/**
 * Half of it insets the area and shifts each thumb back, so the centre of a thumb marks its price,
 * even at both ends.
 */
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
