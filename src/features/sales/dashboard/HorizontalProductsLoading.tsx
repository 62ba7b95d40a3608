import { StyleSheet, View } from 'react-native'

import { Skeleton } from '#/design/Skeleton'
import { COLORS, horizontalScale, SHADOWS, verticalScale } from '#/design/tokens'

const LINES = ['80%', '60%', '70%', '40%'] as const

/** The place of one listing while it loads. */
export const ProductLoading = () => (
  <View style={styles.row}>
    <Skeleton style={styles.photo} />
    <View style={styles.lines}>
      {LINES.map((width) => (
        <Skeleton key={width} style={[styles.line, { width }]} />
      ))}
    </View>
  </View>
)

/** The place of a list of listings while it loads. */
export const HorizontalProductsLoading = () => (
  <View testID="listingsLoading" style={styles.list}>
    {Array.from({ length: 6 }, (_, index) => (
      <ProductLoading key={index} />
    ))}
  </View>
)

const styles = StyleSheet.create({
  list: { flex: 1, gap: verticalScale(16), paddingVertical: verticalScale(12) },
  // White, since the placeholders have the colour of the page.
  row: {
    ...SHADOWS.S_SHADOW,
    flexDirection: 'row',
    gap: horizontalScale(12),
    marginHorizontal: horizontalScale(16),
    padding: horizontalScale(10),
    borderRadius: 8,
    backgroundColor: COLORS.white,
  },
  photo: { width: horizontalScale(107), height: verticalScale(105), borderRadius: 8 },
  lines: { flex: 1, justifyContent: 'space-evenly' },
  line: { height: 12 },
})
