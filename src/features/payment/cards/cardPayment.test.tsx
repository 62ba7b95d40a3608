import AsyncStorage from '@react-native-async-storage/async-storage'
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import { DeviceEventEmitter, Linking } from 'react-native'

import { requestUserProfile } from '#/data/actions'
import { readPayments } from '#/data/openPayments'
import { AppButton } from '#/design/AppButton'
import { goBack, navigate } from '#/navigation/navigate'
import type { PaymentParams } from '#/navigation/params'
import { type CardAnswer, Hyperpay } from '#/platform/hyperpay'
import { serviceCalls } from '#/platform/recorder'

import { CardForm } from './CardForm'
import type { Payable } from './purchase'
import { useCardForm } from './useCardForm'
import { control, holdAnswers, startMarketplace } from '../../../../test/marketplace'
import { signIn } from '../../../../test/signIn'
import { openStage } from '../../../../test/stage'
import { usePayment } from '../screen/usePayment'
import { followReturn, settlePayments } from '../shared/settle'

const TOTAL = 2668.75

let marketplace: ReturnType<typeof startMarketplace>
let stage: ReturnType<typeof openStage>
let payable: Payable
let listeners: Set<(event: { url: string }) => void>

const productOf = (number: string) => marketplace.state.products.find((product) => product.number === number)!
const getPaymentId = (method: string) =>
  marketplace.state.paymentOptions.find(({ paymentType }) => paymentType === method)!.id

/** The payment screen in small. */
function Till() {
  const form = useCardForm()
  const byCard = usePayment(payable, 'MADA', form.card)
  const byApplePay = usePayment(payable, 'APPLEPAY', form.card)
  return (
    <>
      <CardForm form={form} isMada />
      <AppButton
        title="Pay"
        loading={byCard.isPaying}
        disabled={!form.isFilled}
        onPress={byCard.onPayNowPressHandler}
      />
      <AppButton title="Apple Pay" loading={byApplePay.isPaying} onPress={byApplePay.onPayNowPressHandler} />
    </>
  )
}

type Given = Partial<Omit<Payable, 'params'>> & { params?: Partial<PaymentParams> }

function openTill({ params, ...more }: Given = {}) {
  payable = {
    total: TOTAL,
    reservationAmount: 0,
    promoCodeId: null,
    getPaymentId,
    ...more,
    params: { product: { _id: productOf('414567').id }, actionType: 'buy', ...params },
  }
  stage = openStage('Home', ['Payment', Till], 'OrderStatusScreen', 'BidStatusScreen', 'SellerPaymentStatus')
  act(() => navigate('Payment', payable.params))
}

const CARD = { number: '448271935064', cvv: '739', holder: 'Noura Alharbi' }

function typeCard(ending = '0001') {
  fireEvent.changeText(screen.getByLabelText('Card Number'), CARD.number + ending)
  fireEvent.changeText(screen.getByLabelText('CVV'), CARD.cvv)
  fireEvent.changeText(screen.getByLabelText('Cardholder Name'), CARD.holder)
  fireEvent.press(screen.getByLabelText('Expiry Date'))
  fireEvent.press(screen.getByLabelText('September'))
  fireEvent.press(screen.getByLabelText('2031'))
}

const press = (title: string) => fireEvent.press(screen.getByText(title))
const isOver = (status: string) =>
  waitFor(() => expect(stage.route()).toMatchObject({ name: 'OrderStatusScreen', params: { status } }))
const paidOrders = () =>
  marketplace.state.orders.filter(
    ({ productId, paymentStatus }) => productId === productOf('414567').id && paymentStatus !== 'Unpaid',
  )

/** What the buyer does on the page of their bank, which then leads back. */
async function answerBank(decision?: 'paid' | 'refused') {
  const page = jest.mocked(Linking.openURL).mock.lastCall![0]
  if (decision) await fetch(page, { method: 'POST', body: JSON.stringify({ outcome: decision }) })
  await follow(`velmo://result?id=${page.split('/').at(-1)}`)
}

/** As the running app does, whose shell listens beside the screen. */
const follow = (url: string) =>
  act(async () => {
    listeners.forEach((listener) => listener({ url }))
    await followReturn(url)
  })

beforeEach(async () => {
  await AsyncStorage.clear()
  marketplace = startMarketplace()
  await signIn(marketplace, '0500000011')
  jest.mocked(Linking.openURL).mockReset().mockResolvedValue(undefined)
  listeners = new Set()
  jest.mocked(Linking.addEventListener).mockImplementation(((_: string, listener: never) => {
    listeners.add(listener)
    return { remove: () => listeners.delete(listener) }
  }) as never)
})

afterEach(() => jest.restoreAllMocks())

test('a charged card buys the product once, for the sum on the screen', async () => {
  openTill()
  typeCard()
  const requests = jest.spyOn(global, 'fetch')
  press('Pay')
  await isOver('Success')
  expect(paidOrders()).toMatchObject([{ buyerAmounts: { total: TOTAL }, paymentType: 'VISA_MASTER' }])
  const paths = requests.mock.calls.map(([url]) => String(url))
  expect(paths.filter((path) => path.endsWith('product/purchase'))).toHaveLength(1)
  expect(paths.filter((path) => path.endsWith('transaction/save'))).toHaveLength(1)
})

test.each([
  ['paid', 'Success', 1],
  ['refused', 'Failed', 0],
  [undefined, 'Failed', 0],
] as const)('a card whose 3-D Secure page was %s ends in "%s"', async (decision, status, orders) => {
  openTill()
  typeCard('0002')
  press('Pay')
  await waitFor(() => expect(Linking.openURL).toHaveBeenCalled())
  expect(stage.route()!.name).toBe('Payment')
  // The phone may end the app meanwhile.
  expect(await AsyncStorage.getItem('openPayments')).toContain(stage.params().checkoutDetails!.checkout_id)

  await follow('velmo://product/42')
  await follow('velmo://result?id=another')
  expect(stage.params().saveTransactionLoading).toBeFalsy()
  await answerBank(decision)
  await isOver(status)
  expect(paidOrders()).toHaveLength(orders)
})

test.each([
  ['their bank has the card', '0002', () => answerBank('paid')],
  ['the card is charged', '0001', undefined],
])('who leaves the screen while %s still gets the order', async (_, ending, pay) => {
  openTill()
  typeCard(ending)
  const release = holdAnswers('/pay/')
  const charge = jest.spyOn(Hyperpay!, 'transactionPayment')
  press('Pay')
  await waitFor(() => expect(charge).toHaveBeenCalled())
  if (pay) await waitFor(() => expect(Linking.openURL).toHaveBeenCalled())
  act(() => goBack())
  release()
  await pay?.()
  await isOver('Success')
  expect(paidOrders()).toHaveLength(1)
})

test('a fee whose bank takes long opens no failure, and is found when it is paid', async () => {
  openTill({ params: { actionType: 'sell', productAmout: 25 } })
  typeCard('0002')
  jest.useFakeTimers({ advanceTimers: true })
  press('Pay')
  await act(() => jest.advanceTimersByTimeAsync(61_000))
  expect(stage.route()!.name).toBe('Payment')
  jest.useRealTimers()
  await answerBank('paid')
  await waitFor(() => expect(stage.route()!.params).toMatchObject({ status: 'Success' }))
})

test('a declined card says so, and another one can be tried', async () => {
  openTill()
  typeCard('0003')
  press('Pay')
  await screen.findByText('The card data is incorrect')
  expect(stage.route()!.name).toBe('Payment')
  expect(paidOrders()).toHaveLength(0)
  fireEvent.changeText(screen.getByLabelText('Card Number'), '5888450000000001')
  const charge = jest.spyOn(Hyperpay!, 'transactionPayment')
  for (const fault of [{ status: 502 }, { status: 200, body: { code: 200, checkout_id: 'no order' } }]) {
    await control(marketplace, 'fault', { path: 'product/purchase', times: 1, ...fault })
    fireEvent.press(await screen.findByText('Pay'))
    await screen.findByText(/couldn't reach/)
  }
  fireEvent.press(await screen.findByText('Pay'))
  await isOver('Success')
  expect(charge).toHaveBeenCalledTimes(1)
  expect(paidOrders()).toMatchObject([{ paymentType: 'MADA' }])
})

test.each([
  ['never answers', () => {}],
  ['breaks off', () => jest.spyOn(Hyperpay!, 'transactionPayment').mockRejectedValue(new Error('Offline'))],
])('a charge that %s is pending, not declined', async (_, prepare) => {
  prepare()
  openTill()
  typeCard('0004')
  jest.useFakeTimers({ advanceTimers: true })
  press('Pay')
  await act(() => jest.advanceTimersByTimeAsync(95_000))
  jest.useRealTimers()
  await isOver('Pending')
  expect(paidOrders()).toHaveLength(0)
})

test('no card is charged that the device can keep no record of', async () => {
  const charge = jest.spyOn(Hyperpay!, 'transactionPayment')
  openTill()
  typeCard()
  const write = jest.mocked(AsyncStorage.setItem)
  const keep = write.getMockImplementation()!
  write.mockImplementation(async (key, text) => {
    if (key === 'openPayments') throw new Error('The device is full.')
    return keep(key, text)
  })
  press('Pay')
  await screen.findByText(/we can’t process this payment/)
  write.mockImplementation(keep)
  expect(charge).not.toHaveBeenCalled()
})

test("who has paid reads of no failure while the device can't read the record, and of the order after that", async () => {
  const read = jest.mocked(AsyncStorage.getItem)
  const find = read.getMockImplementation()!
  const failing = async (key: string) => {
    if (key === 'openPayments') throw new Error('The device is busy.')
    return find(key)
  }
  const charge = Hyperpay!.transactionPayment
  jest.spyOn(Hyperpay!, 'transactionPayment').mockImplementation(async (card) => {
    read.mockImplementation(failing)
    return charge(card)
  })
  openTill()
  typeCard()
  press('Pay')
  await waitFor(() => expect(marketplace.state.payments[0]?.word).toBe('Paid'))
  await screen.findByText('Pay')
  read.mockImplementation(find)
  expect(screen.queryByText(/we can’t process this payment/)).toBeNull()
  await act(settlePayments)
  await isOver('Success')
})

test('no second card is charged while one is, which its buyer reads at once', async () => {
  const charge = jest.spyOn(Hyperpay!, 'transactionPayment')
  let answer = (_: CardAnswer) => {}
  charge.mockReturnValueOnce(new Promise((resolve) => (answer = resolve)))
  openTill()
  typeCard()
  press('Pay')
  await waitFor(() => expect(charge).toHaveBeenCalledTimes(1))
  payable = { ...payable, params: { ...payable.params, product: { _id: productOf('410222').id } } }
  act(() => navigate('Payment', payable.params))
  typeCard()
  press('Pay')
  await screen.findByText(/Another card payment is still under way/)
  expect(charge).toHaveBeenCalledTimes(1)
  await act(async () => answer({ status: 'declined' }))
  fireEvent.press(await screen.findByText('Pay'))
  await isOver('Success')
})

test('a card charged without the word of an event still gets its order', async () => {
  jest.spyOn(Hyperpay!, 'transactionPayment').mockImplementation(async ({ checkoutID }) => {
    await fetch(`http://localhost/pay/${checkoutID}`, { method: 'POST', body: '{"outcome":"paid"}' })
    return { status: 'completed', message: 'Charged' }
  })
  openTill()
  typeCard()
  press('Pay')
  await screen.findByText('Charged')
  await isOver('Success')
})

test.each([
  ['there', {}],
  ['refused', { status: 400, body: { code: 400, message: 'Sold.' } }],
])('a buyer who left before the order was %s is charged and told nothing', async (_, fault) => {
  const charge = jest.spyOn(Hyperpay!, 'transactionPayment')
  openTill()
  typeCard()
  await control(marketplace, 'fault', { path: 'product/purchase', ...fault })
  const release = holdAnswers('product/purchase')
  const requests = jest.spyOn(global, 'fetch')
  press('Pay')
  await waitFor(() => expect(JSON.stringify(requests.mock.calls)).toContain('product/purchase'))
  act(() => goBack())
  release()
  await waitFor(() => expect(stage.params().buyProductLoading).toBe(false))
  await act(() => new Promise((resolve) => setTimeout(resolve, 50)))
  expect(charge).not.toHaveBeenCalled()
  expect(screen.queryByText('Sold.')).toBeNull()
})

test('a payment that its buyer leaves while the price is confirmed is not on record', async () => {
  let answer = (_: boolean) => {}
  const confirming = new Promise<boolean>((resolve) => (answer = resolve))
  const confirm = jest.fn().mockReturnValue(confirming)
  openTill({ confirm })
  typeCard()
  press('Pay')
  await waitFor(() => expect(confirm).toHaveBeenCalled())
  act(() => goBack())
  answer(true)
  await screen.findByText(/Nothing was charged/)
  expect(await readPayments()).toEqual([])
})

test("who is back from their bank's page before the phone says that it has opened hears how it went", async () => {
  let open = () => {}
  jest.mocked(Linking.openURL).mockReturnValue(new Promise((resolve) => (open = () => resolve(true))))
  openTill()
  typeCard('0002')
  press('Pay')
  await waitFor(() => expect(Linking.openURL).toHaveBeenCalled())
  const release = holdAnswers('transaction/save')
  const answering = answerBank('refused')
  await new Promise((resolve) => setTimeout(resolve, 50))
  open()
  await new Promise((resolve) => setTimeout(resolve, 50))
  release()
  await answering
  await isOver('Failed')
})

test('an event may name the page of the bank after the module has answered', async () => {
  jest.spyOn(Hyperpay!, 'transactionPayment').mockResolvedValue({ status: 'pending' })
  openTill()
  typeCard()
  press('Pay')
  await waitFor(() => expect(Hyperpay!.transactionPayment).toHaveBeenCalled())
  DeviceEventEmitter.emit('transactionStatus', { redirectUrl: 'https://bank.example' })
  await waitFor(() => expect(Linking.openURL).toHaveBeenCalledWith('https://bank.example'))
})

describe('Apple Pay', () => {
  test('authorises the sum on the screen', async () => {
    openTill()
    press('Apple Pay')
    await isOver('Success')
    expect(paidOrders()).toMatchObject([{ buyerAmounts: { total: TOTAL }, paymentType: 'APPLEPAY' }])
  })

  test('authorises the deposit of a reservation', async () => {
    const { categories, products } = marketplace.state
    const cars = categories.find(({ key }) => key === 'cars')!.id
    const car = products.find(
      ({ categoryId, saleStatus }) => categoryId === cars && saleStatus === 'Available',
    )!
    openTill({
      total: 90_000,
      reservationAmount: 500,
      params: { product: { _id: car.id }, isReserveProduct: true },
    })
    press('Apple Pay')
    await isOver('Success')
    expect(car.saleStatus).toBe('Reserved')
  })

  test('is over without a word when its sheet was closed', async () => {
    jest.spyOn(Hyperpay!, 'applepayPayment').mockResolvedValue(null)
    openTill()
    press('Apple Pay')
    expect(await screen.findByText('Apple Pay')).toBeOnTheScreen()
    expect(stage.route()!.name).toBe('Payment')
  })

  const bidOn = (number: string) => {
    const { id: _id } = productOf(number)
    openTill({ params: { product: { _id }, isBidding: true, isActiveBid: true, bidAmount: 3000 } })
    press('Apple Pay')
  }

  test('places a bid', async () => {
    bidOn('411072')
    await waitFor(() => expect(stage.route()!.name).toBe('BidStatusScreen'))
    const [bid] = productOf('411072').bids
    expect(bid).toMatchObject({ amount: 3000, isPaid: true })
    expect(stage.route()!.params).toEqual({
      status: 'BID',
      orderId: null,
      productId: productOf('411072').id,
      isBidding: true,
      bidId: bid!.id,
    })
  })

  test.each([
    [{ path: 'dm/bid/', method: 'POST', status: 400 }, /only one bid is allowed/],
    [{ path: 'dm/bid/', method: 'POST', status: 502 }, /couldn't reach/],
  ])('places no bid after %j', async (fault, message) => {
    await control(marketplace, 'fault', fault)
    bidOn('411072')
    await screen.findByText(message)
    expect(stage.route()!.name).toBe('Payment')
  })

  test.each([
    [{ status: 400 }, 'Failed', 0],
    [{ status: 502 }, 'Pending', 35],
  ])('shows a bid whose check meets %j as "%s"', async (fault, status, seconds) => {
    await control(marketplace, 'fault', { path: 'bid/detail', ...fault })
    jest.useFakeTimers({ advanceTimers: true })
    bidOn('411072')
    await act(() => jest.advanceTimersByTimeAsync(seconds * 1000))
    jest.useRealTimers()
    await isOver(status)
  })
})

test('what is typed of a card goes to the card module alone', async () => {
  const consoles = (['log', 'info', 'warn', 'error', 'debug'] as const).map((name) =>
    jest.spyOn(console, name).mockImplementation(() => {}),
  )
  const answer = global.fetch
  const requests: string[] = []
  global.fetch = async (input, init) => {
    requests.push(JSON.stringify([input, init]))
    return answer(input, init)
  }
  openTill()
  act(() => stage.dispatch(requestUserProfile()))

  typeCard('0003')
  press('Pay')
  await screen.findByText('The card data is incorrect')
  typeCard('0002')
  fireEvent.press(await screen.findByText('Pay'))
  await waitFor(() => expect(Linking.openURL).toHaveBeenCalled())
  const charge = jest.spyOn(Hyperpay!, 'transactionPayment').mockImplementation(async (card) => {
    throw new Error(`Invalid card ${JSON.stringify(card)}`)
  })
  typeCard()
  fireEvent.press(await screen.findByText('Pay'))
  await waitFor(() => expect(charge).toHaveBeenCalled())
  expect(charge.mock.lastCall![0]).toEqual({
    checkoutID: stage.params().checkoutDetails!.checkout_id,
    paymentBrand: 'VISA',
    cardNumber: `${CARD.number}0001`,
    holderName: CARD.holder,
    expiryMonth: '09',
    expiryYear: '2031',
    cvv: CARD.cvv,
  })

  const kept = await AsyncStorage.multiGet(await AsyncStorage.getAllKeys())
  const told = JSON.stringify([
    requests,
    kept,
    serviceCalls,
    stage.params(),
    consoles.map(({ mock }) => mock.calls),
  ])
  expect(requests.length).toBeGreaterThan(5)
  // Without the quotes, the short ones could stand in an id or a token by chance.
  expect(told).not.toMatch(/44827193|Noura Alharbi|"(cvv|739|2031)\\*"/)

  // Until it has an answer, the app would go on asking during the next test.
  await fetch(`http://localhost/pay/${charge.mock.lastCall![0].checkoutID}`, {
    method: 'POST',
    body: '{"outcome":"paid"}',
  })
  await isOver('Success')
})
