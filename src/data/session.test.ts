import { waitFor } from '@testing-library/react-native'

import { loadTexts } from '#/i18n/translate'
import { restartApp } from '#/platform/restart'

import { type ApiEnvelopeV1, getAPI, putAPI } from './http'
import { endSession, onSessionRenewed, resumeSession } from './session'
import { readUser } from './storedUser'
import { V1, V2 } from './url'
import { control, holdAnswers, startMarketplace } from '../../test/marketplace'
import { signIn } from '../../test/signIn'

jest.mock('#/platform/restart')

const SELLER = '0500000001'
let marketplace: ReturnType<typeof startMarketplace>
let calls: string[]

const readProfile = () => getAPI<ApiEnvelopeV1>(`${V1}user/profile`)
const callsTo = (path: string) => calls.filter((url) => url.endsWith(path))
const renewals = () => callsTo('authz/refresh')
const profileCalls = () => callsTo('user/profile')

beforeEach(async () => {
  jest.useFakeTimers({ advanceTimers: true })
  marketplace = startMarketplace()
  await signIn(marketplace, SELLER)
  calls = []
  const answer = global.fetch
  global.fetch = (input, init) => {
    calls.push(String(input))
    return answer(input, init)
  }
  jest.mocked(restartApp).mockReset()
})

afterEach(() => jest.runOnlyPendingTimers())

test('calls whose token has ended share one renewal and are repeated, writes too', async () => {
  const before = (await readUser())!
  await control(marketplace, 'session', { mobileNumber: SELLER, token: true })
  const replies = await Promise.all([
    readProfile(),
    readProfile(),
    putAPI<ApiEnvelopeV1>(`${V1}user/profile`, { name: 'Huda' }),
  ])
  expect(replies).toMatchObject([{ code: 200 }, { code: 200 }, { code: 200 }])
  expect(renewals()).toHaveLength(1)
  const after = (await readUser())!
  expect(after).toMatchObject({ _id: before._id, lastTokenRefreshDate: expect.any(String) })
  expect(after.refreshToken).not.toBe(before.refreshToken)
})

test.each([
  { status: 401, body: { status: 'error', message: 'Expired' } },
  { status: 401, body: '' },
  { status: 200, body: { message: 'Expired' } },
])('a session refused by %j leaves no token, and its calls wait for the next sign-in', async (refusal) => {
  const { _id } = (await readUser())!
  await control(marketplace, 'session', { mobileNumber: SELLER })
  await control(marketplace, 'fault', { path: 'authz/refresh', times: 1, ...refusal })
  const changing = putAPI<ApiEnvelopeV1>(`${V1}user/profile`, { name: 'Huda' })
  await waitFor(async () =>
    expect(await readUser()).toMatchObject({ _id, accessToken: '', refreshToken: '' }),
  )
  const reading = readProfile()
  await waitFor(() => expect(profileCalls()).toHaveLength(2))

  resumeSession((await signIn(marketplace, SELLER)).id)
  expect(await Promise.all([changing, reading])).toMatchObject([{ code: 200 }, { code: 200 }])
  expect(renewals()).toHaveLength(1)
  expect(restartApp).not.toHaveBeenCalled()
})

test('what has waited longer than ten minutes is refused, reads too, which something may follow', async () => {
  loadTexts('en')
  await control(marketplace, 'session', { mobileNumber: SELLER })
  const calls = [readProfile(), putAPI<ApiEnvelopeV1>(`${V1}user/profile`, { name: 'Huda' })]
  await waitFor(() => expect(profileCalls()).toHaveLength(2))
  await waitFor(async () => expect(await readUser()).toMatchObject({ accessToken: '' }))
  const now = Date.now()
  jest.spyOn(Date, 'now').mockImplementation(() => now + 11 * 60_000)
  resumeSession((await signIn(marketplace, SELLER)).id)
  const refusal = { code: 401, message: expect.stringMatching(/^You pressed that more than ten minutes ago/) }
  expect(await Promise.all(calls)).toMatchObject([refusal, refusal])
  expect(profileCalls()).toHaveLength(2)
  jest.restoreAllMocks()
})

test('a background call renews a token, and is refused when the session has ended', async () => {
  const ask = () => getAPI<ApiEnvelopeV1>(`${V1}user/profile`, undefined, { opensSignIn: false })
  await control(marketplace, 'session', { mobileNumber: SELLER, token: true })
  expect(await ask()).toMatchObject({ code: 200 })
  jest.advanceTimersByTime(10_000) // until the new token can end
  await control(marketplace, 'session', { mobileNumber: SELLER })
  expect(await ask()).toMatchObject({ code: 401 })
})

test('a service that refuses a new token is asked again, and left alone once it refuses the next one too', async () => {
  await control(marketplace, 'fault', { path: 'user/profile', status: 401 })
  const readTwice = async () => void ((await readProfile()) && (await readProfile()))
  const stopListening = onSessionRenewed(() => renewals().length < 9 && readTwice())
  for (let i = 0; i < 3; i++) expect(await readProfile()).toMatchObject({ code: 401 })
  let asked = profileCalls().length
  await jest.advanceTimersByTimeAsync(1000)
  await waitFor(() => expect(profileCalls()).toHaveLength(asked + 2))
  expect(renewals()).toHaveLength(1)
  await jest.advanceTimersByTimeAsync(9000)
  await waitFor(() => expect(renewals()).toHaveLength(2))

  await jest.advanceTimersByTimeAsync(100)
  asked = profileCalls().length
  await jest.advanceTimersByTimeAsync(60_000)
  expect(profileCalls()).toHaveLength(asked)
  expect(await readProfile()).toMatchObject({ code: 401 })
  expect(renewals()).toHaveLength(3)
  stopListening()
})

test('what is open to guests is read without waiting for a slow renewal, and again after it', async () => {
  const { _id } = (await readUser())!
  const renewed = jest.fn()
  const stopListening = onSessionRenewed(renewed)
  await control(marketplace, 'session', { mobileNumber: SELLER, token: true })
  const renew = holdAnswers('authz/refresh')
  const reading = readProfile()
  await waitFor(() => expect(renewals()).toHaveLength(1))

  for (const path of ['category', 'setting', 'category'])
    expect(await getAPI(`${V2}${path}`)).toMatchObject({ status: 'success' })
  expect(renewed).not.toHaveBeenCalled()
  renew()
  expect(await reading).toMatchObject({ code: 200 })
  expect(renewed).toHaveBeenCalledWith(_id)
  expect(renewals()).toHaveLength(1)
  stopListening()
})

test.each([
  { noReply: true },
  { status: 502 },
  { status: 429 },
  { status: 502, body: { status: 'fail', code: 400, message: 'Bad gateway' } },
  { status: 400, body: { status: 'fail', code: 400, message: 'Too many', violations: [{ code: 429 }] } },
])(
  'a renewal that meets %j signs nobody out, nor asks for it, and the next call tries again',
  async (fault) => {
    await control(marketplace, 'session', { mobileNumber: SELLER, token: true })
    await control(marketplace, 'fault', { path: 'authz/refresh', times: 1, ...fault })
    await expect(readProfile()).rejects.toMatchObject({ reason: undefined })
    expect(await readUser()).toMatchObject({ accessToken: expect.stringMatching(/./) })
    expect(await readProfile()).toMatchObject({ code: 200 })
  },
)

test('who has signed out or changed meanwhile keeps that, and no call is repeated as somebody else', async () => {
  await control(marketplace, 'session', { mobileNumber: SELLER, token: true })
  const renew = holdAnswers('authz/refresh')
  const reading = readProfile()
  await waitFor(() => expect(renewals()).toHaveLength(1))
  await endSession()
  renew()
  expect(await reading).toMatchObject({ code: 401 })
  expect(await readUser()).toBeNull()

  await control(marketplace, 'fault', { path: 'user/profile', status: 401 })
  const answer = holdAnswers('user/profile')
  await signIn(marketplace, SELLER)
  const late = putAPI<ApiEnvelopeV1>(`${V1}user/profile`, { name: 'Huda' })
  await waitFor(() => expect(profileCalls()).toHaveLength(2))
  await signIn(marketplace, '0500000011')
  answer()
  expect(await late).toMatchObject({ code: 401 })
  expect(profileCalls()).toHaveLength(2)
})
