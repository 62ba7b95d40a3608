import AsyncStorage from '@react-native-async-storage/async-storage'
import { renderHook, waitFor } from '@testing-library/react-native'

import { RemoteConfigContextProvider, useRemoteConfig } from './remoteConfig'
import { control, startMarketplace } from '../../../test/marketplace'

beforeEach(() => AsyncStorage.clear())

async function load() {
  const { result } = renderHook(useRemoteConfig, { wrapper: RemoteConfigContextProvider })
  expect(result.current).toMatchObject({ isConfigLoaded: false, regions: ['sa'] })
  await waitFor(() => expect(result.current.isConfigLoaded).toBe(true))
  return result.current
}

test('what the service said last holds where it no longer answers', async () => {
  const marketplace = startMarketplace()
  await control(marketplace, 'fault', { path: 'remote-config', status: 503, times: 1 })
  expect(await load()).toMatchObject({ regions: ['sa'], cities: undefined })

  const answered = await load()
  expect(answered).toMatchObject({ regions: ['sa', 'ae'], showWelcomePopUp: false })
  expect(answered.cities?.ae).toContainEqual({ name_ar: 'دبي', name_en: 'Dubai' })

  await control(marketplace, 'fault', { path: 'remote-config', noReply: true })
  expect(await load()).toEqual(answered)
})

test('a list of cities that cannot be read leaves the other values', async () => {
  startMarketplace().state.remoteConfig = { regions: 'ae', cities: '{"sa":', is_smartlook_enabled: true }
  expect(await load()).toMatchObject({ regions: ['ae'], cities: undefined, smartlookConfig: true })
})
