/** The server requests of the store, each with the flag that is true while it runs. Some share a flag. */
export const flags = {
  CATEGORIES: 'requestCategoriesLoading',
  CATEGORY_PRODUCTS: 'requestCategoryProductsLoading',
  BRANDS: 'requestBrandsLoading',
  MODELS: 'requestModelsLoading',
  APPLY_FILTER: 'requestApplyFilterLoading',
  PRODUCTS_BY_MODEL: 'productsByModelLoading',
  CAPACITIES: 'requestCapacitiesLoading',
  SETTINGS: 'settingsLoading',
  BANKS: 'banksLoading',
  HOT_DEALS: 'hotDealsLoading',

  PRODUCT_DETAILS: 'productDetailsLoading',
  SELLER_ANSWER: 'productDetailsLoading',
  QUESTIONS_LIST: 'QuestionsListLoading',
  QUESTIONNAIRE: 'requestQuestionnaireLoading',

  CALCULATE_BID_PRODUCT: 'calculateBidProductLoading',
  VALIDATE_PROMOCODE: 'validatePromoCodeLoading',
  VALIDATE_PROMOCODE_BID: 'validatePromoCodeLoading',
  VALIDATE_ONLY_PROMOCODE: 'validatePromoCodeLoading',
  BUY_PRODUCT: 'buyProductLoading',
  SAVE_TRANSACTION: 'saveTransactionLoading',
  ORDER_DETAILS: 'orderDetailsLoading',
  CANCEL_ORDER: 'cancelOrderLoading',
  VALIDATE_BID: 'validateBidLoading',
  BIDDING_PRODUCT: 'biddingProductLoading',

  PRODUCT_POST: 'postProductLoading',
  RESPONSE_POST: 'postResposneLoading',
  LIST_PRODUCT: 'listProductLoading',

  MOBILE_OTP: 'mobileOTPLoading',
  RESEND_OTP: 'resendOTPLoading',
  VERIFY_OTP: 'requestOTPLoading',
  COMPLETE_REGISTRATION: 'completeRegistrationLoading',

  USER_PROFILE: 'userProfileLoading',
  USER_PREFERENCES: 'userPreferencesLoading',
  CHANGE_USER_PREFERENCES: 'changeUserPreferencesLoading',
  CHANGE_USER_DATA: 'changeUserDataLoading',
  GET_ADDRESS: 'getAddressLoading',
  ADD_ADDRESS: 'addAddressLoading',
  CHANGE_ADDRESS: 'changeAddressLoading',
  DELETE_ADDRESS: 'deleteAddressLoading',
  ADD_BANK_DETAILS: 'addBankDetailsLoading',
  CHANGE_BANK_DETAILS: 'changeBankDetailsLoading',
  DELETE_BANK_DETAILS: 'deleteBankDetailsLoading',
  LOGOUT: 'logoutLoading',
  DELETE_USER: 'logoutLoading',
  REFERRAL_CODE: 'boughtSoldProductsLoading',

  MY_SELL_PRODUCTS: 'mySellProductsLoading',
  MY_EXPIRED_PRODUCTS: 'myExpiredProductsLoading',
  MY_ACTIVE_BIDS: 'myActiveBidsLoading',
  ACCEPT_BID: 'mySellProductsLoading',
  REJECT_BID: 'mySellProductsLoading',
  DELETE_PRODUCT: 'mySellProductsLoading',
  RENEW_LISTING: 'mySellProductsLoading',
  MY_BID_PRODUCTS: 'myBidProductsLoading',
  DELETE_BID: 'myBidProductsLoading',
  BOUGHT_SOLD_PRODUCTS: 'boughtSoldProductsLoading',
  BOUGHT_PRODUCTS: 'boughtProductsLoading',
  SOLD_PRODUCTS: 'soldProductsLoading',
} as const

export type Flow = keyof typeof flags
export type Flag = (typeof flags)[Flow]

/** Request, success and failure of the flows that aren't named REQUEST_X, X_SUCCESS and X_FAILED. */
const odd = {
  RESEND_OTP: ['RESEND_MOBILE_OTP', 'RESEND_OTP_SUCCESS', 'RESEND_OTP_FAILED'],
  BIDDING_PRODUCT: [
    'REQUEST_BIDDING_PRODUCT',
    'REQUEST_BIDDING_PRODUCT_SUCCESS',
    'REQUEST_BIDDING_PRODUCT_FAILED',
  ],
  HOT_DEALS: ['REQUEST_HOT_DEALS', 'SUCCESS_HOT_DEALS', 'FAILED_HOT_DEALS'],
  BOUGHT_PRODUCTS: ['REQUEST_BOUGHT_PRODUCTS', 'GET_BOUGHT_PRODUCTS_SUCCESS', 'GET_BOUGHT_PRODUCTS_FAILED'],
  SOLD_PRODUCTS: ['REQUEST_SOLD_PRODUCTS', 'GET_SOLD_PRODUCTS_SUCCESS', 'GET_SOLD_PRODUCTS_FAILED'],
  REFERRAL_CODE: ['REQUEST_REFERRAL_CODE', 'REFERRAL_CODE_SUCCESS', 'REFERRAL_CODE_FAIL'],
  MY_EXPIRED_PRODUCTS: [
    'REQUEST_MY_EXPIRED_PRODUCTS',
    'MY_EXPIRED_PRODUCTS_SUCCESS',
    'MY_EXPIRED_PRODUCTS_FAIL',
  ],
  MY_ACTIVE_BIDS: ['REQUEST_MY_ACTIVE_BIDS', 'MY_ACTIVE_BIDS_SUCCESS', 'MY_ACTIVE_BIDS_FAIL'],
} as const

type Odd = typeof odd

export type Names<F extends Flow> = F extends keyof Odd
  ? Odd[F]
  : readonly [`REQUEST_${F}`, `${F}_SUCCESS`, `${F}_FAILED`]

/** The types of a flow's request, success and failure. */
export function namesOf<F extends Flow>(flow: F) {
  const names: readonly string[] =
    flow in odd ? odd[flow as keyof Odd] : [`REQUEST_${flow}`, `${flow}_SUCCESS`, `${flow}_FAILED`]
  return names as Names<F>
}

const single = [
  'REQUEST_MODELS_ONCE',
  'MODELS_SUCCESS_ONCE',
  'REQUEST_MY_SELL_PRODUCTS_NEXT',
  'REQUEST_MY_EXPIRED_PRODUCTS_NEXT',
  'REQUEST_MY_ACTIVE_BIDS_NEXT',
  'UPDATE_SELLING',
  'SELL_STATUS',
  'CLOSE_ACCEPTED_BID',
  'MAX_ALLOWED_OTP',
  'HAS_NOTIFICATIONS_SUCCESS',
  'HAS_NOTIFICATIONS_FAILED',
  'SAVE_FACM_TOKEN',
  'STORE_DELIVERY_CITY',
] as const

type Single = (typeof single)[number]

export type ActionType = { [F in Flow]: Names<F>[number] }[Flow] | Single

/** The actions that a worker answers. */
export type RequestType = { [F in Flow]: Names<F>[0] }[Flow] | Extract<Single, `REQUEST_${string}`>

const loadingFlags: ReadonlySet<string> = new Set(Object.values(flags))
export const isFlag = (key: string) => loadingFlags.has(key)

export const requestTypes: ReadonlySet<string> = new Set([
  ...(Object.keys(flags) as Flow[]).map((flow) => namesOf(flow)[0]),
  ...single.filter((name) => name.startsWith('REQUEST_')),
])

const all = [...(Object.keys(flags) as Flow[]).flatMap((flow) => [...namesOf(flow)]), ...single]

/** Every action type under its own name: `types.REQUEST_CATEGORIES` is "REQUEST_CATEGORIES". */
export const types = Object.fromEntries(all.map((name) => [name, name])) as { [T in ActionType]: T }
