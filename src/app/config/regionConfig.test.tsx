import AsyncStorage from '@react-native-async-storage/async-storage'
import { renderHook, waitFor } from '@testing-library/react-native'
import type { ReactNode } from 'react'
import { Provider } from 'react-redux'

import { requestSettings } from '#/data/actions'
import { createAppStore } from '#/data/store'
import { loadTexts } from '#/i18n/translate'

import { RegionConfigContextProvider, useRegionConfig } from './regionConfig'
import { startMarketplace } from '../../../test/marketplace'

function open() {
  const store = createAppStore()
  store.dispatch(requestSettings())
  const wrapper = ({ children }: { children: ReactNode }) => (
    <Provider store={store}>
      <RegionConfigContextProvider countryCode="sa">{children}</RegionConfigContextProvider>
    </Provider>
  )
  return { store, ...renderHook(useRegionConfig, { wrapper }) }
}

beforeEach(async () => {
  loadTexts('ar')
  await AsyncStorage.clear()
})

const storedCountry = () => AsyncStorage.getItem('countryCode')

test('the server names the country and its currency until it sends something unreadable', async () => {
  const marketplace = startMarketplace()
  const { result, store } = open()
  const region = { region: 'SA', currency: 'ريال' }
  await waitFor(() => expect(result.current.regionSettings).toEqual(region))
  await waitFor(async () => expect(await storedCountry()).toBe('"sa"'))

  marketplace.state.settings.SA = [{ name: 'region', value: '{"region":' }]
  store.dispatch(requestSettings())
  await waitFor(() => expect(store.getState().params.settings).toHaveLength(1))
  expect(result.current.regionSettings).toEqual(region)
})

test('a first start in the Emirates is theirs throughout', async () => {
  const marketplace = startMarketplace()
  marketplace.state.settings.SA = marketplace.state.settings.AE
  const { result } = open()
  await waitFor(() =>
    expect(result.current).toMatchObject({ countryCode: 'ae', regionSettings: { region: 'AE' } }),
  )
  await waitFor(async () => expect(await storedCountry()).toBe('"ae"'))
})
