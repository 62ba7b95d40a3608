import { isRTL } from '#/platform/direction'

export const RIGHT_TO_LEFT_MARK = '\u200F'

/** A Latin letter before the first Arabic one. */
const BEGINS_IN_LATIN = /^[^\u0590-\u08FF]*[A-Z][^]*[\u0590-\u08FF]/i

/**
 * A prefix that makes a mixed text right to left in the Arabic app. Phones and browsers take the base direction from
 * the first letter, so "O9 برو" would be laid out from left to right. "256 GB" has no Arabic letters and stays so.
 */
export const directionMark = (text: string) => (isRTL && BEGINS_IN_LATIN.test(text) ? RIGHT_TO_LEFT_MARK : '')
