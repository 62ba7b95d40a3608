import { isRTL } from '#/platform/direction'

/** Picks the value of the active language, for texts that the server sends in both. */
export const byLanguage = <Value>(english: Value, arabic: Value) => (isRTL ? arabic : english)
