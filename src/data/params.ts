import type * as creators from './actions'
import type { Draft } from './drafts'
import type { ApiEnvelopeV1, ApiEnvelopeV2 } from './http'
// eslint-disable-next-line import/no-restricted-paths -- The store knows every action.
import type * as olderCreators from './older/actions'
import type { Addresses } from './profile'
import type {
  AnsweredQuestion,
  Bank,
  Brand,
  Category,
  Feed,
  Id,
  Listing,
  Model,
  ModelSummary,
  Order,
  Preferences,
  Product,
  ProductCard,
  Profile,
  Promo,
  Questionnaire,
  Setting,
  Variant,
} from './records'
import type { Selling } from './selling'
import { type ActionType, type Flag, isFlag, type RequestType, requestTypes } from './types'

type ChosenBrand = Brand & { isSelected?: boolean }
export type ChosenCategory = Category & { category_id: Id; isSelected?: boolean }

/** A list of the seller's listings, with the paging of the last page read. */
export type ListingPages = {
  pagination?: { pages: number; total: number }
  productList: Listing[]
  totalProducts?: number
}

export type PromoCodeMessage = { message: string; status: 'success' | 'failed'; promocodeDate?: Promo }

type Held = {
  models: Model[]
  dataCleared: boolean
  productBidCalculated: { sellData?: { grandTotal: number; vat: number; commission: number } }
  promocodeDate: Partial<Promo>
  QuestionsList: ApiEnvelopeV2<AnsweredQuestion[]> | never[]
  QuestionsListLoading: boolean
  isSell: boolean
  selling: Selling // the open draft
  replaced?: Selling // the draft of the model chosen before, for a seller who goes back to that
  drafts: Draft[] // all that were posted
  brands: ChosenBrand[]
  orderDetails: Partial<Order> & { checkout_id?: string }
  biddingResponse: { bid_id?: Id }
  hasNotifications: boolean
  user?: Profile
  settings?: Setting[]
}

type Results = {
  categories: ChosenCategory[]
  categoryProducts: ModelSummary[]
  capacities: Variant[]
  productsByModel: ProductCard[] | null
  banks: Bank[]
  HotDealsData: Feed
  productDetails: Product
  product: Product
  questionData: AnsweredQuestion[] | null
  accessoriesData: AnsweredQuestion['answers'][number]['sub_choices'] | null
  comesFromSellMyProducts: boolean
  questions: ApiEnvelopeV1
  questionnaire: Questionnaire

  promoCodeMessage: PromoCodeMessage
  promoCodeStatus: string
  promoCodeDiscount: number
  promoType: string
  isValidCode: boolean
  checkoutDetails: ApiEnvelopeV1<{ checkout_id: string; order_id: Id; checkoutId: string }>
  validateBidResponse: ApiEnvelopeV1

  isSuccess: boolean // a one-time code was sent
  codeResentAt: number // when the last further code was sent
  maxAllowedOtp: boolean // no further codes for this number for now
  isLoggedIn: boolean
  preferences: Preferences
  address: Addresses // the last one is the current address
  bankDetails: ApiEnvelopeV1
  mySellProducts: ListingPages
  myExpiredProducts: ListingPages
  myActiveBids: ListingPages
  status: ApiEnvelopeV1 // of the last bid decision or renewal
  isAcceptedBid: boolean
  myBidProducts: Listing[]
  boughtSoldProducts: Order[]
  boughtProducts: Order[]
  soldProducts: Order[]
}

/** The one slice of the store. */
export type Params = Held & Partial<Results> & Partial<Record<Flag, boolean>>
export type RootState = { params: Params }

type Creators = typeof creators & typeof olderCreators

/** What asks for something from the server. Its worker relies on the payload that the creator builds. */
export type RequestAction = Extract<ReturnType<Creators[keyof Creators]>, { type: RequestType }>

/** What changes keys of the slice. */
type ChangeAction = {
  type:
    | Exclude<ActionType, RequestType>
    | 'OPEN_DRAFT'
    | 'KEEP_DRAFTS'
    | 'CLEAR_BIDS_DATA'
    | 'CLEAR_PROMOCODE'
    | 'CLEAR_CHECKOUT_PAYMENT_DATA'
    | 'CLEAR_USER_DATA'
    | 'REQUEST_CLEAR_BRANDS'
  payload?: Partial<Params>
}

export type StoreAction =
  RequestAction | ChangeAction | { type: 'REQUEST_CLEAR_SPECIFIC_BRAND'; payload: { brand_id: Id } }

const initial: Params = {
  models: [],
  dataCleared: true,
  productBidCalculated: {},
  promocodeDate: {},
  QuestionsList: [],
  QuestionsListLoading: false,
  isSell: true,
  selling: {},
  drafts: [],
  brands: [],
  orderDetails: { checkout_id: '' },
  biddingResponse: {},
  hasNotifications: false,
  user: undefined,
  settings: undefined,
}

/** Lays what an action changes over the slice. Written by hand, since `createReducer` would freeze the payloads. */
export function params(held = initial, action: StoreAction): Params {
  const payload = changesOf(action)
  const merged = { ...held, ...payload }

  switch (action.type) {
    case 'UPDATE_SELLING':
      return { ...held, selling: { ...held.selling, ...payload.selling } }
    case 'VALIDATE_ONLY_PROMOCODE_SUCCESS':
    case 'VALIDATE_ONLY_PROMOCODE_FAILED':
      return { ...merged, selling: { ...held.selling, promo: payload.promoCodeMessage?.promocodeDate } }
    case 'SELL_STATUS':
      return { ...held, isSell: payload.isSell ?? held.isSell }

    case 'CATEGORIES_SUCCESS':
      return { ...merged, categories: merged.categories?.map(selectFirst) }
    case 'MODELS_SUCCESS':
      return payload.models?.length ? { ...merged, models: [...held.models, ...payload.models] } : merged
    case 'REQUEST_CLEAR_BRANDS':
      return { ...merged, models: [], brands: held.brands.map((brand) => ({ ...brand, isSelected: false })) }
    case 'REQUEST_CLEAR_SPECIFIC_BRAND':
      return { ...merged, models: held.models.filter(({ brand_id }) => brand_id !== payload.brand_id) }

    // Until the server answers, and if it doesn't, a screen would show the details of the order before.
    case 'REQUEST_ORDER_DETAILS':
      return held.orderDetails._id === action.payload.orderId ? merged : { ...merged, orderDetails: {} }

    case 'VALIDATE_PROMOCODE_SUCCESS':
      return { ...held, dataCleared: true, ...payload }
    case 'CLEAR_BIDS_DATA':
      return { ...held, productBidCalculated: {}, ...payload }
    case 'CLEAR_PROMOCODE':
      return { ...held, promocodeDate: {}, ...payload }
    case 'CLEAR_CHECKOUT_PAYMENT_DATA':
      return {
        ...held,
        orderDetails: { ...held.orderDetails, checkout_id: '' },
        biddingResponse: {},
        ...payload,
      }
    case 'CLEAR_USER_DATA':
      return { ...held, user: held.user && { ...held.user, name: '' }, ...payload }
    default:
      return merged
  }
}

/** What a request empties, so that no screen shows the answer to the one before. */
const emptied: Partial<Record<RequestType, keyof Params>> = {
  REQUEST_PRODUCTS_BY_MODEL: 'productsByModel',
  REQUEST_QUESTIONS_LIST: 'QuestionsList',
  REQUEST_QUESTIONNAIRE: 'questionnaire',
  REQUEST_ACCEPT_BID: 'isAcceptedBid',
}

/** What an action changes in the slice. Of a request that is its loading flag: the arguments are for its worker. */
function changesOf(action: StoreAction): Partial<Params> & { brand_id?: Id } {
  if (!isRequest(action)) return action.payload ?? {}
  const { type, payload } = action
  return Object.fromEntries(Object.entries(payload).filter(([key]) => isFlag(key) || key === emptied[type]))
}

const isRequest = (action: StoreAction): action is RequestAction => requestTypes.has(action.type)

const selectFirst = (category: ChosenCategory, index: number) =>
  index === 0 ? { ...category, isSelected: true } : category
