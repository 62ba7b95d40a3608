import { fireEvent, render, screen } from '@testing-library/react-native'
import { Provider } from 'react-redux'

import { successSettings } from '#/data/actions'
import { createAppStore } from '#/data/store'
import { loadTexts } from '#/i18n/translate'
import * as device from '#/platform/device'
import { serviceCalls } from '#/platform/recorder'

import { FreshChatButton } from './FreshChatButton'

jest.mock('#/platform/device', () => ({
  __esModule: true,
  ...jest.requireActual('#/platform/device'),
  platformName: 'ios',
}))

function show(setting: boolean | undefined) {
  const store = createAppStore()
  const responseData = setting === undefined ? [] : [{ name: 'Enable iOS chat bot', value: setting }]
  store.dispatch(successSettings({ responseData }))
  render(<FreshChatButton />, { wrapper: ({ children }) => <Provider store={store}>{children}</Provider> })
  return screen.queryByRole('button')
}

beforeEach(() => loadTexts('en'))

test('an iPhone offers the chat while the marketplace has it switched on', () => {
  expect(show(undefined)).toBeNull()
  expect(show(false)).toBeNull()
  fireEvent.press(show(true)!)
  expect(serviceCalls.at(-1)).toMatchObject({ service: 'supportChat', call: 'showConversations' })
})

test('Android never does', () => {
  jest.replaceProperty(device, 'platformName', 'android')
  expect(show(true)).toBeNull()
})
