import { screen, waitFor } from '@testing-library/react-native'
import { Alert } from 'react-native'

import type { Navigation } from '#/navigation/params'
import { serviceCalls } from '#/platform/recorder'
import { restartApp } from '#/platform/restart'

import { control, startMarketplace } from '../../../test/marketplace'
import { signIn } from '../../../test/signIn'
import { openStage } from '../../../test/stage'
import {
  requestAddAddress,
  requestAddBankDetails,
  requestChangeAddress,
  requestChangeBankDetails,
  requestChangeUserData,
  requestChangeUserPreferences,
  requestDeleteAddress,
  requestDeleteBankDetails,
  requestDeleteUser,
  requestLogout,
  requestUserPreferences,
  requestUserProfile,
} from '../actions'
import { readCountryCode } from '../country'
import { requestReferralCode } from '../older/actions'
import { resumeSession } from '../session'
import { readUser } from '../storedUser'

jest.mock('#/platform/restart', () => ({ restartApp: jest.fn() }))

const SELLER = '0500000001'
const ADDRESS = { street: 'Wadi Street 1', district: 'Al Malqa', city: 'Riyadh', postal_code: '12345' }

let marketplace: ReturnType<typeof startMarketplace>
let stage: ReturnType<typeof openStage>
let userId: string
let navigation: Navigation

beforeEach(async () => {
  jest.mocked(restartApp).mockClear()
  marketplace = startMarketplace()
  userId = (await signIn(marketplace, SELLER)).id
  stage = openStage('Home', 'ReferAndEarn', 'PhoneNumberScreen')
  navigation = { isFocused: () => true, goBack: jest.fn() } as unknown as Navigation
  stage.dispatch(requestUserProfile())
  await waitFor(() => expect(stage.params().user).toMatchObject({ _id: userId }))
})

const strike = (fault: object) => control(marketplace, 'fault', fault)
const addresses = () => stage.params().address!.responseData!
const current = () => addresses().at(-1)!

test('a profile without an id is that of its user, whose addresses are read', async () => {
  const body = { code: 200, UserData: { name: 'Huda' } }
  await strike({ path: 'user/profile', method: 'GET', status: 200, body })
  const before = stage.params().address
  stage.dispatch(requestUserProfile())
  await waitFor(() => expect(stage.params().user).toMatchObject({ _id: userId, name: 'Huda' }))
  expect(stage.params().address).toEqual(before)
})

describe('an address', () => {
  test('is added, changed and deleted, and the profile follows', async () => {
    for (const { _id } of addresses()) stage.dispatch(requestDeleteAddress(_id, userId))
    await waitFor(() => expect(addresses()).toHaveLength(0))
    stage.dispatch(requestAddAddress(ADDRESS, navigation, userId))
    await waitFor(() => expect(navigation.goBack).toHaveBeenCalledTimes(1))
    await waitFor(() => expect(stage.params().user!.address).toMatchObject({ postal_code: '12345' }))
    expect(addresses()).toHaveLength(1)

    stage.dispatch(
      requestChangeAddress(current(), { ...ADDRESS, postal_code: '54321' }, navigation, 'guestRoute'),
    )
    await waitFor(() => expect(stage.params().user!.address).toMatchObject({ postal_code: '54321' }))
    expect(navigation.goBack).toHaveBeenCalledTimes(1)

    const left = { ...navigation, isFocused: () => false }
    stage.dispatch(requestChangeAddress(current(), ADDRESS, left))
    await waitFor(() => expect(stage.params().user!.address).toMatchObject({ postal_code: '12345' }))
    expect(navigation.goBack).toHaveBeenCalledTimes(1)

    stage.dispatch(requestDeleteAddress(current()._id, userId))
    await waitFor(() => expect(addresses()).toHaveLength(0))
  })

  test('whose answer was lost is saved once', async () => {
    const person = marketplace.state.users.find(({ id }) => id === userId)!
    person.addresses = []
    await strike({ path: 'address', method: 'POST', noReply: 'afterwards', times: 1 })
    stage.dispatch(requestAddAddress(ADDRESS, navigation, userId))
    await waitFor(() => expect(navigation.goBack).toHaveBeenCalledTimes(1))
    expect(screen.queryByText(/couldn't save your address/)).toBeNull()

    stage.dispatch(requestAddAddress(ADDRESS, navigation, userId))
    await waitFor(() => expect(navigation.goBack).toHaveBeenCalledTimes(2))
    expect(person.addresses).toHaveLength(1)
  })

  test('whose deletion had no answer is gone, and the one before it stays', async () => {
    const person = marketplace.state.users.find(({ id }) => id === userId)!
    const [older] = (person.addresses = ['older', 'current'].map((id) => ({ ...person.addresses[0]!, id })))
    await strike({ path: 'address', method: 'DELETE', noReply: 'afterwards', times: 1 })
    for (let tries = 0; tries < 2; tries++) {
      stage.dispatch(requestDeleteAddress('current', userId))
      await waitFor(() => expect(stage.params().deleteAddressLoading).toBe(false))
      expect(current()._id).toBe('older')
    }
    expect(person.addresses).toEqual([older])
    expect(screen.queryByText(/couldn't reach Velmo/)).toBeNull()
  })

  test('without an owner belongs to its user, and a missing list is an empty one', async () => {
    const strikeList = (body: object) =>
      strike({ path: 'address', method: 'GET', status: 200, times: 1, body })
    const before = current()
    await strikeList({ status: 'success', code: 200, responseData: [{ ...before, user_id: undefined }] })
    stage.dispatch(requestUserProfile())
    await waitFor(() => expect(current()).not.toBe(before))
    expect(current()).toEqual(before)

    await strikeList({ status: 'success', code: 200 })
    stage.dispatch(requestUserProfile())
    await waitFor(() => expect(addresses()).toEqual([]))
  })

  test('that is refused leaves the form open and says why', async () => {
    const before = addresses()
    stage.dispatch(requestAddAddress({ ...ADDRESS, street: '' }, navigation, userId))
    await screen.findByText('Enter street, district and city.')
    expect(stage.params().addAddressLoading).toBe(false)
    expect(navigation.goBack).not.toHaveBeenCalled()
    expect(addresses()).toBe(before)
  })
})

test('the bank account, the name and the referral code stand in the profile', async () => {
  stage.dispatch(requestDeleteBankDetails())
  await waitFor(() => expect(stage.params().user!.bankDetail).toBeUndefined())
  const { code: bankBIC, nameEn: bankName } = marketplace.state.banks[0]!
  const account = { accountHolderName: 'Salman', accountId: 'SA0000000000000000000009', bankName, bankBIC }
  stage.dispatch(requestAddBankDetails(account, navigation))
  await waitFor(() => expect(stage.params().user!.bankDetail).toMatchObject({ accountId: account.accountId }))
  expect(navigation.goBack).toHaveBeenCalled()

  stage.dispatch(requestChangeUserData('Salman the Second', jest.fn()))
  await waitFor(() => expect(stage.params().user!.name).toBe('Salman the Second'))

  stage.dispatch(requestReferralCode(navigation, 'Fixed', 35, 0))
  await waitFor(() => expect(stage.route()!.name).toBe('ReferAndEarn'))
  await waitFor(() => expect(stage.params().user!.referralCode).toBeTruthy())
})

test('what the server has taken shows without another read', async () => {
  await strike({ path: 'user/profile', method: 'GET', status: 502 })
  const account = {
    accountHolderName: 'Salman',
    accountId: 'SA0000000000000000000009',
    bankName: '',
    bankBIC: '',
  }
  const { code: bankBIC, nameEn: bankName } = marketplace.state.banks[0]!
  stage.dispatch(requestChangeBankDetails({ ...account, bankName, bankBIC }, navigation))
  await waitFor(() => expect(stage.params().user!.bankDetail).toMatchObject({ accountId: account.accountId }))
  stage.dispatch(requestDeleteBankDetails())
  await waitFor(() => expect(stage.params().user!.bankDetail).toBeUndefined())
})

test.each([
  [{ status: 400, body: { code: 400, message: 'This IBAN belongs to another bank.' } }, 'This IBAN'],
  [{ status: 502 }, "couldn't reach Velmo"],
])('a bank account that meets %j is not taken for saved', async (fault, why) => {
  const before = stage.params().user!.bankDetail
  await strike({ path: 'user/bank-account', ...fault })
  const account = { accountHolderName: 'Salman', accountId: 'SA00', bankName: 'Bank', bankBIC: 'BIC' }
  stage.dispatch(requestChangeBankDetails(account, navigation))
  await screen.findByText(new RegExp(why))
  expect(stage.params()).toMatchObject({ changeBankDetailsLoading: false, user: { bankDetail: before } })
  expect(navigation.goBack).not.toHaveBeenCalled()
})

test('a preference is changed once the server has it, and the last change counts', async () => {
  stage.dispatch(requestUserPreferences())
  await waitFor(() => expect(stage.params().preferences).toBeDefined())
  const changed = { ...stage.params().preferences!, skip_pre_listing: true }
  stage.dispatch(requestChangeUserPreferences(changed))
  await waitFor(() => expect(stage.params().preferences).toEqual(changed))

  await strike({ path: 'user/preferences', status: 400 })
  stage.dispatch(requestUserPreferences())
  await waitFor(() => expect(stage.params().userPreferencesLoading).toBe(false))
  expect(stage.params().preferences).toEqual(changed)

  stage.dispatch(requestChangeUserPreferences({ ...changed, skip_pre_listing: false }))
  await waitFor(() => expect(stage.params().changeUserPreferencesLoading).toBe(false))
  expect(stage.params().preferences).toEqual(changed)

  await control(marketplace, 'clear-faults')
  const last = { ...changed, skip_post_listing: true }
  await strike({ path: 'user/preferences', delay: 100, times: 1 })
  stage.dispatch(requestChangeUserPreferences({ ...changed, skip_post_listing: false }))
  stage.dispatch(requestChangeUserPreferences(last))
  await waitFor(() => expect(stage.params().preferences).toEqual(last))
  await new Promise((resolve) => setTimeout(resolve, 200))
  expect(stage.params().preferences).toEqual(last)
})

describe('nobody stays signed in', () => {
  const signedOut = async () => {
    await waitFor(() => expect(restartApp).toHaveBeenCalledTimes(1))
    expect(await readUser()).toBeNull()
  }

  test.each([{}, { status: 401 }, { noReply: true }])('after a sign-out that meets %j', async (fault) => {
    await strike({ path: 'Authentication/logout', ...fault })
    stage.dispatch(requestLogout())
    await signedOut()
    const resets = serviceCalls.slice(-3).map(({ service, call }) => `${service} ${call}`)
    expect(resets).toEqual(expect.arrayContaining(['engagement logout', 'mixpanel reset']))
  })

  test('while the server takes its time, which it has three seconds of', async () => {
    const token = (await readUser())!.accessToken
    const requests = jest.spyOn(global, 'fetch')
    await strike({ path: 'Authentication/logout', delay: 20_000 })
    stage.dispatch(requestLogout('ae'))
    await waitFor(async () => expect(await readUser()).toBeNull())
    expect(restartApp).not.toHaveBeenCalled()
    await signedOut()
    expect(await readCountryCode()).toBe('ae')
    const { headers } = requests.mock.calls.find(([url]) => String(url).endsWith('logout'))![1]!
    expect(headers).toMatchObject({ token })
    expect(headers).not.toMatchObject({ 'X-Velmo-Country': 'AE' })
  })

  test('after the account is deleted', async () => {
    stage.dispatch(requestDeleteUser({ userId }))
    await signedOut()
    expect(marketplace.state.users.find(({ id }) => id === userId)).toMatchObject({
      nameEn: '',
      addresses: [],
    })
  })

  test.each([
    [
      { status: 400, body: { status: 'fail', message: 'A sale is running.' } },
      "Your account wasn't deleted",
      'A sale is running.',
    ],
    [
      { noReply: 'afterwards' },
      "We don't know whether your account was deleted",
      'No answer came. Sign in again to see whether it is still there.',
    ],
  ])('after a deletion that meets %j, once they have read so', async (fault, ...texts) => {
    const alert = jest.spyOn(Alert, 'alert').mockClear()
    await strike({ path: `user/${userId}`, ...fault })
    stage.dispatch(requestDeleteUser({ userId }))
    await waitFor(() => expect(alert).toHaveBeenCalledWith(...texts, expect.anything(), expect.anything()))
    expect(restartApp).not.toHaveBeenCalled()
    alert.mock.calls[0]![2]![0]!.onPress!()
    await signedOut()
  })
})

test('who signs in again too late to delete their account stays signed in, and may press again', async () => {
  const alert = jest.spyOn(Alert, 'alert').mockClear()
  await control(marketplace, 'session', { mobileNumber: SELLER })
  stage.dispatch(requestDeleteUser({ userId }))
  await waitFor(async () => expect(await readUser()).toMatchObject({ accessToken: '' }))
  const now = Date.now()
  const clock = jest.spyOn(Date, 'now').mockImplementation(() => now + 11 * 60_000)
  resumeSession((await signIn(marketplace, SELLER)).id)
  await waitFor(() => expect(alert).toHaveBeenCalled())
  clock.mockRestore()
  const [title, reason, buttons] = alert.mock.calls[0]!
  expect([title, reason]).toEqual([
    "Your account wasn't deleted",
    expect.stringMatching(/^You pressed that more than ten minutes ago/),
  ])
  buttons![0]!.onPress!()
  await new Promise((resolve) => setTimeout(resolve, 100))
  expect(restartApp).not.toHaveBeenCalled()
  expect(await readUser()).toMatchObject({ _id: userId, accessToken: expect.stringMatching(/./) })
})
