import { screen, waitFor } from '@testing-library/react-native'

import type { Navigation } from '#/navigation/params'

import { control, startMarketplace } from '../../../test/marketplace'
import { signIn } from '../../../test/signIn'
import { openStage } from '../../../test/stage'
import {
  biddingProduct,
  requestBuyProduct,
  requestOrderDetails,
  requestSaveTransaction,
  requestValidateOnlyPromoCode,
} from '../actions'
import { postAPI } from '../http'
import { requestCancelOrder, requestSaveBidTransaction, validateBid } from '../older/actions'
import type { CardPurchase, Product } from '../records'
import { DM } from '../url'

const BUYER = '0500000011'
const navigation = {} as Navigation

let marketplace: ReturnType<typeof startMarketplace>
let stage: ReturnType<typeof openStage>
let productId: string

beforeEach(async () => {
  marketplace = startMarketplace()
  await signIn(marketplace, BUYER)
  stage = openStage('Home', 'OrderStatusScreen', 'Payment', 'MyOrdersScreen')
  productId = marketplace.state.products.find(({ number }) => number === '414567')!.id
})

const strike = (fault: object) => control(marketplace, 'fault', fault)

describe('a purchase', () => {
  const purchase = (id = productId): CardPurchase => ({
    productId: id,
    buyerPromocodeId: null,
    bidId: null,
    actionType: 'buy',
    paymentType: 'MADA',
    paymentId: marketplace.state.paymentOptions[0]!.id,
  })

  /** Its payment comes out as planned, whatever the card module says. */
  async function order(outcome = 'Paid') {
    await control(marketplace, 'payment', { outcome })
    stage.dispatch(requestBuyProduct(purchase()))
    await waitFor(() => expect(stage.params().checkoutDetails).toBeDefined())
    return stage.params().checkoutDetails!.order_id!
  }

  test.each([
    ['Paid', {}, { paymentStatus: 'Completed', paymentType: 'MADA' }],
    ['Pending', {}, { paymentStatus: 'Pending' }],
    ['Refused', {}, { code: 400, paymentType: 'MADA' }],
    ['Paid', { status: 200, body: { code: 200 } }, { code: 200 }],
    ['Paid', { status: 502 }, 'no answer'],
    ['Paid', { noReply: true }, 'no answer'],
  ])('whose payment is %s, saved with the fault %j, answers %j', async (outcome, fault, expected) => {
    const orderId = await order(outcome)
    if (Object.keys(fault).length) await strike({ path: 'order/transaction/save', ...fault })
    const answer = await new Promise((resolve) =>
      stage.dispatch(
        requestSaveTransaction(orderId, productId, undefined, resolve, (refusal) =>
          resolve(refusal ?? 'no answer'),
        ),
      ),
    )
    if (typeof expected === 'string') expect(answer).toBe(expected)
    else expect(answer).toMatchObject(expected)
    expect(stage.params().saveTransactionLoading).toBe(false)
  })

  test('that is refused, or reaches nobody, tells its caller', async () => {
    const failure = () =>
      new Promise((resolve) => stage.dispatch(requestBuyProduct(purchase(), undefined, resolve)))
    marketplace.state.products.find(({ id }) => id === productId)!.saleStatus = 'Sold'
    expect(await failure()).toMatchObject({ message: 'This product is no longer available.' })
    await strike({ path: 'product/purchase', noReply: true })
    expect(await failure()).toBeUndefined()
    expect(stage.params().buyProductLoading).toBe(false)
  })

  test('can be disputed once it is on its way', async () => {
    const { id } = await signIn(marketplace, BUYER)
    const own = marketplace.state.orders.filter(({ buyerId }) => buyerId === id)
    const early = own.find(({ status }) => status === 'to-confirm-availability')!
    stage.dispatch(requestCancelOrder(early.id, 'default', navigation))
    await screen.findByText('This order cannot be disputed now.')
    expect(stage.route()!.name).toBe('Home')

    const arrived = own.find(({ status }) => status === 'item-delivered')!
    stage.dispatch(requestCancelOrder(arrived.id, 'A scratch & a dent', navigation))
    await waitFor(() => expect(stage.route()!.name).toBe('MyOrdersScreen'))
    stage.dispatch(requestOrderDetails(arrived.id))
    await waitFor(() =>
      expect(stage.params().orderDetails).toMatchObject({ _id: arrived.id, dispute: 'Yes' }),
    )
  })
})

test.each([
  ['SELL30', { status: 'success', message: 'Valid promo code', promocodeDate: { code: 'SELL30' } }],
  ['SAVE10', { status: 'failed', message: 'Sorry! could not find this promo code.' }],
])('the seller learns whether %s holds', async (code, message) => {
  stage.dispatch(requestValidateOnlyPromoCode(code, 'Seller'))
  await waitFor(() => expect(stage.params().promoCodeMessage).toMatchObject(message))
  expect(stage.params().validatePromoCodeLoading).toBe(false)
})

describe('a bid', () => {
  test.each([
    [{}, { status: 'BID', isBidding: true }],
    [{ status: 400 }, { status: 'Failed', isBidding: true }],
    [{ status: 409 }, { status: 'Failed', isBidding: true }],
    [{ status: 502 }, { status: 'Pending', isBidding: true }],
    [{ noReply: true }, { status: 'Pending', isBidding: true }],
  ])('whose save meets %j shows %j', async (fault, shown) => {
    const { id } = marketplace.state.products.find(({ number }) => number === '411072')!
    const paymentOptionId = marketplace.state.paymentOptions.find(
      ({ cardType }) => cardType === 'applepay',
    )!.id
    await control(marketplace, 'payment', { outcome: 'Paid' })
    const bid = await postAPI<{ id: string }>(`${DM}bid/`, { paymentOptionId, productId: id, amount: 3000 })
    await strike({ path: 'bid-transaction/save', ...fault })
    stage.dispatch(requestSaveBidTransaction(bid.id, id))
    await waitFor(() => expect(stage.route()!.params).toMatchObject(shown))
    expect(stage.params().saveTransactionLoading).toBe(false)
  })

  test('of the first kind is checked, leads to the payment and leaves its id', async () => {
    const body = {
      product_id: productId,
      bid_price: 2000,
      payment_type: '',
      grand_total: 2135,
      vat: 15,
      commission: 100,
      shipping_charge: 20,
      bidding_amount: 100,
    }
    const check = validateBid(body, { _id: productId } as Product, undefined, navigation)
    await strike({
      path: 'product/validate-bid',
      times: 1,
      status: 400,
      body: { code: 400, message: 'Too low' },
    })
    stage.dispatch(check)
    await screen.findByText('Too low')
    expect(stage.route()!.name).toBe('Home')

    await strike({ path: 'product/validate-bid', status: 200, body: { code: 200 } })
    stage.dispatch(check)
    await waitFor(() => expect(stage.params().validateBidResponse).toEqual({ code: 200 }))
    expect(stage.route()).toMatchObject({
      name: 'Payment',
      params: { productAmout: 100, bid_price: 2000, bidId: '', actionType: 'buyWithBid' },
    })

    await strike({ path: 'product/bidding', status: 200, body: { code: 200, bid_id: 'b1' } })
    stage.dispatch(biddingProduct(body))
    await waitFor(() => expect(stage.params().biddingResponse.bid_id).toBe('b1'))
    expect(stage.params().biddingProductLoading).toBe(false)
  })
})
