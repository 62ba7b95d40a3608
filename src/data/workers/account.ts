import { showError } from '#/design/showError'
import { translate } from '#/i18n/translate'
import type { Navigation, ReturnRoute } from '#/navigation/params'
import { showAlert } from '#/platform/alert'
import { mixpanel } from '#/platform/analytics'
import { crash } from '#/platform/crash'

import {
  type AddressBody,
  type BankBody,
  failAddAddress,
  failAddBankDetails,
  failChangeAddress,
  failChangeBankDetails,
  failChangeUserData,
  failChangeUserPreferences,
  failDeleteAddress,
  failDeleteBankDetails,
  failDeleteUser,
  failGetAddress,
  failLogout,
  failUserPreferences,
  failUserProfile,
  requestUserProfile,
  successAddAddress,
  successAddBankDetails,
  successChangeAddress,
  successChangeBankDetails,
  successChangeUserData,
  successChangeUserPreferences,
  successDeleteAddress,
  successDeleteBankDetails,
  successDeleteUser,
  successGetAddress,
  successLogout,
  successUserPreferences,
  successUserProfile,
} from '../actions'
import { saveCountryCode } from '../country'
import { completePreferences } from '../defaults'
import {
  answerOf,
  type ApiEnvelopeV1,
  type ApiEnvelopeV2,
  type ApiError,
  codeOf,
  deleteAPI,
  getAPI,
  postAPI,
  putAPI,
  repeated,
  resultOf,
  UNAUTHORISED,
} from '../http'
import { introduceToChat } from '../introductions'
import { readPreferences } from '../preferences'
import { type Addresses, addressesOf, completeAddresses, readAddresses, readProfile } from '../profile'
import type { Address, Id, Profile, UserPreferences } from '../records'
import { recover } from '../recover'
import { endSession } from '../session'
import { readUser, removeUser } from '../storedUser'
import { types } from '../types'
import { V1, V2 } from '../url'
import { withTimeout } from '../withTimeout'
import { change, type PayloadOf, request, type WorkerApi } from './family'

const addressOf = (userId: Id, addressId: Id) => `${addressesOf(userId)}/${encodeURIComponent(addressId)}`

/** The checkout saves from a form that stays. A form that the user has left meanwhile needs no closing. */
function closeForm({ navigation, routeName }: { navigation: Navigation; routeName?: ReturnRoute }) {
  if (routeName !== 'guestRoute' && navigation.isFocused()) navigation.goBack()
}

type AddressPayload = PayloadOf<'REQUEST_ADD_ADDRESS' | 'REQUEST_CHANGE_ADDRESS'>

/** What follows when an address was sent. The form of an order stays open, and learns how it went. */
const addressAnswers = {
  then(payload: AddressPayload) {
    closeForm(payload)
    payload.postSuccess?.()
  },
  refused({ message }: { message: string }, { postFail }: AddressPayload) {
    showError(message)
    postFail?.()
  },
  failed(_: unknown, { postFail }: AddressPayload, api: WorkerApi) {
    showError(translate('addressNotSaved'))
    api.dispatch(requestUserProfile())
    postFail?.()
  },
}

/** Replaces the address `addressId`, or adds the first one. An answer without the list counts as lost. */
function saveAddress(address: AddressBody, userId: Id, addressId?: Id) {
  const saved = addressId
    ? putAPI<Addresses>(addressOf(userId, addressId), address)
    : postAPI<Addresses>(addressesOf(userId), address)
  const answer = answerOf(saved, hasList).then((reply) => completeAddresses(userId, reply))
  return recover(answer, async () => {
    const held = await readAddresses(userId)
    const current: Partial<Address> = held.responseData.at(-1) ?? {}
    return Object.entries(address).every(([key, text]) => current[key as keyof Address] === text) && held
  })
}

const hasList = ({ responseData }: Addresses) => responseData

/** The answer can get lost, and then the user's next address would stand where "Delete" is pressed again. */
const deleteAddress = (userId: Id, addressId: Id) =>
  recover(
    resultOf(
      deleteAPI<Addresses>(addressOf(userId, addressId)),
      (reply) => hasList(reply) && completeAddresses(userId, reply),
    ),
    async () => {
      const held = await readAddresses(userId)
      return held.responseData.every(({ _id }) => _id !== addressId) && held
    },
  )

/** A user has one address. A try whose answer was lost may have saved it, so the server's list decides. */
async function saveFirstAddress({ userId, address }: PayloadOf<'REQUEST_ADD_ADDRESS'>) {
  const { responseData } = await readAddresses(userId)
  return saveAddress(address, userId, responseData.at(-1)?._id)
}

const bankAccount = {
  call: ({ bankDetails }: { bankDetails: BankBody }) =>
    postAPI<ApiEnvelopeV1>(`${V1}user/bank-account`, bankDetails),
  then: closeForm,
}

const bankDetailOf = (body: BankBody) => ({ ...body, isNonSaudiBank: body.accountId.startsWith('AE') })

/** Lays over the profile what the server has taken, and reads it anew. That read may fail. */
const changedProfile = (changes: Partial<Profile>, api: WorkerApi) => {
  const { user } = api.getState().params
  return [...(user ? [successUserProfile({ UserData: { ...user, ...changes } })] : []), requestUserProfile()]
}

/** Without an answer nobody knows whether the change was made: the profile tells. */
const readAgain = {
  failed({ reason }: ApiError, _payload: unknown, api: WorkerApi) {
    showError(reason)
    api.dispatch(requestUserProfile())
  },
}

async function readProfileAndAddress() {
  const profile = await readProfile()
  const { _id, name, mobileNumber } = profile
  mixpanel.identify(_id)
  introduceToChat(profile)
  mixpanel.getPeople().set('$name', name)
  mixpanel.getPeople().set('$phone', mobileNumber)

  // A bank account, for example, is known without the addresses.
  const address = await repeated(() => readAddresses(_id)).catch((error) => {
    crash.recordError(error)
    return null
  })
  return { profile, address }
}

/** How long somebody who logs out waits for the server at most, in milliseconds. */
const FAREWELL = 3000

/** The request has its token already, so that nobody is still signed in while the server takes its time. */
async function tellServer() {
  const user = await readUser()
  const token = user?.accessToken || user?.token || ''
  const told = getAPI(`${V2}Authentication/logout`, { token }).catch(() => {})
  await removeUser()
  await withTimeout(told, undefined, FAREWELL)
  return {}
}

/** The restart would take a passing message with it. */
const showOutcome = (title: string, message: string) =>
  new Promise<void>((resolve) => {
    showAlert(title, message, [{ text: translate('ok'), onPress: resolve }])
  })

export const accountWorkers = [
  request(types.REQUEST_USER_PROFILE, {
    latest: true,
    call: readProfileAndAddress,
    test: ({ profile }) => profile,
    success: ({ profile, address }) => [
      address ? successGetAddress(address) : failGetAddress(),
      successUserProfile({ UserData: profile }),
    ],
    fail: () => [failUserProfile(), failGetAddress()],
  }),
  request(types.REQUEST_USER_PREFERENCES, {
    call: () => readPreferences(),
    test: ({ preferences }) => preferences,
    success: successUserPreferences,
    fail: failUserPreferences,
  }),
  request(types.REQUEST_CHANGE_USER_PREFERENCES, {
    latest: true, // the reply to an earlier change lacks the later one
    call: ({ preferences }) => putAPI<ApiEnvelopeV2<UserPreferences>>(`${V2}user/preferences`, preferences),
    test: ({ responseData }) => responseData,
    success: ({ responseData }) => successChangeUserPreferences(completePreferences(responseData)),
    fail: failChangeUserPreferences,
  }),
  change(types.REQUEST_CHANGE_USER_DATA, {
    ...readAgain,
    call: ({ name }) => putAPI<ApiEnvelopeV1>(`${V1}user/profile`, { name }),
    success: (_reply, { name }, api) => [successChangeUserData(), ...changedProfile({ name }, api)],
    then: ({ postSuccess }) => postSuccess(),
    fail: failChangeUserData,
  }),

  change(types.REQUEST_ADD_ADDRESS, {
    call: saveFirstAddress,
    success: (reply) => [successAddAddress(reply), requestUserProfile()],
    fail: failAddAddress,
    ...addressAnswers,
  }),
  change(types.REQUEST_CHANGE_ADDRESS, {
    call: ({ addressIds, address }) => saveAddress(address, addressIds.user_id, addressIds._id),
    success: (reply) => [successChangeAddress(reply), requestUserProfile()],
    fail: failChangeAddress,
    ...addressAnswers,
  }),
  change(types.REQUEST_DELETE_ADDRESS, {
    ...readAgain,
    call: ({ userId, addressId }) => deleteAddress(userId, addressId),
    success: (reply) => [successDeleteAddress(reply), requestUserProfile()],
    fail: failDeleteAddress,
  }),

  change(types.REQUEST_ADD_BANK_DETAILS, {
    ...readAgain,
    ...bankAccount,
    success: (reply, { bankDetails }, api) => [
      successAddBankDetails(reply),
      ...changedProfile({ bankDetail: bankDetailOf(bankDetails) }, api),
    ],
    fail: failAddBankDetails,
  }),
  change(types.REQUEST_CHANGE_BANK_DETAILS, {
    ...readAgain,
    ...bankAccount,
    success: (reply, { bankDetails }, api) => [
      successChangeBankDetails(reply),
      ...changedProfile({ bankDetail: bankDetailOf(bankDetails) }, api),
    ],
    fail: failChangeBankDetails,
  }),
  change(types.REQUEST_DELETE_BANK_DETAILS, {
    ...readAgain,
    call: () => deleteAPI<ApiEnvelopeV1>(`${V1}user/bank-account`),
    success: (_reply, _payload, api) => [
      successDeleteBankDetails(),
      ...changedProfile({ bankDetail: undefined }, api),
    ],
    fail: failDeleteBankDetails,
  }),

  // Whatever the server answers, nobody stays signed in on this device.
  request(types.REQUEST_LOGOUT, {
    call: tellServer,
    success: successLogout,
    async then({ country }) {
      if (country) await saveCountryCode(country)
      await endSession()
    },
    fail: failLogout,
  }),
  request(types.REQUEST_DELETE_USER, {
    call: ({ userId }) => deleteAPI<ApiEnvelopeV2>(`${V2}user/${encodeURIComponent(userId)}`),
    success: successDeleteUser,
    then: endSession,
    fail: failDeleteUser,
    async refused(refusal) {
      await showOutcome(translate('accountNotDeleted'), refusal.message)
      // Who took too long to sign in again is signed in now, and may press again.
      if (codeOf(refusal) !== UNAUTHORISED) await endSession()
    },
    failed: () => showOutcome(translate('deletionUnknown'), translate('signInToSee')).then(endSession),
  }),
]
