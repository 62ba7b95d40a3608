import AsyncStorage from '@react-native-async-storage/async-storage'
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import { Alert } from 'react-native'

import { requestUserProfile, requestValidateOnlyPromoCode } from '#/data/actions'
import type { Product } from '#/data/records'
import { store } from '#/data/store'
import { goBack, navigate } from '#/navigation/navigate'
import type { PaymentParams, RootParams } from '#/navigation/params'
import { serviceCalls } from '#/platform/recorder'

import { currentRoute, openApp } from '../../../../test/app'
import { buyElsewhere, clientOf, control, holdAnswers, startMarketplace } from '../../../../test/marketplace'
import { signIn } from '../../../../test/signIn'

const BUYER = '0500000011'
const WITH_GUARANTEE = '410222'
const BIDS = '411610'
const ACCEPTED_BID = '410912'
const RESERVED = '412911'

let marketplace: ReturnType<typeof startMarketplace>

beforeEach(async () => {
  await AsyncStorage.clear()
  serviceCalls.length = 0
  marketplace = startMarketplace()
  jest.spyOn(Alert, 'alert').mockReset()
})

const buyer = () => marketplace.state.users.find(({ mobileNumber }) => mobileNumber === BUYER)!
const fault = (path: string, kind: object) => control(marketplace, 'fault', { path, ...kind })
const sent = () => currentRoute()?.params as PaymentParams
const press = (testID: string, index = 0) => fireEvent.press(screen.getAllByTestId(testID)[index]!)
const expectTotal = (total: string) =>
  waitFor(() => expect(screen.getByTestId('txtTotalPriceValue')).toHaveTextContent(`${total} SAR`))

async function openSummary(number: string, as?: string, params: Partial<RootParams['OrderSummary']> = {}) {
  if (as) await signIn(marketplace, as)
  const { id } = marketplace.state.products.find((known) => known.number === number)!
  const reply = await clientOf(marketplace, as).get(`v2 product/${id}/preview`)
  const product: Product = reply.responseData.result
  await openApp()
  await act(async () =>
    navigate('OrderSummary', { product, isBiddingProduct: product.isBiddingProduct, ...params }),
  )
  if (as && !params.link) await screen.findByLabelText(buyer().addresses.length ? 'City Riyadh' : /^City/)
  return product
}

async function proceed() {
  await waitFor(() => expect(screen.getByRole('button', { name: /Proceed/ })).toBeEnabled())
  press('btnProceed')
}

test('a guarantee, an accessory and a promo code are priced, and go on to the payment', async () => {
  const product = await openSummary(WITH_GUARANTEE, BUYER)
  await expectTotal('4,069.88')

  press('iconDelete')
  await expectTotal('4,109.88')
  fireEvent.changeText(screen.getByTestId('inputCoupon'), 'SAVE10')
  press('btnApply')
  await expectTotal('3,959.88')
  press('btnGuaranteeOption', 1)
  await expectTotal('3,998.88')
  press('rowAddOn')
  await expectTotal('4,055.23')

  fireEvent.changeText(screen.getByTestId('inputStreet'), 'New Street 1')
  await proceed()
  await waitFor(() => expect(currentRoute()?.name).toBe('Payment'))
  expect(sent()).toMatchObject({
    product: { _id: product._id },
    actionType: 'buy',
    tabbyPrice: 4148.88,
    guaranteeIntervalValue: 7,
    userAdress: { street: 'New Street 1', city: 'Riyadh' },
    addOns: { selectedAddOns: [{ addOnPrice: 49 }], addOnsGrandTotal: 56.35 },
  })
  await waitFor(() => expect(buyer().addresses.at(-1)).toMatchObject({ streetEn: 'New Street 1' }))
  const events = serviceCalls.filter(({ call }) => /track/.test(call)).map(({ args }) => args[0])
  expect(events).toEqual(expect.arrayContaining(['CHECKOUT_STARTED_APP', 'Checkout Started', 'ChecOut']))
})

test('a code that was typed counts with the next guarantee, though nobody has applied it', async () => {
  await openSummary(WITH_GUARANTEE, BUYER)
  await expectTotal('4,069.88')
  press('iconDelete')
  fireEvent.changeText(screen.getByTestId('inputCoupon'), 'SAVE10')
  await expectTotal('4,109.88')
  press('btnGuaranteeOption', 1)
  await expectTotal('3,998.88')
})

test('a code that was applied at the payment counts with the next guarantee', async () => {
  await openSummary(WITH_GUARANTEE, BUYER)
  await expectTotal('4,069.88')
  await proceed()
  await screen.findByTestId('screenPayment')
  fireEvent.press(await screen.findByText('Delete Coupon'))
  fireEvent.changeText(await screen.findByTestId('inputCoupon'), 'SAVE10')
  press('btnApply')
  await waitFor(() => expect(screen.getByTestId('txtCouponName')).toHaveTextContent('SAVE10'))
  act(() => goBack())
  await expectTotal('3,959.88')
  press('btnGuaranteeOption', 1)
  await expectTotal('3,998.88')

  // Without it the marketplace's own code counts again.
  await proceed()
  await screen.findByTestId('screenPayment')
  fireEvent.press(await screen.findByText('Delete Coupon'))
  await screen.findByTestId('inputCoupon')
  act(() => goBack())
  await expectTotal('4,148.88')
  press('btnGuaranteeOption', 0)
  await expectTotal('4,069.88')
})

test.each([{ status: 429 }, { status: 502 }, { delay: 60_000 }])(
  'no discount is lost, nor time, where the check of its code meets %j',
  async (kind) => {
    await fault('promo/validate', kind)
    await openSummary(WITH_GUARANTEE, BUYER)
    await expectTotal('4,069.88')
    await proceed()
    await screen.findByTestId('screenPayment')
  },
)

test.each([
  ['has run out', 'This product is no longer available', 'ProductsScreen'],
  ['was bought on another phone', 'This product is already yours', 'OrderSummaryDetails'],
])('what %s is not led to its payment', async (reason, title, route) => {
  const { _id } = await openSummary(WITH_GUARANTEE, BUYER)
  const product = marketplace.state.products.find(({ id }) => id === _id)!
  if (reason === 'has run out') product.expiresAt = Date.now() - 1
  else buyElsewhere(marketplace, product, BUYER)
  await proceed()
  await waitFor(() => expect(jest.mocked(Alert.alert).mock.calls[0]?.[0]).toBe(title))
  act(() => jest.mocked(Alert.alert).mock.calls[0]![2]![0]!.onPress!())
  expect(currentRoute()?.name).toBe(route)
})

test('nobody goes on with a price that has no total', async () => {
  const body = { status: 'success', responseData: { productPriceSummary: { itemSellPrice: 3850 } } }
  await fault('product/commissions', { status: 200, body })
  await openSummary(WITH_GUARANTEE, BUYER)
  await screen.findByTestId('btnRetryCosts')
  expect(screen.getByRole('button', { name: /Proceed/ })).toBeDisabled()
})

test.each([
  ['products', '4,232.98'],
  ['addOns', '4,241.23'],
] as const)('prices of %s that have risen are shown before the payment', async (kind, total) => {
  await openSummary(WITH_GUARANTEE, BUYER)
  await expectTotal('4,069.88')
  fireEvent.press((await screen.findAllByTestId('rowAddOn'))[0]!)
  await expectTotal('4,126.23')
  for (const sold of marketplace.state[kind]) sold.price += 100
  await proceed()
  await waitFor(() => expect(jest.mocked(Alert.alert).mock.calls[0]?.[0]).toBe('Price changed!'))
  await expectTotal(total)
  expect(currentRoute()?.name).toBe('OrderSummary')
  await proceed()
  await waitFor(() => expect(currentRoute()?.name).toBe('Payment'))
})

test('a code may have any signs, and gives no discount once it no longer holds', async () => {
  marketplace.state.promoCodes.find(({ code }) => code === 'SAVE10')!.code = 'A&B 10%'
  await openSummary(WITH_GUARANTEE, BUYER)
  await expectTotal('4,069.88')
  press('iconDelete')
  await expectTotal('4,109.88')
  fireEvent.changeText(screen.getByTestId('inputCoupon'), 'A&B 10%')
  press('btnApply')
  await expectTotal('3,959.88')
  await fault('promo/validate', { status: 400 })
  press('btnGuaranteeOption', 1)
  await expectTotal('4,148.88')
  expect(screen.queryByTestId('txtCouponName')).toBeNull()
})

test('an unknown code says so and leaves the price as it was', async () => {
  await openSummary(WITH_GUARANTEE, BUYER)
  await expectTotal('4,069.88')
  press('iconDelete')
  fireEvent.changeText(screen.getByTestId('inputCoupon'), 'NOPE')
  press('btnApply')
  await screen.findByText('Sorry! could not find this promo code.')
  await expectTotal('4,109.88')
  press('btnAddDefaultCouponCode')
  await expectTotal('4,069.88')
  press('btnGuaranteeOption', 1)
  await expectTotal('4,108.88')
})

test('an incomplete address holds the buyer back', async () => {
  await openSummary(WITH_GUARANTEE, BUYER)
  await expectTotal('4,069.88')
  fireEvent.changeText(screen.getByTestId('inputPostal'), '١٢-٣٤')
  expect(screen.getByTestId('inputPostal')).toHaveProp('value', '1234')
  await proceed()
  await screen.findByText('Delivery Information incorrect or not completed')
  expect(currentRoute()?.name).toBe('OrderSummary')
})

test('an incomplete address that is slowly removed takes no new one with it', async () => {
  buyer().addresses[0]!.postalCode = ''
  const release = holdAnswers('/address/')
  await openSummary(WITH_GUARANTEE, BUYER)
  await expectTotal('4,069.88')
  fireEvent.changeText(screen.getByTestId('inputPostal'), '12345')
  expect(screen.getByRole('button', { name: /Proceed/ })).toBeDisabled()
  release()
  await screen.findByTestId('btnProceed')
  await proceed()
  await waitFor(() => expect(currentRoute()?.name).toBe('Payment'))
  expect(buyer().addresses).toMatchObject([{ postalCode: '12345' }])
})

test('a name that is too short holds the buyer back', async () => {
  buyer().nameEn = 'Ali'
  await openSummary(WITH_GUARANTEE, BUYER)
  await proceed()
  await waitFor(() => expect(Alert.alert).toHaveBeenCalledTimes(1))
  expect(jest.mocked(Alert.alert).mock.calls[0]![0]).toBe("Profile Name Shouldn't be less than 5 letters")
  expect(currentRoute()?.name).toBe('OrderSummary')
})

test("a buyer's first name for an order is saved before the payment", async () => {
  Object.assign(buyer(), { nameEn: '', nameAr: '' })
  await openSummary(WITH_GUARANTEE, BUYER)
  fireEvent.changeText(await screen.findByTestId('inputName'), 'Sara Ahmed')
  await fault('complete-registration', { status: 502, times: 1 })
  await proceed()
  await screen.findByText(/couldn't reach Velmo/)
  expect(currentRoute()?.name).toBe('OrderSummary')

  await proceed()
  await waitFor(() => expect(currentRoute()?.name).toBe('Payment'))
  expect(buyer().nameEn).toBe('Sara Ahmed')
})

test('who has a name hears nothing when it is not saved once more', async () => {
  await openSummary(WITH_GUARANTEE, BUYER)
  await fault('complete-registration', { status: 502 })
  await proceed()
  await waitFor(() => expect(currentRoute()?.name).toBe('Payment'))
  expect(screen.queryByText(/couldn't reach Velmo/)).toBeNull()
})

test('a link leads straight on to the payment, once, also where the first answer about the address is lost', async () => {
  await fault('address', { method: 'GET', status: 502, times: 1 })
  await openSummary(WITH_GUARANTEE, BUYER, { link: 'checkout' })
  await waitFor(() => expect(currentRoute()?.name).toBe('Payment'))
  expect(sent().userAdress).toMatchObject({ city: 'Riyadh' })
  act(() => goBack())
  await expectTotal('4,069.88')
  expect(currentRoute()?.name).toBe('OrderSummary')
})

test.each([
  [{ status: 200, body: { status: 'fail', code: 400, message: 'No such street.' } }, 'No such street.'],
  [{ status: 502 }, /couldn't save your address/],
])('an address that meets %j is kept as typed, and nobody pays without one', async (answer, message) => {
  buyer().addresses = []
  await openSummary(WITH_GUARANTEE, BUYER)
  await expectTotal('4,069.88')
  await fault('address', { method: 'POST', ...answer })
  fireEvent.changeText(screen.getByTestId('inputStreet'), 'Nowhere 1')
  fireEvent.changeText(screen.getByTestId('inputDistrict'), 'Al Nakheel')
  fireEvent.changeText(screen.getByTestId('inputPostal'), '12345')
  press('btnCity')
  fireEvent.press((await screen.findAllByTestId('txtCityName'))[0]!)
  await proceed()
  await screen.findByText(message)
  expect(currentRoute()?.name).toBe('OrderSummary')
  expect(screen.getByTestId('inputStreet')).toHaveProp('value', 'Nowhere 1')

  await control(marketplace, 'clear-faults')
  await proceed()
  await waitFor(() => expect(currentRoute()?.name).toBe('Payment'))
  expect(buyer().addresses).toMatchObject([{ streetEn: 'Nowhere 1' }])
})

test('a saved address that comes late is not mixed into the one being typed', async () => {
  const { addresses } = buyer()
  buyer().addresses = []
  await openSummary(WITH_GUARANTEE, BUYER)
  fireEvent.changeText(screen.getByTestId('inputStreet'), 'Nowhere 1')
  buyer().addresses = addresses
  act(() => void store.dispatch(requestUserProfile()))
  await waitFor(() => expect(store.getState().params.address?.responseData).toHaveLength(addresses.length))
  expect(screen.getByTestId('inputStreet')).toHaveProp('value', 'Nowhere 1')
  expect(screen.getByTestId('inputDistrict')).toHaveProp('value', '')
})

test('without a price there is no payment, until another try brings one', async () => {
  await fault('product/commissions', { status: 502 })
  await openSummary(WITH_GUARANTEE, BUYER)
  const again = await screen.findByTestId('btnRetryCosts')
  expect(screen.queryByTestId('txtTotalPriceValue')).toBeNull()
  expect(screen.getByRole('button', { name: /Proceed/ })).toBeDisabled()
  await control(marketplace, 'clear-faults')
  fireEvent.press(again)
  await expectTotal('4,069.88')
})

test('accessories without a price hold the payment back', async () => {
  await openSummary(WITH_GUARANTEE, BUYER)
  await expectTotal('4,069.88')
  await fault('/summary', { status: 502, times: 2 })
  press('rowAddOn')
  fireEvent.press(await screen.findByTestId('btnRetryCosts'))
  await expectTotal('4,126.23')
})

test('a bid shows the costs of its own amount, however late those of an earlier one come', async () => {
  await openSummary(BIDS, BUYER, { highestBid: 3000 })
  await fault('bid-calculation', { delay: 900, times: 1 })
  press('btnIncreaseBid')
  press('btnIncreaseBid')
  await waitFor(() => expect(screen.getByTestId('txtBidAmount')).toHaveTextContent('3,350 SAR'))
  await expectTotal('3,576.13')
  await act(async () => new Promise((resolve) => setTimeout(resolve, 1200)))
  await expectTotal('3,576.13')
  await proceed()
  await waitFor(() => expect(sent()).toMatchObject({ isActiveBid: true, bidAmount: 3350 }))
})

test('an accepted bid is paid at its own price, also where other products are reserved', async () => {
  const { categoryId } = marketplace.state.products.find(({ number }) => number === ACCEPTED_BID)!
  marketplace.state.settings.SA.find(({ name }) => name === 'categories_with_reservation')!.value =
    JSON.stringify([{ categoryId, amount: 500 }])
  const { bid_id, bid_price } = await openSummary(ACCEPTED_BID, BUYER, { status: 'COMPLETE_BIDDING' })
  await waitFor(() => expect(screen.getByTestId('txtDevicePriceValue')).toHaveTextContent(`${bid_price} SAR`))
  await expectTotal('1,729.35')
  expect(screen.queryByTestId('inputCoupon')).toBeNull()
  await proceed()
  await waitFor(() => expect(sent()).toMatchObject({ actionType: 'bid', bidId: bid_id }))
})

test('a car that takes bids is reserved without one', async () => {
  marketplace.state.products.find(({ number }) => number === RESERVED)!.saleMethod = 'bidding'
  const product = await openSummary(RESERVED, BUYER)
  expect(product.isBiddingProduct).toBe(true)
  await screen.findByRole('button', { name: /^Reserve it for/ })
  expect(screen.getByText('Summary')).toBeVisible()
  expect(screen.queryByTestId('panelBidding')).toBeNull()
})

test('a guest waits for no total of a bid, which only members are told', async () => {
  await openSummary(BIDS, undefined, { highestBid: 3000 })
  await waitFor(() => expect(screen.getByRole('button', { name: /Proceed/ })).toBeEnabled())
  expect(screen.getByTestId('txtDevicePriceValue')).toHaveTextContent('3250 SAR')
  expect(screen.queryByTestId('loadingTotal')).toBeNull()
})

test("a look at a checkout leaves the promo code of a seller's draft", async () => {
  await openSummary(WITH_GUARANTEE, BUYER)
  const code = () => store.getState().params.promoCodeMessage?.promocodeDate?.code
  store.dispatch(requestValidateOnlyPromoCode('SELL30', 'Seller'))
  await waitFor(() => expect(code()).toBe('SELL30'))
  act(() => goBack())
  await waitFor(() => expect(screen.queryByTestId('screenOrderSummary')).toBeNull())
  expect(code()).toBe('SELL30')
})

test('a guest signs in on the spot, and stays', async () => {
  await openSummary(WITH_GUARANTEE)
  await expectTotal('4,069.88')
  expect(screen.queryByTestId('inputStreet')).toBeNull()
  await proceed()
  fireEvent.changeText(await screen.findByTestId('inputPhoneNumber'), BUYER)
  press('btnVerify')
  await waitFor(() => expect(screen.queryByTestId('modalSignin')).toBeNull())
  await proceed()
  // The number is asked for anew, and may follow the code.
  fireEvent.changeText(await screen.findByTestId('inputPhoneNumber'), '05')
  const requests = jest.spyOn(global, 'fetch')
  for (const code of ['123457', '12345']) fireEvent.changeText(screen.getByTestId('inputOTP'), code)
  fireEvent.changeText(screen.getByTestId('inputPhoneNumber'), BUYER)
  fireEvent.changeText(screen.getByTestId('inputPhoneNumber'), '05')
  fireEvent.changeText(screen.getByTestId('inputOTP'), '123456')
  fireEvent.changeText(screen.getByTestId('inputPhoneNumber'), BUYER)
  await screen.findByLabelText('City Riyadh')
  const verified = requests.mock.calls.filter(([input]) => String(input).includes('otp-verify'))
  expect(verified).toHaveLength(1)
  expect(currentRoute()?.name).toBe('OrderSummary')
})
