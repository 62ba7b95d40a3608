import { verticalScale } from '#/design/tokens'
import { windowSize } from '#/platform/window'

const HEIGHT = Math.ceil(verticalScale(452))
const GAP = Math.round(verticalScale(40))

export const BIG_PHOTO = { width: windowSize.width - 32, height: verticalScale(358) }

/** The size of a big card and its placeholder. It fits four lines of text, which few products exceed. */
export const BIG_CARD = {
  width: BIG_PHOTO.width,
  minHeight: HEIGHT,
  marginBottom: GAP,
  alignSelf: 'center',
} as const

/**
 * The `drawDistance` of a list of big cards, chosen so that the rendered area is a whole number of cards. Each card
 * that leaves it is then recycled for the one that enters, and the list never mounts another.
 */
export function drawDistance(listHeight: number) {
  const row = HEIGHT + GAP
  const rows = Math.ceil(listHeight / row) + 2
  return (rows * row - Math.round(listHeight) - 1) / 2 // the list rounds up on both sides
}
