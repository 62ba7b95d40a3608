import type { Navigation } from '#/navigation/params'

import type { Draft } from './drafts'
import { flow } from './flow'
import type { CallOptions } from './http'
import type { Params, PromoCodeMessage } from './params'
import type {
  Answer,
  Bank,
  Brand,
  CardPurchase,
  Category,
  Id,
  Model,
  Order,
  Promo,
  Questionnaire,
  Setting,
} from './records'
import type { Selling } from './selling'
import { types } from './types'

export * from './accountActions'

// Catalogue, settings and notifications

const categories = flow('CATEGORIES')
export const requestCategories = () => categories.request()
export const successCategories = (reply: { responseData: Category[] }) =>
  categories.success({
    categories: reply.responseData.map((category) => ({ ...category, category_id: category._id })),
  })
export const failCategories = () => categories.fail()

const brands = flow('BRANDS')
export const requestBrands = (categoryID: Id) => brands.request({ categoryID })
export const successBrands = (reply: { brandList: Brand[] }) => brands.success({ brands: reply.brandList })
export const failBrands = () => brands.fail()

const models = flow('MODELS')
export const requestModels = (categoryID: Id, brandID: Id) => models.request({ categoryID, brandID })
export const successModels = (reply: { modelList: Model[] }) => models.success({ models: reply.modelList })
export const failModels = () => models.fail()
/** Replaces the models held, where `requestModels` adds to them. */
export const requestModelsOnce = (categoryID: Id, brandID: Id) => ({
  ...requestModels(categoryID, brandID),
  type: types.REQUEST_MODELS_ONCE,
})
export const successModelsOnce = (reply: { modelList: Model[] }) => ({
  ...successModels(reply),
  type: types.MODELS_SUCCESS_ONCE,
})

const settings = flow('SETTINGS')
export const requestSettings = () => settings.request()
export const successSettings = (reply: { responseData: Setting[] }) =>
  settings.success({ settings: reply.responseData })
export const failSettings = () => settings.fail()

const banks = flow('BANKS')
export const requestBanks = () => banks.request()
export const successBanks = (reply: { bankList: Bank[] }) => banks.success({ banks: reply.bankList })
export const failBanks = () => banks.fail()

export const hasNotificationsFailed = () => ({
  type: types.HAS_NOTIFICATIONS_FAILED,
  payload: { hasNotifications: false },
})

const questionnaires = flow('QUESTIONNAIRE')
export const requestQuestionnaire = (categoryID?: Id, brandID?: Id, modelID?: Id) =>
  questionnaires.request({ categoryID, brandID, modelID, questionnaire: undefined })
export const successQuestionnaire = (questionnaire?: Questionnaire) =>
  questionnaires.success({ questionnaire })
export const failQuestionnaire = () => questionnaires.fail()

// Promo codes, bids and orders

export type UserType = 'Buyer' | 'Seller'
export type PromoReply = { promocodeDate: Promo }

const validateOnlyPromoCode = flow('VALIDATE_ONLY_PROMOCODE')
export const requestValidateOnlyPromoCode = (code: string, userType: UserType) =>
  validateOnlyPromoCode.request({ code, userType })
export const successValidateOnlyPromoCode = (reply: PromoReply, promoCodeMessage: PromoCodeMessage) =>
  validateOnlyPromoCode.success({ promocodeDate: reply.promocodeDate, promoCodeMessage })
/** Without a message it clears the one that screens show. */
export const failValidateOnlyPromoCode = (promoCodeMessage?: PromoCodeMessage) =>
  validateOnlyPromoCode.fail({ promoCodeMessage })

const buyProduct = flow('BUY_PRODUCT')
export const requestBuyProduct = (
  paymentRequestBody: CardPurchase,
  postSuccess?: (reply: { checkout_id: string; order_id: Id }) => void,
  /** Gets the refusal, and nothing without an answer. */
  postFail?: (refusal?: { message?: string }) => void,
) => buyProduct.request({ paymentRequestBody, postSuccess, postFail })
export const successBuyProduct = (checkoutDetails: Params['checkoutDetails']) =>
  buyProduct.success({ checkoutDetails })
export const failBuyProduct = () => buyProduct.fail()

/** Without a status it is paid. */
type SavedPayment = { paymentStatus?: string; paymentType?: string }
export type SavedTransaction = {
  productId: Id
  orderId?: Id
  bidId?: Id
  paymentId?: Id
  navigation?: Navigation
  postSuccess?: (reply: SavedPayment) => void
  /** Gets the refusal, and nothing without an answer. */
  postFail?: (refusal?: { code: number; paymentType?: string }) => void
  options?: CallOptions
}

const saveTransaction = flow('SAVE_TRANSACTION')
export const requestSaveTransaction = (
  orderId: Id,
  productId: Id,
  paymentId?: Id,
  postSuccess?: SavedTransaction['postSuccess'],
  postFail?: SavedTransaction['postFail'],
  options?: CallOptions,
) =>
  saveTransaction.request<SavedTransaction>({
    orderId,
    productId,
    paymentId,
    postSuccess,
    postFail,
    options,
  })
export const successSaveTransaction = () => saveTransaction.success()
export const failSaveTransaction = () => saveTransaction.fail()

const orders = flow('ORDER_DETAILS')
export const requestOrderDetails = (orderId: Id) => orders.request({ orderId })
export const successOrderDetails = (orderDetails: Order) => orders.success({ orderDetails })
export const failOrderDetails = () => orders.fail()

export type BidBody = {
  product_id: Id
  bid_price: number
  payment_type: string
  grand_total: number
  vat: number
  commission: number
  shipping_charge?: number
  bidding_amount?: number
}

const bidding = flow('BIDDING_PRODUCT')
export const biddingProduct = (biddingBody: BidBody) => bidding.request({ biddingBody })
export const successBidding = (biddingResponse: Params['biddingResponse']) =>
  bidding.success({ biddingResponse })
export const failedBiddingProduct = () => bidding.fail()

// Selling

const postProduct = flow('PRODUCT_POST')
/** `postFail` tells who is still at the page why nothing was posted; without it a message does. */
export const requestPostProduct = (
  params: Selling,
  navigation?: Navigation,
  postFail?: (reason?: string) => void,
) => postProduct.request({ params, navigation, postFail })
export const successPostProduct = (drafts: Draft[]) => postProduct.success({ drafts })
export const failPostProduct = (drafts: Draft[]) => postProduct.fail({ drafts })

const postResponse = flow('RESPONSE_POST')
export const requestPostResponse = (product_id: Id, responses?: Answer[]) =>
  postResponse.request({ product_id, responses })
export const successPostResponse = () => postResponse.success()
export const failPostResponse = () => postResponse.fail()

/** Lays the fields over the listing draft. */
export const updateSelling = (selling: Selling) => ({ type: types.UPDATE_SELLING, payload: { selling } })
/** Opens another listing draft: a new one with these fields alone, or an earlier one as it was left. */
export const openDraft = (first?: Selling, replaced?: Selling) => ({
  type: 'OPEN_DRAFT' as const,
  payload: {
    selling: { key: `${Date.now()}-${Math.random()}`, ...first },
    replaced,
    questionnaire: first?.questionnaire,
    ...failValidateOnlyPromoCode().payload,
  },
})
export const keepDrafts = (drafts: Draft[]) => ({ type: 'KEEP_DRAFTS' as const, payload: { drafts } })
export const changeSell = (isSell: boolean) => ({ type: types.SELL_STATUS, payload: { isSell } })
