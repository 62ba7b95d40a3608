/*
 * Draws five card outlines inside one Pulse while a list is being read. It takes no props and
 * knows nothing of the load: the caller, such as OpenList, swaps it for the rows once there are
 * items.
 */
import { StyleSheet, View } from 'react-native'

import { Pulse, Skeleton } from '#/design/Skeleton'
import { horizontalScale, PALETTE, verticalScale } from '#/design/tokens'

/** Stands in for the buyer's bids and purchases while they are read. */
export const SalesLoading = () => (
  <Pulse testID="salesLoading" style={styles.list}>
    {[1, 2, 3, 4, 5].map((card) => (
      <View key={card} style={styles.card}>
        <Skeleton style={[styles.line, { width: '60%' }]} />
        <Skeleton style={[styles.line, { width: '35%' }]} />
        <View style={styles.row}>
          <View style={styles.texts}>
            <Skeleton style={[styles.line, { width: '70%' }]} />
            <Skeleton style={[styles.line, { width: '50%' }]} />
          </View>
          <Skeleton style={styles.picture} />
        </View>
        <Skeleton style={[styles.line, { width: '90%' }]} />
        <Skeleton style={[styles.line, { width: '75%' }]} />
      </View>
    ))}
  </Pulse>
)

/**
 * The list fills its parent and hides what overflows, so the five cards don't spill out on a short
 * screen. Texts takes the room that the picture leaves, so its 70% line is measured by that and
 * not by the card.
 */
const styles = StyleSheet.create({
  list: { flex: 1, gap: verticalScale(12), padding: horizontalScale(16), overflow: 'hidden' },
  card: {
    gap: verticalScale(10),
    padding: horizontalScale(16),
    borderRadius: 8,
    backgroundColor: PALETTE.WHITE,
  },
  line: { height: verticalScale(12) },
  row: { flexDirection: 'row', justifyContent: 'space-between' },
  texts: { flex: 1, justifyContent: 'center', gap: verticalScale(10) },
  picture: { width: horizontalScale(64), height: horizontalScale(64) },
})
