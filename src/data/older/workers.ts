import { PAYMENT_STATUS } from '#/constants/tables'
import { showError } from '#/design/showError'
import { translate } from '#/i18n/translate'
import { navigate } from '#/navigation/navigate'
import { showAlert } from '#/platform/alert'

import {
  FailedValidateBid,
  failApplyFilter,
  failBoughtSoldProducts,
  failCalculateBidProduct,
  failCancelOrder,
  failCapacities,
  failCategoryProducts,
  failDeleteBid,
  failDeleteProduct,
  failListProduct,
  failMyActiveBids,
  failMyBidProducts,
  failMyExpiredProducts,
  failProductDetails,
  failProductsByModel,
  failQuestionsList,
  failReferralCode,
  failRenewListing,
  failSellerAnswer,
  failValidatePromoCodeBid,
  failedHotDeals,
  getBoughtProductFail,
  getBoughtProductSuccess,
  getSoldProductFail,
  getSoldProductSuccess,
  requestMyBidProducts,
  successApplyFilter,
  successBoughtSoldProducts,
  successCalculateBidProduct,
  successCancelOrder,
  successCapacities,
  successCategoryProducts,
  successDeleteBid,
  successDeleteProduct,
  successHotDeals,
  successListProduct,
  successMyActiveBids,
  successMyBidProducts,
  successMyExpiredProducts,
  successMyExpiredProductsNext,
  successMySellProductsNext,
  successProductDetails,
  successProductsByModel,
  successQuestionsList,
  successRenewListing,
  successSellerAnswer,
  successValidateBid,
  successValidatePromoCodeBid,
} from './actions'
import {
  failMySellProducts,
  failSaveTransaction,
  requestMySellProducts,
  requestUserProfile,
  successSaveTransaction,
} from '../actions'
import { list } from '../complete'
import { completeListing } from '../defaults'
import { answerOf, deleteAPI, getAPI, postAPI, putAPI, type ApiEnvelopeV1, type ApiEnvelopeV2 } from '../http'
import type { ListingPages } from '../params'
import { checkCode, hasCode } from '../promoCodes'
import type {
  AnsweredQuestion,
  Feed,
  Id,
  Listing,
  ModelSummary,
  Order,
  Product,
  ProductCard,
  Variant,
} from '../records'
import { types } from '../types'
import { V1, V2 } from '../url'
import { isSaved, type Saved, unknownCode, validCode } from '../workers/buying'
import { change, request } from '../workers/family'
import { readPage } from '../workers/listings'

const encode = encodeURIComponent

const readList = <Item>(list: string) => getAPI<ApiEnvelopeV1<{ productList: Item[] }>>(`${V1}user/${list}`)

const hasPage = ({ responseData }: ApiEnvelopeV2<ListingPages>) => responseData?.productList
const hasList = ({ productList }: { productList?: unknown[] }) => productList
const ids = (list: Id[]) => list.map(encode).join(',')

const answersOf = (productId: Id) =>
  getAPI<ApiEnvelopeV2<AnsweredQuestion[]>>(`${V2}response/filter/${encode(productId)}`)

/** The accessories that come with a device are the choices of the question about its box. */
const BOX_QUESTION = 4

function accessoriesOf(answered?: AnsweredQuestion[]) {
  const box = answered?.findLast(({ order }) => order === BOX_QUESTION)
  return box ? box.answers.find(({ sub_choices }) => sub_choices?.length)?.sub_choices : null
}

function showBidStatus(status: string, productId: Id, paymentType?: string) {
  navigate('OrderStatusScreen', { status, productId, paymentType, isBidding: true })
}

export const olderWorkers = [
  // Orders have the same action, and a worker of their own.
  request(types.REQUEST_SAVE_TRANSACTION, {
    when: ({ bidId }) => bidId,
    call: ({ bidId, productId }) =>
      postAPI<Saved>(`${V1}order/bid-transaction/save`, { product_id: productId, bid_id: bidId }),
    test: isSaved,
    success: successSaveTransaction,
    then: ({ productId }) => showBidStatus(PAYMENT_STATUS.BIDDING, productId),
    fail: failSaveTransaction,
    refused({ message, paymentType }, { productId }) {
      showError(message)
      showBidStatus(PAYMENT_STATUS.FAILED, productId, paymentType)
    },
    failed: (_, { productId }) => showBidStatus(PAYMENT_STATUS.PENDING, productId),
  }),
  request(types.REQUEST_VALIDATE_PROMOCODE_BID, {
    call: ({ code, userType, productId }) => checkCode(code, userType, productId),
    test: hasCode,
    success: (reply) => successValidatePromoCodeBid(reply, validCode()),
    fail: () => failValidatePromoCodeBid(),
    refusal: () => failValidatePromoCodeBid(unknownCode()),
  }),

  request(types.REQUEST_CALCULATE_BID_PRODUCT, {
    call: ({ productId, promoCodeId, actionType, bidValue }) =>
      getAPI<ApiEnvelopeV1<{ sellData: { grandTotal: number; vat: number; commission: number } }>>(
        `${V1}product/calculate?productId=${encode(productId)}&promocodeId=${encode(promoCodeId)}` +
          `&actionType=${encode(actionType)}&bidValue=${bidValue}`,
      ),
    test: (reply) => reply.sellData,
    success: successCalculateBidProduct,
    fail: failCalculateBidProduct,
  }),
  change(types.REQUEST_VALIDATE_BID, {
    call: ({ validateBidBody }) => postAPI<ApiEnvelopeV1>(`${V1}product/validate-bid`, validateBidBody),
    success(reply, { validateBidBody, product, promoCodeId }) {
      navigate('Payment', {
        product,
        productAmout: validateBidBody.bidding_amount,
        bidId: '',
        buyerPromocodeId: promoCodeId,
        actionType: 'buyWithBid',
        bid_price: validateBidBody.bid_price,
      })
      return successValidateBid(reply)
    },
    fail: FailedValidateBid,
  }),
  change(types.REQUEST_CANCEL_ORDER, {
    call: ({ orderId, returnReason }) =>
      postAPI<ApiEnvelopeV1>(`${V1}order/cancel`, { order_id: orderId, return_reason: returnReason }),
    success: successCancelOrder,
    then: () => navigate('MyOrdersScreen'),
    fail: failCancelOrder,
  }),
  request(types.REQUEST_MY_SELL_PRODUCTS_NEXT, {
    call: (page) => readPage('my-sell-products', page),
    test: hasPage,
    success: (reply, _, { getState }) => successMySellProductsNext(reply, getState().params.mySellProducts),
    fail: failMySellProducts,
  }),
  request(types.REQUEST_MY_EXPIRED_PRODUCTS, {
    latest: true,
    call: (page) => readPage('my-expired-products', page),
    test: hasPage,
    success: successMyExpiredProducts,
    fail: failMyExpiredProducts,
  }),
  request(types.REQUEST_MY_EXPIRED_PRODUCTS_NEXT, {
    call: (page) => readPage('my-expired-products', page),
    test: hasPage,
    success: (reply, _, { getState }) =>
      successMyExpiredProductsNext(reply, getState().params.myExpiredProducts),
    fail: failMyExpiredProducts,
  }),
  request([types.REQUEST_MY_ACTIVE_BIDS, types.REQUEST_MY_ACTIVE_BIDS_NEXT], {
    latest: true,
    call: (page) => readPage<Listing[]>('active-bids', page),
    test: ({ responseData }) => responseData,
    success: ({ responseData }) => successMyActiveBids({ responseData: list(completeListing)(responseData) }),
    fail: failMyActiveBids,
  }),
  change(types.REQUEST_DELETE_PRODUCT, {
    call: ({ productId }) => deleteAPI<ApiEnvelopeV1>(`${V1}product/${encode(productId)}`),
    success: () => [successDeleteProduct(), requestMySellProducts()],
    fail: failDeleteProduct,
  }),
  change(types.REQUEST_RENEW_LISTING, {
    call: ({ product_id, days }) =>
      putAPI<ApiEnvelopeV1>(`${V1}product/renew/${encode(product_id)}/days/${days}`, { product_id, days }),
    success: (reply) => [successRenewListing(reply), requestMySellProducts()],
    fail: failRenewListing,
  }),

  change(types.REQUEST_DELETE_BID, {
    call: ({ productId }) => postAPI<ApiEnvelopeV1>(`${V1}product/remove-bid`, { product_id: productId }),
    success: () => [requestMyBidProducts(), successDeleteBid()],
    fail: failDeleteBid,
  }),
  request(types.REQUEST_MY_BID_PRODUCTS, {
    call: () => readList<Listing>('my-bid-products'),
    test: hasList,
    success: successMyBidProducts,
    fail: failMyBidProducts,
  }),
  request(types.REQUEST_BOUGHT_SOLD_PRODUCTS, {
    call: () => readList<Order>('bought-sold'),
    test: hasList,
    success: successBoughtSoldProducts,
    fail: failBoughtSoldProducts,
  }),
  request(types.REQUEST_BOUGHT_PRODUCTS, {
    call: () => readList<Order>('bought-sold'),
    test: hasList,
    success: getBoughtProductSuccess,
    fail: getBoughtProductFail,
  }),
  request(types.REQUEST_SOLD_PRODUCTS, {
    call: () => readList<Order>('sell-sold'),
    test: hasList,
    success: getSoldProductSuccess,
    fail: getSoldProductFail,
  }),
  change(types.REQUEST_LIST_PRODUCT, {
    call: ({ product_id }) => postAPI<ApiEnvelopeV1>(`${V1}product/list/${encodeURIComponent(product_id)}`),
    success: successListProduct,
    then: () => navigate('ListingSuccess'),
    fail: failListProduct,
  }),
  request(types.REQUEST_CATEGORY_PRODUCTS, {
    latest: true,
    call: ({ categoryID }) =>
      getAPI<ApiEnvelopeV2<ModelSummary[] | { docs: ModelSummary[] }>>(
        `${V2}model/summary/${encode(categoryID)}?page=1&size=10`,
      ),
    test: (reply) => reply.responseData,
    success: successCategoryProducts,
    fail: failCategoryProducts,
  }),
  request(types.REQUEST_APPLY_FILTER, {
    latest: true,
    call: ({ categoryID, brand, model, priceMax, priceMin }) =>
      getAPI<ApiEnvelopeV2<ModelSummary[]>>(
        `${V2}model/summary/${encode(categoryID)}?priceMax=${encode(priceMax)}` +
          `&apriceMin=${encode(priceMin)}&brands=${ids(brand)}&models=${ids(model)}`,
      ),
    test: (reply) => reply.responseData,
    success: successApplyFilter,
    fail: failApplyFilter,
  }),
  request(types.REQUEST_CAPACITIES, {
    latest: true,
    call: ({ modelID }) =>
      getAPI<ApiEnvelopeV1<{ capacityList: Variant[] }>>(`${V1}capacity/${encode(modelID)}`),
    test: (reply) => reply.capacityList,
    success: successCapacities,
    fail: failCapacities,
  }),
  request(types.REQUEST_PRODUCTS_BY_MODEL, {
    latest: true,
    call: ({ modelID, totalAvailableProducts, userCity }) =>
      getAPI<ApiEnvelopeV2<ProductCard[]>>(
        `${V2}product/get-mpp-products/${encode(modelID)}` +
          `?page=1&size=${totalAvailableProducts}&userCity=${encode(userCity)}`,
      ),
    test: (reply) => reply.responseData?.length,
    success: successProductsByModel,
    fail: failProductsByModel,
    failed: () => showError(),
  }),
  request(types.REQUEST_HOT_DEALS, {
    call: ({ hotDealsId }) => getAPI<ApiEnvelopeV2<Feed>>(`${V2}feed/preview/${encode(hotDealsId)}`),
    test: (reply) => reply.responseData,
    success: (reply) => successHotDeals(reply.responseData),
    fail: failedHotDeals,
  }),
  request(types.REQUEST_QUESTIONS_LIST, {
    latest: true,
    call: ({ productId }) => answersOf(productId),
    test: (reply) => reply.responseData,
    success: successQuestionsList,
    fail: failQuestionsList,
  }),
  request(types.REQUEST_PRODUCT_DETAILS, {
    latest: true,
    call: async ({ productId }) => {
      const detail = await getAPI<ApiEnvelopeV1<{ productData: Product }>>(
        `${V1}product/detail/${encode(productId)}`,
      )
      const answered = await answerOf(answersOf(productId), ({ responseData }) => responseData)
      return { ...detail, answered: answered.responseData }
    },
    test: (reply) => reply.productData,
    success: ({ productData, answered }, { comesFromSellMyProducts }) =>
      successProductDetails(productData, accessoriesOf(answered), answered ?? null, comesFromSellMyProducts),
    fail: failProductDetails,
    refused: ({ message }) => showError(message),
  }),
  request(types.REQUEST_SELLER_ANSWER, {
    call: ({ product_id, question_id, answer }) =>
      postAPI<ApiEnvelopeV1>(`${V1}product/answer`, { product_id, question_id, answer }),
    success: successSellerAnswer,
    then: ({ index, postSuccess }) => postSuccess(index),
    fail: failSellerAnswer,
    refused: ({ message }, { postFail }) => postFail(message),
    failed: (_, { postFail }) => postFail(translate('noAnswer')),
  }),

  change(types.REQUEST_REFERRAL_CODE, {
    call: ({ promoType, discount, percentage }) =>
      postAPI<ApiEnvelopeV1>(`${V1}promo/referral-code`, { promoType, discount, percentage }),
    success: requestUserProfile,
    then: () => navigate('ReferAndEarn'),
    fail: failReferralCode,
    failed: () => showAlert('Cannot load referral code.'),
  }),
]
