import type { ViewProps } from 'react-native'

/** The longest time between the touches of a double tap, in milliseconds, and how far apart they may be. */
const DOUBLE_TAP = 400
const REACH = 24

/** Where on the screen a tap was. */
export type Place = { pageX: number; pageY: number }

let first = { timestamp: -Infinity, pageX: 0, pageY: 0 }
let guarded: 'place' | 'screen' | undefined

/**
 * The second tap of a double tap isn't meant for what the first one brought under the finger. Call this with the place of
 * a press, and without one when a screen or sheet opens or closes.
 */
export function ignoreSecondTap(place?: Place) {
  guarded = place ? (guarded ?? 'place') : 'screen'
}

/** Props for the root view. It becomes the responder of such a tap, before any screen or sheet. */
export const doubleTapGuard: ViewProps = {
  onStartShouldSetResponderCapture({ nativeEvent: { timestamp, pageX, pageY } }) {
    const isQuick = timestamp - first.timestamp < DOUBLE_TAP
    const isNear = Math.hypot(pageX - first.pageX, pageY - first.pageY) < REACH
    if (isQuick && (guarded === 'screen' || (guarded === 'place' && isNear))) return true
    first = { timestamp, pageX, pageY }
    guarded = undefined
    return false
  },
}
