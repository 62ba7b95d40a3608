import { StyleSheet, View } from 'react-native'
import Animated, {
  interpolate,
  interpolateColor,
  type SharedValue,
  useAnimatedStyle,
} from 'react-native-reanimated'

import { COLORS, horizontalScale, PALETTE } from '#/design/tokens'
import { windowSize } from '#/platform/window'

type Props = {
  data: readonly unknown[]
  /** The scroll offset from the start edge. */
  scrollX: SharedValue<number>
  /** Index of the current photo. */
  index: number
}

/** One dot per photo, animated with the scroll offset. The current one is larger and white. */
export const VelmoPagination = ({ data, scrollX, index }: Props) =>
  data.length > 0 && (
    <View style={styles.row}>
      {data.map((_, place) => (
        <Dot key={place} place={place} scrollX={scrollX} isCurrent={place === index} />
      ))}
    </View>
  )

type DotProps = { place: number; scrollX: SharedValue<number>; isCurrent: boolean }

function Dot({ place, scrollX, isCurrent }: DotProps) {
  const look = useAnimatedStyle(() => {
    const around = [(place - 1) * WIDTH, place * WIDTH, (place + 1) * WIDTH]
    const size = interpolate(scrollX.get(), around, [SMALL, LARGE, SMALL], 'clamp')
    return {
      width: size,
      height: size,
      backgroundColor: interpolateColor(scrollX.get(), around, [PALE, PALETTE.WHITE, PALE]),
    }
  })
  return <Animated.View testID={isCurrent ? 'dotCurrent' : 'dot'} style={[styles.dot, look]} />
}

const { width: WIDTH } = windowSize
const SMALL = 9
const LARGE = 11
const PALE = 'rgba(236, 240, 241, 0.45)'

const styles = StyleSheet.create({
  row: {
    position: 'absolute',
    bottom: 35,
    alignSelf: 'center',
    flexDirection: 'row',
    alignItems: 'center',
    height: 19,
    paddingHorizontal: 4,
    borderRadius: 10,
    // Keeps the dots visible on light photos.
    backgroundColor: COLORS.rgbaBlack(0.15),
    pointerEvents: 'none',
  },
  dot: { marginHorizontal: horizontalScale(2.5), borderRadius: LARGE / 2 },
})
