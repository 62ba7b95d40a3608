import { navigate } from '#/navigation/navigate'

import {
  failAcceptBid,
  failBoughtSoldProducts,
  failDeleteBid,
  failDeleteProduct,
  failMyActiveBids,
  failMyBidProducts,
  failMyExpiredProducts,
  failMySellProducts,
  failRejectBid,
  failRenewListing,
  getBoughtProductFail,
  getBoughtProductSuccess,
  getSoldProductFail,
  getSoldProductSuccess,
  requestMyBidProducts,
  requestMySellProducts,
  successAcceptBid,
  successBoughtSoldProducts,
  successDeleteBid,
  successDeleteProduct,
  successMyActiveBids,
  successMyBidProducts,
  successMyExpiredProducts,
  successMyExpiredProductsNext,
  successMySellProducts,
  successMySellProductsNext,
  successRejectBid,
  successRenewListing,
} from '../actions'
import { deleteAPI, getAPI, postAPI, putAPI, type ApiEnvelopeV1, type ApiEnvelopeV2 } from '../http'
import { completeListing } from '../listings'
import type { ListingPages } from '../params'
import type { Listing, Order } from '../records'
import { types } from '../types'
import { V1, V2 } from '../url'
import { change, request } from './family'

const encode = encodeURIComponent

type Page = { page: number; size: number }

const readPage = <Data = ListingPages>(list: string, { page, size }: Page) =>
  getAPI<ApiEnvelopeV2<Data>>(`${V2}user/${list}?page=${page}&size=${size}`)

const readList = <Item>(list: string) => getAPI<ApiEnvelopeV1<{ productList: Item[] }>>(`${V1}user/${list}`)

const hasPage = ({ responseData }: ApiEnvelopeV2<ListingPages>) => responseData?.productList
const hasList = ({ productList }: { productList?: unknown[] }) => productList

export const listingWorkers = [
  request(types.REQUEST_MY_SELL_PRODUCTS, {
    latest: true,
    call: (page) => readPage('my-sell-products', page),
    success: ({ responseData = { productList: [] } }) => successMySellProducts({ responseData }),
    fail: failMySellProducts,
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
    success: ({ responseData }) => successMyActiveBids({ responseData: responseData.map(completeListing) }),
    fail: failMyActiveBids,
  }),

  change(types.REQUEST_ACCEPT_BID, {
    call: ({ bidId, productId }) =>
      postAPI<ApiEnvelopeV1>(`${V1}product/accept-bid`, { bid_id: bidId, product_id: productId }),
    success: (reply) => [successAcceptBid(reply), requestMySellProducts()],
    then: () => navigate('AcceptedBidScreen'),
    fail: failAcceptBid,
  }),
  change(types.REQUEST_REJECT_BID, {
    call: ({ bidId, productId }) => postAPI<ApiEnvelopeV1>(`${V1}product/reject-bid`, { bidId, productId }),
    success: (reply) => [successRejectBid(reply), requestMySellProducts()],
    fail: failRejectBid,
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
]
