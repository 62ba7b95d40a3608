import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import { allowScreenCaptureAsync, preventScreenCaptureAsync } from 'expo-screen-capture'
import { Alert } from 'react-native'

import { completeProduct } from '#/data/defaults'
import { endPayment } from '#/data/openPayments'
import type { AddOn } from '#/data/records'
import { goBack, navigate } from '#/navigation/navigate'
import type { PaymentParams } from '#/navigation/params'
import { Hyperpay } from '#/platform/hyperpay'

import { currentRoute, failAtOnce, openApp } from '../../../../test/app'
import { control, holdAnswers, startMarketplace } from '../../../../test/marketplace'
import { signIn } from '../../../../test/signIn'
import { followReturn } from '../shared/settle'

jest.mock('expo-screen-capture', () => ({
  allowScreenCaptureAsync: jest.fn(),
  preventScreenCaptureAsync: jest.fn(),
}))

const BUYER = '0500000011'

let marketplace: ReturnType<typeof startMarketplace>
let buyer: Awaited<ReturnType<typeof signIn>>

const productOf = (number: string) => marketplace.state.products.find((product) => product.number === number)!
const product = () => productOf('414567')
const accessory = () =>
  marketplace.state.addOns.find(({ categoryIds }) => categoryIds.includes(product().categoryId))!

beforeEach(async () => {
  marketplace = startMarketplace()
  buyer = await signIn(marketplace, BUYER)
  failAtOnce()
})

async function openPayment(params: Partial<PaymentParams> = {}) {
  await openApp()
  act(() =>
    navigate('Payment', {
      product: { _id: product().id, sell_price: 2500 },
      actionType: 'buy',
      tabbyPrice: 2668.75,
      ...params,
    }),
  )
  await screen.findByTestId('row_mada')
  await readTotal()
}

/** What stands beside the pay button, once it is settled. */
async function readTotal() {
  const text = await screen.findByTestId('txtTotalAmount')
  await waitFor(() => expect(screen.queryAllByTestId('loadingTotal')).toHaveLength(0))
  return Number([text.props.children].flat()[0].replace(',', ''))
}

const isOver = (status: string) =>
  waitFor(() => expect(currentRoute()).toMatchObject({ name: 'OrderStatusScreen', params: { status } }))

function typeCard(number: string) {
  fireEvent.changeText(screen.getByTestId('inputCardNumber'), number)
  fireEvent.changeText(screen.getByTestId('inputCVV'), '739')
  fireEvent.changeText(screen.getByTestId('inputHolderName'), 'Noura Alharbi')
  fireEvent.press(screen.getByTestId('ExpireDate'))
  fireEvent.press(screen.getByLabelText('September'))
  fireEvent.press(screen.getByLabelText('2031'))
}

const MADA = '5888450000000001'
const VISA = '4400000000000001'

async function payByCard(number: string) {
  typeCard(number)
  const total = await readTotal()
  fireEvent.press(screen.getByText('Complete order'))
  await isOver('Success')
  return total
}

async function applyCode(code: string) {
  fireEvent.changeText(await screen.findByTestId('inputCoupon'), code)
  fireEvent.press(screen.getByText('Apply'))
  expect(await screen.findByTestId('txtCouponName')).toHaveTextContent(code)
}

const charged = () => marketplace.state.payments.filter(({ word }) => word)

/** An order of another sum than the one on the screen would be charged another sum. */
const expectOrder = (total: number, more: object = {}) =>
  expect(
    marketplace.state.orders.find(
      ({ productId, paymentStatus }) => productId === product().id && paymentStatus !== 'Unpaid',
    ),
  ).toMatchObject({
    paymentStatus: 'Completed',
    buyerAmounts: { total },
    ...more,
  })

test.each([
  ['a mada card', MADA, 2643.75],
  ['a Visa card in the row for mada, which the code does not hold for', VISA, 2668.75],
])('charges what it shows with a code for mada and %s', async (_, number, total) => {
  await openPayment()
  fireEvent.press(await screen.findByText('Delete Coupon'))
  await applyCode('MADA25')
  expect(await payByCard(number)).toBe(total)
  expectOrder(total)
})

test.each(['totalDiscount', 'id'])('charges what it shows for a code without its %s', async (field) => {
  const answer = global.fetch
  global.fetch = async (input, init) => {
    const reply = await answer(input, init)
    if (!String(input).includes('product/commissions')) return reply
    return new Response((await reply.text()).replaceAll(`"${field}"`, '"_"'), reply)
  }
  await openPayment()
  expectOrder(await payByCard(MADA))
})

test.each([
  ['the price has risen', () => (product().price += 100), undefined, 'Price changed!'],
  ['an accessory costs more', () => (accessory().price += 10), undefined, 'Price changed!'],
  ['the code has run out', () => marketplace.state.promoCodes.splice(0), undefined, 'Price changed!'],
  ['no answer comes', () => {}, { path: 'product/commissions', status: 502 }, undefined],
  ['nobody prices the accessories', () => {}, { path: '/summary', status: 502 }, undefined],
])('charges nothing when at the press %s', async (_, change, fault, alert) => {
  const showAlert = jest.spyOn(Alert, 'alert').mockReset()
  await openPayment({ addOns: { selectedAddOns: [{ id: accessory().id } as AddOn] } })
  typeCard(MADA)
  const seen = await readTotal()
  change()
  if (fault) await control(marketplace, 'fault', fault)
  fireEvent.press(screen.getByText('Complete order'))
  if (alert) await waitFor(() => expect(showAlert.mock.calls[0]?.[0]).toBe(alert))
  else await screen.findByText(/couldn't reach Velmo/)
  expect(charged()).toEqual([])

  await control(marketplace, 'clear-faults')
  const total = await readTotal()
  expect(total > seen).toBe(Boolean(alert))
  fireEvent.press(await screen.findByText('Complete order'))
  await isOver('Success')
  expectOrder(total)
})

test.each([
  ['a card', 'row_mada'],
  ['Tabby', 'row_tabby'],
  ['Tamara', 'row_tamara'],
])('what somebody else has bought meanwhile is gone for who pays by %s', async (_, row) => {
  const showAlert = jest.spyOn(Alert, 'alert').mockReset()
  await openPayment()
  fireEvent.press(await screen.findByTestId(row))
  if (row === 'row_mada') typeCard(MADA)
  await readTotal()
  product().saleStatus = 'Sold'
  fireEvent.press(screen.getByText('Complete order'))
  await waitFor(() => expect(showAlert.mock.calls[0]?.[0]).toBe('This product is no longer available'))
  act(() => showAlert.mock.calls[0]![2]![0]!.onPress!())
  expect(currentRoute()!.name).toBe('ProductsScreen')
})

test('charges no card when the price rises before the order is made', async () => {
  const showAlert = jest.spyOn(Alert, 'alert').mockReset()
  await openPayment()
  typeCard(MADA)
  await readTotal()
  const release = holdAnswers('product/purchase')
  const requests = jest.spyOn(global, 'fetch')
  const charge = jest.spyOn(Hyperpay!, 'transactionPayment')
  fireEvent.press(screen.getByText('Complete order'))
  await waitFor(() => expect(String(requests.mock.calls)).toContain('product/purchase'))
  expect(screen.queryByText('Complete order')).toBeNull()
  product().price += 100
  release()
  await waitFor(() => expect(showAlert.mock.calls[0]?.[0]).toBe('Price changed!'))
  expect(charge).not.toHaveBeenCalled()
})

test('who gets no answer to their order hears so without another question', async () => {
  await openPayment()
  typeCard(MADA)
  await readTotal()
  await control(marketplace, 'fault', { path: 'product/purchase', noReply: true })
  const requests = jest.spyOn(global, 'fetch').mockClear()
  fireEvent.press(screen.getByText('Complete order'))
  await screen.findByText(/couldn't reach Velmo/)
  expect(String(requests.mock.calls.map(([input]) => input))).not.toMatch(/commissions|product\/detail/)
})

test('what takes no bids for now is sold at its price', async () => {
  await openApp()
  const bidding = { isBidding: true, isActiveBid: false, bidAmount: null }
  act(() => navigate('Payment', { product: { _id: product().id }, actionType: 'buy', ...bidding }))
  fireEvent.press(await screen.findByTestId('row_tabby'))
  expect(await readTotal()).toBe(2628.75)
  fireEvent.press(screen.getByText('Complete order'))
  await waitFor(() => expect(currentRoute()!.name).toBe('TabbyPayment'))
  expect(marketplace.state.payments).toMatchObject([{ amount: 2628.75, bidId: null }])
})

const RESERVE = /^Reserve it for 500 SAR/

test.each([
  ['is reserved', false, 'Complete order', RESERVE, 500],
  ['is sold outright', true, RESERVE, 'Complete order', 74_685],
])('charges what it shows for a car that meanwhile %s', async (_, wasReserved, before, after, sum) => {
  const showAlert = jest.spyOn(Alert, 'alert').mockReset()
  const takeDeposits = (value: boolean) =>
    control(marketplace, 'setting', { name: 'enable_reservation', value })
  await takeDeposits(wasReserved)
  const { id, modelId } = productOf('412911')
  marketplace.state.models.find((model) => model.id === modelId)!.guaranteeOptions = [1, 7]
  await openApp()
  const car = completeProduct({ _id: id })
  // It keeps its own price, from before the change.
  act(() => navigate('OrderSummary', { product: car }))
  await screen.findByTestId('btnProceed')
  await waitFor(() => expect(screen.getByTestId('btnProceed')).toBeEnabled())
  // No reservation has a guarantee.
  const guaranteeIntervalValue = wasReserved ? undefined : 7
  const choice = { isReserveProduct: wasReserved, guaranteeIntervalValue }
  act(() => navigate('Payment', { product: car, actionType: 'buy', ...choice }))
  await screen.findByTestId('row_mada')
  typeCard(MADA)
  await waitFor(() => expect(screen.getByRole('button', { name: before })).toBeEnabled())

  await takeDeposits(!wasReserved)
  fireEvent.press(screen.getByRole('button', { name: before }))
  await waitFor(() => expect(showAlert.mock.calls[0]?.[0]).toBe('Price changed!'))
  await waitFor(() => expect(screen.getByRole('button', { name: after })).toBeEnabled())
  fireEvent.press(screen.getByRole('button', { name: after }))
  await isOver('Success')
  expect(charged()).toMatchObject([{ amount: sum, outcome: 'Paid' }])
  expect(marketplace.state.orders[0]).toMatchObject({ productId: id, guaranteeDays: 1 })
})

test('takes no whole price for a deposit that is not named any more', async () => {
  const showAlert = jest.spyOn(Alert, 'alert').mockReset()
  await openApp()
  const car = completeProduct({ _id: productOf('412911').id })
  act(() => navigate('OrderSummary', { product: car }))
  await waitFor(() => expect(screen.getByTestId('btnProceed')).toBeEnabled())
  const answer = global.fetch
  global.fetch = async (input, init) => {
    const reply = await answer(input, init)
    if (!String(input).includes('product/commissions')) return reply
    return new Response((await reply.text()).replaceAll('"reservationAmount"', '"_"'), reply)
  }
  act(() => navigate('Payment', { product: car, actionType: 'buy', isReserveProduct: true }))
  await screen.findByTestId('row_mada')
  typeCard(MADA)
  await waitFor(() => expect(screen.getByRole('button', { name: RESERVE })).toBeEnabled())

  await control(marketplace, 'setting', { name: 'enable_reservation', value: false })
  fireEvent.press(screen.getByRole('button', { name: RESERVE }))
  await waitFor(() => expect(showAlert.mock.calls[0]?.[0]).toBe('Price changed!'))
  expect(charged()).toEqual([])
  await waitFor(() => expect(screen.getByRole('button', { name: 'Complete order' })).toBeEnabled())
  fireEvent.press(screen.getByRole('button', { name: 'Complete order' }))
  await isOver('Success')
  global.fetch = answer
  expect(charged()).toMatchObject([{ amount: 74_685, outcome: 'Paid' }])
})

test('who reads thanks meanwhile hears that they are for an earlier payment, not that the price has changed', async () => {
  const showAlert = jest.spyOn(Alert, 'alert').mockReset()
  await openPayment()
  typeCard(MADA)
  const seen = await readTotal()
  const release = holdAnswers('product/commissions')
  product().price += 100
  fireEvent.press(screen.getByText('Complete order'))
  await waitFor(() => expect(marketplace.state.payments).toHaveLength(1))
  act(() => navigate('OrderStatusScreen', { status: 'Success' }))
  release()
  await waitFor(() =>
    expect(screen.getByTestId('txtTotalAmount', { includeHiddenElements: true })).not.toHaveTextContent(
      new RegExp(seen.toLocaleString('en-US')),
    ),
  )
  expect(showAlert).not.toHaveBeenCalled()
  await screen.findByText(/Your earlier payment has arrived/)
  expect(screen.queryByText(/Nothing was charged/)).toBeNull()
  expect(charged()).toEqual([])
})

test('rests while it pays, and charges nothing for who goes back meanwhile', async () => {
  await openPayment()
  typeCard(MADA)
  const release = holdAnswers('product/commissions')
  fireEvent.press(screen.getByText('Complete order'))
  await screen.findByText('Your payment is under way')
  fireEvent.press(screen.getByText('Back'))
  expect(currentRoute()!.name).toBe('ProductsScreen')
  await act(async () => release())
  await screen.findByText(/Nothing was charged/)
  expect(charged()).toEqual([])
})

test('a code that nobody answers for says so, and can be left out', async () => {
  await openPayment()
  fireEvent.press(await screen.findByText('Delete Coupon'))
  await control(marketplace, 'fault', { path: 'promoCode=SAVE10', status: 502 })
  fireEvent.changeText(await screen.findByTestId('inputCoupon'), 'SAVE10')
  fireEvent.press(screen.getByText('Apply'))
  await screen.findByTestId('btnRetryCosts')
  typeCard(MADA)
  expect(screen.getByRole('button', { name: 'Complete order' })).toBeDisabled()
  fireEvent.changeText(screen.getByTestId('inputCoupon'), '')
  expect(await payByCard(MADA)).toBe(2668.75)
  expectOrder(2668.75)
})

test('charges an accepted bid, not the price that it was made for', async () => {
  product().oldBids = [{ id: 'b1', bidderId: buyer.id, amount: 2000, status: 'accepted' }]
  await openPayment({
    product: { _id: product().id, sell_price: 2500, bid_price: 2000 },
    actionType: 'bid',
    bidId: 'b1',
    tabbyPrice: undefined,
  })
  expect(screen.queryByTestId('row_tabby')).toBeNull()
  expect(await payByCard(MADA)).toBe(2135)
  expectOrder(2135, { price: 2000 })
})

test('cards can be tried while nobody knows the payment options', async () => {
  await control(marketplace, 'fault', { path: 'available-options', status: 502 })
  await openPayment()
  expect(screen.queryByTestId('row_tabby')).toBeNull()
  expect(await payByCard(MADA)).toBe(2628.75)
  expectOrder(2628.75)
})

test('a bid can be paid once the payment options are there', async () => {
  await control(marketplace, 'fault', { path: 'available-options', status: 502 })
  await openApp()
  const bid = { actionType: 'buy', isBidding: true, isActiveBid: true, bidAmount: 3000 } as const
  act(() => navigate('Payment', { product: { _id: productOf('411072').id }, ...bid }))
  const again = await screen.findByTestId('btnRetryOptions')
  await control(marketplace, 'clear-faults')
  fireEvent.press(again)
  await waitFor(() => expect(screen.getByTestId('row_tabby')).toBeChecked())
  await waitFor(() => expect(screen.getByRole('button', { name: 'Complete order' })).toBeEnabled())
})

test('a bid above the limits of all providers is told that nothing takes it', async () => {
  await openApp()
  const bid = { actionType: 'buy', isBidding: true, isActiveBid: true, bidAmount: 40_000 } as const
  act(() => navigate('Payment', { product: { _id: productOf('411072').id }, tabbyPrice: 42_700, ...bid }))
  expect(await screen.findByText(/No payment method is available/)).toBeVisible()
})

test('nobody can pay a sum that is not known', async () => {
  await control(marketplace, 'fault', { path: 'product/commissions', status: 502 })
  await openApp()
  act(() => navigate('Payment', { product: { _id: product().id }, actionType: 'buy' }))
  const again = await screen.findByTestId('btnRetryCosts')
  await screen.findByTestId('row_mada')
  typeCard(MADA)
  expect(screen.getByRole('button', { name: 'Complete order' })).toBeDisabled()

  await control(marketplace, 'clear-faults')
  fireEvent.press(again)
  await waitFor(() => expect(screen.getByRole('button', { name: 'Complete order' })).toBeEnabled())
})

describe('the delivery address', () => {
  const street = () => screen.getByTestId('txtAddressStreet')

  async function changeStreet() {
    await screen.findByText(/Cedar Street/)
    fireEvent.press(screen.getByText('Change Address'))
    fireEvent.changeText(screen.getByTestId('inputStreet'), 'Olive Street 12')
    fireEvent.press(screen.getByText('Save'))
  }

  test('is changed for this order', async () => {
    buyer.addresses.unshift({ ...buyer.addresses[0]!, id: 'old', streetEn: 'Old Street 1' })
    await openPayment()
    await changeStreet()
    await waitFor(() => expect(screen.queryByTestId('inputStreet')).toBeNull())
    expect(street()).toHaveTextContent(/Olive Street 12/)
    await payByCard(MADA)
    const order = marketplace.state.orders.find(({ productId }) => productId === product().id)!
    expect(order.address).toMatchObject({ streetEn: 'Olive Street 12' })
  })

  test('that has changed elsewhere is shown before anything is charged', async () => {
    const showAlert = jest.spyOn(Alert, 'alert').mockReset()
    await openPayment()
    typeCard(MADA)
    await readTotal()
    buyer.addresses[0]!.streetEn = 'Palm Street 3'
    fireEvent.press(screen.getByText('Complete order'))
    await waitFor(() => expect(showAlert.mock.calls[0]?.[0]).toBe('Your address has changed'))
    expect(charged()).toEqual([])
    expect(street()).toHaveTextContent(/Palm Street 3/)
  })

  test('is needed to pay', async () => {
    buyer.addresses = []
    await openPayment()
    typeCard(MADA)
    await screen.findByText('Delivery Information incorrect or not completed')
    expect(screen.getByRole('button', { name: 'Complete order' })).toBeDisabled()
  })

  test('keeps what is typed into its form while an earlier change is being saved', async () => {
    await openPayment()
    const release = holdAnswers('/address/')
    await changeStreet()
    fireEvent.press(screen.getByTestId('modalOutside'))
    await waitFor(() => expect(screen.queryByTestId('inputStreet')).toBeNull())
    fireEvent.press(screen.getByText('Change Address'))
    fireEvent.changeText(screen.getByTestId('inputStreet'), 'Palm Street 3')
    release()
    await waitFor(() => expect(street()).toHaveTextContent(/Olive Street 12/))
    fireEvent.press(screen.getByText('Save'))
    await waitFor(() => expect(street()).toHaveTextContent(/Palm Street 3/))
  })

  test('stays as it was when the server refuses another', async () => {
    await openPayment()
    const body = { status: 'fail', code: 400, message: 'Nobody delivers there.' }
    await control(marketplace, 'fault', { path: '/address/', method: 'PUT', status: 400, body })
    await changeStreet()
    await screen.findByText('Nobody delivers there.')
    expect(street()).toHaveTextContent(/Cedar Street/)
  })
})

test("warns who pays again while their bank's page may still be open", async () => {
  await openPayment()
  typeCard('4400000000000002')
  fireEvent.press(screen.getByText('Complete order'))
  await screen.findByText(/so that you don’t pay twice.*pays for the order as it was/)
  const { checkoutId } = marketplace.state.payments.at(-1)!
  await act(() => followReturn(`velmo://result?id=${checkoutId}`))
  await isOver('Failed')
  act(() => goBack())
  await waitFor(() => expect(screen.queryByText(/so that you don’t pay twice/)).toBeNull())
})

test("warns a seller whose bank's page may still take the fee", async () => {
  await openApp()
  act(() => navigate('Payment', { product: { _id: 'new' }, actionType: 'sell' }))
  await screen.findByText('Total to pay')
  typeCard('5888450000000002')
  fireEvent.press(screen.getByText('Pay'))
  await screen.findByText(/so that you don’t pay twice/)
  await endPayment(marketplace.state.payments[0]!.checkoutId) // or the app would go on asking
})

test('nothing is charged for a fee that nobody asks for any more', async () => {
  await openApp()
  act(() => navigate('PriceConfirmation'))
  const fee = { product: { _id: 'new' }, actionType: 'sell' as const, isListingFeeEnabled: true }
  act(() => navigate('Payment', fee))
  await screen.findByText('Total to pay')
  typeCard(MADA)
  fireEvent.press(screen.getByText('Pay'))
  await screen.findByText(/^You have no fee to pay any more/)
  expect(currentRoute()!.name).toBe('PriceConfirmation')
  expect(charged()).toEqual([])
})

test('nothing is charged for a fee that the marketplace doesn’t name', async () => {
  const { settings } = marketplace.state
  settings.SA = settings.SA.filter(({ name }) => name !== 'listing_fees')
  await openApp()
  act(() => navigate('Payment', { product: { _id: 'new' }, actionType: 'sell', productAmout: 1 }))
  await screen.findByText('Total to pay')
  typeCard(MADA)
  fireEvent.press(screen.getByText('Pay'))
  await screen.findByText(/^We can’t tell what the fee is/)
  expect(charged()).toEqual([])
})

test('a seller reads what a fee consists of, and pays it', async () => {
  await control(marketplace, 'setting', { name: 'listing_fees', value: 115 })
  await openApp()
  act(() => navigate('Payment', { product: { _id: 'new' }, actionType: 'sell', productAmout: 115 }))
  await screen.findByText('100.00 SAR')
  screen.getByText('15.00 SAR')
  typeCard(MADA)
  fireEvent.press(screen.getByText('Pay'))
  await waitFor(() =>
    expect(currentRoute()).toMatchObject({ name: 'SellerPaymentStatus', params: { status: 'Success' } }),
  )
  expect(marketplace.state.payments).toMatchObject([{ amount: 115, outcome: 'Paid' }])
})

test('the task switcher shows no card data', async () => {
  jest.mocked(allowScreenCaptureAsync).mockClear()
  await openPayment()
  expect(preventScreenCaptureAsync).toHaveBeenCalled()
  expect(allowScreenCaptureAsync).not.toHaveBeenCalled()
  act(() => navigate('Home'))
  await waitFor(() => expect(allowScreenCaptureAsync).toHaveBeenCalledTimes(1))
})
