import { StyleSheet } from 'react-native'

import { columnWidth, horizontalScale, PALETTE, verticalScale } from '#/design/tokens'

const GAP = horizontalScale(8)

/** Three tiles a row. */
export const GRID = StyleSheet.create({
  row: { flexDirection: 'row', gap: GAP, paddingHorizontal: horizontalScale(16) },
  tile: {
    width: columnWidth(horizontalScale(375 - 2 * 16), 3, GAP),
    height: verticalScale(148),
    alignItems: 'center',
    overflow: 'hidden',
    borderRadius: 8,
    backgroundColor: PALETTE.GREY_100,
  },
})
