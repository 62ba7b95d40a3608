import { isRTL } from '#/platform/direction'

/** Of a text that the server sends in both languages, the one to show. */
export const byLanguage = <Value>(english: Value, arabic: Value) => (isRTL ? arabic : english)
