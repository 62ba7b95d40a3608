import type { Navigation, ReturnRoute } from '#/navigation/params'

import { flow } from './flow'
import type { ApiEnvelopeV1, ApiEnvelopeV2 } from './http'
import type { ListingPages, Params } from './params'
import type { Address, BankDetail, Id, Listing, Order, Preferences, Profile } from './records'
import { types } from './types'

// Sign-in and tokens

const mobileOTP = flow('MOBILE_OTP')
export const requestMobileOTP = (
  mobileNumber: string,
  navigation: Navigation,
  routeName: ReturnRoute,
  shouldRemember = false,
) => mobileOTP.request({ mobileNumber, navigation, routeName, shouldRemember })
export const successMobileOTP = () => mobileOTP.success({ isSuccess: true, maxAllowedOtp: false })
export const failMobileOTP = () => mobileOTP.fail({ maxAllowedOtp: false })

const resendOTP = flow('RESEND_OTP')
export const resendMobileOTP = (mobileNumber: string) => resendOTP.request({ mobileNumber })
export const successResedOTP = () => resendOTP.success({ codeResentAt: Date.now() })
export const failResendOTP = () => resendOTP.fail()

export const maxAllowedOTP = () => ({
  type: types.MAX_ALLOWED_OTP,
  payload: { maxAllowedOtp: true, mobileOTPLoading: false, resendOTPLoading: false },
})

const verifyOTP = flow('VERIFY_OTP')
export const requestVerifyOTP = (
  mobileNumber: string,
  routeName: ReturnRoute,
  otp: string,
  navigation: Navigation,
  shouldRemember = false,
) => verifyOTP.request({ mobileNumber, routeName, otp, navigation, shouldRemember })
export const successVerifyOTP = () => verifyOTP.success({ isLoggedIn: true })
export const failVerifyOTP = () => verifyOTP.fail({ isLoggedIn: false })

const completeRegistration = flow('COMPLETE_REGISTRATION')
export const requestCompleteRegistration = (
  name: string,
  email: string | undefined,
  navigation: Navigation,
  routeName?: ReturnRoute,
) => completeRegistration.request({ name, email, navigation, routeName })
export const successCompleteRegistration = () => completeRegistration.success()
export const failCompleteRegistration = () => completeRegistration.fail()

// Profile, preferences, addresses and bank account

const userProfile = flow('USER_PROFILE')
export const requestUserProfile = () => userProfile.request()
export const successUserProfile = (reply: { UserData: Profile }) =>
  userProfile.success({ user: reply.UserData })
export const failUserProfile = () => userProfile.fail()

type PreferencesReply = { responseData?: { preferences?: Preferences } }

const userPreferences = flow('USER_PREFERENCES')
export const requestUserPreferences = () => userPreferences.request()
export const successUserPreferences = (reply: PreferencesReply) =>
  userPreferences.success({ preferences: reply.responseData?.preferences })
export const failUserPreferences = () => userPreferences.fail()

const changeUserPreferences = flow('CHANGE_USER_PREFERENCES')
export const requestChangeUserPreferences = (preferences: Preferences) =>
  changeUserPreferences.request({ preferences })
export const successChangeUserPreferences = (reply: PreferencesReply) =>
  changeUserPreferences.success({ preferences: reply.responseData?.preferences })
export const failChangeUserPreferences = () => changeUserPreferences.fail()

const changeUserData = flow('CHANGE_USER_DATA')
export const requestChangeUserData = (name: string, postSuccess: () => void) =>
  changeUserData.request({ name, postSuccess })
export const successChangeUserData = () => changeUserData.success()
export const failChangeUserData = () => changeUserData.fail()

export type AddressBody = Pick<Address, 'street' | 'district' | 'city' | 'postal_code'>
type AddressReply = ApiEnvelopeV2<Address[]>

const getAddress = flow('GET_ADDRESS')
export const successGetAddress = (address: AddressReply) => getAddress.success({ address })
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
export const successAddAddress = (address: AddressReply) => addAddress.success({ address })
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
export const successChangeAddress = (address: AddressReply) => changeAddress.success({ address })
export const failChangeAddress = () => changeAddress.fail()

const deleteAddress = flow('DELETE_ADDRESS')
export const requestDeleteAddress = (addressId: Id, userId: Id) =>
  deleteAddress.request({ addressId, userId })
export const successDeleteAddress = (address: AddressReply) => deleteAddress.success({ address })
export const failDeleteAddress = () => deleteAddress.fail()

export type BankBody = Omit<BankDetail, 'isNonSaudiBank'>

const addBankDetails = flow('ADD_BANK_DETAILS')
export const requestAddBankDetails = (bankDetails: BankBody, navigation: Navigation) =>
  addBankDetails.request({ bankDetails, navigation })
export const successAddBankDetails = (bankDetails: ApiEnvelopeV1) => addBankDetails.success({ bankDetails })
export const failAddBankDetails = () => addBankDetails.fail()

const changeBankDetails = flow('CHANGE_BANK_DETAILS')
export const requestChangeBankDetails = (bankDetails: BankBody, navigation: Navigation) =>
  changeBankDetails.request({ bankDetails, navigation })
export const successChangeBankDetails = (bankDetails: ApiEnvelopeV1) =>
  changeBankDetails.success({ bankDetails })
export const failChangeBankDetails = () => changeBankDetails.fail()

const deleteBankDetails = flow('DELETE_BANK_DETAILS')
export const requestDeleteBankDetails = () => deleteBankDetails.request()
export const successDeleteBankDetails = () => deleteBankDetails.success()
export const failDeleteBankDetails = () => deleteBankDetails.fail()

const logout = flow('LOGOUT')
/** `country` is where the app starts afterwards, if it is another one. */
export const requestLogout = (country?: string) => logout.request({ country })
export const successLogout = () => logout.success({ isLoggedIn: false })
export const failLogout = () => logout.fail({ isLoggedIn: true })

const deleteUser = flow('DELETE_USER')
export const requestDeleteUser = ({ userId }: { userId: Id }) => deleteUser.request({ userId })
export const successDeleteUser = () => deleteUser.success({ isLoggedIn: false })
export const failDeleteUser = () => deleteUser.fail({ isLoggedIn: true })

const referralCode = flow('REFERRAL_CODE')
export const requestReferralCode = (
  navigation: Navigation,
  promoType: string,
  discount: number,
  percentage: number,
) =>
  referralCode.request({
    navigation,
    promoType,
    discount,
    percentage,
    boughtSoldProductsLoading: false,
  })
export const successReferralCode = () => referralCode.success()
export const failReferralCode = () => referralCode.fail()

// The user's listings, bids and orders

type Page = { page?: number; size?: number }
type PageReply = { responseData: ListingPages }

const paged = (wanted?: Page) => ({ page: wanted?.page || 1, size: wanted?.size || 10 })

const pageOf = ({ responseData: { pagination, productList } }: PageReply) => ({ pagination, productList })

const append = ({ responseData }: { responseData: Partial<ListingPages> }, held?: ListingPages) => ({
  pagination: responseData.pagination,
  productList: [...(held?.productList ?? []), ...(responseData.productList ?? [])],
})

const mySellProducts = flow('MY_SELL_PRODUCTS')
export const requestMySellProducts = (wanted?: Page) => mySellProducts.request(paged(wanted))
export const successMySellProducts = (reply: PageReply) =>
  mySellProducts.success({ mySellProducts: pageOf(reply) })
export const failMySellProducts = () => mySellProducts.fail()
export const requestMySellProductsNext = (wanted: Page) => ({
  type: types.REQUEST_MY_SELL_PRODUCTS_NEXT,
  payload: paged(wanted),
})
export const successMySellProductsNext = (reply: PageReply, held: Params['mySellProducts']) => ({
  type: types.MY_SELL_PRODUCTS_SUCCESS,
  payload: { mySellProducts: append(reply, held) },
})

const myExpiredProducts = flow('MY_EXPIRED_PRODUCTS')
export const requestMyExpiredProducts = (wanted?: Page) => myExpiredProducts.request(paged(wanted))
export const successMyExpiredProducts = (reply: PageReply) =>
  myExpiredProducts.success({ myExpiredProducts: pageOf(reply) })
export const failMyExpiredProducts = () => myExpiredProducts.fail()
export const requestMyExpiredProductsNext = (wanted: Page) => ({
  type: types.REQUEST_MY_EXPIRED_PRODUCTS_NEXT,
  payload: paged(wanted),
})
export const successMyExpiredProductsNext = (reply: PageReply, held: Params['myExpiredProducts']) => ({
  type: types.MY_EXPIRED_PRODUCTS_SUCCESS,
  payload: { myExpiredProducts: append(reply, held) },
})

const myActiveBids = flow('MY_ACTIVE_BIDS')
export const requestMyActiveBids = (wanted?: Page) => myActiveBids.request(paged(wanted))
export const successMyActiveBids = (reply: { responseData: Listing[] }) =>
  myActiveBids.success({ myActiveBids: { productList: reply.responseData } })
export const failMyActiveBids = () => myActiveBids.fail()

const bidAcceptance = flow('ACCEPT_BID')
export const requestAcceptBid = (productId: Id, bidId: Id, navigation: Navigation) =>
  bidAcceptance.request({ productId, bidId, navigation, isAcceptedBid: false })
export const successAcceptBid = (status: ApiEnvelopeV1) =>
  bidAcceptance.success({ status, isAcceptedBid: true })
export const failAcceptBid = () => bidAcceptance.fail({ isAcceptedBid: false })
export const closeModalAcceptedBid = () => ({
  type: types.CLOSE_ACCEPTED_BID,
  payload: { isAcceptedBid: false },
})

const rejectBid = flow('REJECT_BID')
export const requestRejectBid = (productId: Id, bidId: Id) => rejectBid.request({ productId, bidId })
export const successRejectBid = (status: ApiEnvelopeV1) => rejectBid.success({ status })
export const failRejectBid = () => rejectBid.fail()

const deleteProduct = flow('DELETE_PRODUCT')
export const requestDeleteProduct = (productId: Id) => deleteProduct.request({ productId })
export const successDeleteProduct = () => deleteProduct.success()
export const failDeleteProduct = () => deleteProduct.fail()

const renewListing = flow('RENEW_LISTING')
export const requestRenewListing = (product_id: Id, days: number) =>
  renewListing.request({ product_id, days })
export const successRenewListing = (status: ApiEnvelopeV1) => renewListing.success({ status })
export const failRenewListing = () => renewListing.fail()

const myBidProducts = flow('MY_BID_PRODUCTS')
export const requestMyBidProducts = () => myBidProducts.request()
export const successMyBidProducts = (reply: { productList: Listing[] }) =>
  myBidProducts.success({ myBidProducts: reply.productList })
export const failMyBidProducts = () => myBidProducts.fail()

const deleteBid = flow('DELETE_BID')
export const requestDeleteBid = (productId: Id) => deleteBid.request({ productId })
export const successDeleteBid = () => deleteBid.success()
export const failDeleteBid = () => deleteBid.fail()

type OrdersReply = { productList: Order[] }

const boughtSoldProducts = flow('BOUGHT_SOLD_PRODUCTS')
export const requestBoughtSoldProducts = () =>
  boughtSoldProducts.request({ boughtSoldProductsLoading: false })
export const successBoughtSoldProducts = (reply: OrdersReply) =>
  boughtSoldProducts.success({ boughtSoldProducts: reply.productList })
export const failBoughtSoldProducts = () => boughtSoldProducts.fail()

const boughtProducts = flow('BOUGHT_PRODUCTS')
export const requestBoughtProducts = () => boughtProducts.request()
export const getBoughtProductSuccess = (reply: OrdersReply) =>
  boughtProducts.success({ boughtProducts: reply.productList })
export const getBoughtProductFail = () => boughtProducts.fail()

const soldProducts = flow('SOLD_PRODUCTS')
export const requestSoldProducts = () => soldProducts.request()
export const getSoldProductSuccess = (reply: OrdersReply) =>
  soldProducts.success({ soldProducts: [...reply.productList].reverse() })
export const getSoldProductFail = () => soldProducts.fail()
