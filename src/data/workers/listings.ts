import { navigate } from '#/navigation/navigate'

import {
  failAcceptBid,
  failMySellProducts,
  failRejectBid,
  requestMySellProducts,
  successAcceptBid,
  successMySellProducts,
  successRejectBid,
} from '../actions'
import { getAPI, postAPI, type ApiEnvelopeV1, type ApiEnvelopeV2 } from '../http'
import { completeListings } from '../listings'
import type { ListingPages } from '../params'
import { types } from '../types'
import { V1, V2 } from '../url'
import { change, request } from './family'

type Page = { page: number; size: number }

export const readPage = <Data = ListingPages>(list: string, { page, size }: Page) =>
  getAPI<ApiEnvelopeV2<Data>>(`${V2}user/${list}?page=${page}&size=${size}`)

export const listingWorkers = [
  request(types.REQUEST_MY_SELL_PRODUCTS, {
    latest: true,
    call: (page) => readPage('my-sell-products', page),
    success: ({ responseData }) => successMySellProducts({ responseData: completeListings(responseData) }),
    fail: failMySellProducts,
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
]
