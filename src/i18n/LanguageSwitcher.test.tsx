import AsyncStorage from '@react-native-async-storage/async-storage'
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native'

import { forceDirection } from '#/platform/direction'
import { restartApp } from '#/platform/restart'

import { LanguageSwitcher } from './LanguageSwitcher'
import { switchLocale } from './locale'
import { language } from './translate'

jest.mock('#/platform/restart', () => ({ restartApp: jest.fn() }))
jest.mock('#/platform/direction', () => ({
  ...jest.requireActual('#/platform/direction'),
  forceDirection: jest.fn(),
}))

test('another language turns the app around and restarts it, if the device can keep the choice', async () => {
  switchLocale('en')
  render(<LanguageSwitcher askToRestart={(restart) => restart()} />)
  fireEvent.press(screen.getByTestId('containerLanguageSwitcher'))

  fireEvent.press(screen.getByTestId('English'))
  jest.mocked(AsyncStorage.setItem).mockRejectedValueOnce(new Error('full'))
  fireEvent.press(screen.getByTestId('العربية'))
  await waitFor(() => expect(AsyncStorage.setItem).toHaveBeenCalledTimes(1))
  expect(restartApp).not.toHaveBeenCalled()

  fireEvent.press(screen.getByTestId('العربية'))
  await waitFor(() => expect(restartApp).toHaveBeenCalledTimes(1))
  expect(await AsyncStorage.getItem('selectedLocale')).toBe('"ar"')
  expect(forceDirection).toHaveBeenCalledWith(true)
  expect(language()).toBe('en') // until the restart
})
