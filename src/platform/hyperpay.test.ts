/*
 * Pays checkouts of a test marketplace through the card module. What the caller is answered, what
 * the marketplace notes on the payment and which events arrive are compared, as the three can
 * differ. The last test loads the module afresh to see which implementation it picks.
 */
import { NativeModules } from 'react-native'

import { Hyperpay, onTransactionStatus, type TransactionStatus } from './hyperpay'
import { clientOf, startMarketplace } from '../../test/marketplace'

const CARD = {
  paymentBrand: 'VISA',
  holderName: 'Noura Alharbi',
  expiryMonth: '09',
  expiryYear: '2031',
  cvv: '472',
}

/**
 * The payment is the marketplace's newest entry, the one this checkout has just added. Tests read
 * its `word` again after paying.
 */
async function openCheckout() {
  const marketplace = startMarketplace()
  const buyer = clientOf(marketplace, '0500000011')
  const { responseData } = await buyer.post('v2 payment/checkout/listing-fees', {
    paymentType: 'VISA_MASTER',
  })
  return { checkoutID: responseData.checkoutId as string, payment: marketplace.state.payments.at(-1)! }
}

/**
 * Leaves time for timers and late requests, and resolves to a text that can stand for a missing
 * answer.
 */
const settled = () => new Promise((resolve) => setTimeout(resolve, 20, 'no answer'))

// Each row holds the card, the answer, the marketplace's word and the events. A null word means
// that nothing has been decided.
test.each([
  ['4400000000000001', { status: 'completed' }, 'Paid', [{ status: 'completed' }]],
  ['4400000000000002', { status: 'pending', redirectURL: expect.stringContaining('/pay/') }, null, []],
  ['4400000000000003', { status: 'declined' }, 'Refused', []],
  ['4400000000000004', 'no answer', null, []],
])('the test card %s is answered with %j', async (cardNumber, answer, outcome, told) => {
  const { checkoutID, payment } = await openCheckout()
  const events: TransactionStatus[] = []
  const stop = onTransactionStatus((event) => events.push(event))
  // Spied on only now, so that opening the checkout doesn't count among the requests.
  const requests = jest.spyOn(global, 'fetch')

  const call = Hyperpay!.transactionPayment({ ...CARD, checkoutID, cardNumber })
  // Card 0004 never answers, so without the race this line would hang.
  expect(await (answer === 'no answer' ? Promise.race([call, settled()]) : call)).toEqual(answer)
  // The event is emitted by a timer after the answer; stopping at once would miss it.
  await settled()
  stop()
  expect([payment.word, events]).toEqual([outcome, told])
  const bodies = requests.mock.calls.map(([, init]) => JSON.parse(init?.body as string))
  // "Paid" expects exactly `{ outcome: 'paid' }`, which also proves that no card data is sent. A
  // null word expects no request.
  expect(bodies).toEqual(outcome ? [{ outcome: outcome.toLowerCase() }] : [])
})

test('Apple Pay charges the amount that the buyer authorised, or nothing', async () => {
  // With a surplus of 1 the authorised amount no longer matches the payment, so it is refused and
  // the answer is null.
  for (const surplus of [0, 1]) {
    const { checkoutID, payment } = await openCheckout()
    const request = { checkoutID, amount: payment.amount + surplus, isBiddingEnabled: 'false' } as const
    expect(await Hyperpay!.applepayPayment(request)).toEqual(surplus ? null : { status: 'completed' })
    expect(payment.word).toBe(surplus ? 'Refused' : 'Paid')
  }
})

test("a production build pays by the gateway's own module alone", () => {
  const load = () => {
    let loaded: typeof Hyperpay
    // The implementation is chosen while the module loads, so each case needs a fresh registry.
    jest.isolateModules(() => {
      jest.doMock('./config', () => ({ config: {}, isProduction: true }))
      loaded = (require('./hyperpay') as typeof import('./hyperpay')).Hyperpay
    })
    return loaded
  }
  expect(load()).toBeUndefined()
  NativeModules.Hyperpay = { transactionPayment: jest.fn() }
  expect(load()).toBe(NativeModules.Hyperpay)
})
