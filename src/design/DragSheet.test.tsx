/*
 * Plays whole pan gestures on the handle and checks the calls to `onClose` and the sheet's return
 * to its place.
 */
import { act, render, screen } from '@testing-library/react-native'
import { State } from 'react-native-gesture-handler'
import { fireGestureHandler, getByGestureTestId } from 'react-native-gesture-handler/jest-utils'

import { AppText } from './AppText'
import { DragSheet } from './DragSheet'

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

// The first row closes by distance, the second by a speed above 800. The third has neither, and an
// upward drag does not count however fast it is.
test.each([
  ['far', 200, 100, 1],
  ['a little, but fast', 40, 1500, 1],
  ['a little', 40, 100, 0],
  ['upwards', -200, -1500, 0],
])('dragged %s: %i points at a speed of %i closes it %i times', (_, translationY, velocityY, times) => {
  const onClose = jest.fn()
  render(
    <DragSheet isVisible onClose={onClose} title="Region">
      <AppText>Content</AppText>
    </DragSheet>,
  )
  act(() =>
    fireGestureHandler(getByGestureTestId('dragSheetHandle'), [
      { state: State.BEGAN, translationY: 0 },
      { state: State.ACTIVE, translationY: 0 },
      { translationY, velocityY },
      { state: State.END, translationY, velocityY },
    ]),
  )
  expect(onClose).toHaveBeenCalledTimes(times)

  // `isVisible` stays true here even after `onClose`, so the sheet has to slide back by itself.
  // That takes 300 ms.
  act(() => jest.advanceTimersByTime(500))
  expect(screen.getByTestId('modalApp')).toHaveAnimatedStyle({ transform: [{ translateY: 0 }] })
})
