import AsyncStorage from '@react-native-async-storage/async-storage'
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import { Alert } from 'react-native'

import { readPayments } from '#/data/openPayments'
import type { AddOn } from '#/data/records'
import { goBack, navigate } from '#/navigation/navigate'
import type { PaymentParams } from '#/navigation/params'

import { isReturnLink, outcomeOfAddress } from './returns'
import { currentRoute, failAtOnce, openApp, openLink } from '../../../../test/app'
import { control, holdAnswers, startMarketplace } from '../../../../test/marketplace'
import { signIn } from '../../../../test/signIn'

let marketplace: ReturnType<typeof startMarketplace>
let requests: string[]

const productOf = (number: string) => marketplace.state.products.find((product) => product.number === number)!

beforeEach(async () => {
  await AsyncStorage.clear()
  marketplace = startMarketplace()
  await signIn(marketplace, '0500000011')
  failAtOnce()
  const answer = global.fetch
  requests = []
  global.fetch = (input, init) => {
    requests.push(String(input))
    return answer(input, init)
  }
})

async function choose(row: string, params: Partial<PaymentParams> = {}) {
  await openApp()
  const product = { _id: productOf('414567').id, sell_price: 2500 }
  act(() => navigate('Payment', { product, actionType: 'buy', tabbyPrice: 2668.75, ...params }))
  fireEvent.press(await screen.findByTestId(row))
}

async function openPage(name: 'TabbyPayment' | 'TamaraPayment' | 'TamamPayment') {
  await waitFor(() => expect(screen.getByRole('button', { name: 'Complete order' })).toBeEnabled())
  fireEvent.press(screen.getByText('Complete order'))
  await waitFor(() => expect(currentRoute()!.name).toBe(name))
  return screen.getAllByTestId('pageProvider').at(-1)!
}

const post = (page: ReturnType<typeof screen.getByTestId>, data: string) =>
  fireEvent(page, 'message', { nativeEvent: { data } })
const move = (page: ReturnType<typeof screen.getByTestId>, url: string) =>
  fireEvent(page, 'navigationStateChange', { url })

/** What the provider tells the marketplace before its page tells the app. */
const settle = (outcome: string) =>
  global.fetch(`http://localhost/pay/${marketplace.state.payments.at(-1)!.checkoutId}`, {
    method: 'POST',
    body: JSON.stringify({ outcome }),
  })

const result = (status: string) =>
  waitFor(() => expect(currentRoute()).toMatchObject({ name: 'OrderStatusScreen', params: { status } }))
const acknowledgements = () => requests.filter((url) => url.includes('order/acknowledgement'))

test('one return that is reported three times is acknowledged once', async () => {
  await choose('row_tamara')
  const page = await openPage('TamaraPayment')
  await settle('paid')
  await openLink('https://velmo.example/about')
  expect(acknowledgements()).toHaveLength(0)

  post(page, 'approved')
  move(page, 'https://velmo.example/?paymentStatus=approved')
  await openLink('https://velmo.example?paymentStatus=approved')
  await result('Success')
  expect(acknowledgements()).toHaveLength(1)
})

test.each([
  ['Tabby', 'row_tabby', 'TabbyPayment', 'close'],
  ['Tamara', 'row_tamara', 'TamaraPayment', 'declined'],
] as const)('who gives up at %s is back at the payment', async (_, row, route, message) => {
  await choose(row)
  post(await openPage(route), message)
  await waitFor(() => expect(currentRoute()!.name).toBe('Payment'))
  expect(acknowledgements()).toHaveLength(1)
})

test.each([
  ['its own button', (page: Parameters<typeof post>[0]) => post(page, 'close')],
  ['a swipe back', () => act(() => goBack())],
])('who closes the page by %s after paying has paid', async (_, close) => {
  await choose('row_tabby')
  const page = await openPage('TabbyPayment')
  await settle('paid')
  close(page)
  await result('Success')
  expect(marketplace.state.orders[0]).toMatchObject({ paymentStatus: 'Completed' })
})

test.each([
  [
    'that still checks',
    { status: 200, body: { status: 'success', responseData: { paymentStatus: 'Pending' } } },
    'Pending',
  ],
  ['that was refused', { status: 400 }, 'Failed'],
])('a payment by Tabby %s is %j', async (_, fault, status) => {
  await choose('row_tabby')
  const page = await openPage('TabbyPayment')
  await control(marketplace, 'fault', { path: 'acknowledgement', ...fault })
  post(page, 'authorized')
  await result(status)
  expect(acknowledgements()).toHaveLength(1)
})

test('Tamam wants a whole national id, and its order is the one on the screen', async () => {
  const { categoryId } = productOf('414567')
  const { id } = marketplace.state.addOns.find(({ categoryIds }) => categoryIds.includes(categoryId))!
  const addOns = { selectedAddOns: [{ id } as AddOn] }
  await choose('rowTamam', { guaranteeIntervalValue: 7, addOns })
  screen.getByText(/^The guarantee that you chose isn’t included with Tamam/)
  const field = screen.getByTestId('inputNationalId')
  fireEvent.changeText(field, '101234567')
  screen.getByText('Incomplete number, please enter correctly.')
  expect(screen.getByRole('button', { name: 'Complete order' })).toBeDisabled()
  fireEvent.changeText(field, '1012345678')

  await waitFor(() => expect(screen.getByTestId('txtTotalAmount')).toHaveTextContent('2,725.1 SAR'))
  const page = await openPage('TamamPayment')
  await settle('paid')
  move(page, 'https://velmo.example/payment')
  await result('Success')
  expect(marketplace.state.orders[0]).toMatchObject({ guaranteeDays: 1, buyerAmounts: { total: 2725.1 } })
})

test('who has left the payment hears of no refusal', async () => {
  await choose('row_tabby')
  await waitFor(() => expect(screen.getByRole('button', { name: 'Complete order' })).toBeEnabled())
  await control(marketplace, 'fault', { path: 'tabby/prescore', status: 400 })
  const release = holdAnswers('tabby/prescore')
  fireEvent.press(screen.getByText('Complete order'))
  await waitFor(() => expect(requests.at(-1)).toContain('tabby/prescore'))
  act(() => goBack())
  release()
  await act(() => new Promise((resolve) => setTimeout(resolve, 200)))
  expect(screen.queryByText(/^Sorry, we can’t process this payment/)).toBeNull()
})

const BID = { isBidding: true, isActiveBid: true, bidAmount: 3000 }

test.each([
  ['an order by Tabby', '414567', 'row_tabby', {}],
  ['an order by Tamara', '414567', 'row_tamara', {}],
  ['an order by Tamam', '414567', 'rowTamam', {}],
  ['a bid by Tabby', '411072', 'row_tabby', BID],
  ['a bid by Tamara', '411072', 'row_tamara', BID],
])('no page opens when the price of %s rises as it is made', async (_, number, row, params) => {
  const showAlert = jest.spyOn(Alert, 'alert').mockReset()
  const { id: _id, categoryId } = productOf(number)
  await choose(row, { product: { _id }, ...params })
  if (row === 'rowTamam') fireEvent.changeText(screen.getByTestId('inputNationalId'), '1012345678')
  await waitFor(() => expect(screen.getByRole('button', { name: 'Complete order' })).toBeEnabled())

  const answer = global.fetch
  global.fetch = (input, init) => {
    const category = marketplace.state.categories.find(({ id }) => id === categoryId)!
    if (/\/(order|bid\/)$/.test(String(input))) category.buyerCommissionPercentage = 20
    return answer(input, init)
  }
  fireEvent.press(screen.getByText('Complete order'))
  await waitFor(() => expect(showAlert.mock.calls[0]?.[0]).toBe('Price changed!'))
  expect(currentRoute()!.name).toBe('Payment')
  expect(await readPayments()).toEqual([])
})

test.each([
  ['Payment is not allowed from tabby', /Not Approved by Tabby/],
  ['Something else', /we can’t process this payment/],
])('Tabby refuses with "%s", and no order is made', async (message, shown) => {
  const body = { status: 'success', message, responseData: { status: 'Rejected' } }
  await control(marketplace, 'fault', { path: 'tabby/prescore', status: 200, body })
  await choose('row_tabby')
  await waitFor(() => expect(screen.getByRole('button', { name: 'Complete order' })).toBeEnabled())
  fireEvent.press(screen.getByText('Complete order'))
  await screen.findByText(shown)
  expect(currentRoute()!.name).toBe('Payment')
  expect(marketplace.state.orders.some(({ productId }) => productId === productOf('414567').id)).toBe(false)
})

const PAGE = 'https://lender.example/1'

test.each([
  ['an order', 'checkout', { responseData: { paymentUrl: PAGE, paymentId: '1' } }, '414567', {}],
  ['a bid', 'dm/bid/', { id: '1', checkoutId: '1' }, '411072', BID],
])('no page opens for %s that could not be paid or asked about', async (_, path, lacking, number, params) => {
  await choose('row_tamara', { product: { _id: productOf(number).id }, ...params })
  await waitFor(() => expect(screen.getByRole('button', { name: 'Complete order' })).toBeEnabled())
  const body = { status: 'success', ...lacking }
  await control(marketplace, 'fault', { path, method: 'POST', status: 200, body })
  fireEvent.press(screen.getByText('Complete order'))
  await screen.findByText(/couldn't reach|can’t process/)
  expect(currentRoute()!.name).toBe('Payment')
  expect(await readPayments()).toEqual([])
})

test('a bid that its lender calls paid is pending while its record says nothing of the money', async () => {
  await choose('row_tabby', { product: { _id: productOf('411072').id }, ...BID })
  const page = await openPage('TabbyPayment')
  await control(marketplace, 'fault', { path: 'bid/detail', status: 200, body: { id: '1' } })
  post(page, 'authorized')
  await result('Pending')
})

test.each([
  ['row_tabby', 'TabbyPayment', 'authorized'],
  ['row_tamara', 'TamaraPayment', 'approved'],
] as const)('a bid by %s is placed for its amount', async (row, route, message) => {
  const { id: _id } = productOf('411072')
  await choose(row, { product: { _id }, ...BID })
  const page = await openPage(route)
  await settle('paid')
  post(page, message)
  await waitFor(() => expect(currentRoute()!.name).toBe('BidStatusScreen'))
  expect(productOf('411072').bids[0]).toMatchObject({ amount: 3000, isPaid: true })
})

test("a lender's page whose payment ends while a link covers it is closed", async () => {
  await choose('row_tabby')
  post(await openPage('TabbyPayment'), 'close')
  act(() => navigate('Payment', { product: { _id: productOf('410222').id }, actionType: 'buy' }))
  await waitFor(() =>
    expect(screen.queryByTestId('pageProvider', { includeHiddenElements: true })).toBeNull(),
  )
  act(() => goBack())
  expect(currentRoute()).toMatchObject({ params: { product: { _id: productOf('414567').id } } })
})

test("a lender's page belongs to its product, and outlasts that of another", async () => {
  await choose('row_tamara')
  await openPage('TamaraPayment')
  const first = currentRoute()
  const product = { _id: productOf('410222').id }
  act(() => navigate('Payment', { product, actionType: 'buy', tabbyPrice: 4108.88 }))
  fireEvent.press(await screen.findByTestId('row_tamara'))
  post(await openPage('TamaraPayment'), 'canceled')
  await waitFor(() => expect(currentRoute()).toMatchObject({ name: 'Payment', params: { product } }))
  act(() => goBack())
  expect(currentRoute()).toEqual(first)
})

test.each([
  ['https://tamara.example/checkout/1', undefined],
  ['https://tamara.example/?paymentStatus=approved', 'finished'],
  ['https://tamara.example/?paymentStatus=canceled', 'canceled'],
  ['https://velmo.example/?paymentStatus=canceled', 'canceled'],
  ['https://velmo.example', 'finished'],
  ['https://tamara.example/?success_url=https%3A%2F%2Fvelmo.example', undefined],
  ['https://tamara.example/?next=https://velmo.example/', undefined],
])('the address %s says "%s"', (address, outcome) => expect(outcomeOfAddress(address)).toBe(outcome))

test('on iPhones, the return to the app says how it went', () => {
  jest.isolateModules(() => {
    jest.doMock('#/platform/device', () => ({ platformName: 'ios' }))
    const { outcomeOfAddress: outcome, RETURN_URL } = require('./returns') as typeof import('./returns')
    expect(outcome(RETURN_URL)).toBe('finished')
    expect(outcome(`${RETURN_URL}?paymentStatus=canceled`)).toBe('canceled')
  })
})

test.each([
  ['https://velmo.example', true],
  ['https://velmo.example/?paymentStatus=approved', true],
  ['https://velmo.example/spp/42', false],
  ['https://velmo.example.org/', false],
])('the link %s is a return: %s', (url, isReturn) => expect(isReturnLink(url)).toBe(isReturn))
