import { act, fireEvent, screen, waitFor, within } from '@testing-library/react-native'
import { AppState, type AppStateStatus } from 'react-native'

import { navigate } from '#/navigation/navigate'
import { serviceCalls } from '#/platform/recorder'

import { currentRoute, openApp } from '../../../test/app'
import { control, startMarketplace } from '../../../test/marketplace'
import { signIn } from '../../../test/signIn'

let marketplace: ReturnType<typeof startMarketplace>
let buyer: Awaited<ReturnType<typeof signIn>>

beforeEach(async () => {
  marketplace = startMarketplace()
  buyer = await signIn(marketplace, '0500000011')
  await openApp()
  serviceCalls.length = 0
})

async function press(id: string) {
  const [button] = await screen.findAllByTestId(id)
  await act(async () => void fireEvent.press(button!))
}
const refuse = (path: string, message: string) =>
  control(marketplace, 'fault', {
    path,
    status: 400,
    body: { statusCode: 400, code: 400, message },
    times: 1,
  })
/** The marketplace does what it is asked, and nobody hears of it. */
const loseAnswer = (path: string, method: string) =>
  control(marketplace, 'fault', { path, method, noReply: 'afterwards', times: 1 })
const told = (event: string) =>
  serviceCalls
    .filter(({ service, args }) => args[0] === event && service !== 'crash')
    .map(({ args }) => args[1])

const amountIn = ({ props }: { props: { children?: unknown } }) =>
  Number(String(props.children).replace(/[^\d.]/g, ''))

async function openList(list: 'bids' | 'purchases') {
  await act(async () => navigate('MyPurchases', { open: list }))
}

test('a refused deletion says why, and only a deleted bid is told of', async () => {
  await openList('bids')
  await press('containerCard')
  await refuse('/bid/', 'The seller has just accepted this bid.')
  await press('btnDeleteBid')
  await press('btnDelete')
  await screen.findByText('The seller has just accepted this bid.')
  expect(told('Buyer - Bid Deleted')).toEqual([])
  await waitFor(() => expect(screen.queryByTestId('modalDeleteBid')).toBeNull())

  await loseAnswer('/bid/', 'DELETE')
  await press('btnDeleteBid')
  await press('btnDelete')
  await waitFor(() => expect(told('Buyer - Bid Deleted')).toHaveLength(1))
  const bids = marketplace.state.products.flatMap((product) => product.bids)
  const amounts = bids.filter((bid) => bid.bidderId === buyer.id && bid.status === 'deleted')
  expect(amounts.map(({ amount }) => amount)).toContain(
    told('Buyer - Bid Deleted')[0]!['Bid Amount' as never],
  )
})

function switchApp(state: AppStateStatus) {
  AppState.currentState = state
  const listeners = jest.mocked(AppState.addEventListener).mock.calls.map(([, listener]) => listener)
  act(() => listeners.forEach((listener) => listener(state)))
}

test('who comes back to the app reads how purchases and guarantees stand now', async () => {
  const orderIn = (status: string) => marketplace.state.orders.find((order) => order.status === status)!
  const order = orderIn('new-order')
  marketplace.state.orders = [order, orderIn('item-delivered')]
  await openList('purchases')
  await screen.findByText('Awaiting confirmation')
  await screen.findByText('7 Days Left')

  switchApp('background')
  order.status = 'in-transit'
  const now = Date.now() + 2 * 86_400_000
  const clock = jest.spyOn(Date, 'now').mockImplementation(() => now)
  switchApp('active')
  await screen.findByText('5 Days Left')
  await screen.findByText('Order shipped')
  clock.mockRestore()
})

test('a refused review keeps what was typed, and one whose answer got lost is saved', async () => {
  const { state } = marketplace
  const shops = state.users.filter(({ isMerchant }) => isMerchant).map(({ id }) => id)
  state.orders = state.orders.filter(
    (order) => order.status === 'transferred' && shops.includes(order.sellerId) && !order.buyerPromoCodeId,
  )
  await openList('purchases')
  await press('btnRateSeller')
  await press('btnStar2')
  fireEvent.changeText(await screen.findByTestId('inputReview'), 'Late')
  await refuse('dm/review', 'You have already rated this order.')
  await press('btnAddReview')
  await screen.findByText('You have already rated this order.')
  expect(screen.getByTestId('inputReview').props.value).toBe('Late')

  await loseAnswer('dm/review', 'POST')
  await press('btnAddReview')
  await press('btnGotIt')
  await waitFor(() => expect(told('Submit_Rating')).toHaveLength(1))
})

test('a dispute needs a reason, and leads to the orders', async () => {
  const order = marketplace.state.orders.find(
    ({ status, buyerId }) => status === 'item-delivered' && buyerId === buyer.id,
  )!
  act(() => navigate('Dispute', { orderId: order.id }))
  fireEvent.changeText(await screen.findByTestId('inputReason'), ' \n ')
  await press('btnDispute')
  expect(order.status).toBe('item-delivered')
  fireEvent.changeText(screen.getByTestId('inputReason'), 'Broken')
  await press('btnDispute')
  await waitFor(() => expect(currentRoute()!.name).toBe('MyOrdersScreen'))
  expect(order).toMatchObject({ status: 'disputed', disputeReason: 'Broken' })
  expect(told('Dispute')).toHaveLength(2)

  await press('sectionBoughtHistory')
  await press('btnMoreDetails')
  await waitFor(() => expect(currentRoute()!.name).toBe('OrderSummaryDetails'))
  const { orderId, productId } = currentRoute()!.params as { orderId: string; productId: string }
  expect(marketplace.state.orders.find(({ id }) => id === orderId)).toMatchObject({ productId })
})

test('the page of a new order leads its seller to the confirmation', async () => {
  const order = marketplace.state.orders.find(
    ({ status, paymentStatus }) => status === 'to-confirm-availability' && paymentStatus === 'Completed',
  )!
  order.sellerId = buyer.id
  const { id: orderId, productId } = order
  act(() => navigate('OrderSummaryDetails', { orderId, productId, type: 'sold' }))
  const button = await screen.findByTestId('btnConfirmSale')
  // Until the sale has been read, the button leads to all sales.
  await waitFor(() => {
    fireEvent.press(button)
    expect(currentRoute()?.name).toBe('SoldOrdersDetailsScreen')
  })
  await press('btnConfirmAvailability')
  await waitFor(() => expect(order.status).toBe('confirmed-availability'))
})

test('the order history asks for a missing e-mail address', async () => {
  buyer.email = ''
  act(() => navigate('MyOrdersScreen'))
  await waitFor(() => expect(currentRoute()).toMatchObject({ name: 'CompleteProfileScreen' }))
})

test.each([
  ['car', 'ORD-100203', 'Shipping Charges'],
  ['home', 'ORD-100204', 'Real Estate VAT'],
])('the rows of a reserved %s add up to its total', async (_, number, row) => {
  const order = marketplace.state.orders.find((one) => one.number === number)!
  order.buyerId = buyer.id
  marketplace.state.orders = [order]
  act(() => navigate('MyReservations'))
  await press('btnReservation')
  const card = within(await screen.findByTestId('sectionOrderDetails'))
  await card.findByText(row)
  const amounts = card.getAllByText(/^[\d,.]+ SAR$/).map(amountIn)
  const [total] = amounts.splice(-2) // The last is the deposit.
  expect(amounts.reduce((sum, amount) => sum + amount)).toBeCloseTo(total!)
})

test('without a reservation there is a way to the shop', async () => {
  marketplace.state.orders = []
  act(() => navigate('MyReservations'))
  await press('btnEmptyList')
  await waitFor(() => expect(currentRoute()?.name).toBe('ExploreScreen'))
})
