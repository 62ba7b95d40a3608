import { horizontalScale, PALETTE } from '#/design/tokens'
import { windowSize } from '#/platform/window'

const SIDE = horizontalScale(16)

/** The place of a card in the dashboard's carousels: it lets the next one show at the edge. */
export const SLOT = {
  itemWidth: windowSize.width - 2 * SIDE - horizontalScale(8),
  gap: horizontalScale(10),
  inset: SIDE,
  hasDotButtons: true,
  dots: {
    dotStyle: { backgroundColor: PALETTE.grey_300 },
    currentStyle: { backgroundColor: PALETTE.BRAND_COLOR },
  },
}
