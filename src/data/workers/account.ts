import { showError } from '#/design/showError'
import { translate } from '#/i18n/translate'
import { navigate } from '#/navigation/navigate'
import type { Navigation, ReturnRoute } from '#/navigation/params'
import { showAlert } from '#/platform/alert'
import { mixpanel } from '#/platform/analytics'
import { setUserLogout } from '#/platform/engagement'
import { resetUserData } from '#/platform/supportChat'

import {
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
  failReferralCode,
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
import { introduceToChat } from '../chatUser'
import { deleteAPI, getAPI, postAPI, putAPI, resultOf, type ApiEnvelopeV1, type ApiEnvelopeV2 } from '../http'
import type { Address, BankDetail, Id, Profile, UserPreferences } from '../records'
import { endSession } from '../session'
import { types } from '../types'
import { V1, V2 } from '../url'
import { change, type PayloadOf, request } from './family'

type Addresses = ApiEnvelopeV2<Address[]>

const addressesOf = (userId: Id) => `${V2}user/${encodeURIComponent(userId)}/address`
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
  failed(_: unknown, { postFail }: AddressPayload) {
    showError(translate('addressNotSaved'))
    postFail?.()
  },
}

const saveBankAccount = ({ bankDetails }: { bankDetails: Partial<BankDetail> }) =>
  postAPI<ApiEnvelopeV1>(`${V1}user/bank-account`, bankDetails)

async function readProfile() {
  const profile = await resultOf(
    getAPI<ApiEnvelopeV1<{ UserData: Profile }>>(`${V1}user/profile`),
    ({ UserData }) => UserData,
  )
  const { _id, name, mobileNumber } = profile
  mixpanel.identify(_id)
  introduceToChat(profile)
  mixpanel.getPeople().set('$name', name)
  mixpanel.getPeople().set('$phone', mobileNumber)

  const addresses = getAPI<Addresses>(addressesOf(_id))
  return { profile, address: await resultOf(addresses, (reply) => reply.responseData && reply) }
}

async function leave() {
  resetUserData()
  await endSession()
}

/** The restart would take a passing message with it. */
const showNotDeleted = (why: string) =>
  new Promise<void>((resolve) => {
    showAlert(translate('accountNotDeleted'), why, [{ text: translate('ok'), onPress: resolve }])
  })

export const accountWorkers = [
  request(types.REQUEST_USER_PROFILE, {
    latest: true,
    call: readProfile,
    test: ({ profile }) => profile,
    success: ({ profile, address }) => [
      successGetAddress(address),
      successUserProfile({ UserData: profile }),
    ],
    fail: () => [failUserProfile(), failGetAddress()],
  }),
  request(types.REQUEST_USER_PREFERENCES, {
    call: () => getAPI<ApiEnvelopeV2<UserPreferences>>(`${V2}user/preferences`),
    test: ({ responseData }) => responseData,
    success: successUserPreferences,
    fail: failUserPreferences,
  }),
  request(types.REQUEST_CHANGE_USER_PREFERENCES, {
    latest: true, // the reply to an earlier change lacks the later one
    call: ({ preferences }) => putAPI<ApiEnvelopeV2<UserPreferences>>(`${V2}user/preferences`, preferences),
    test: ({ responseData }) => responseData,
    success: successChangeUserPreferences,
    fail: failChangeUserPreferences,
  }),
  change(types.REQUEST_CHANGE_USER_DATA, {
    call: ({ name }) => putAPI<ApiEnvelopeV1>(`${V1}user/profile`, { name }),
    success: () => [successChangeUserData(), requestUserProfile()],
    fail: failChangeUserData,
  }),

  change(types.REQUEST_ADD_ADDRESS, {
    call: ({ userId, address }) => postAPI<Addresses>(addressesOf(userId), address),
    success: (reply) => [successAddAddress(reply), requestUserProfile()],
    fail: failAddAddress,
    ...addressAnswers,
  }),
  change(types.REQUEST_CHANGE_ADDRESS, {
    call: ({ addressIds, address }) =>
      putAPI<Addresses>(addressOf(addressIds.user_id, addressIds._id), address),
    success: (reply) => [successChangeAddress(reply), requestUserProfile()],
    fail: failChangeAddress,
    ...addressAnswers,
  }),
  change(types.REQUEST_DELETE_ADDRESS, {
    call: ({ userId, addressId }) => deleteAPI<Addresses>(addressOf(userId, addressId)),
    success: (reply) => [successDeleteAddress(reply), requestUserProfile()],
    fail: failDeleteAddress,
  }),

  change(types.REQUEST_ADD_BANK_DETAILS, {
    call: saveBankAccount,
    success: (reply) => [successAddBankDetails(reply), requestUserProfile()],
    then: closeForm,
    fail: failAddBankDetails,
  }),
  change(types.REQUEST_CHANGE_BANK_DETAILS, {
    call: saveBankAccount,
    success: (reply) => [successChangeBankDetails(reply), requestUserProfile()],
    then: closeForm,
    fail: failChangeBankDetails,
  }),
  change(types.REQUEST_DELETE_BANK_DETAILS, {
    call: () => deleteAPI<ApiEnvelopeV1>(`${V1}user/bank-account`),
    success: () => [successDeleteBankDetails(), requestUserProfile()],
    fail: failDeleteBankDetails,
  }),

  change(types.REQUEST_REFERRAL_CODE, {
    call: ({ promoType, discount, percentage }) =>
      postAPI<ApiEnvelopeV1>(`${V1}promo/referral-code`, { promoType, discount, percentage }),
    success: requestUserProfile,
    then: () => navigate('ReferAndEarn'),
    fail: failReferralCode,
    failed: () => showAlert('Cannot load referral code.'),
  }),

  // Whatever the server answers, nobody stays signed in on this device.
  request(types.REQUEST_LOGOUT, {
    call: () => getAPI<ApiEnvelopeV2>(`${V2}Authentication/logout`),
    success: successLogout,
    then() {
      setUserLogout()
      return leave()
    },
    fail: failLogout,
    refused: leave,
    failed: leave,
  }),
  request(types.REQUEST_DELETE_USER, {
    call: ({ userId }) => deleteAPI<ApiEnvelopeV2>(`${V2}user/${encodeURIComponent(userId)}`),
    success: successDeleteUser,
    then: leave,
    fail: failDeleteUser,
    refused: ({ message }) => showNotDeleted(message).then(leave),
    failed: () => showNotDeleted(translate('noAnswer')).then(leave),
  }),
]
