import type { ViewProps } from 'react-native'

/** The longest time between the touches of a double tap, in milliseconds. */
const DOUBLE_TAP = 400

let lastTouch = -Infinity
let hasChanged = false

/** To be called when a screen or sheet opens or closes: the second tap of a double tap was not meant for the next. */
export function ignoreSecondTap() {
  hasChanged = true
}

/** For the view around the whole app, which keeps such a tap from everything in it, open sheets included. */
export const doubleTapGuard: ViewProps = {
  onStartShouldSetResponderCapture({ nativeEvent: { timestamp } }) {
    hasChanged = hasChanged && timestamp - lastTouch < DOUBLE_TAP
    lastTouch = timestamp
    return hasChanged
  },
}
