import { act, screen } from '@testing-library/react-native'

import { serviceCalls } from '#/platform/recorder'

import { splitFee } from './feeSplit'
import { checkListingFeeStatus, type FeeCheckout, hasFeeArrived, payListingFees } from './listingFee'
import { clientOf, control, startMarketplace } from '../../../../test/marketplace'
import { signIn } from '../../../../test/signIn'
import { openStage } from '../../../../test/stage'

const FEE = { productId: 'ProductNotCreatedYet', amount: 115, isListingFeeEnabled: true }
const RESULT = { productId: FEE.productId, isListingFeeEnabled: true, productAmount: 115 }

let marketplace: ReturnType<typeof startMarketplace>
let stage: ReturnType<typeof openStage>
let asked: string[]

beforeEach(async () => {
  marketplace = startMarketplace()
  await signIn(marketplace, '0500000001')
  stage = openStage('Home', 'SellerPaymentStatus')
  const answer = global.fetch
  asked = []
  global.fetch = async (input, init) => {
    if (String(input).includes('acknowledgement')) asked.push(JSON.parse(init?.body as string).paymentId)
    return answer(input, init)
  }
  jest.useFakeTimers({ doNotFake: ['performance'] })
})

afterEach(() => jest.useRealTimers())

const pass = (seconds: number) => act(() => jest.advanceTimersByTimeAsync(seconds * 1000))
const open = async () => (await payListingFees('MADA')) as FeeCheckout
const charge = ({ checkoutId }: FeeCheckout) =>
  clientOf(marketplace).post(`root pay/${checkoutId}`, { outcome: 'paid' })
const shown = () => stage.route()!.params

test.each([
  [115, 15, '100.00', '15.00'],
  [1, 15, '0.87', '0.13'],
  [50, 15, '43.48', '6.52'],
  [25, 5, '23.81', '1.19'],
])('a fee of %d with %d %% VAT is %s and %s', (fee, rate, commission, vat) => {
  expect(splitFee(fee, rate)).toEqual({ commission, vat })
})

test('a fee that arrives ends the questions, and the listing takes its ids', async () => {
  const checkout = await open()
  const onEnd = jest.fn()
  checkListingFeeStatus(checkout, FEE, onEnd)
  await pass(29)
  expect([asked.length, stage.route()!.name]).toEqual([2, 'Home'])

  await charge(checkout)
  await pass(60)
  expect(asked).toHaveLength(3)
  const result = { ...RESULT, status: 'Success', commission: '100.00', vat: '15.00', fee: 115 }
  expect(shown()).toMatchObject(result)
  expect(serviceCalls.at(-1)!.args).toEqual(['Listing_fee_payment', expect.objectContaining(result)])
  expect(stage.params().selling).toEqual(checkout)
  expect(onEnd).toHaveBeenCalledTimes(1)
})

test('a fee that never arrives is asked for four times, and fails after a minute', async () => {
  checkListingFeeStatus(await open(), FEE)
  await pass(59)
  expect([asked.length, stage.route()!.name]).toEqual([4, 'Home'])
  await pass(1)
  expect(shown()).toEqual({ ...RESULT, status: 'Failed' })
  await pass(60)
  expect(asked).toHaveLength(4)
  expect(stage.params().selling).toEqual({})
})

test('a fee that arrives after it was given up is not paid again', async () => {
  const checkout = await open()
  checkListingFeeStatus(checkout, FEE)
  await pass(60)
  expect(await act(hasFeeArrived)).toBe(false)
  expect(shown()).toMatchObject({ status: 'Failed' })
  await charge(checkout)
  expect(await act(hasFeeArrived)).toBe(true)
  expect(shown()).toMatchObject({ status: 'Success' })
  expect(stage.params().selling).toEqual(checkout)
  // The next listing has a fee of its own.
  expect(await act(hasFeeArrived)).toBe(false)
})

test('a late "Completed" still counts, once', async () => {
  const checkout = await open()
  await charge(checkout)
  await control(marketplace, 'fault', { path: 'acknowledgement', delay: 20_000, times: 4 })
  checkListingFeeStatus(checkout, FEE)
  await pass(14)
  expect(stage.route()!.name).toBe('Home')
  await pass(10)
  expect(shown()).toMatchObject({ status: 'Success' })
  const told = serviceCalls.length
  await pass(60)
  expect([asked.length, serviceCalls.length]).toEqual([2, told])
})

test('a further payment replaces the questions about the one before', async () => {
  const [first, second] = [await open(), await open()]
  checkListingFeeStatus(first, FEE)
  await pass(20)
  checkListingFeeStatus(second, FEE)
  await pass(59)
  expect(asked).toEqual([first, first, ...Array(4).fill(second)].map(({ paymentId }) => paymentId))
  expect(stage.route()!.name).toBe('Home')
  await pass(1)
  expect(shown()).toMatchObject({ status: 'Failed' })
})

test.each([{ status: 400 }, { status: 502 }, { noReply: true }])(
  'a fee without a checkout says so after %j',
  async (fault) => {
    await control(marketplace, 'fault', { path: 'checkout/listing-fees', ...fault })
    expect(await act(open)).toBeUndefined()
    expect(screen.getByText(/unable to process your payment/)).toBeOnTheScreen()
  },
)
