/*
 * Plays buying and bidding through the whole app against a simulated marketplace, first as a buyer
 * and then as the seller. A test signs in, opens a product and presses what is on the screen, then
 * judges by the current route and its parameters, the alerts, the tracked events and the requests
 * sent. The products are live records: a change made before opening is what the page first reads,
 * and one made later plays the part of somebody else acting meanwhile. Faults and held answers
 * reach the moments between a press and its reply.
 */
import AsyncStorage from '@react-native-async-storage/async-storage'
import { act, fireEvent, screen, waitFor, within } from '@testing-library/react-native'
import { Alert } from 'react-native'

import { goBack, navigate } from '#/navigation/navigate'
import { serviceCalls } from '#/platform/recorder'

import { currentRoute, openApp } from '../../../../test/app'
import { clientOf, control, holdAnswers, startMarketplace } from '../../../../test/marketplace'
import { signIn } from '../../../../test/signIn'

const SELLER = '0500000001'
const BUYER = '0500000011'

/**
 * Assigned anew before each test. The helpers below look it up when called, so they work on the
 * marketplace of the running test.
 */
let marketplace: ReturnType<typeof startMarketplace>
let requests: jest.SpyInstance<ReturnType<typeof fetch>, Parameters<typeof fetch>>

beforeEach(async () => {
  // The app is opened from what is stored, so a country or a session left by one test would change
  // the next.
  await AsyncStorage.clear()
  // Emptied in place, because an imported binding can't be assigned.
  serviceCalls.length = 0
  marketplace = startMarketplace()
  // Comes after the marketplace has started: the spy records each call and passes it on to
  // whatever `fetch` is by then.
  requests = jest.spyOn(global, 'fetch')
  // Counts start at zero for each test. No dialog appears that could be pressed, so the tests call
  // the `onPress` of its buttons themselves.
  jest.spyOn(Alert, 'alert').mockReset()
})

/**
 * Gives the marketplace's own record, not a copy: writing to it changes later answers.
 */
const productOf = (number: string) => marketplace.state.products.find((product) => product.number === number)!
const requestsTo = (path: string) => requests.mock.calls.filter(([url]) => String(url).includes(path)).length
/**
 * The names of the tracked events in the order they were sent.
 */
const events = () => serviceCalls.filter(({ call }) => /track/.test(call)).map(({ args }) => args[0])
const fault = (path: string, kind: object) => control(marketplace, 'fault', { path, ...kind })

/**
 * Without `as` the visitor stays a guest. Signing in has to come before the app opens, so that the
 * product is read as that user from the start.
 */
async function openProduct(number: string, as?: string) {
  if (as) await signIn(marketplace, as)
  await openApp()
  await act(async () => navigate('ProductDetailsScreen', { id: productOf(number).id }))
  // `buyingBarOf` gives no bar while the product loads, so from here on its data can be relied
  // upon.
  await screen.findByTestId('barBuying')
}

describe('a buyer', () => {
  const DIRECT = '414567'
  // Takes bids, the highest being 3450, whereas the one above sells directly for 2500.
  const BIDS = '411610'

  test('reaches the order summary once, however often the button is pressed', async () => {
    await openProduct(DIRECT, BUYER)
    const button = screen.getByTestId('buyNowBtn')
    expect(button).toHaveTextContent('Buy Now for 2,500 SAR', { exact: false })
    fireEvent.press(button)
    // Follows without a wait, so it falls into the check that the first press began. One request
    // further down shows that it had no effect.
    fireEvent.press(button)
    await waitFor(() => expect(currentRoute()?.name).toBe('OrderSummary'))
    expect(currentRoute()?.params).toEqual({
      product: expect.objectContaining({ _id: productOf(DIRECT).id, sell_price: 2500 }),
      isSellerProduct: false,
      highestBid: 0,
      showWarranty: false,
      isBiddingProduct: false,
    })
    expect(requestsTo('validate-sell-data')).toBe(1)
    const sent = events()
    expect(sent.indexOf('Clicked Buy Now')).toBeLessThan(sent.indexOf('BUY_NOW_APP'))
    expect(sent).toContain('Buy_From_SPP_Details')
  })

  // The preview is answered with three fields only. The app completes records with defaults, and
  // the check must carry none of them.
  test('asks for the product as it came, without what was filled in', async () => {
    const result = { _id: productOf(DIRECT).id, sell_status: 'Available', sell_price: 2500 }
    const body = { status: 'success', code: 200, responseData: { code: 200, result } }
    await fault('/preview', { status: 200, body })
    await openProduct(DIRECT, BUYER)
    fireEvent.press(screen.getByTestId('buyNowBtn'))
    await waitFor(() => expect(requestsTo('validate-sell-data')).toBe(1))
    const [, init] = requests.mock.calls.find(([url]) => String(url).includes('validate-sell-data'))!
    // Compares the whole body, so a single default sent along would fail.
    expect(JSON.parse(String(init!.body))).toEqual({ sell_status: 'Available', sell_price: 2500 })
  })

  test('takes the highest bid along, rounded up', async () => {
    // A fraction below one half tells rounding up from ordinary rounding: 3450.4 has to become
    // 3451, not 3450.
    productOf(BIDS).bids.find(({ amount }) => amount === 3450)!.amount = 3450.4
    await openProduct(BIDS, BUYER)
    fireEvent.press(await screen.findByText('View All Bids'))
    fireEvent.press(await screen.findByTestId('btnBidNow'))
    await waitFor(() => expect(currentRoute()?.name).toBe('OrderSummary'))
    expect(currentRoute()?.params).toMatchObject({ highestBid: 3451, isBiddingProduct: true })
  })

  test('bids against what others have bid while another screen was open', async () => {
    await openProduct(BIDS, BUYER)
    await screen.findByText('View All Bids')
    // Takes the focus from the product. `useBiddingQuery` reads only while focused, so coming back
    // is what brings the new amount.
    act(() => navigate('SellerProfileScreen', { sellerId: productOf(BIDS).sellerId }))
    productOf(BIDS).bids.find(({ amount }) => amount === 3450)!.amount = 3900
    act(() => goBack())
    await screen.findByText('3,900')
    // The amount stands on the page both grouped and plain. Waiting for both spellings makes sure
    // that neither is still the old one when the button is pressed.
    await screen.findAllByText(/^3900/)
    fireEvent.press(await screen.findByTestId('txtbtnBidNow'))
    await waitFor(() => expect(currentRoute()?.name).toBe('OrderSummary'))
    expect(currentRoute()?.params).toMatchObject({ highestBid: 3900 })
  })

  test('bids against what others have bid while the product was on the screen', async () => {
    await openProduct(BIDS, BUYER)
    await screen.findByText('View All Bids')
    // The screen keeps its focus, so no return causes a new read; the 3900 has to be fetched after
    // the press.
    productOf(BIDS).bids.find(({ amount }) => amount === 3450)!.amount = 3900
    fireEvent.press(await screen.findByTestId('txtbtnBidNow'))
    await waitFor(() => expect(currentRoute()?.name).toBe('OrderSummary'))
    expect(currentRoute()?.params).toMatchObject({ highestBid: 3900 })
  })

  test('sees one highest bid, and bids against it, when only the product could be read again', async () => {
    await openProduct(BIDS, BUYER)
    await screen.findByText('View All Bids')
    act(() => navigate('SellerProfileScreen', { sellerId: productOf(BIDS).sellerId }))
    productOf(BIDS).bids.find(({ amount }) => amount === 3450)!.amount = 3900
    // Both reads of the bids fail from here while the product still answers. The kept bid of 3450
    // is then older than the product's 3900 and differs from it, so `latestBid` takes the
    // product's figure.
    await fault('/highest', { status: 502 })
    await fault('by-product', { status: 502 })
    act(() => goBack())
    await screen.findByText('3,900')
    fireEvent.press(await screen.findByText('View All Bids'))
    expect(await screen.findByTestId('txtHighestBidValue')).toHaveTextContent('3900')
    // Matches 3450 with and without the comma: the old amount may remain neither on the page nor
    // in the sheet.
    expect(screen.queryByText(/^3,?450/)).toBeNull()
    fireEvent.press(screen.getByTestId('btnBidNow'))
    await waitFor(() => expect(currentRoute()?.name).toBe('OrderSummary'))
    expect(currentRoute()?.params).toMatchObject({ highestBid: 3900 })
  })

  // The bids fail from the first read on, so there is no earlier bid to fall back to and the 3450
  // comes from the product's record.
  test('bids against the amount on the product when the bids give no answer', async () => {
    await fault('/highest', { status: 502 })
    await fault('by-product', { status: 502 })
    await openProduct(BIDS, BUYER)
    fireEvent.press(screen.getByText('View All Bids'))
    await screen.findByText('Try again')
    fireEvent.press(screen.getByTestId('btnBidNow'))
    await waitFor(() => expect(currentRoute()?.name).toBe('OrderSummary'))
    expect(currentRoute()?.params).toMatchObject({ highestBid: 3450 })
  })

  test('isn’t told of a failure while the bids are still loading', async () => {
    // Keeps the list waiting until `release` is called, which separates "no data yet" from
    // "failed".
    const release = holdAnswers('by-product')
    await openProduct(BIDS, BUYER)
    fireEvent.press(screen.getByText('View All Bids'))
    await screen.findByTestId('btnBidNow')
    expect(screen.queryByText('Try again')).toBeNull()
    release()
    await screen.findByText(/^Added bids/)
  })

  // The two ways in which `useCanPayBid` says no: a region without instalments, and a price that
  // neither lender accepts.
  test.each([
    ['nobody offers instalments', { country: 'AE' }],
    ['no lender takes the price', { price: 6000 }],
  ] as const)('hears at once that a bid needs Apple Pay where %s', async (_, listing) => {
    const product = Object.assign(productOf(BIDS), listing)
    // The app has to run in the product's own country. The value is stored as JSON in lower case,
    // so `AE` is written as `"ae"` with its quotes, and before the app opens.
    await AsyncStorage.setItem('countryCode', JSON.stringify(product.country.toLowerCase()))
    await openProduct(BIDS, BUYER)
    fireEvent.press(await screen.findByTestId('txtbtnBidNow'))
    // Checked right after the press without waiting: the answer must not depend on a request.
    expect(Alert.alert).toHaveBeenCalledWith(
      expect.any(String),
      expect.stringMatching(/only be paid with Apple Pay/),
      expect.anything(),
      expect.anything(),
    )
    expect(currentRoute()?.name).toBe('ProductDetailsScreen')
  })

  test('who is a guest signs in first', async () => {
    await openProduct(DIRECT)
    fireEvent.press(screen.getByTestId('buyNowBtn'))
    await waitFor(() => expect(currentRoute()?.name).toBe('PhoneNumberScreen'))
    expect(currentRoute()?.params).toEqual({ routeName: 'productStack' })
    // A guest has no profile to read, so the sign-in has to come before that request.
    expect(requestsTo('user/profile')).toBe(0)
  })

  test('without an e-mail address gives one first', async () => {
    // Changed before signing in, so that no read of the user still has the address.
    marketplace.state.users.find(({ mobileNumber }) => mobileNumber === BUYER)!.email = ''
    await openProduct(DIRECT, BUYER)
    fireEvent.press(screen.getByTestId('buyNowBtn'))
    await waitFor(() => expect(currentRoute()?.name).toBe('CompleteProfileScreen'))
    expect(currentRoute()?.params).toEqual({ name: expect.any(String), fromSpp: true })
    // The missing address stops the purchase before the product is checked.
    expect(requestsTo('validate-sell-data')).toBe(0)
  })

  test.each([
    ['the price has changed', {}],
    ['the server is broken', { status: 502, body: { message: 'Bad gateway' } }],
    ['no answer comes', { noReply: true }],
  ])('sees the price of now, and buys at it, when %s', async (_, kind) => {
    await openProduct(DIRECT, BUYER)
    // Raised after the page has shown 2500, so the buyer is looking at an outdated price when
    // pressing.
    productOf(DIRECT).price = 2750
    // `times: 1` leaves the second check alone, and the second press can reach the summary.
    await fault('validate-sell-data', { times: 1, ...kind })
    fireEvent.press(screen.getByTestId('buyNowBtn'))
    await waitFor(() => expect(Alert.alert).toHaveBeenCalledTimes(1))
    const [title, , buttons] = jest.mocked(Alert.alert).mock.calls[0]!
    expect(title).toBe('Price changed!')
    // Plays the dialog's first button. `void` keeps a promise from reaching `act`, which would
    // otherwise have to be awaited.
    act(() => void buttons![0]!.onPress!())
    await screen.findByText(/Buy Now for 2,750 SAR/)
    fireEvent.press(screen.getByTestId('buyNowBtn'))
    await waitFor(() => expect(currentRoute()?.name).toBe('OrderSummary'))
    expect(currentRoute()?.params).toMatchObject({ product: { sell_price: 2750 } })
  })

  test('pays the accepted bid, also where the page was read as for guests', async () => {
    const product = productOf('410912')
    // Fetches the page as a guest gets it and replays it to the signed-in buyer. The accepted bid
    // is missing there, so the bar offers the full 1,800 instead of 1,620.
    const body = await clientOf(marketplace).get(`v2 product/${product.id}/preview`)
    await fault('/preview', { status: 200, body })
    await openProduct('410912', BUYER)
    fireEvent.press(await screen.findByText(/Buy Now for 1,800 SAR/))
    await waitFor(() => expect(Alert.alert).toHaveBeenCalledTimes(1))
    const [title, , buttons] = jest.mocked(Alert.alert).mock.calls[0]!
    expect(title).toBe('Price changed!')
    act(() => void buttons![0]!.onPress!())
    // The dialog's button leads straight on here; no second press is needed, unlike after a
    // changed price.
    await waitFor(() => expect(currentRoute()?.name).toBe('OrderSummary'))
    const accepted = { product: { bid_price: 1620 }, isBiddingProduct: false, status: 'COMPLETE_BIDDING' }
    expect(currentRoute()?.params).toMatchObject(accepted)
  })

  test('hears that the own profile could not be read, from a button that was busy meanwhile', async () => {
    await openProduct(DIRECT, BUYER)
    // Set after the page has opened, so that only the read caused by the press fails. Holding that
    // answer as well gives time to see the button busy.
    await fault('user/profile', { status: 502 })
    const release = holdAnswers('user/profile')
    fireEvent.press(screen.getByTestId('buyNowBtn'))
    await waitFor(() => expect(screen.getByTestId('buyNowBtn')).toBeBusy())
    release()
    await screen.findByText(/couldn't reach Velmo/)
    // The button has to recover after the failure, or the buyer could not try again.
    await waitFor(() => expect(screen.getByTestId('buyNowBtn')).not.toBeBusy())
    expect(currentRoute()?.name).toBe('ProductDetailsScreen')
  })

  test.each([
    ['by the back button', 'ProductsScreen', () => goBack()],
    [
      'by a link',
      'ProductDetailsScreen',
      () => navigate('ProductDetailsScreen', { id: productOf('410617').id }),
    ],
  ])('who has left the product %s is not called back to it', async (_, route, leave) => {
    await openProduct(DIRECT, BUYER)
    const release = holdAnswers('validate-sell-data')
    fireEvent.press(screen.getByTestId('buyNowBtn'))
    // Leaving before the check is under way would prove nothing, as no answer could then call the
    // buyer back.
    await waitFor(() => expect(requestsTo('validate-sell-data')).toBe(1))
    act(leave)
    release()
    // Nothing is expected to happen, so there is nothing to wait for; the pause gives a late
    // navigation time to show itself.
    await act(async () => new Promise((resolve) => setTimeout(resolve, 300)))
    expect(currentRoute()?.name).toBe(route)
  })
})

describe('the seller', () => {
  const OWN = '411843'
  // A function, as the sheet has to be looked up afresh after each change. It also tells the
  // sheet's "Accept bid" from those on the cards.
  const sheet = () => within(screen.getByTestId('modalAcceptBid'))

  async function chooseSecondBid() {
    await openProduct(OWN, SELLER)
    fireEvent.press(await screen.findByText('View All Bids'))
    const buttons = await screen.findAllByText('Accept bid')
    // The second bid, 1130, is not the highest, 1230. A mix-up of the chosen bid with the highest
    // one would therefore show.
    fireEvent.press(buttons[1]!)
    await screen.findByTestId('modalAcceptBid')
  }

  test('sees the cut of the chosen bid alone, and sells to it', async () => {
    // With the answer held back, the cut has to stay blank rather than show that of another bid.
    const release = holdAnswers('bid-calculation')
    await chooseSecondBid()
    expect(sheet().getByTestId('txtBidValue')).toHaveTextContent('1130')
    expect(sheet().getByTestId('txtYourCut')).toHaveTextContent('')
    release()
    await waitFor(() => expect(sheet().getByTestId('txtYourCut')).toHaveTextContent(/\d/))
    const cut = Number(sheet().getByTestId('txtYourCut').props.children)

    fireEvent.press(sheet().getByText('Accept bid'))
    await waitFor(() => expect(currentRoute()?.name).toBe('SoldOrdersDetailsScreen'))
    const order = marketplace.state.orders.find(({ productId }) => productId === productOf(OWN).id)!
    // The seller is paid exactly what the sheet promised.
    expect(order).toMatchObject({ price: 1130, sellerAmounts: { payout: cut } })
    expect(currentRoute()?.params).toEqual({ order: { dmOrderId: order.tracking.id, orderId: order.id } })
    expect(events()).toContain('Seller - Bid Accepted')

    act(() => goBack())
    fireEvent.press(await screen.findByText('View All Bids'))
    await screen.findByText('Check bids')
    // No bid is open after the sale, so this amount comes from the product's record, as
    // `latestBid` provides.
    expect(screen.getByTestId('txtHighestBidValue')).toHaveTextContent('1130')
    expect(screen.queryAllByText('Accept bid').length).toBe(0)
  })

  test('is offered no list of bids before the first one', async () => {
    productOf(OWN).bids = []
    await openProduct(OWN, SELLER)
    // Waits for the page first, since a missing text means nothing before it is drawn.
    await screen.findByText('Delete Product')
    expect(screen.queryByText('View All Bids')).toBeNull()
  })

  test('can accept no bid while the listing is paused', async () => {
    productOf(OWN).reviewStatus = 'Idle'
    await openProduct(OWN, SELLER)
    fireEvent.press(await screen.findByText('View All Bids'))
    // The bids stay readable while paused; only the buttons are gone.
    await screen.findByText('Added bids (2)')
    expect(screen.queryAllByText('Accept bid')).toEqual([])
  })

  test('hears why a bid can no longer be accepted, and is not offered it again', async () => {
    await chooseSecondBid()
    // Taken back while the sheet is already open, so the refusal can only come from the
    // marketplace.
    productOf(OWN).bids.find(({ amount }) => amount === 1130)!.status = 'deleted'
    fireEvent.press(sheet().getByText('Accept bid'))
    await screen.findByText('This bid can no longer be accepted.')
    await waitFor(() => expect(screen.queryByTestId('modalAcceptBid')).toBeNull())
    expect(currentRoute()?.name).toBe('ProductDetailsScreen')
    fireEvent.press(screen.getByText('View All Bids'))
    // The list was read again after the refusal: one of the two bids is left, and it can still be
    // accepted.
    await screen.findByText('Added bids (1)')
    expect(screen.getAllByText('Accept bid').length).toBe(1)
  })

  test('reads no highest bid any more once the last one is over', async () => {
    await chooseSecondBid()
    const price = () => screen.getAllByTestId('txtProductDiscountedPrice')[0]
    expect(price()).toHaveTextContent('1,230')
    for (const bid of productOf(OWN).bids) bid.status = 'deleted'
    fireEvent.press(sheet().getByText('Accept bid'))
    await screen.findByText('This bid can no longer be accepted.')
    // With both bids gone the price falls from the highest bid, 1,230, to a figure that is no bid.
    await waitFor(() => expect(price()).toHaveTextContent('1,070'))
    expect(screen.queryByText('View All Bids')).toBeNull()
  })

  test('keeps the question when no answer comes', async () => {
    await chooseSecondBid()
    await fault('accept-bid', { status: 502, times: 1 })
    fireEvent.press(sheet().getByText('Accept bid'))
    await screen.findByText(/We couldn't reach Velmo/)
    // The sheet has stayed open with its choice, so the same question can be answered again, and
    // this time the sale goes through.
    fireEvent.press(await sheet().findByText('Accept bid'))
    await waitFor(() => expect(currentRoute()?.name).toBe('SoldOrdersDetailsScreen'))
  })
})
