import AsyncStorage from '@react-native-async-storage/async-storage'
import { act, screen } from '@testing-library/react-native'
import { AccessibilityInfo, AppState } from 'react-native'

import { completeProduct } from '#/data/defaults'
import { readPaidFees } from '#/data/listingFee'
import { keepPayment, noteAnswer, noteNewTry, noteWord, readPayments } from '#/data/openPayments'
import { type PaidThing, subjectOf } from '#/data/paymentState'
import { goBack, navigate } from '#/navigation/navigate'
import { serviceCalls } from '#/platform/recorder'

import { splitFee } from './feeSplit'
import { hasFeeArrived, payListingFees } from './listingFee'
import { followReturn, isPaidAlready, settlePayment, settlePayments } from './settle'
import { clientOf, control, startMarketplace } from '../../../../test/marketplace'
import { signIn } from '../../../../test/signIn'
import { openStage } from '../../../../test/stage'

const BUYER = '0500000011'

let marketplace: ReturnType<typeof startMarketplace>
let stage: ReturnType<typeof openStage>
let asked: string[]

const productOf = (number: string) => marketplace.state.products.find((product) => product.number === number)!
const optionOf = (type: string) =>
  marketplace.state.paymentOptions.find(({ paymentType }) => paymentType === type)!.id
const pass = (seconds: number) => act(() => jest.advanceTimersByTimeAsync(seconds * 1000))
const pay = () =>
  clientOf(marketplace, BUYER).post(`root pay/${marketplace.state.payments.at(-1)!.checkoutId}`, {
    outcome: 'paid',
  })

beforeEach(async () => {
  await AsyncStorage.clear()
  marketplace = startMarketplace()
  await signIn(marketplace, BUYER)
  stage = openStage(
    'Home',
    'OrderSummary',
    'Payment',
    'OrderStatusScreen',
    'BidStatusScreen',
    'SellerPaymentStatus',
    'TamamPayment',
  )
  asked = []
  serviceCalls.length = 0
  const answer = global.fetch
  global.fetch = async (input, init) => {
    if (/transaction\/save|acknowledgement|bid\/detail/.test(String(input))) asked.push(String(input))
    return answer(input, init)
  }
  jest.useFakeTimers({ doNotFake: ['performance'] })
})
afterEach(() => jest.useRealTimers())

/** Opens a payment of each kind, as the payment screen does, and keeps it on record. */
const OPEN = {
  async card(isReservation = false) {
    const [productId, optionId] = [productOf('410617').id, optionOf('MADA')]
    const purchase = { productId, paymentId: optionId, paymentType: 'MADA', actionType: 'buy' }
    const reply = await clientOf(marketplace, BUYER).post('v1 product/purchase', purchase)
    const orderId: string = reply.order_id
    return keep(reply.checkoutId, { kind: 'card', productId, orderId, optionId, isReservation })
  },
  async lender() {
    const productId = productOf('410617').id
    const purchase = { productId, paymentId: optionOf('TABBY'), paymentType: 'TABBY', actionType: 'buy' }
    const { orderId } = (await clientOf(marketplace, BUYER).post('v2 order', purchase)).responseData
    const path = `v2 payment/order/${orderId}/checkout` as const
    const { paymentId, paymentNumber } = (await clientOf(marketplace, BUYER).post(path, purchase))
      .responseData
    return keep(paymentId, { kind: 'lender', lender: 'TABBY', productId, orderId, paymentId, paymentNumber })
  },
  async bid() {
    const productId = productOf('411072').id
    const wanted = { productId, paymentOptionId: optionOf('TABBY'), amount: 3000 }
    const { id } = await clientOf(marketplace, BUYER).post('dm bid/', wanted)
    return keep(id, { kind: 'bid', productId, bidId: id, lender: 'TABBY' })
  },
  async fee() {
    const { checkoutId, ...payment } = (await payListingFees('MADA'))!
    const fee = { productId: 'ProductNotCreatedYet', amount: 25, isListingFeeEnabled: true }
    return keep(checkoutId, { kind: 'fee', ...fee, ...payment })
  },
}

async function keep(id: string, thing: PaidThing) {
  await noteNewTry(subjectOf(thing))
  await keepPayment(id, thing)
  return id
}

test.each([
  ['card', 'OrderStatusScreen', 'OrderStatusScreen'],
  ['lender', 'OrderStatusScreen', 'OrderStatusScreen'],
  ['bid', 'OrderStatusScreen', 'BidStatusScreen'],
  ['fee', 'Home', 'SellerPaymentStatus'],
] as const)(
  'a %s payment that nobody confirms is pending, and told once when it is',
  async (kind, before, after) => {
    const id = await OPEN[kind]()
    await pay()
    await noteWord(id, 'paid')
    await control(marketplace, 'fault', { path: '/', status: 502 })
    const subject = subjectOf((await readPayments())[0]!)
    const telling = settlePayment(id)
    await pass(70)
    await telling
    expect(stage.route()).toMatchObject({
      name: before,
      ...(before !== 'Home' && { params: { status: 'Pending' } }),
    })
    expect(await readPayments()).toHaveLength(1)
    // The same thing isn't paid again, neither now nor once it is confirmed.
    const isPaid = isPaidAlready(subject)
    await pass(70)
    expect(await isPaid).toBe(true)

    await control(marketplace, 'clear-faults')
    expect(await act(() => isPaidAlready(subject))).toBe(true)
    expect(stage.route()!.name).toBe(after)
    const times = asked.length
    await act(settlePayments)
    expect(asked).toHaveLength(times)
    // A fee waits for its listing.
    expect(await readPayments()).toHaveLength(kind === 'fee' ? 1 : 0)
  },
)

// After a 401 the session is renewed, and the question repeated.
test.each([
  [401, 2, undefined],
  [401, 2, {}],
  [429, 1, undefined],
  [404, 1, { message: 'No such route' }],
])(
  'an answer of %i says nothing of a payment, and nobody else is told of it',
  async (status, times, body) => {
    const id = await OPEN.card()
    await pay()
    await noteWord(id, 'paid')
    await control(marketplace, 'fault', { path: 'transaction/save', status, times, body })
    await act(settlePayments)
    const kept = await readPayments()
    expect([kept.length, kept[0]?.answer]).toEqual([1, undefined])

    await signIn(marketplace, '0500000001')
    const questions = asked.length
    await act(settlePayments)
    expect([asked.length, stage.route()!.name]).toEqual([questions, 'Home'])

    await signIn(marketplace, BUYER)
    await act(() => followReturn(`velmo://result?id=${id}`))
    expect(stage.route()).toMatchObject({ name: 'OrderStatusScreen', params: { status: 'Success' } })
  },
)

test('no payment has arrived while another try is being checked', async () => {
  productOf('410617').quantity = 1
  await act(() => OPEN.card().then((id) => followReturn(`velmo://result?id=${id}`)))
  act(() => navigate('Home'))
  const id = await OPEN.lender()
  const { checkoutId } = marketplace.state.payments.at(-1)!
  await clientOf(marketplace, BUYER).post(`root pay/${checkoutId}`, { outcome: 'pending' })
  await noteWord(id, 'paid')
  await act(() => settlePayment(id))
  await act(settlePayments)
  marketplace.state.payments.at(-1)!.word = 'Refused'
  const told = jest.mocked(AccessibilityInfo.announceForAccessibility).mockClear()
  for (let round = 0; round < 3; round++) await act(settlePayments)
  expect(told.mock.calls.flat().join()).not.toContain('has arrived')
})

test('who comes back from their bank without paying may pay again, or still pay there', async () => {
  const id = await OPEN.card()
  await noteWord(id, 'left')
  await act(settlePayments)
  expect(await act(() => isPaidAlready(productOf('410617').id))).toBe(false)
  expect(stage.route()!.name).toBe('Home')
  await pay()
  await act(() => followReturn(`velmo://result?id=${id}`))
  expect(stage.route()).toMatchObject({ name: 'OrderStatusScreen', params: { status: 'Success' } })
})

test.each([
  ['410617', 'OrderStatusScreen', 0],
  ['410222', 'OrderSummary', 1],
])('a payment found while %s is about to be bought leaves %s in front', async (number, front, lines) => {
  await noteWord(await OPEN.card(), 'left')
  await pay()
  const product = completeProduct({ _id: productOf(number).id })
  act(() => navigate('OrderSummary', { product }))
  await act(settlePayments)
  expect(stage.route()!.name).toBe(front)
  expect(screen.queryAllByText(/Your earlier payment/)).toHaveLength(lines)
  // Its revenue counts wherever the buyer is, and once.
  await act(() => isPaidAlready(productOf('410617').id))
  await pass(1)
  for (const event of ['ADJUST_EVENT_REVENUE', 'Order_Success'])
    expect(serviceCalls.filter(({ args }) => args[0] === event)).toHaveLength(1)
})

test('a deposit that arrives elsewhere leads to the reservations', async () => {
  await OPEN.card(true)
  await pay()
  act(() => navigate('OrderSummary', { product: completeProduct({ _id: productOf('410222').id }) }))
  await act(settlePayments)
  screen.getByText('Your deposit has arrived. See “My reservations”.')
})

test.each(['Payment', 'TamamPayment'] as const)(
  'a fee that arrives while its seller pays for something else leaves "%s" in front',
  async (name) => {
    const id = await OPEN.fee()
    await pay()
    const productId = productOf('410222').id
    act(() =>
      name === 'Payment'
        ? navigate(name, { product: { _id: productId }, actionType: 'buy' })
        : navigate(name, { productId, paymentUrl: '', paymentId: 'p', orderId: 'o' }),
    )
    await act(() => followReturn(`velmo://result?id=${id}`))
    expect(stage.route()!.name).toBe(name)
    await screen.findByText(/listing fee/i)
  },
)

test.each([
  ['the thanks for another product', '410222', 'OrderStatusScreen', { status: 'Success' }],
  ['the thanks for a later order of it', '410617', 'OrderStatusScreen', { status: 'Success' }],
  ['a later order of it that is pending', '410617', 'OrderStatusScreen', { status: 'Pending' }],
  ['a bid', '411072', 'BidStatusScreen', { bidId: 'b' }],
  ['the payment of another product', '410222', 'Payment', { actionType: 'buy' }],
  ['the purchases', '410222', 'Home', undefined],
] as const)('a refused card leaves %s in front', async (_, number, name, params) => {
  const id = await OPEN.card()
  const productId = productOf(number).id
  await keep('later', { kind: 'card', productId, orderId: 'later', optionId: 'o' })
  act(() => navigate(name, params && { productId, product: { _id: productId }, ...params }))
  const route = stage.route()
  await act(() => followReturn(`velmo://result?id=${id}`))
  expect((await readPayments()).at(-1)).toMatchObject({ id, answer: 'refused' })
  expect(stage.route()).toBe(route)
})

test('the link that started the app is news once, though the system hands it out at each start', async () => {
  const id = await OPEN.card()
  const [payment] = await readPayments()
  const asLaunched = { ...payment, id: `${id}0`, word: 'left' }
  await AsyncStorage.setItem('openPayments', JSON.stringify([asLaunched]))
  for (const name of ['OrderStatusScreen', 'Home']) {
    await act(() => followReturn(`velmo://result?id=${id}0`))
    expect(stage.route()!.name).toBe(name)
    act(() => navigate('Home'))
  }
})

test("a bank's page that is closed after another one has paid leaves the thanks in front", async () => {
  const paid = await OPEN.card()
  await pay()
  const unpaid = await OPEN.card()
  for (const id of [paid, unpaid]) await act(() => followReturn(`velmo://result?id=${id}`))
  expect(await readPayments()).toMatchObject([{ id: unpaid, answer: 'refused' }])
  expect(stage.route()).toMatchObject({ name: 'OrderStatusScreen', params: { status: 'Success' } })
})

test('who has approved an old page of their bank after paying again reads that this has arrived too', async () => {
  const first = await OPEN.card()
  await pay()
  const second = await OPEN.card()
  await pay()
  await act(() => followReturn(`velmo://result?id=${second}`))
  const thanks = stage.route()
  expect(thanks).toMatchObject({ name: 'OrderStatusScreen', params: { status: 'Success' } })
  await act(() => followReturn(`velmo://result?id=${first}`))
  expect(stage.route()).toBe(thanks)
  screen.getByText(/Your earlier payment has arrived/)
})

const PENDING = { path: 'transaction/save', status: 200, body: { code: 200, paymentStatus: 'Pending' } }

test('a refusal is told though the payment was pending while its buyer was in another app', async () => {
  await noteWord(await OPEN.card(), 'paid')
  await control(marketplace, 'fault', PENDING)
  AppState.currentState = 'background'
  await act(settlePayments)
  AppState.currentState = 'active'
  await control(marketplace, 'clear-faults')
  await act(settlePayments)
  screen.getByText(/didn’t go through/)
})

test('a late "pending" is no news after a refusal', async () => {
  await noteWord(await OPEN.card(), 'paid')
  const [asked] = await readPayments()
  expect(await noteAnswer(asked!, 'refused')).toMatchObject({ news: 'refused' })
  expect(await noteAnswer(asked!, 'pending')).toMatchObject({ news: undefined })
})

test('who comes back from an old page of their bank hears of it, also while a newer try is undecided', async () => {
  productOf('410617').quantity = 1
  const old = await OPEN.card()
  await noteWord(old, 'left')
  await noteWord(await OPEN.card(), 'paid')
  productOf('410617').saleStatus = 'Sold'
  const [newer] = await readPayments()
  await noteAnswer(newer!, 'pending')
  await act(() => followReturn(`velmo://result?id=${old}`))
  expect(stage.route()).toMatchObject({ name: 'OrderStatusScreen', params: { status: 'Pending' } })
})

test('who has bought a product in another app is not told that somebody else has got it', async () => {
  productOf('410617').quantity = 1
  await noteWord(await OPEN.card(), 'left')
  await pay()
  await noteWord(await OPEN.card(), 'left')
  AppState.currentState = 'background'
  await act(settlePayments)
  AppState.currentState = 'active'
  await act(settlePayments)
  screen.getByText(/Your earlier payment has arrived/)
  await act(settlePayments)
  await pass(10)
  screen.getByText(/that another try took goes back/)
  expect(await readPayments()).toMatchObject([{ told: 'gone' }])
})

test('a payment that arrives while another product is in front leaves no page below that pays it again', async () => {
  await noteWord(await OPEN.card(), 'left')
  await pay()
  for (const number of ['410617', '410222'])
    act(() => navigate('Payment', { product: { _id: productOf(number).id }, actionType: 'buy' }))
  await act(settlePayments)
  expect(stage.route()).toMatchObject({ params: { product: { _id: productOf('410222').id } } })
  act(() => goBack())
  expect(stage.route()!.name).toBe('Home')
})

test("a bank's page that is closed unpaid leaves the lender in front that its buyer has gone on to", async () => {
  const id = await OPEN.card()
  await noteWord(id, 'left')
  const { productId } = (await readPayments())[0]!
  await keep('p', { kind: 'lender', lender: 'TAMAM', productId, orderId: 'o', paymentId: 'p' })
  act(() => navigate('TamamPayment', { productId, paymentUrl: '', paymentId: 'p', orderId: 'o' }))
  await control(marketplace, 'fault', { path: 'transaction/save', status: 502, times: 1 })
  const following = followReturn(`velmo://result?id=${id}`)
  await pass(1)
  expect((await readPayments()).at(-1)).toMatchObject({ word: 'failed' })
  await pass(3)
  await following
  expect(stage.route()!.name).toBe('TamamPayment')
})

test("who has just paid isn't told what the marketplace said before", async () => {
  const id = await OPEN.lender()
  const answer = global.fetch
  let deliver = () => {}
  const delivery = new Promise<void>((resolve) => (deliver = resolve))
  global.fetch = async (...request) => {
    const reply = await answer(...request)
    if (String(request[0]).includes('acknowledgement')) await delivery
    return reply
  }
  const asking = settlePayments()
  await pass(1)
  expect(asked).toHaveLength(1)
  await pay()
  await noteWord(id, 'paid')
  const telling = settlePayment(id)
  await pass(1)
  deliver()
  await act(() => Promise.all([asking, telling]))
  expect(stage.route()).toMatchObject({ name: 'OrderStatusScreen', params: { status: 'Success' } })
})

test('a charge that was cut off is waited for, not called unpaid', async () => {
  await OPEN.card()
  const isPaid = isPaidAlready(productOf('410617').id)
  await pass(10)
  await pay()
  await pass(3)
  expect(await isPaid).toBe(true)
  expect(stage.route()).toMatchObject({ params: { status: 'Success' } })
  // The thanks are for that one, whatever was pressed now.
  screen.getByText(/Your earlier payment/)
})

test('a paid fee counts for the next listing, also after another one was begun', async () => {
  const id = await OPEN.fee()
  await noteWord(id, 'left')
  const trying = hasFeeArrived()
  await pass(63)
  expect(await trying).toBe(false)

  await pay()
  expect(await act(hasFeeArrived)).toBe(true)
  const result = { status: 'Success', productAmount: 25, ...splitFee(25), fee: 25 }
  expect(stage.route()).toMatchObject({ name: 'SellerPaymentStatus', params: result })
  act(() => goBack())
  stage.dispatch({ type: 'OPEN_DRAFT' })
  expect(await act(hasFeeArrived)).toBe(true)
  expect(await readPaidFees()).toMatchObject([{ checkoutId: id }])
})

test('who never hears of their card reads after some minutes that it has paid for nothing', async () => {
  await OPEN.card()
  for (const lines of [0, 1]) {
    await act(settlePayments)
    expect(screen.queryAllByText(/earlier payment didn’t go through/)).toHaveLength(lines)
    jest.setSystemTime(Date.now() + 6 * 60_000)
  }
})

test("who has left the bank's page for a fee a while ago may pay again at once, also on a slow network", async () => {
  await noteWord(await OPEN.fee(), 'left')
  jest.setSystemTime(Date.now() + 120_000)
  await control(marketplace, 'fault', { path: 'acknowledgement', delay: 10_000 })
  const trying = hasFeeArrived()
  await pass(11)
  expect(await trying).toBe(false)
})

test('a fee that arrived while its seller was in another app opens its page at the next try', async () => {
  await noteWord(await OPEN.fee(), 'left')
  await pay()
  AppState.currentState = 'background'
  await act(settlePayments)
  AppState.currentState = 'active'
  expect(stage.route()!.name).toBe('Home')
  expect(await act(hasFeeArrived)).toBe(true)
  expect(stage.route()).toMatchObject({ name: 'SellerPaymentStatus', params: { status: 'Success' } })
})

test('who comes back from their bank while nobody can say whether the fee has arrived hears so', async () => {
  const id = await OPEN.fee()
  act(() => navigate('Payment', { product: { _id: 'ProductNotCreatedYet' }, actionType: 'sell' }))
  await control(marketplace, 'fault', { path: 'acknowledgement', status: 502 })
  const following = followReturn(`velmo://result?id=${id}`)
  await pass(62)
  await following
  screen.getByText(/now being processed/)
})

test.each([
  ['Created', false],
  ['Pending', true],
])(
  'a lender\'s page that was closed holds up the next payment while it is "%s": %s',
  async (word, isHeldUp) => {
    await noteWord(await OPEN.lender(), 'left')
    const body = { status: 'success', responseData: { paymentStatus: word } }
    await control(marketplace, 'fault', { path: 'acknowledgement', status: 200, body })
    expect(await act(() => isPaidAlready(productOf('410617').id))).toBe(isHeldUp)
  },
)

test('who was unpaid before the press pays nothing anew while nobody can say so again', async () => {
  const id = await OPEN.lender()
  await noteWord(id, 'left')
  await act(() => settlePayments())
  expect(await readPayments()).toMatchObject([{ answer: 'refused' }])
  await pay()
  await control(marketplace, 'fault', { path: '/', status: 502 })
  const trying = isPaidAlready(productOf('410617').id)
  await pass(35)
  expect(await trying).toBe(true)
})

test('what nobody answers for holds up another payment for a day', async () => {
  await noteWord(await OPEN.card(), 'paid')
  await control(marketplace, 'fault', { path: '/', status: 502 })
  for (const isHeldUp of [true, false]) {
    const trying = isPaidAlready(productOf('410617').id)
    await pass(32)
    expect(await trying).toBe(isHeldUp)
    jest.setSystemTime(Date.now() + 25 * 3_600_000)
  }
})

test('news are told once, also while the device is full', async () => {
  await noteWord(await OPEN.card(), 'left')
  await pay()
  const write = jest.mocked(AsyncStorage.setItem)
  const keep = write.getMockImplementation()!
  write.mockRejectedValue(new Error('The device is full.'))
  const told = jest.mocked(AccessibilityInfo.announceForAccessibility).mockClear()
  for (let round = 0; round < 3; round++) await act(settlePayments)
  write.mockImplementation(keep)
  expect(told.mock.calls).toEqual([[expect.stringContaining('has arrived')]])
})

test('a clock that was ahead keeps no payment open', async () => {
  const now = Date.now()
  jest.setSystemTime(now + 400 * 24 * 3_600_000)
  await OPEN.card()
  jest.setSystemTime(now)
  expect(await act(() => isPaidAlready(productOf('410617').id))).toBe(false)
  expect(await readPayments()).toEqual([])
})

test('who asks again for a fee that is still on its way hears so', async () => {
  const id = await OPEN.fee()
  await noteWord(id, 'paid')
  const settling = settlePayment(id)
  await pass(62)
  await settling
  expect(asked).toHaveLength(4)
  const trying = hasFeeArrived()
  await pass(62)
  expect(await trying).toBe(true)
  screen.getByText(/now being processed/)
})

test.each([
  [115, 15, '100.00', '15.00'],
  [1, 15, '0.87', '0.13'],
  [50, 15, '43.48', '6.52'],
  [105, 5, '100.00', '5.00'],
])('a fee of %d with %d %% VAT is %s and %s', (fee, rate, commission, vat) => {
  expect(splitFee(fee, rate)).toEqual({ commission, vat })
})

test.each([
  { status: 400 },
  { status: 502 },
  { noReply: true },
  { status: 200, body: { status: 'success', responseData: { checkoutId: '1', paymentId: '1' } } },
])('a fee without a checkout says so after %j', async (fault) => {
  await control(marketplace, 'fault', { path: 'checkout/listing-fees', ...fault })
  expect(await act(() => payListingFees('MADA'))).toBeUndefined()
  expect(screen.getByText(/unable to process your payment/)).toBeOnTheScreen()
})
