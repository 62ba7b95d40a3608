import type { GestureResponderEvent } from 'react-native'

import { doubleTapGuard, ignoreSecondTap } from './doubleTap'

/** Whether the guard takes a touch away from the view under the finger. */
const keeps = (timestamp: number, pageX = 100) =>
  doubleTapGuard.onStartShouldSetResponderCapture?.({
    nativeEvent: { timestamp, pageX, pageY: 700 },
  } as GestureResponderEvent)

test('the second tap of a double tap is kept from a new screen, and from what a press brought under the finger', () => {
  expect(keeps(1000)).toBe(false)
  ignoreSecondTap()
  expect([keeps(1120), keeps(1200, 300), keeps(1500)]).toEqual([true, true, false])

  ignoreSecondTap({ pageX: 100, pageY: 700 })
  expect([keeps(1620, 110), keeps(1700, 300)]).toEqual([true, false])
  ignoreSecondTap({ pageX: 300, pageY: 700 })
  expect(keeps(3000, 300)).toBe(false)
})
