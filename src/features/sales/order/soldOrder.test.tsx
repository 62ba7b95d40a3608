import AsyncStorage from '@react-native-async-storage/async-storage'
import { act, fireEvent, screen } from '@testing-library/react-native'

import type { OrderStatus } from '#/data/records'
import { navigate } from '#/navigation/navigate'

import { openApp } from '../../../../test/app'
import { control, startMarketplace } from '../../../../test/marketplace'
import { signIn } from '../../../../test/signIn'

const SELLER = '0500000001'

let marketplace: ReturnType<typeof startMarketplace>
let requests: jest.SpyInstance<ReturnType<typeof fetch>, Parameters<typeof fetch>>

beforeEach(async () => {
  await AsyncStorage.clear()
  marketplace = startMarketplace()
  requests = jest.spyOn(global, 'fetch')
})

const fault = (path: string, kind: object) => control(marketplace, 'fault', { path, ...kind })
const readings = () => requests.mock.calls.filter(([url]) => String(url).includes('my-sales-detail')).length

/** Opens a sale, one that waits for its seller's answer unless said. */
async function openSale(inStatus: OrderStatus = 'to-confirm-availability') {
  const seller = await signIn(marketplace, SELLER)
  const order = marketplace.state.orders.find(
    ({ status, sellerId }) => status === inStatus && sellerId === seller.id,
  )!
  await openApp()
  const params = { dmOrderId: order.tracking.id, orderId: order.id }
  await act(async () => navigate('SoldOrdersDetailsScreen', { order: params, orderStatus: 'shipping' }))
  return order
}

test('a seller confirms the device and has it picked up, although the first choice gets no answer', async () => {
  await fault('lookup', { noReply: true, times: 1 })
  const order = await openSale()
  const button = await screen.findByTestId('btnConfirmAvailability')
  const before = readings()
  fireEvent.press(button)
  fireEvent.press(await screen.findByTestId('btnPickup'))
  expect(order.status).toBe('confirmed-availability')

  await fault('shipping-method', { status: 502, times: 1 })
  fireEvent.press(screen.getByTestId('btnConfirmShipping'))
  await screen.findAllByText(/couldn't reach Velmo/)
  expect(readings()).toBe(before)

  fireEvent.press(await screen.findByTestId('btnConfirmShipping'))
  expect(await screen.findByText('Awaiting product pickup')).toBeVisible()
  expect(order.tracking.method).toBe('Pickup')
})

test('without a choice of shipping the seller brings the device to the courier', async () => {
  const order = await openSale()
  fireEvent.press(await screen.findByTestId('btnConfirmAvailability'))
  await screen.findByTestId('btnPickup')
  fireEvent.press(screen.getByLabelText('Close'))
  expect(await screen.findByText('Issue shipping label')).toBeVisible()
  expect(order.status).toBe('confirmed-availability')
})

test('a refused answer says why and shows the order as it is', async () => {
  const order = await openSale()
  const button = await screen.findByTestId('btnConfirmAvailability')
  order.status = 'buyer-withdraw'
  fireEvent.press(button)
  await screen.findByText('This sale cannot be confirmed now.')
  expect(await screen.findByText('This sale has been canceled')).toBeVisible()
  expect(screen.queryByTestId('txtPayout')).toBeNull()
})

test('an order that could not be read comes at another try', async () => {
  const refusal = { status: 'fail', code: 400, message: 'Not now' }
  await fault('my-sales-detail', { status: 400, body: refusal, times: 1 })
  await openSale()
  expect(await screen.findByText(/unable to fetch your order/)).toBeVisible()
  fireEvent.press(screen.getByText('Try again'))
  expect(await screen.findByTestId('btnConfirmAvailability')).toBeVisible()
})

test('a sale whose device goes back promises no money', async () => {
  await openSale('valid-dispute')
  expect(await screen.findByText('This sale has been canceled')).toBeVisible()
  expect(screen.queryByText(/transfer the credit/)).toBeNull()
  expect(screen.queryByTestId('txtPayout')).toBeNull()
})
