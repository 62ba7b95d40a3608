import type { Navigation } from '#/navigation/params'
import { writeText } from '#/platform/storage'

import * as actions from '../actions'
import * as older from '../older/actions'
import type { CardPurchase, Product } from '../records'
import { createAppStore, type StoreAction } from '../store'
import { saveUser, type UserData } from '../storedUser'
import { DM, V1, V2 } from '../url'

const navigation = {} as Navigation
const purchase: CardPurchase = {
  productId: 'product',
  buyerPromocodeId: 'promo',
  bidId: 'bid',
  actionType: 'buyWithBid',
  paymentType: 'MADA',
  address_id: 'address',
  guaranteeInterval: 7,
  paymentId: 'option',
}
const account = { accountHolderName: 'Salman', accountId: 'SA01', bankName: 'Bank', bankBIC: 'BIC' }
const address = { street: 'Wadi', district: 'Malqa', city: 'Riyadh', postal_code: '12345' }
const bid = {
  product_id: 'product',
  bid_price: 2000,
  payment_type: '',
  grand_total: 2135,
  vat: 15,
  commission: 100,
}
const responses = [{ question_id: 'question', choices: ['choice'] as [string] }]

beforeEach(async () => {
  jest.useFakeTimers()
  await writeText('checkCode', 'check')
  await saveUser({ _id: 'user', accessToken: 'access', refreshToken: 'refresh' } as UserData)
})
afterEach(() => jest.useRealTimers())

/** What the server is sent for an action. It never answers. */
async function sent(action: StoreAction) {
  const fetch = jest.fn<Promise<Response>, Parameters<typeof global.fetch>>(() => new Promise(() => {}))
  global.fetch = fetch
  createAppStore().dispatch(action)
  await jest.advanceTimersByTimeAsync(200)
  expect(fetch).toHaveBeenCalledTimes(1)
  const [url, init] = fetch.mock.calls[0]!
  const body = init?.body && JSON.parse(String(init.body))
  return { request: `${init?.method} ${url}`, body, token: (init?.headers as Record<string, string>).token }
}

test.each<[string, StoreAction, object | undefined]>([
  [`POST ${V1}product/purchase`, actions.requestBuyProduct(purchase), purchase],
  [
    `POST ${V1}order/transaction/save`,
    actions.requestSaveTransaction('order', 'product', 'option'),
    { order_id: 'order', product_id: 'product', paymentId: 'option' },
  ],
  [
    `POST ${V1}order/bid-transaction/save`,
    older.requestSaveBidTransaction('bid', 'product', navigation),
    { product_id: 'product', bid_id: 'bid' },
  ],
  [
    `POST ${V1}order/cancel`,
    older.requestCancelOrder('order', 'A scratch', navigation),
    { order_id: 'order', return_reason: 'A scratch' },
  ],
  [
    `GET ${V1}promo/validate?code=A%26B&userType=Seller`,
    actions.requestValidateOnlyPromoCode('A&B', 'Seller'),
    undefined,
  ],
  [`POST ${V1}product/validate-bid`, older.validateBid(bid, {} as Product, 'promo', navigation), bid],
  [`POST ${V1}product/bidding`, actions.biddingProduct(bid), bid],
  [
    `POST ${V1}product/accept-bid`,
    actions.requestAcceptBid('product', 'bid', navigation),
    { bid_id: 'bid', product_id: 'product' },
  ],
  [
    `POST ${V1}product/reject-bid`,
    actions.requestRejectBid('product', 'bid'),
    { bidId: 'bid', productId: 'product' },
  ],
  [
    `PUT ${V1}product/renew/product/days/14`,
    older.requestRenewListing('product', 14),
    { product_id: 'product', days: 14 },
  ],
  [
    `POST ${V2}response`,
    actions.requestPostResponse('product', responses),
    { product_id: 'product', responses },
  ],
  [`POST ${V1}user/bank-account`, actions.requestAddBankDetails(account, navigation), account],
  [`POST ${V1}user/bank-account`, actions.requestChangeBankDetails(account, navigation), account],
  [
    `PUT ${V2}user/owner/address/address`,
    actions.requestChangeAddress({ _id: 'address', user_id: 'owner' }, address, navigation),
    address,
  ],
  [`DELETE ${V2}user/owner/address/address`, actions.requestDeleteAddress('address', 'owner'), undefined],
  [
    `POST ${DM}authz/otp-verify`,
    actions.requestVerifyOTP('0500000001', 'noRoute', '123456', navigation, true),
    { mobileNumber: '0500000001', otp: '123456', shouldRemember: true, checkCode: 'check' },
  ],
])('%s', async (request, action, body) => {
  expect(await sent(action)).toEqual({ request, body, token: 'access' })
})
