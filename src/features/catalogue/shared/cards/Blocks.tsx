import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import Animated, { css } from 'react-native-reanimated'

import { horizontalScale, normalizeFontSize, PALETTE, verticalScale } from '#/design/tokens'

import { BIG_CARD, BIG_PHOTO } from './bigCard'

/** A grey shape that holds the place of something on its way. Size and corners come with `style`. */
const Block = ({ style }: { style?: StyleProp<ViewStyle> }) => <Animated.View style={[motion.block, style]} />

type CardProps = { testID: string; style: ViewStyle; photo: ViewStyle }

const CardBlock = ({ testID, style, photo }: CardProps) => (
  <View testID={testID} style={style}>
    <Block style={photo} />
    {LINES.map((width) => (
      <Block key={width} style={[styles.line, { width }]} />
    ))}
  </View>
)

const LINES = ['90%', '60%', '75%', '45%'] as const

const cards = (count: number, card: CardProps) =>
  Array.from({ length: count }, (_, index) => <CardBlock key={index} {...card} />)

/** The place of a list in two columns while it loads. */
export const VelmoVerticalProductsLoading = () => (
  <View testID="listView" style={styles.columns}>
    {cards(6, { testID: 'listView', style: styles.smallCard, photo: styles.smallPhoto })}
  </View>
)

/** The place of a list in one column while it loads. */
export const VelmoBigVerticalProductsLoading = () => (
  <View testID="gridview">
    {cards(2, { testID: 'gridview', style: styles.bigCard, photo: styles.bigPhoto })}
  </View>
)

const motion = css.create({
  block: {
    borderRadius: 5,
    backgroundColor: PALETTE.GREY_200,
    animationName: { from: { opacity: 1 }, to: { opacity: 0.45 } },
    animationDuration: '700ms',
    animationIterationCount: 'infinite',
    animationDirection: 'alternate',
  },
})

const styles = StyleSheet.create({
  line: { height: normalizeFontSize(12), marginTop: normalizeFontSize(10) },
  columns: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    paddingHorizontal: horizontalScale(12),
  },
  smallCard: { width: horizontalScale(171), marginBottom: verticalScale(40) },
  smallPhoto: { height: horizontalScale(171), borderRadius: 8 },
  bigCard: BIG_CARD,
  bigPhoto: { ...BIG_PHOTO, borderRadius: 8 },
})
