import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import { DeviceEventEmitter } from 'react-native'

import { requestUserProfile, successOrderDetails } from '#/data/actions'
import type { OpenPayment } from '#/data/paymentState'
import type { Order } from '#/data/records'
import { store } from '#/data/store'
import { navigate } from '#/navigation/navigate'
import type { OrderStatusRouteParams } from '#/navigation/params'
import { serviceCalls } from '#/platform/recorder'

import { currentRoute, openApp } from '../../../../test/app'
import { control, startMarketplace } from '../../../../test/marketplace'
import { signIn } from '../../../../test/signIn'
import { reportOutcome } from '../shared/reportOutcome'

let marketplace: ReturnType<typeof startMarketplace>

beforeEach(async () => {
  marketplace = startMarketplace()
  await signIn(marketplace, '0500000011')
  await openApp()
})

async function show(params: OrderStatusRouteParams) {
  act(() => navigate('OrderStatusScreen', params))
  await screen.findByTestId('screenOrderStatus')
}

const told = (call: string) =>
  serviceCalls.filter((entry) => `${entry.service} ${entry.args[0]}` === call).map(({ args }) => args[1])
const press = (title: string) => act(async () => void fireEvent.press(screen.getByText(title)))
/** The phone's own button. */
const pressBack = () => act(() => void DeviceEventEmitter.emit('hardwareBackPress'))

test('says how a payment ended', async () => {
  for (const [params, title, message] of [
    [{ status: 'Pending', orderId: 'o1' }, /now being processed/, /under process/],
    [{ status: 'Failed', orderId: 'o2' }, 'Payment failed!', /card was declined/],
    [{ status: 'Failed', paymentType: 'MADA' }, 'Payment failed!', /select Mada/],
    [{ status: 'Something new' }, 'Payment failed!', /card was declined/],
    [{ status: 'Failed', isBidRefused: true }, 'Payment failed!', /bid wasn’t placed/],
    [{ status: 'BID' }, /Bid has been added/, /does not respond/],
  ] as const) {
    await show(params)
    expect(await screen.findByText(title)).toBeOnTheScreen()
    expect(screen.getByText(message)).toBeOnTheScreen()
  }
  await press('Check bid status')
  expect(currentRoute()).toMatchObject({ name: 'MyPurchases', params: { open: 'bids' } })
})

const MADA = { kind: 'card', orderId: 'o1' } as OpenPayment
const BID = { kind: 'bid', bidId: 'b1', productId: 'p1', lender: 'TABBY', sellerId: 's1' } as OpenPayment
const FEE = { kind: 'fee', productId: 'p1', amount: 115, isListingFeeEnabled: true } as OpenPayment

test.each([
  [MADA, { status: 'pending' }, 'Place_Order', { Pending: true, OrderID: 'o1' }, 'PENDING'],
  [MADA, { status: 'refused' }, 'Place_Order', { PaymentSuccessful: false, OrderID: 'o1' }, 'FAILED'],
  [MADA, { status: 'gone', paymentType: 'MADA' }, 'Place_Order', { PaymentSuccessful: false }, undefined],
  [BID, { status: 'refused' }, 'Place_Order', { PaymentSuccessful: false }, 'FAILED'],
  [BID, { status: 'paid' }, 'Seller - Bid Placed', { 'Bid ID': 'b1', 'Product ID': 'p1' }, undefined],
  [FEE, { status: 'paid' }, 'Listing_fee_payment', { status: 'Success', fee: 115, vat: '15.00' }, undefined],
  [FEE, { status: 'refused' }, 'Listing_fee_payment', { status: 'Failed', productAmount: 115 }, undefined],
] as const)('of %j the services learn %j', async (payment, answer, event, properties, attribution) => {
  act(() => store.dispatch(requestUserProfile()))
  await waitFor(() => expect(store.getState().params.user).toBeDefined())
  serviceCalls.length = 0
  reportOutcome(payment, answer)
  const sent = serviceCalls.filter(({ args }) => args[0] === event && args[1])
  expect(sent.map(({ args }) => args[1])).toMatchObject([properties])
  const events = serviceCalls.filter(({ service }) => service === 'attribution').map(({ args }) => args[0])
  expect(events).toEqual(attribution ? [`ADJUST_EVENT_${attribution}_PAYMENT`] : [])
})

test.each([
  ['is sold', true, /goes back to you/, 'OK'],
  ['is still on sale', false, /select Mada/, 'Try again'],
] as const)('a payment whose product %s is explained', async (_, isGone, message, wayOn) => {
  await show({ status: 'Failed', orderId: 'o1', productId: 'p1', paymentType: 'MADA', isGone })
  await screen.findByText(message)
  for (const title of ['OK', 'Try again'])
    expect(screen.queryAllByText(title)).toHaveLength(title === wayOn ? 1 : 0)
})

test('a paid order is told once with its figures, without tokens and bank account', async () => {
  act(() => store.dispatch(requestUserProfile()))
  await waitFor(() => expect(store.getState().params.user?.bankDetail).toBeDefined())
  const buyer = marketplace.state.users.find(({ mobileNumber }) => mobileNumber === '0500000011')!
  const order = marketplace.state.orders.find(
    ({ buyerId, isReservation }) => buyerId === buyer.id && !isReservation,
  )!
  serviceCalls.length = 0
  reportOutcome({ ...MADA, orderId: order.id } as OpenPayment, { status: 'paid', paymentType: 'MADA' })

  await waitFor(() => expect(told('engagement Checkout Completed')).toHaveLength(1))
  expect(told('engagement Checkout Completed')[0]).toMatchObject({
    'Order ID': order.id,
    'Total Price': order.buyerAmounts.total,
    'Payment Status': 'Success',
  })
  expect(told('attribution ADJUST_EVENT_REVENUE')).toMatchObject([
    { transactionId: order.id, amount: order.buyerAmounts.total, currency: 'SAR' },
  ])
  expect(told('mixpanel Order_Success')).toMatchObject([{ _id: buyer.id }])
  expect(JSON.stringify(serviceCalls)).not.toMatch(/bankDetail|accountId|accessToken/)

  await show({ status: 'Success', orderId: order.id, productId: order.productId, paymentType: 'MADA' })
  pressBack()
  expect(currentRoute()).toMatchObject({ name: 'MyPurchases', params: { open: 'purchases' } })
})

test('a reservation is thanked for as one, also while nobody answers for its order', async () => {
  await control(marketplace, 'fault', { path: 'order/detail', status: 502 })
  for (const [status, title, wayOn] of [
    ['Success', 'Thank you for your reservation!', 'Done'],
    ['Pending', /now being processed/, 'Go to my orders '],
  ] as const) {
    await show({ status, orderId: 'o1', isReservation: true })
    await screen.findByText(title)
    await press(wayOn)
    expect(currentRoute()!.name).toBe('MyReservations')
  }
})

test('a placed bid shows its number, and leads to the bids', async () => {
  for (const leave of [pressBack, () => press('Follow your bids')]) {
    act(() => navigate('BidStatusScreen', { bidId: '665f1c', productId: 'p1', orderId: null }))
    expect(await screen.findByText('#665f1c')).toBeOnTheScreen()
    await leave()
    expect(currentRoute()).toMatchObject({ name: 'MyPurchases', params: { open: 'bids' } })
  }
  await show({ status: 'Pending', productId: 'p1', isBidding: true })
  await press('Go to my orders ')
  expect(currentRoute()).toMatchObject({ name: 'MyPurchases', params: { open: 'bids' } })
})

test('the older confirmation shows the order that the store holds', async () => {
  const order = { created_at: '2023-03-05T12:00:00.000Z', order_number: 'ORD-7', grand_total: 2668.75 }
  act(() => navigate('OrderDetails'))
  expect(await screen.findAllByText(' SAR')).toHaveLength(6)
  act(() => void store.dispatch(successOrderDetails(order as Order)))
  expect(screen.getByText('05 March,2023')).toBeOnTheScreen()
  expect(screen.getAllByText('2,668.75 SAR')).toHaveLength(2)
})
