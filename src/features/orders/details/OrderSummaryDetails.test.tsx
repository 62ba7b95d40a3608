/*
 * Drives the whole app against a marketplace run by the test, and looks at an order's page as its
 * buyer. Faults are set on single paths to see what the page shows when a read fails, when an
 * answer is nearly empty, and when the reply to a dispute is lost. Each test starts with cleared
 * storage, a new marketplace and a fresh sign-in, in that order, before the app opens.
 */
import AsyncStorage from '@react-native-async-storage/async-storage'
import { act, fireEvent, screen, waitFor, within } from '@testing-library/react-native'

import { navigate } from '#/navigation/navigate'

import { failAtOnce, openApp } from '../../../../test/app'
import { control, startMarketplace } from '../../../../test/marketplace'
import { signIn } from '../../../../test/signIn'

const BUYER = '0500000011'

let marketplace: ReturnType<typeof startMarketplace>

beforeEach(async () => {
  await AsyncStorage.clear()
  marketplace = startMarketplace()
  await signIn(marketplace, BUYER)
  await openApp()
})

/**
 * The ! means that the number must exist in the marketplace's orders; a wrong one fails at the
 * first use of the result.
 */
const orderOf = (number: string) => marketplace.state.orders.find((order) => order.number === number)!
const fault = (path: string, kind: object) => control(marketplace, 'fault', { path, ...kind })

/**
 * Goes straight to the page with the parameters of a purchase, without passing through the list.
 */
async function openOrder(number: string) {
  const { id: orderId, productId } = orderOf(number)
  await act(async () => navigate('OrderSummaryDetails', { orderId, productId, type: 'bought' }))
}

test('an order that cannot be read shows nothing of the one before, and comes at another try', async () => {
  await openOrder('ORD-100181')
  expect(await screen.findByText('ORD-100181')).toBeVisible()
  expect(await screen.findByText('3,819.83 SAR')).toBeVisible()

  // Fails a single time, so the press on "Try again" gets the real answer.
  await fault('order/detail', { status: 502, times: 1 })
  await openOrder('ORD-100185')
  fireEvent.press(await screen.findByText('Try again'))
  // The first order's number must not stay on the page while the second one is missing or loading.
  expect(screen.queryByText('ORD-100181')).toBeNull()
  expect(await screen.findByText('ORD-100185')).toBeVisible()
  const section = within(screen.getByTestId('sectionOrderDetails'))
  // The amounts come with the detail, which may arrive after the order's number, hence the wait.
  await waitFor(() => expect(section.getByText('-150.00 SAR')).toBeVisible())
})

test('a status that cannot be read comes at another try, with the way to a dispute', async () => {
  failAtOnce()
  await fault('dm-orders/status', { status: 502, times: 1 })
  await openOrder('ORD-100181')
  fireEvent.press(await screen.findByText('Try again'))
  expect(await screen.findByText('Delivered')).toBeVisible()
  expect(await screen.findByTestId('btnRaiseDispute')).toBeVisible()
  expect(screen.queryByText('Try again')).toBeNull()
})

test('an old order opens with what is known of it', async () => {
  const order = orderOf('ORD-100181')
  // The answer holds an order number and nothing else, so the page has to do without all the other
  // fields. ORD-1 on the screen proves that this answer was used.
  await fault('v1/order/detail', { status: 200, body: { code: 200, OrderData: { order_number: 'ORD-1' } } })
  await openOrder(order.number)
  expect(await screen.findByText('ORD-1')).toBeVisible()
  expect(screen.getByTestId('sectionProductPhotos')).toBeVisible()
  expect(screen.queryByText(/dispute has been raised/)).toBeNull()
})

test('a dispute is confirmed once the server has taken it', async () => {
  const order = orderOf('ORD-100181')
  await openOrder(order.number)
  // First a refusal: its message is shown, no confirmation appears, and the order keeps its status
  // in the marketplace.
  await fault('order/cancel', { status: 400, body: { code: 400, message: 'Too late' }, times: 1 })
  fireEvent.press(await screen.findByTestId('btnRaiseDispute'))
  fireEvent.press(await screen.findByTestId('btnConfirmDispute'))
  await screen.findByText('Too late')
  expect(screen.queryByText(/You will receive a message/)).toBeNull()
  expect(order.status).toBe('item-delivered')

  // The question has to be gone before it is opened again, or the next search could find the
  // button of the sheet that is still closing.
  await waitFor(() => expect(screen.queryByTestId('btnConfirmDispute')).toBeNull())
  // The marketplace takes it, and its answer gets lost.
  await fault('order/cancel', { noReply: 'afterwards', times: 1 })
  fireEvent.press(screen.getByTestId('btnRaiseDispute'))
  fireEvent.press(await screen.findByTestId('btnConfirmDispute'))
  await screen.findByText(/You will receive a message/)
  // The marketplace holds the dispute although its reply never came, so the confirmation above
  // rests on the status that was read afterwards.
  expect(order).toMatchObject({ status: 'disputed', disputeReason: 'default' })
  expect(await screen.findByText('Your dispute has been raised successfully!')).toBeVisible()
})

test('a rejected dispute leaves no guarantee to claim, and says so', async () => {
  const order = orderOf('ORD-100160')
  order.guaranteeDays = 60
  await control(marketplace, 'order', { orderId: order.id, to: 'payout-to-seller' })
  // Leaves one order in the list, since findByTestId fails when several products match.
  marketplace.state.orders = [order]
  await act(async () => navigate('MyPurchases', { open: 'purchases' }))
  fireEvent.press(await screen.findByTestId('txtProductName'))
  expect(screen.queryByTestId('containerGuarantee')).toBeNull()

  expect(await screen.findByText(/looked into your dispute/)).toBeVisible()
  // A rejected dispute must give its own message, not the one for a guarantee that has run out.
  expect(screen.queryByText(/More than 24 hours/)).toBeNull()
})
