/*
 * Mounts a header of height 100 with a list, sends scrolls and drags to the list, and reads from
 * the animated style how far the header has moved up.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Text } from 'react-native'
import Animated from 'react-native-reanimated'

import { CollapsingHeader, useCollapsingHeader } from './CollapsingHeader'

function Screen({ pinnedUntilDrag }: { pinnedUntilDrag?: boolean }) {
  const header = useCollapsingHeader({ height: 100, pinnedUntilDrag })
  return (
    <>
      <CollapsingHeader header={header} testID="header">
        <Text onPress={header.pin}>Pin</Text>
      </CollapsingHeader>
      <Animated.ScrollView testID="list" {...header.scrollProps} />
    </>
  )
}

const scrollTo = (y: number) =>
  fireEvent.scroll(screen.getByTestId('list'), { nativeEvent: { contentOffset: { y } } })
const drag = () => fireEvent(screen.getByTestId('list'), 'scrollBeginDrag')

function expectHidden(height: number) {
  // Gives a running animation time to end before the style is read.
  act(() => jest.advanceTimersByTime(200))
  expect(screen.getByTestId('header')).toHaveAnimatedStyle({ transform: [{ translateY: -height }] })
}

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

test('follows each move of the list, whatever its place', () => {
  render(<Screen />)
  // Pairs of offset and hidden height. The header moves by the change in offset, held between 0
  // and 100: from 500 to 470 it comes back by 30, which leaves 70 hidden. Returning from -30 to 0
  // must not hide it, though the offset grows.
  const moves = [
    [40, 40],
    [500, 100],
    [470, 70],
    [490, 90],
    [200, 0],
    [-30, 0],
    [0, 0],
  ]
  for (const [offset, hidden] of moves) {
    scrollTo(offset!)
    expectHidden(hidden!)
  }
})

test('stays while pinned, and leaves again with the next drag', () => {
  render(<Screen pinnedUntilDrag />)
  scrollTo(80)
  expectHidden(0)
  drag()
  // The moves count from offset 80, where the header was still pinned: 140 - 80 = 60.
  scrollTo(140)
  expectHidden(60)
  fireEvent.press(screen.getByText('Pin'))
  expectHidden(0)
  scrollTo(300)
  expectHidden(0)
})
