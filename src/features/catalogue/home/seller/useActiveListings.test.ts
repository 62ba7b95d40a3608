/*
 * Drives the hook through three stages with fake timers: an alert is due, the card has no position
 * yet, and the tooltip is visible. Each stage builds on the state left by the one before, and the
 * stored mark shows whether the reading time has run out.
 */
import AsyncStorage from '@react-native-async-storage/async-storage'
import { act, waitFor } from '@testing-library/react-native'

import { successUserPreferences } from '#/data/actions'
import { completePreferences } from '#/data/defaults'

import { useActiveListings } from './useActiveListings'
import { drawHook } from '../../../../../test/drawHook'
import { control, startMarketplace } from '../../../../../test/marketplace'
import { signIn } from '../../../../../test/signIn'

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  // Constant focus leaves the alert and the card's position as the conditions that the test
  // varies.
  useIsFocused: () => true,
}))

/**
 * Gives null until the hook has stored its mark.
 */
const isExplained = () => AsyncStorage.getItem('showOnboarding')

test('the explanation counts as read 13 seconds after it came up, which an alert and a scrolled page put off', async () => {
  jest.useFakeTimers()
  const marketplace = startMarketplace()
  await signIn(marketplace, '0500000001')
  await control(marketplace, 'fault', { path: 'user/preferences', delay: 5_000 })
  const { result, store } = drawHook(useActiveListings)
  const alert = (is_new_badge_alert: boolean) =>
    act(() =>
      store.dispatch(successUserPreferences(completePreferences({ preferences: { is_new_badge_alert } }))),
    )

  // The 20 seconds exceed the reading time of 13, so a timer running behind the alert would show
  // up as a stored mark.
  alert(true)
  await waitFor(() => expect(result.current.count).toBeGreaterThan(0))
  await act(() => jest.advanceTimersByTimeAsync(20_000))
  expect(await isExplained()).toBeNull()

  alert(false)
  await act(() => jest.advanceTimersByTimeAsync(20_000))
  expect(result.current).toMatchObject({ isTipShown: false, isCardSought: true })
  expect(await isExplained()).toBeNull()

  // Any defined position will do. The timer starts here: 12 seconds leave the mark unset, and one
  // more completes the 13.
  act(() => result.current.setCardTop(160))
  expect(result.current.isTipShown).toBe(true)
  await act(() => jest.advanceTimersByTimeAsync(12_000))
  expect(await isExplained()).toBeNull()
  await act(() => jest.advanceTimersByTimeAsync(1_000))
  expect(await isExplained()).toBe('true')
})
