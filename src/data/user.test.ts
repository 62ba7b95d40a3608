import { act, waitFor } from '@testing-library/react-native'

import { removeKey } from '#/platform/storage'

import { successUserProfile } from './actions'
import type { Profile } from './records'
import { isAuthentication, useUser, useUserPreferences } from './user'
import { drawHook } from '../../test/drawHook'
import { startMarketplace } from '../../test/marketplace'
import { signIn } from '../../test/signIn'

const BUYER = '0500000011'

let marketplace: ReturnType<typeof startMarketplace>
beforeEach(async () => {
  await removeKey('USER')
  marketplace = startMarketplace()
})

test('a guest is nobody', async () => {
  const { result } = drawHook(useUser)
  await act(async () => {})
  expect(result.current).toBeUndefined()
  expect(await isAuthentication()).toBe(false)
})

test('a signed-in user is the stored record until the profile has come', async () => {
  const { id } = await signIn(marketplace, BUYER)
  expect(await isAuthentication()).toBe(true)
  const { result, store } = drawHook(useUser)
  await waitFor(() => expect(result.current).toMatchObject({ _id: id }))
  expect(result.current).not.toHaveProperty('accessToken')

  const profile = { _id: id, name: 'New name' } as Profile
  act(() => void store.dispatch(successUserProfile({ UserData: profile })))
  expect(result.current).toBe(profile)
})

test('the preferences are read, and changed at the server', async () => {
  const { id } = await signIn(marketplace, BUYER)
  const { result } = drawHook(useUserPreferences)
  await waitFor(() => expect(result.current.userPreferences?.skip_pre_listing).toBe(false))

  const changed = { ...result.current.userPreferences!, skip_pre_listing: true }
  act(() => result.current.updateUserPreferences(changed))
  await waitFor(() => expect(marketplace.state.preferences.get(id)).toMatchObject(changed))
  await waitFor(() => expect(result.current.userPreferences).toEqual(changed))
})
