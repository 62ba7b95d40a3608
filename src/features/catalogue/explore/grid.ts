import { StyleSheet } from 'react-native'

import { horizontalScale, PALETTE, verticalScale } from '#/design/tokens'

const GAP = horizontalScale(8)

/** Three tiles a row. */
export const GRID = StyleSheet.create({
  row: { flexDirection: 'row', gap: GAP, paddingHorizontal: horizontalScale(16) },
  tile: {
    width: (horizontalScale(375 - 2 * 16) - 2 * GAP) / 3,
    height: verticalScale(148),
    alignItems: 'center',
    overflow: 'hidden',
    borderRadius: 8,
    backgroundColor: PALETTE.GREY_100,
  },
})
