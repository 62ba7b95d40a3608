/*
 * Plays sales from the seller's side, through the app and against a simulated marketplace. The
 * tests press what is on screen, then check both the screen and the marketplace's own state. Each
 * starts with empty storage and a new marketplace, and `openSale` takes it from signing in to the
 * details screen. A fault has to be set before the action whose request it should hit, so the
 * order of the lines matters throughout.
 */
import AsyncStorage from '@react-native-async-storage/async-storage'
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'

import type { OrderStatus } from '#/data/records'
import { navigate } from '#/navigation/navigate'

import { currentRoute, openApp } from '../../../../test/app'
import { control, startMarketplace } from '../../../../test/marketplace'
import { signIn } from '../../../../test/signIn'

const SELLER = '0500000001'

/**
 * Replaced before each test. `fault` and `openSale` read it when they are called, so they work on
 * the current one.
 */
let marketplace: ReturnType<typeof startMarketplace>

beforeEach(async () => {
  await AsyncStorage.clear()
  marketplace = startMarketplace()
})

/**
 * `path` picks the request, `kind` says what goes wrong: a `status`, with a `body` if needed, or a
 * missing reply. `times: 1` leaves the next try to succeed.
 */
const fault = (path: string, kind: object) => control(marketplace, 'fault', { path, ...kind })

/** Opens a sale, one that waits for its seller's answer unless said. */
async function openSale(inStatus: OrderStatus = 'to-confirm-availability') {
  const seller = await signIn(marketplace, SELLER)
  // The `!` relies on the marketplace starting with such a sale for this seller; without one,
  // `order.tracking` below throws. The tests keep the object found here: they read its `status`
  // after an action and also set it by hand.
  const order = marketplace.state.orders.find(
    ({ status, sellerId }) => status === inStatus && sellerId === seller.id,
  )!
  await openApp()
  const params = { dmOrderId: order.tracking.id, orderId: order.id }
  await act(async () => navigate('SoldOrdersDetailsScreen', { order: params }))
  return order
}

// Goes from the first answer to the pickup. The lost reply to the confirmation must not show as an
// error, as the order did get confirmed.
test('a seller confirms the device and has it picked up, although answers fail and get lost', async () => {
  await fault('lookup', { noReply: true, times: 1 })
  const order = await openSale()
  await fault('confirmation', { noReply: 'afterwards', times: 1 })
  fireEvent.press(await screen.findByTestId('btnConfirmAvailability'))
  fireEvent.press(await screen.findByTestId('btnChooseShipping'))
  expect(screen.queryByText(/couldn't reach Velmo/)).toBeNull()
  expect(order.status).toBe('confirmed-availability')

  // Both faults are set before the first press. That press ends in an error text; the second one
  // goes through without `btnPickup` being pressed again, so the pick has to survive the failure.
  await fault('shipping-method', { status: 502, times: 1 })
  await fault('shipping-method', { noReply: 'afterwards', times: 1 })
  fireEvent.press(await screen.findByTestId('btnPickup'))
  fireEvent.press(screen.getByTestId('btnConfirmShipping'))
  await screen.findAllByText(/couldn't reach Velmo/)
  fireEvent.press(await screen.findByTestId('btnConfirmShipping'))
  expect(await screen.findByText('Awaiting product pickup')).toBeVisible()
  expect(order.tracking.method).toBe('Pickup')
})

// Here the choice opens by itself after the confirmation, without a press on `btnChooseShipping`.
test('who closes the choice of shipping can bring the device to the courier, or choose later', async () => {
  const order = await openSale()
  fireEvent.press(await screen.findByTestId('btnConfirmAvailability'))
  await screen.findByTestId('btnPickup')
  fireEvent.press(screen.getByLabelText('Close'))
  expect(await screen.findByText('Issue shipping label')).toBeVisible()
  // Waits until the closed sheet is gone; otherwise the `btnPickup` found further down could still
  // be the old one.
  await waitFor(() => expect(screen.queryByTestId('btnPickup')).toBeNull())
  fireEvent.press(screen.getByTestId('btnChooseShipping'))
  fireEvent.press(await screen.findByTestId('btnPickup'))
  fireEvent.press(screen.getByTestId('btnConfirmShipping'))
  await waitFor(() => expect(order.status).toBe('awaiting-courier-to-pickup'))
})

test('a seller who is two days late can still ship', async () => {
  // 49 * 60 = 2940 minutes, set before the sale is opened. The badge then reads 0 and the buttons
  // still work. Once a method is chosen, it reads 48 for the next step.
  await control(marketplace, 'clock', { minutes: 49 * 60 })
  const order = await openSale('confirmed-availability')
  expect(await screen.findByText('Issue shipping label')).toBeVisible()
  expect(screen.getByTestId('txtTimeLeftValue')).toHaveTextContent('0')
  fireEvent.press(screen.getByTestId('btnChooseShipping'))
  fireEvent.press(await screen.findByTestId('btnDropoff'))
  fireEvent.press(screen.getByTestId('btnConfirmShipping'))
  await waitFor(() => expect(screen.getByTestId('txtTimeLeftValue')).toHaveTextContent('48'))
  expect(order.status).toBe('awaiting-seller-to-ship')
})

test('a sale can be called off, and what is asked about it stays open until the answer', async () => {
  const order = await openSale()
  fireEvent.press(await screen.findByTestId('btnConfirmUnavailability'))
  // Set when the sheet is already open, so it hits the denial itself. The second press needs the
  // sheet to be still there.
  await fault('confirmation', { noReply: true, times: 1 })
  fireEvent.press(await screen.findByTestId('btnCancelSale'))
  await screen.findAllByText(/couldn't reach Velmo/)
  fireEvent.press(await screen.findByTestId('btnCancelSale'))
  expect(await screen.findByText('This sale has been canceled')).toBeVisible()
  expect(order.status).toBe('confirmed-unavailability')
})

test('a refused answer says why and shows the order as it is', async () => {
  const order = await openSale()
  const button = await screen.findByTestId('btnConfirmAvailability')
  // Changes the order behind the app's back once the button is on screen, so the press sends an
  // answer that no longer fits. The screen has to explain the refusal and then show the new
  // status.
  order.status = 'buyer-withdraw'
  fireEvent.press(button)
  await screen.findByText('This sale cannot be confirmed now.')
  expect(await screen.findByText('This sale has been canceled')).toBeVisible()
  expect(screen.queryByTestId('txtPayout')).toBeNull()
})

test('an order that could not be read comes at another try', async () => {
  const refusal = { status: 'fail', code: 400, message: 'Not now' }
  // Set before `openSale`, since the order is read as soon as its screen has the focus.
  await fault('my-sales-detail', { status: 400, body: refusal, times: 1 })
  await openSale()
  expect(await screen.findByText(/unable to fetch your order/)).toBeVisible()
  fireEvent.press(screen.getByText('Try again'))
  expect(await screen.findByTestId('btnConfirmAvailability')).toBeVisible()
})

// Neither the tracker's words nor the footer may speak of money here, hence two checks.
test('a sale whose device goes back promises no money', async () => {
  await openSale('valid-dispute')
  expect(await screen.findByText('This sale has been canceled')).toBeVisible()
  expect(screen.queryByText(/transfer the credit/)).toBeNull()
  expect(screen.queryByTestId('txtPayout')).toBeNull()
})

test('the page of the product is linked while it can be opened', async () => {
  const order = await openSale('in-transit')
  await screen.findByTestId('txtTrackingNumber')
  expect(screen.queryByText('View product page')).toBeNull()
  const product = marketplace.state.products.find(({ id }) => id === order.productId)!
  // The product is put on sale with an expiry 60,000 ms ahead, one minute, so that it can be
  // opened during the test.
  Object.assign(product, { saleStatus: 'Available', expiresAt: Date.now() + 60_000 })
  order.status = 'refund-to-buyer'
  // Leaving the screen and coming back makes the app read the order again, as its query is enabled
  // only on focus. Without this, the changed status wouldn't show.
  act(() => navigate('ProductsScreen'))
  act(() =>
    navigate('SoldOrdersDetailsScreen', { order: { dmOrderId: order.tracking.id, orderId: order.id } }),
  )
  fireEvent.press(await screen.findByText('View product page'))
  await waitFor(() => expect(currentRoute()?.name).toBe('ProductDetailsScreen'))
})
