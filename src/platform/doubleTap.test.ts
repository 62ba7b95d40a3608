import type { GestureResponderEvent } from 'react-native'

import { doubleTapGuard, ignoreSecondTap } from './doubleTap'

/** Whether the guard takes a touch at this time away from the view under the finger. */
const keeps = (timestamp: number) =>
  doubleTapGuard.onStartShouldSetResponderCapture?.({ nativeEvent: { timestamp } } as GestureResponderEvent)

test('only quick taps after the one that changed the screen are kept from the next', () => {
  expect(keeps(1000)).toBe(false)
  ignoreSecondTap()
  expect([keeps(1200), keeps(1400), keeps(2000), keeps(2100)]).toEqual([true, true, false, false])
  ignoreSecondTap()
  expect(keeps(3000)).toBe(false)
})
