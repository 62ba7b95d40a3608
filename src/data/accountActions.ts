/*
 * Builds the actions for signing in, the profile, addresses, the bank account and the user's own
 * listings and bids. Each flow call ties one name to request, success and fail builders, and the
 * exported functions fix the payload of each step. A request carries the input and, where needed,
 * the navigation or callbacks for what follows, while success and fail carry results and flags.
 * Nothing here calls the server or changes state: an action has an effect only once it is
 * dispatched.
 */
import type { Navigation, ReturnRoute } from '#/navigation/params'

import { flow } from './flow'
import type { ApiEnvelopeV1 } from './http'
import type { ListingPages } from './params'
import type { Addresses } from './profile'
import type { Address, BankDetail, Id, Preferences, Profile, UserPreferences } from './records'
import { types } from './types'

// Sign-in and tokens

const mobileOTP = flow('MOBILE_OTP')
export const requestMobileOTP = (
  mobileNumber: string,
  navigation: Navigation,
  routeName: ReturnRoute,
  shouldRemember = false,
) => mobileOTP.request({ mobileNumber, navigation, routeName, shouldRemember })
/**
 * Both outcomes lower the `maxAllowedOtp` flag that maxAllowedOTP raises, so an earlier limit does
 * not outlast a later attempt.
 */
export const successMobileOTP = () => mobileOTP.success({ isSuccess: true, maxAllowedOtp: false })
export const failMobileOTP = () => mobileOTP.fail({ maxAllowedOtp: false })

/**
 * The request goes out as RESEND_MOBILE_OTP, not under the name given here, so listeners must use
 * that type.
 */
const resendOTP = flow('RESEND_OTP')
export const resendMobileOTP = (mobileNumber: string) => resendOTP.request({ mobileNumber })
/**
 * The time is taken when the action is built, so two calls give different payloads and the call
 * belongs right at the success.
 */
export const successResedOTP = () => resendOTP.success({ codeResentAt: Date.now() })
export const failResendOTP = () => resendOTP.fail()

/**
 * Made without flow, so it has to carry the loading flags itself. It lowers both, because the
 * limit ends the wait for a first code as well as for a resent one.
 */
export const maxAllowedOTP = () => ({
  type: types.MAX_ALLOWED_OTP,
  payload: { maxAllowedOtp: true, mobileOTPLoading: false, resendOTPLoading: false },
})

const verifyOTP = flow('VERIFY_OTP')
/**
 * The order differs from requestMobileOTP: here the route and the code come before `navigation`.
 */
export const requestVerifyOTP = (
  mobileNumber: string,
  routeName: ReturnRoute,
  otp: string,
  navigation: Navigation,
  shouldRemember = false,
) => verifyOTP.request({ mobileNumber, routeName, otp, navigation, shouldRemember })
/**
 * The outcome of the code decides `isLoggedIn`: success sets it and failure clears it, whatever it
 * was before.
 */
export const successVerifyOTP = () => verifyOTP.success({ isLoggedIn: true })
export const failVerifyOTP = () => verifyOTP.fail({ isLoggedIn: false })

const completeRegistration = flow('COMPLETE_REGISTRATION')
/**
 * The payload holds functions and the navigation object, which cannot be serialized, so this
 * action cannot be stored and replayed later.
 */
export const requestCompleteRegistration = (
  name: string,
  email: string | undefined,
  navigation: Navigation,
  routeName?: ReturnRoute,
  postSuccess?: () => void,
  /** Gets the reason of a refusal. Without it a message tells the user. */
  postFail?: (reason?: string) => void,
) => completeRegistration.request({ name, email, navigation, routeName, postSuccess, postFail })
export const successCompleteRegistration = () => completeRegistration.success()
export const failCompleteRegistration = () => completeRegistration.fail()

// Profile, preferences, addresses and bank account

const userProfile = flow('USER_PROFILE')
export const requestUserProfile = () => userProfile.request()
/**
 * The reply wraps the profile in `UserData`; it is unwrapped here so that the payload has it as
 * `user`.
 */
export const successUserProfile = (reply: { UserData: Profile }) =>
  userProfile.success({ user: reply.UserData })
export const failUserProfile = () => userProfile.fail()

const userPreferences = flow('USER_PREFERENCES')
export const requestUserPreferences = () => userPreferences.request()
export const successUserPreferences = ({ preferences }: UserPreferences) =>
  userPreferences.success({ preferences })
export const failUserPreferences = () => userPreferences.fail()

const changeUserPreferences = flow('CHANGE_USER_PREFERENCES')
export const requestChangeUserPreferences = (preferences: Preferences) =>
  changeUserPreferences.request({ preferences })
/**
 * Takes the preferences from the reply, not from the request, and uses the same payload key as
 * successUserPreferences.
 */
export const successChangeUserPreferences = ({ preferences }: UserPreferences) =>
  changeUserPreferences.success({ preferences })
export const failChangeUserPreferences = () => changeUserPreferences.fail()

const changeUserData = flow('CHANGE_USER_DATA')
export const requestChangeUserData = (name: string, postSuccess: () => void) =>
  changeUserData.request({ name, postSuccess })
/**
 * The payload has no name in it, so the new name must reach the state by another action, such as
 * successUserProfile.
 */
export const successChangeUserData = () => changeUserData.success()
export const failChangeUserData = () => changeUserData.fail()

/**
 * Only the fields of the address itself; the ids travel beside it, as `userId` when adding and as
 * `addressIds` when changing.
 */
export type AddressBody = Pick<Address, 'street' | 'district' | 'city' | 'postal_code'>

const getAddress = flow('GET_ADDRESS')
/**
 * Getting, adding, changing and deleting all succeed with an `Addresses` value under `address`, so
 * one way of storing it fits the four.
 */
export const successGetAddress = (address: Addresses) => getAddress.success({ address })
export const failGetAddress = () => getAddress.fail()

const addAddress = flow('ADD_ADDRESS')
export const requestAddAddress = (
  address: AddressBody,
  navigation: Navigation,
  userId: Id,
  routeName?: ReturnRoute,
  postSuccess?: () => void,
  postFail?: () => void,
) => addAddress.request({ address, navigation, userId, routeName, postSuccess, postFail })
export const successAddAddress = (address: Addresses) => addAddress.success({ address })
export const failAddAddress = () => addAddress.fail()

const changeAddress = flow('CHANGE_ADDRESS')
export const requestChangeAddress = (
  addressIds: Pick<Address, '_id' | 'user_id'>,
  address: AddressBody,
  navigation: Navigation,
  routeName?: ReturnRoute,
  postSuccess?: () => void,
  postFail?: () => void,
) => changeAddress.request({ addressIds, address, navigation, routeName, postSuccess, postFail })
export const successChangeAddress = (address: Addresses) => changeAddress.success({ address })
export const failChangeAddress = () => changeAddress.fail()

const deleteAddress = flow('DELETE_ADDRESS')
export const requestDeleteAddress = (addressId: Id, userId: Id) =>
  deleteAddress.request({ addressId, userId })
export const successDeleteAddress = (address: Addresses) => deleteAddress.success({ address })
export const failDeleteAddress = () => deleteAddress.fail()

/**
 * Leaves out `isNonSaudiBank`, so callers of the add and change requests do not supply it.
 */
export type BankBody = Omit<BankDetail, 'isNonSaudiBank'>

const addBankDetails = flow('ADD_BANK_DETAILS')
export const requestAddBankDetails = (bankDetails: BankBody, navigation: Navigation) =>
  addBankDetails.request({ bankDetails, navigation })
/**
 * `bankDetails` changes its meaning along the flow: the request holds the account that was
 * entered, while success holds the server's envelope.
 */
export const successAddBankDetails = (bankDetails: ApiEnvelopeV1) => addBankDetails.success({ bankDetails })
export const failAddBankDetails = () => addBankDetails.fail()

const changeBankDetails = flow('CHANGE_BANK_DETAILS')
export const requestChangeBankDetails = (bankDetails: BankBody, navigation: Navigation) =>
  changeBankDetails.request({ bankDetails, navigation })
export const successChangeBankDetails = (bankDetails: ApiEnvelopeV1) =>
  changeBankDetails.success({ bankDetails })
export const failChangeBankDetails = () => changeBankDetails.fail()

const deleteBankDetails = flow('DELETE_BANK_DETAILS')
/**
 * Takes no id, unlike requestDeleteAddress, so the payload does not say whose account is meant.
 */
export const requestDeleteBankDetails = () => deleteBankDetails.request()
export const successDeleteBankDetails = () => deleteBankDetails.success()
export const failDeleteBankDetails = () => deleteBankDetails.fail()

const logout = flow('LOGOUT')
/** `country` is where the app starts afterwards, if it is another one. */
export const requestLogout = (country?: string) => logout.request({ country })
export const successLogout = () => logout.success({ isLoggedIn: false })
/**
 * A failed logout leaves the user signed in, so the flag is set to true again; failDeleteUser does
 * the same.
 */
export const failLogout = () => logout.fail({ isLoggedIn: true })

const deleteUser = flow('DELETE_USER')
export const requestDeleteUser = ({ userId }: { userId: Id }) => deleteUser.request({ userId })
export const successDeleteUser = () => deleteUser.success({ isLoggedIn: false })
export const failDeleteUser = () => deleteUser.fail({ isLoggedIn: true })

// The user's listings, bids and orders

export type Page = { page?: number; size?: number }
export type PageReply = { responseData: ListingPages }

/**
 * `||` replaces zero as well as a missing value: { page: 0, size: 0 } gives page 1 and size 10,
 * and { page: 3 } gives page 3 and size 10. Negative numbers pass unchanged.
 */
export const paged = (wanted?: Page) => ({ page: wanted?.page || 1, size: wanted?.size || 10 })

/**
 * Keeps just these two fields, so anything else in `responseData` does not reach the payload.
 */
export const pageOf = ({ responseData: { pagination, productList } }: PageReply) => ({
  pagination,
  productList,
})

const mySellProducts = flow('MY_SELL_PRODUCTS')
export const requestMySellProducts = (wanted?: Page) => mySellProducts.request(paged(wanted))
/**
 * The payload holds the page of this reply alone; joining it to pages already held is left to
 * successMySellProductsNext.
 */
export const successMySellProducts = (reply: PageReply) =>
  mySellProducts.success({ mySellProducts: pageOf(reply) })
export const failMySellProducts = () => mySellProducts.fail()

const bidAcceptance = flow('ACCEPT_BID')
/**
 * `isAcceptedBid` starts at false so that the true of an earlier bid does not count for this one.
 * Only successAcceptBid sets it.
 */
export const requestAcceptBid = (productId: Id, bidId: Id, navigation: Navigation) =>
  bidAcceptance.request({ productId, bidId, navigation, isAcceptedBid: false })
export const successAcceptBid = (status: ApiEnvelopeV1) =>
  bidAcceptance.success({ status, isAcceptedBid: true })
export const failAcceptBid = () => bidAcceptance.fail({ isAcceptedBid: false })

const rejectBid = flow('REJECT_BID')
/**
 * Rejecting has no flag of its own and takes no navigation; its success carries just the server's
 * envelope as `status`.
 */
export const requestRejectBid = (productId: Id, bidId: Id) => rejectBid.request({ productId, bidId })
export const successRejectBid = (status: ApiEnvelopeV1) => rejectBid.success({ status })
export const failRejectBid = () => rejectBid.fail()
