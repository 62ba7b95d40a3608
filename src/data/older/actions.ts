import type { Navigation } from '#/navigation/params'

import { type Page, paged, pageOf, type PageReply } from '../accountActions'
import type { BidBody, SavedTransaction, PromoReply, UserType } from '../actions'
import { flow } from '../flow'
import type { ApiEnvelopeV1 } from '../http'
import type { ListingPages, Params, PromoCodeMessage } from '../params'
import type { Feed, Id, Listing, ModelSummary, Order, Product, ProductCard, Variant } from '../records'
import { types } from '../types'

const categoryProducts = flow('CATEGORY_PRODUCTS')
export const requestCategoryProducts = (categoryID: Id) => categoryProducts.request({ categoryID })
export const successCategoryProducts = ({
  responseData,
}: {
  responseData: ModelSummary[] | { docs: ModelSummary[] }
}) =>
  categoryProducts.success({
    categoryProducts: 'docs' in responseData ? responseData.docs : responseData,
  })
export const failCategoryProducts = () => categoryProducts.fail()

const applyFilter = flow('APPLY_FILTER')
export const requestApplyFilter = (
  categoryID: Id,
  brand: Id[],
  model: Id[],
  priceMax: number | string,
  priceMin: number | string,
) =>
  applyFilter.request({
    categoryID,
    brand,
    model,
    priceMax,
    priceMin,
    requestApplyFilterLoading: false,
  })
export const successApplyFilter = (reply: { responseData: ModelSummary[] }) =>
  applyFilter.success({ categoryProducts: reply.responseData })
export const failApplyFilter = () => applyFilter.fail()

const productsByModel = flow('PRODUCTS_BY_MODEL')
export const requestProductsByModel = (
  modelID: Id,
  totalAvailableProducts: number,
  navigation: Navigation,
  userCity: string,
) =>
  productsByModel.request({
    modelID,
    totalAvailableProducts,
    navigation,
    userCity,
    productsByModel: null,
  })
export const successProductsByModel = (reply: { responseData: ProductCard[] }) =>
  productsByModel.success({ productsByModel: reply.responseData })
export const failProductsByModel = () => productsByModel.fail()

const capacities = flow('CAPACITIES')
export const requestCapacities = (modelID: Id) => capacities.request({ modelID })
export const successCapacities = (reply: { capacityList: Variant[] }) =>
  capacities.success({ capacities: reply.capacityList })
export const failCapacities = () => capacities.fail()

const hotDeals = flow('HOT_DEALS')
export const requestHotDeals = (hotDealsId: Id) => hotDeals.request({ hotDealsId })
export const successHotDeals = (HotDealsData?: Feed) => hotDeals.success({ HotDealsData })
export const failedHotDeals = () => hotDeals.fail()

const productDetails = flow('PRODUCT_DETAILS')
export const requestProductDetails = (
  productId: Id,
  navigation?: Navigation,
  comesFromSellMyProducts?: boolean,
) => productDetails.request({ productId, navigation, comesFromSellMyProducts })
export const successProductDetails = (
  product: Product,
  accessoriesData: Params['accessoriesData'],
  questionData: Params['questionData'],
  comesFromSellMyProducts?: boolean,
) =>
  productDetails.success({
    productDetails: product,
    product,
    accessoriesData,
    questionData,
    comesFromSellMyProducts,
  })
export const failProductDetails = () => productDetails.fail()

const sellerAnswer = flow('SELLER_ANSWER')
export const requestSellerAnswer = (
  product_id: Id,
  question_id: Id,
  answer: string,
  index: number,
  postSuccess: (index: number) => void,
  postFail: (message: string) => void,
) => sellerAnswer.request({ product_id, question_id, answer, index, postSuccess, postFail })
export const successSellerAnswer = (questions: Params['questions']) => sellerAnswer.success({ questions })
export const failSellerAnswer = () => sellerAnswer.fail()

const questionsList = flow('QUESTIONS_LIST')
export const requestQuestionsList = (productId: Id) => questionsList.request({ productId, QuestionsList: [] })
export const successQuestionsList = (QuestionsList: Params['QuestionsList']) =>
  questionsList.success({ QuestionsList })
export const failQuestionsList = () => questionsList.fail()

const calculateBidProduct = flow('CALCULATE_BID_PRODUCT')
export const requestCalculateBidProduct = (
  productId: Id,
  promoCodeId: Id,
  actionType: string,
  bidValue: number,
) => calculateBidProduct.request({ productId, promoCodeId, actionType, bidValue })
export const successCalculateBidProduct = (productBidCalculated: Params['productBidCalculated']) =>
  calculateBidProduct.success({ productBidCalculated })
export const failCalculateBidProduct = () => calculateBidProduct.fail()

const validatePromoCodeBid = flow('VALIDATE_PROMOCODE_BID')
export const requestValidatePromoCodeBid = (code: string, userType: UserType, productId: Id) =>
  validatePromoCodeBid.request({ code, userType, productId })
export const successValidatePromoCodeBid = (
  reply: PromoReply & { status: string; discount: number; promoType: string },
  promoCodeMessage: PromoCodeMessage,
) =>
  validatePromoCodeBid.success({
    promocodeDate: reply.promocodeDate,
    promoCodeStatus: reply.status,
    promoCodeDiscount: reply.discount,
    promoType: reply.promoType,
    promoCodeMessage,
    isValidCode: true,
  })
export const failValidatePromoCodeBid = (promoCodeMessage?: PromoCodeMessage) =>
  validatePromoCodeBid.fail({ promoCodeMessage, isValidCode: false })

const cancelOrder = flow('CANCEL_ORDER')
export const requestCancelOrder = (orderId: Id, returnReason: string, navigation: Navigation) =>
  cancelOrder.request({ orderId, returnReason, navigation })
export const successCancelOrder = () => cancelOrder.success()
export const failCancelOrder = () => cancelOrder.fail()

const bidCheck = flow('VALIDATE_BID')
export const validateBid = (
  validateBidBody: BidBody,
  product: Product,
  promoCodeId: Id | null | undefined,
  navigation: Navigation,
) => bidCheck.request({ validateBidBody, product, promoCodeId, navigation })
export const successValidateBid = (validateBidResponse: Params['validateBidResponse']) =>
  bidCheck.success({ validateBidResponse })
export const FailedValidateBid = () => bidCheck.fail()

const listProduct = flow('LIST_PRODUCT')
export const requestListProduct = (product_id: Id, navigation: Navigation) =>
  listProduct.request({ product_id, navigation })
export const successListProduct = () => listProduct.success()
export const failListProduct = () => listProduct.fail()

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

const append = ({ responseData }: { responseData: Partial<ListingPages> }, held?: ListingPages) => ({
  pagination: responseData.pagination,
  productList: [...(held?.productList ?? []), ...(responseData.productList ?? [])],
})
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

export const requestSaveBidTransaction = (bidId: Id, productId: Id, navigation?: Navigation) =>
  flow('SAVE_TRANSACTION').request<SavedTransaction>({ bidId, productId, navigation })

const validatePromoCode = flow('VALIDATE_PROMOCODE')
export const successValidatePromoCode = (reply: PromoReply, promoCodeMessage: PromoCodeMessage) =>
  validatePromoCode.success({ promocodeDate: reply.promocodeDate, promoCodeMessage })
export const failValidatePromoCode = (promoCodeMessage?: PromoCodeMessage) =>
  validatePromoCode.fail({ promoCodeMessage })

export const hasNotificationsSuccess = () => ({
  type: types.HAS_NOTIFICATIONS_SUCCESS,
  payload: { hasNotifications: true },
})

export const closeModalAcceptedBid = () => ({
  type: types.CLOSE_ACCEPTED_BID,
  payload: { isAcceptedBid: false },
})
