import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import { Alert } from 'react-native'

import { openDraft, requestSettings, successSettings, updateSelling } from '#/data/actions'
import { readPaidFees } from '#/data/listingFee'
import { keepPayment, noteWord, readPayments } from '#/data/openPayments'
import type { SecurityFeeStatus } from '#/data/records'
import type { Selling } from '#/data/selling'
import { store } from '#/data/store'
import { readUser } from '#/data/storedUser'
import { hasFeeArrived } from '#/features/payment/shared/listingFee'
import { settlePayments } from '#/features/payment/shared/settle'
import { finish, goBack, navigate } from '#/navigation/navigate'
import type { RootParams } from '#/navigation/params'
import { serviceCalls } from '#/platform/recorder'

import { currentRoute, openApp } from '../../../../test/app'
import { clientOf, control, holdAnswers, startMarketplace } from '../../../../test/marketplace'
import { signIn } from '../../../../test/signIn'
import { cancelListing } from '../kit/cancelListing'

const PHOTO = { uri: 'data:image/png;base64,iVBORw0KGgo=', mime: 'image/png', name: 'front.png' }

const POST = { path: 'api-v1/api/v1/product', method: 'POST' }
const RECEIVED = 'We have received your listing'

let marketplace: ReturnType<typeof startMarketplace>
let sellerId: string

beforeEach(async () => {
  marketplace = startMarketplace()
  sellerId = (await signIn(marketplace, '0500000001')).id
  marketplace.state.securityFees.delete(sellerId)
  await openApp()
})

const set = async (settings: Record<string, boolean | number>) => {
  for (const [name, value] of Object.entries(settings)) await control(marketplace, 'setting', { name, value })
  act(() => void store.dispatch(requestSettings()))
  await waitFor(() => expect(store.getState().params.settingsLoading).toBe(false))
}

/** Opens the last step with a phone whose price and answers are known. */
async function confirm(changes: Selling = {}, shown = 'txtSellingPrice') {
  const { products, models } = marketplace.state
  const sold = products.find(({ number }) => number === '414567')!
  const model = models.find(({ id }) => id === sold.modelId)!
  const draft: Selling = {
    photos: [PHOTO],
    category_id: sold.categoryId,
    brand_id: sold.brandId!,
    model: {
      _id: model.id,
      model_id: model.number,
      category_id: model.categoryId,
      brand_id: model.brandId,
    } as Selling['model'],
    capacity: { id: sold.variantId, modelId: model.id } as Selling['capacity'],
    sell_price: 2400,
    score: 93,
    listingScore: 93,
    recommendedPrice: {
      condition: 'goodCondition',
      priceCondition: 'Fair',
      expectedTimeSale: 7,
      recommendedPrice: 2400,
      productPrice: 2400,
    },
    questionAnswers: sold.responses.slice(0, 3).map(({ questionId, answerId, optionIds }) => ({
      question_id: questionId,
      answer_ids: [{ answer_id: answerId!, sub_choices: optionIds }],
    })),
    isListingFeeEnabled: false,
    isDelayedPublishingEnabled: false,
    isNotificationEnabled: true,
    ...changes,
  }
  act(() => {
    store.dispatch(openDraft())
    store.dispatch(updateSelling(draft))
    navigate('PriceConfirmation')
  })
  await screen.findByTestId(shown)
}

const press = (id: string) => act(async () => void fireEvent.press(screen.getByTestId(id)))

async function agree() {
  for (const box of screen.getAllByTestId('chkboxPrivacyPolicy'))
    if (!box.props.accessibilityState.checked) fireEvent.press(box)
  await screen.findByTestId('btnNext enabled')
}

/** Lets all the repeats go by of a post that `start` sends on its way, until it has failed and its loader is gone. */
async function passRepeats(start: () => unknown) {
  jest.useFakeTimers({ advanceTimers: true })
  await start()
  await screen.findByText('Your listing isn’t confirmed yet')
  await act(() => jest.advanceTimersByTimeAsync(600))
  jest.useRealTimers()
}

const posted = () => marketplace.state.products.filter((product) => product.sellerId === sellerId)

test('another price brings another payout, which needs a consent of its own', async () => {
  await confirm({ sellerPromocodeId: marketplace.state.promoCodes.find(({ code }) => code === 'SELL30')!.id })
  await agree()
  const before = screen.getByTestId('txtSellingPrice').props.children
  expect(before).toBe(2280.5)
  await control(marketplace, 'fault', { path: 'product/calculate', delay: 300, times: 1 })
  act(() => void store.dispatch(updateSelling({ sell_price: 2000 })))
  fireEvent.press(screen.getAllByTestId('chkboxPrivacyPolicy')[2]!)
  expect(screen.getByTestId('btnNext disabled')).toBeOnTheScreen()
  await waitFor(() => expect(screen.getByTestId('txtSellingPrice').props.children).toBeLessThan(before))
  const payout = screen.getByTestId('txtSellingPrice').props.children
  expect(screen.getByText(`My Earning is ${payout} SAR`)).toBeOnTheScreen()
  expect(screen.getByTestId('btnNext disabled')).toBeOnTheScreen()
})

test('an address that cannot be read is not called missing', async () => {
  await control(marketplace, 'fault', { path: 'user/profile', status: 502 })
  act(() => navigate('PersonalDetailsScreen'))
  await screen.findByTestId('btnEmptyList')
  await control(marketplace, 'clear-faults')
  await press('btnEmptyList')
  expect(screen.queryByTestId('txtEmptyMsg')).toBeNull()
  expect(await screen.findAllByTestId('txtAttributeValue')).toHaveLength(4)
})

test('a refused listing stays and can be sent again; a posted one is out of reach', async () => {
  await set({ wallet_switcher: false })
  await confirm()
  await agree()
  const count = posted().length
  const refusal = { code: 400, message: 'The photos are blurred.' }
  await control(marketplace, 'fault', { ...POST, times: 1, status: 400, body: refusal })
  await press('btnNext enabled')
  expect(await screen.findByText(refusal.message)).toBeOnTheScreen()
  expect(currentRoute()!.name).toBe('PriceConfirmation')
  expect(posted()).toHaveLength(count)

  await waitFor(() => expect(store.getState().params.postProductLoading).toBe(false))
  await press('btnNext enabled')
  await waitFor(() => expect(currentRoute()!.name).toBe('PostListingWalkthrough'))
  expect(posted()).toHaveLength(count + 1)
  expect(posted()[0]).toMatchObject({ price: 2400, score: 93, reviewStatus: 'Pending' })
  act(() => goBack())
  await waitFor(() => expect(currentRoute()!.name).toBe('ProductsScreen'))
})

test('a payout that cannot be read is not agreed to', async () => {
  await control(marketplace, 'fault', { path: 'product/calculate', status: 400 })
  for (const Show_payouts_only_to_sellers of [true, false]) {
    await set({ Show_payouts_only_to_sellers })
    await confirm({ sell_price: Show_payouts_only_to_sellers ? 2400 : 2300 }, 'btnTryAgain')
    for (const box of screen.getAllByTestId('chkboxPrivacyPolicy')) fireEvent.press(box)
    expect(screen.getByTestId('btnNext disabled')).toBeOnTheScreen()
  }
  await control(marketplace, 'clear-faults')
  await press('btnTryAgain')
  await screen.findByTestId('btnNext enabled')
})

test('a confirmed listing is posted as the page opens that says so', async () => {
  marketplace.state.users.find(({ id }) => id === sellerId)!.isKeySeller = true
  const release = holdAnswers('get-full-response')
  await confirm({ isListingFeeEnabled: true })
  await agree()
  const count = posted().length
  // The press waits for the read that tells a large seller from others.
  expect(screen.queryByTestId('txtAnswer')).toBeNull()
  const refusal = { code: 400, message: 'The photos are blurred.' }
  await control(marketplace, 'fault', { ...POST, times: 1, status: 400, body: refusal })
  await press('btnNext enabled')
  expect(currentRoute()!.name).toBe('PriceConfirmation')
  release()
  await screen.findByText(refusal.message)
  expect(screen.queryByText(RECEIVED)).toBeNull()
  expect(posted()).toHaveLength(count)

  const again = screen.getByTestId('btnOk')
  // Both before the page is drawn again.
  act(() => {
    fireEvent.press(again)
    fireEvent.press(again)
  })
  await screen.findByText(RECEIVED)
  expect(posted()).toHaveLength(count + 1)
  await press('btnOk')
  await waitFor(() => expect(currentRoute()!.name).toBe('PostListingWalkthrough'))
  expect(posted()).toHaveLength(count + 1)
})

test('a price changed after a lost answer is that of the one listing', async () => {
  await confirm()
  await agree()
  const count = posted().length
  await control(marketplace, 'fault', { ...POST, times: 4, noReply: 'afterwards' })
  await passRepeats(() => press('btnNext enabled'))
  await screen.findByText('Your listing isn’t confirmed yet')
  expect(posted()).toHaveLength(count + 1)

  act(() => void store.dispatch(updateSelling({ sell_price: 2350 })))
  await press('btnOk')
  await screen.findByText(RECEIVED)
  expect(posted()).toHaveLength(count + 1)
  expect(posted()[0]).toMatchObject({ price: 2350 })
})

test('a newer version is posted after an older one that is tried again', async () => {
  const count = posted().length
  await control(marketplace, 'fault', { ...POST, times: 4, noReply: true })
  const fail = await confirmAndLeave()
  await passRepeats(fail)
  await screen.findByText('Try again')
  act(() => goBack(2))
  act(() => void store.dispatch(updateSelling({ description: 'Newer' })))
  const decide = holdAnswers('api/v1/setting')
  await press('btnNext enabled')
  const release = holdAnswers(POST.path)
  fireEvent.press(screen.getByText('Try again'))
  decide()
  await waitFor(() => expect(currentRoute()!.name).toBe('PreApprovedListingMessage'))
  release()
  await screen.findByTestId('btnOk')
  expect(posted()).toHaveLength(count + 1)
  expect(posted()[0]).toMatchObject({ descriptionEn: 'Newer' })
})

/** Confirms a listing and leaves for a product while it is on its way. */
async function confirmAndLeave() {
  await confirm()
  await agree()
  const release = holdAnswers(POST.path)
  await press('btnNext enabled')
  act(() => navigate('ProductDetailsScreen', { id: marketplace.state.products[0]!.id }))
  return release
}

test('who is elsewhere when a listing arrives stays there, and finds it received', async () => {
  const release = await confirmAndLeave()
  release()
  await screen.findByText(RECEIVED)
  expect(currentRoute()!.name).toBe('ProductDetailsScreen')
  act(() => goBack())
  await screen.findByTestId('btnOk')
  act(() => goBack())
  await waitFor(() => expect(currentRoute()!.name).toBe('ProductsScreen'))
})

test('who logs out while a listing is on its way is asked first', async () => {
  const alert = jest.spyOn(Alert, 'alert').mockReset()
  const release = await confirmAndLeave()
  act(() => navigate('MoreMenu'))
  fireEvent.press(await screen.findByTestId('btnLogout'))
  await press('btnConfirmLogout')
  expect(alert.mock.lastCall![0]).toBe('Log out')
  await expect(readUser()).resolves.toMatchObject({ _id: sellerId })
  release()
})

test('a listing that had no answer at first may be there, though its repeat was refused', async () => {
  const body = { code: 429, message: 'Too many requests.' }
  await control(marketplace, 'fault', { ...POST, times: 1, noReply: 'afterwards' })
  await control(marketplace, 'fault', { ...POST, times: 1, status: 429, body })
  await confirm()
  await agree()
  await press('btnNext enabled')
  await screen.findByText(body.message)
  act(cancelListing)
  await screen.findByText(/^We may have received the listing that you cancelled/)
})

test('a listing that is cancelled on its way may be there, and nobody calls it received', async () => {
  const release = holdAnswers(POST.path)
  await confirm()
  await agree()
  await press('btnNext enabled')
  await screen.findByText(/^Your listing is being sent/)
  fireEvent.press(screen.getByText('Continue'))
  await waitFor(() => expect(currentRoute()!.name).toBe('ProductsScreen'))
  act(cancelListing)
  await screen.findByText(/^We may have received the listing that you cancelled/)
  release()
  await waitFor(() => expect(posted()[0]).toMatchObject({ price: 2400 }))
  expect(screen.queryByText(RECEIVED)).toBeNull()
})

test('a trade-in that is cancelled on its way is not said to be deletable', async () => {
  const release = holdAnswers(POST.path)
  await confirm()
  act(() => navigate('DeviceTradeIns'))
  fireEvent.press(await screen.findByTestId('btnTradeIn'))
  await screen.findByText(/^Your request is being sent/)
  act(cancelListing)
  await screen.findByText(/^We may have received the trade-in that you cancelled/)
  release()
})

test('a listing that fails while its seller lists another one can be tried again', async () => {
  await control(marketplace, 'fault', { ...POST, times: 4, noReply: true })
  const release = await confirmAndLeave()
  await confirm({ sell_price: 2100 })
  const count = posted().length
  release()
  const again = await screen.findByText('Try again')
  screen.getByText('Your listing isn’t confirmed yet')
  fireEvent.press(again)
  await screen.findByText(RECEIVED)
  expect(currentRoute()!.name).toBe('PriceConfirmation')
  expect(store.getState().params).toMatchObject({ postProductLoading: false, selling: { sell_price: 2100 } })
  await agree()
  await press('btnNext enabled')
  await waitFor(() => expect(posted()).toHaveLength(count + 2))
  expect(posted()).toMatchObject([{ price: 2100 }, { price: 2400 }, ...Array(count).fill({})])
})

async function sellNow() {
  act(() => navigate('SellNow'))
  fireEvent.press(await screen.findByTestId('SellNow'))
}

test('who begins a new listing is asked once about one without an answer, which is sent again on request', async () => {
  const alert = jest.spyOn(Alert, 'alert').mockReset()
  const answer = (choice: string) => {
    const [, message, buttons] = alert.mock.lastCall!
    expect(message).toMatch(/may have arrived/)
    act(() => buttons!.find(({ text }) => text === choice)!.onPress!())
  }
  await control(marketplace, 'fault', { ...POST, times: 4, noReply: 'afterwards' })
  await confirm()
  await agree()
  await passRepeats(() => press('btnNext enabled'))
  const [listing] = posted()
  listing!.saleStatus = 'Deleted' // on another phone

  await sellNow()
  answer('Send again')
  await screen.findByText(/This listing was deleted/)
  await sellNow()
  answer('Open it')
  act(() => navigate('PriceConfirmation'))
  await agree()
  await press('btnNext enabled')
  await screen.findByText(RECEIVED)
  expect(posted().find(({ id }) => id === listing!.id)).toMatchObject({ saleStatus: 'Available' })

  await control(marketplace, 'fault', { ...POST, times: 4, noReply: true })
  await confirm()
  await agree()
  await passRepeats(() => press('btnNext enabled'))
  const count = posted().length
  act(() => void store.dispatch(updateSelling({ sell_price: 2350 })))
  await sellNow()
  expect(alert).toHaveBeenCalledTimes(2) // A correction is gone on with.
  act(() => void store.dispatch(updateSelling({ sell_price: 2400 })))
  await sellNow()
  answer('New listing')
  await sellNow()
  expect(alert).toHaveBeenCalledTimes(3)
  expect(currentRoute()!.name).toBe('Categories')
  expect(posted()).toHaveLength(count)
})

test.each([
  [400, 'The photos are blurred.', ['New listing', 'Open it']],
  [429, 'Too many requests.', ['New listing', 'Open it', 'Send again']],
])(
  'who begins a listing after an answer of %d reads why the last one is not there',
  async (code, message, choices) => {
    const alert = jest.spyOn(Alert, 'alert').mockReset()
    await control(marketplace, 'fault', { ...POST, times: 1, status: code, body: { code, message } })
    await confirm()
    await agree()
    await press('btnNext enabled')
    await screen.findByText(message)
    await sellNow()
    const [, text, buttons] = alert.mock.lastCall!
    expect(text).toContain(message)
    expect(text).not.toMatch(/may have arrived/)
    expect(buttons!.map((button) => button.text)).toEqual(choices)
    act(() => buttons![0]!.onPress!())
    expect(currentRoute()!.name).toBe('Categories')
    expect(store.getState().params.selling.photos).toBeUndefined()
  },
)

test('a listing that was refused while its seller began another one is gone on with after that', async () => {
  await control(marketplace, 'fault', { ...POST, times: 1, status: 400 })
  const release = await confirmAndLeave()
  await sellNow()
  expect(store.getState().params.selling.photos).toBeUndefined()
  release()
  await screen.findByText(/^Your listing isn’t confirmed yet/)
  act(cancelListing)
  const alert = jest.spyOn(Alert, 'alert').mockImplementation()
  await sellNow()
  const [title, , buttons] = alert.mock.lastCall!
  expect(title).toBe('Your listing isn’t confirmed yet')
  act(() => buttons!.find(({ text }) => text === 'Open it')!.onPress!())
  expect(store.getState().params.selling).toMatchObject({ photos: [PHOTO], sell_price: 2400 })
  expect(currentRoute()!.name).toBe('FirstConfirmationPage')
})

async function keepPaidFee() {
  const seller = clientOf(marketplace, '0500000001')
  const checkout = await seller.post('v2 payment/checkout/listing-fees', { paymentType: 'MADA' })
  const { checkoutId, paymentId, paymentNumber } = checkout.responseData
  await seller.post(`root pay/${checkoutId}`, { outcome: 'paid' })
  await seller.put('v2 payment/acknowledgement/listing-fees', { paymentId, paymentNumber })
  const fee = {
    kind: 'fee' as const,
    productId: 'ProductNotCreatedYet',
    amount: 40,
    isListingFeeEnabled: true,
  }
  await keepPayment(checkoutId, { ...fee, paymentId, paymentNumber })
}

/** What the payment does when the fee has arrived. */
async function payFee() {
  await keepPaidFee()
  await act(hasFeeArrived)
  await screen.findByText('Thank you for your payment!')
}

test('a fee is paid as shown, and posts the listing once though the answer is lost', async () => {
  await set({ apply_listing_fees: true, listing_fees: 40 })
  await confirm({ isListingFeeEnabled: true, listingFeeAmount: 25 })
  await agree()
  await press('btnNext enabled')
  expect(await screen.findByText('40 SAR /')).toBeOnTheScreen()
  await press('btnPayNow')
  await waitFor(() => expect(currentRoute()).toMatchObject({ name: 'Payment', params: { productAmout: 40 } }))

  const count = posted().length
  const answer = global.fetch
  let isOnline = false
  global.fetch = async (input, init) => {
    const reply = await answer(input, init)
    if (!isOnline && posted().length > count) throw new TypeError('Network request failed')
    return reply
  }
  await payFee()
  await screen.findByText(/^We couldn't reach Velmo/)
  expect(screen.queryByText(/check your product page/)).toBeNull()

  isOnline = true
  await press('btnNext')
  await screen.findByText(/check your product page/)
  expect(posted()).toHaveLength(count + 1)
  // The next listing has a fee of its own.
  expect(await readPaidFees()).toEqual([])
  act(() => goBack())
  await waitFor(() => expect(currentRoute()!.name).toBe('ProductsScreen'))
})

test('who has paid a fee is thanked for the listing once, and back leads to no second thanks', async () => {
  await set({ apply_listing_fees: true, delay_listing_time: 24 })
  await confirm({ isListingFeeEnabled: true, isNotificationEnabled: false })
  await agree()
  await press('btnNext enabled')
  await screen.findByTestId('btnPayNow')
  await payFee()
  await screen.findByText(/check your product page/)
  serviceCalls.length = 0
  await press('btnNext')
  await screen.findByText(RECEIVED)
  await press('btnOk')
  await waitFor(() => expect(currentRoute()!.name).toBe('ForceEnableNotification'))
  const events = serviceCalls.map(({ args }) => args[0])
  expect(events.filter((event) => event === 'Pre_Approved_Next')).toHaveLength(1)
  act(() => goBack())
  await waitFor(() => expect(currentRoute()!.name).toBe('ProductsScreen'))
})

test('who lists another phone while the first is on its way pays a fee of its own for it', async () => {
  await set({ apply_listing_fees: true })
  await confirm({ isListingFeeEnabled: true })
  await agree()
  await press('btnNext enabled')
  await screen.findByTestId('btnPayNow')
  const release = holdAnswers(POST.path, 1)
  const count = posted().length
  await payFee()
  marketplace.state.securityFees.set(sellerId, 'Penalized')
  act(() => finish('ProductsScreen'))

  await confirm({ isListingFeeEnabled: true })
  await agree()
  await press('btnNext enabled')
  await press('btnPayNow')
  await waitFor(() => expect(currentRoute()!.name).toBe('Payment'))
  await payFee()
  await screen.findByText(/check your product page/)
  release()
  await waitFor(() => expect(posted()).toHaveLength(count + 2))
  await waitFor(async () => expect(await readPaidFees()).toEqual([]))
})

test('a fee that arrives after its seller has gone back posts nothing, and is not asked for again', async () => {
  await set({ apply_listing_fees: true, delay_listing_time: 24 })
  await confirm({ isListingFeeEnabled: true })
  const count = posted().length
  await payFee()
  await press('btnNext')
  await waitFor(() => expect(currentRoute()!.name).toBe('PriceConfirmation'))
  expect(posted()).toHaveLength(count)
  await agree()
  await press('btnNext enabled')
  await screen.findByText(RECEIVED)
  expect(posted()).toHaveLength(count + 1)
})

test('a fee that arrives late changes nothing for a listing that was received', async () => {
  await confirm()
  await agree()
  await press('btnNext enabled')
  await screen.findByText(RECEIVED)
  await keepPaidFee()
  await act(settlePayments)
  await screen.findByText(/^Your listing fee has arrived/)
  expect(await readPaidFees()).toHaveLength(1)
  await press('btnOk')
  await waitFor(() => expect(currentRoute()!.name).toBe('PostListingWalkthrough'))
})

const switchFee = (value: boolean) => control(marketplace, 'setting', { name: 'apply_listing_fees', value })

test.each<[string, boolean, SecurityFeeStatus | null, string]>([
  ['switched on since the price was chosen', true, null, 'ListingSecurityMessage'],
  ['switched off since then', false, null, 'PreApprovedListingMessage'],
  ['held by the marketplace', true, 'OnHold', 'PreApprovedListingMessage'],
  ['held no more after a penalty', true, 'Penalized', 'ListingSecurityMessage'],
])('a fee that is %s', async (_, isOn, held, next) => {
  await confirm({ isListingFeeEnabled: !isOn })
  await agree()
  await switchFee(isOn)
  marketplace.state.securityFees.set(sellerId, held)
  const count = posted().length
  await press('btnNext enabled')
  await waitFor(() => expect(currentRoute()!.name).toBe(next))
  if (next === 'PreApprovedListingMessage') await screen.findByText(RECEIVED)
  expect(posted()).toHaveLength(next === 'PreApprovedListingMessage' ? count + 1 : count)
})

test('sales that were cancelled since the app started count for the fee', async () => {
  await confirm()
  await agree()
  await switchFee(true)
  await control(marketplace, 'setting', { name: 'repeat_unfulfillment_sf', value: true })
  marketplace.state.users.find(({ id }) => id === sellerId)!.earlierSales.cancelled = 500
  await press('btnNext enabled')
  await waitFor(() => expect(currentRoute()!.name).toBe('UnfulfillmentSecurityFeePage'))
})

test('nobody is asked for a fee while it is unknown whether they have left one', async () => {
  await confirm()
  await agree()
  await switchFee(true)
  await control(marketplace, 'fault', { path: 'dm-securityfee/status', status: 502, times: 1 })
  await press('btnNext enabled')
  await screen.findByText(/^We couldn't reach Velmo/)
  expect(currentRoute()!.name).toBe('PriceConfirmation')
})

test('nobody is asked for a fee while it is unknown how much it is', async () => {
  await control(marketplace, 'fault', { path: 'api/v1/setting', status: 502 })
  act(() => void store.dispatch(successSettings({ responseData: undefined! })))
  await confirm({}, 'chkboxPrivacyPolicy')
  await agree()
  await press('btnNext enabled')
  await screen.findByText(/^We couldn't reach Velmo/)
  expect(currentRoute()!.name).toBe('PriceConfirmation')
})

test('a listing that is refused for its used fee leads to a new one, and not back', async () => {
  await confirm()
  await agree()
  await payFee()
  for (const payment of marketplace.state.payments) payment.isUsed = true
  marketplace.state.securityFees.set(sellerId, 'Penalized')
  await switchFee(true)
  await press('btnNext')
  await press('btnNext enabled')
  await screen.findByText('Pay the listing fee first.')
  expect(currentRoute()!.name).toBe('ListingSecurityMessage')
  expect(await readPaidFees()).toEqual([])
  await press('btnPayNow')
  await waitFor(() => expect(currentRoute()!.name).toBe('Payment'))
})

test('the fee takes no payment screen that was opened while an earlier one is asked after', async () => {
  await set({ apply_listing_fees: true })
  await confirm({ isListingFeeEnabled: true })
  await agree()
  await press('btnNext enabled')
  const ids = { productId: 'ProductNotCreatedYet', paymentId: 'earlier', paymentNumber: 'PAY-1' }
  await keepPayment('earlier', { kind: 'fee', ...ids, amount: 40, isListingFeeEnabled: true })
  await noteWord('earlier', 'declined')
  const release = holdAnswers('acknowledgement/listing-fees')
  await press('btnPayNow')
  const phone = marketplace.state.products.find(({ number }) => number === '410617')!
  act(() => navigate('Payment', { product: { _id: phone.id }, actionType: 'buy' } as RootParams['Payment']))
  release()
  await waitFor(async () => expect(await readPayments()).toEqual([]))
  expect(currentRoute()!.params).toMatchObject({ product: { _id: phone.id } })
})
