import { renderHook } from '@testing-library/react-native'

import { useMultipleTapsHandler } from './useMultipleTapsHandler'

test.each([
  { pauses: [499, 499], opened: 1 },
  { pauses: [100, 100, 100, 100], opened: 1 },
  { pauses: [100, 500], opened: 0 },
  { pauses: [100, 100, 500, 100, 100], opened: 2 },
])('three taps, with pauses of $pauses ms, count $opened times', ({ pauses, opened }) => {
  jest.useFakeTimers()
  const tapHandler = jest.fn()
  const { result } = renderHook(() => useMultipleTapsHandler({ numberOfTaps: 3, tapHandler }))
  result.current.onTap()
  for (const pause of pauses) {
    jest.advanceTimersByTime(pause)
    result.current.onTap()
  }
  expect(tapHandler).toHaveBeenCalledTimes(opened)
  jest.useRealTimers()
})
