import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { useState } from 'react'
import { Text } from 'react-native'

import { serviceCalls } from '#/platform/recorder'

import { addProfiler } from './profiler'

function Screen() {
  const [count, setCount] = useState(0)
  return <Text onPress={() => setCount(count + 1)}>Count {count}</Text>
}

const change = () => fireEvent.press(screen.getByText(/Count/))
const pass = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds))

beforeEach(() => {
  jest.useFakeTimers()
  serviceCalls.length = 0
})
afterEach(() => jest.useRealTimers())

test('a screen reports once how long it went on changing after it opened', async () => {
  const Measured = addProfiler(Screen, 'Shop')
  render(<Measured />)
  await pass(200)
  change()
  await pass(500)
  change()
  await pass(999)
  expect(serviceCalls).toEqual([])
  await pass(1)
  const report = [
    {
      service: 'performance',
      call: 'trace',
      args: ['Shop', { attributes: { duration: '200' }, metrics: { duration: 200 } }],
    },
    { service: 'appAnalytics', call: 'logEvent', args: ['Shop', { duration: 200 }] },
  ]
  expect(serviceCalls).toEqual(report)

  change()
  await pass(2000)
  expect(serviceCalls).toEqual(report)
  render(<Measured />)
  await pass(1000)
  expect(serviceCalls.at(-1)?.args).toEqual(['Shop', { duration: -500 }])
})
