import type { ViewProps } from 'react-native'

/** The longest time between the touches of a double tap, in milliseconds. */
const DOUBLE_TAP = 400

let lastTouch = -Infinity
let hasChanged = false

/** Call this when a screen or sheet opens or closes: the second tap of a double tap isn't meant for the new one. */
export function ignoreSecondTap() {
  hasChanged = true
}

/** Props for the root view. It becomes the responder of such a tap, before any screen or sheet. */
export const doubleTapGuard: ViewProps = {
  onStartShouldSetResponderCapture({ nativeEvent: { timestamp } }) {
    hasChanged = hasChanged && timestamp - lastTouch < DOUBLE_TAP
    lastTouch = timestamp
    return hasChanged
  },
}
