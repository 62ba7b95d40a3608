import AsyncStorage from '@react-native-async-storage/async-storage'
import { waitFor } from '@testing-library/react-native'

import type { Navigation } from '#/navigation/params'
import { restartApp } from '#/platform/restart'

import { control, startMarketplace } from '../../../test/marketplace'
import { signIn } from '../../../test/signIn'
import { openStage } from '../../../test/stage'
import { requestCompleteRegistration, requestRefreshToken } from '../actions'
import { endSession } from '../session'
import { readUser } from '../storedUser'

jest.mock('#/platform/restart', () => ({ restartApp: jest.fn() }))

let marketplace: ReturnType<typeof startMarketplace>
let stage: ReturnType<typeof openStage>

beforeEach(async () => {
  jest.mocked(restartApp).mockClear()
  await AsyncStorage.clear()
  marketplace = startMarketplace()
  await signIn(marketplace, '0500000017')
  stage = openStage('Home', 'AccountVerified')
})

describe('renewing the tokens', () => {
  const renew = async () => {
    stage.dispatch(requestRefreshToken())
    await waitFor(() => expect(stage.params().refreshTokenLoading).toBe(false))
  }

  test('keeps the new pair', async () => {
    const before = (await readUser())!
    // Tokens of the same second are the same.
    await control(marketplace, 'clock', { minutes: 1 })
    await renew()
    const after = (await readUser())!
    expect(after).toMatchObject({ _id: before._id, lastTokenRefreshDate: expect.any(String) })
    expect(after.accessToken).not.toBe(before.accessToken)
    expect(after.refreshToken).not.toBe(before.refreshToken)
  })

  test('signs out when the server refuses, but not when it is out of reach or broken', async () => {
    const before = await readUser()
    for (const fault of [{ noReply: true }, { status: 502 }]) {
      await control(marketplace, 'fault', { path: 'authz/refresh', times: 1, ...fault })
      await renew()
      expect(await readUser()).toEqual(before)
      expect(restartApp).not.toHaveBeenCalled()
    }

    await control(marketplace, 'fault', { path: 'authz/refresh', status: 401 })
    await renew()
    await waitFor(() => expect(restartApp).toHaveBeenCalled())
    expect(await readUser()).toBeNull()
  })
})

test('new tokens that come after a sign-out are not kept', async () => {
  await control(marketplace, 'fault', { path: 'authz/refresh', delay: 100 })
  stage.dispatch(requestRefreshToken())
  await endSession()
  await waitFor(() => expect(stage.params().refreshTokenLoading).toBe(false))
  expect(await readUser()).toBeNull()
})

test('a registration inside the checkout takes the name and stays there', async () => {
  const register = (name: string) =>
    stage.dispatch(requestCompleteRegistration(name, undefined, {} as Navigation, 'guestRoute'))
  register('Omar Saleh')
  await waitFor(() => expect(stage.params().user).toMatchObject({ name: 'Omar Saleh' }))
  expect(await readUser()).toMatchObject({ name: 'Omar Saleh' })
  expect(stage.route()?.name).toBe('Home')
})
