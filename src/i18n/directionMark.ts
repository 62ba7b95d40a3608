import { isRTL } from '#/platform/direction'

const RIGHT_TO_LEFT_MARK = '\u200F'

/** A Latin letter before the first Arabic one. */
const BEGINS_IN_LATIN = /^[^\u0590-\u08FF]*[A-Z][^]*[\u0590-\u08FF]/i

/**
 * What a text has to begin with in the Arabic app. Phones and browsers take the direction of a line from its first
 * letter, and would draw the name "O9 برو" from left to right. "256 GB", without Arabic letters, is right as it is.
 */
export const directionMark = (text: string) => (isRTL && BEGINS_IN_LATIN.test(text) ? RIGHT_TO_LEFT_MARK : '')
