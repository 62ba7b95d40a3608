import { horizontalScale } from '../tokens'

/** 32, 24, 20, 16, 12 and 8 at the design's screen size. */
export const SPACING = {
  XL: 4 * horizontalScale(8),
  L: 4 * horizontalScale(6),
  M: 4 * horizontalScale(5),
  XS: 4 * horizontalScale(4),
  S: 4 * horizontalScale(3),
  EXTRA_S: 4 * horizontalScale(2),
}
