import { verticalScale } from '#/design/tokens'
import { windowSize } from '#/platform/window'

const HEIGHT = Math.ceil(verticalScale(452))
const GAP = Math.round(verticalScale(40))

export const BIG_PHOTO = { width: windowSize.width - 32, height: verticalScale(358) }

/** The place of a big card and of its placeholder. Few products need more than its four lines of text. */
export const BIG_CARD = {
  width: BIG_PHOTO.width,
  minHeight: HEIGHT,
  marginBottom: GAP,
  alignSelf: 'center',
} as const

/**
 * How far beyond each of its edges a list of big cards draws. All that is drawn is then a whole number of cards:
 * one leaves in the very step in which the next comes, and those drawn at first are enough for good.
 */
export function drawDistance(listHeight: number) {
  const row = HEIGHT + GAP
  const rows = Math.ceil(listHeight / row) + 2
  return (rows * row - Math.round(listHeight) - 1) / 2 // the list rounds up on both sides
}
