/*
 * Draws pulsing grey cards in the place of products that are still loading, in one or two columns.
 * Both placeholders build their cards through the same helper and differ in number, size and test
 * id. The big card takes its measures from bigCard.
 */
import { StyleSheet, View, type ViewStyle } from 'react-native'

import { Pulse, Skeleton } from '#/design/Skeleton'
import { horizontalScale, normalizeFontSize, PALETTE, verticalScale } from '#/design/tokens'

import { BIG_CARD, BIG_PHOTO } from './bigCard'

type CardProps = { testID: string; style: ViewStyle; photo: ViewStyle }

/**
 * LINES is declared further down, which works because it is read when a card renders, after the
 * module has loaded.
 */
const CardSkeleton = ({ testID, style, photo }: CardProps) => (
  <View testID={testID} style={style}>
    <Skeleton style={[styles.block, photo]} />
    {LINES.map((width) => (
      <Skeleton key={width} style={[styles.block, styles.line, { width }]} />
    ))}
  </View>
)

/**
 * The widths also serve as React keys, so no two may be equal.
 */
const LINES = ['90%', '60%', '75%', '45%'] as const

/**
 * An index will do as the key, since the cards are never reordered.
 */
const cards = (count: number, card: CardProps) =>
  Array.from({ length: count }, (_, index) => <CardSkeleton key={index} {...card} />)

/** The placeholder of a list in two columns. */
export const VelmoVerticalProductsLoading = () => (
  <Pulse testID="listView" style={styles.columns}>
    {cards(6, { testID: 'listView', style: styles.smallCard, photo: styles.smallPhoto })}
  </Pulse>
)

/** The placeholder of a list in one column. */
export const VelmoBigVerticalProductsLoading = () => (
  <Pulse testID="gridview">
    {cards(2, { testID: 'gridview', style: styles.bigCard, photo: styles.bigPhoto })}
  </Pulse>
)

/**
 * The photo styles come after block in the array, so their radius of 8 replaces its 5.
 */
const styles = StyleSheet.create({
  block: { borderRadius: 5, backgroundColor: PALETTE.GREY_200 },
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
