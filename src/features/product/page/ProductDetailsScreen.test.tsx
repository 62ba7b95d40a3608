import AsyncStorage from '@react-native-async-storage/async-storage'
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import { Alert, DeviceEventEmitter } from 'react-native'

import { readUser } from '#/data/storedUser'
import { goBack, navigate } from '#/navigation/navigate'
import { serviceCalls } from '#/platform/recorder'

import { currentRoute, openApp } from '../../../../test/app'
import { clientOf, control, holdAnswers, startMarketplace } from '../../../../test/marketplace'
import { signIn } from '../../../../test/signIn'

const SELLER = '0500000001'
const BUYER = '0500000011'

let marketplace: ReturnType<typeof startMarketplace>

beforeEach(async () => {
  await AsyncStorage.clear()
  serviceCalls.length = 0
  marketplace = startMarketplace()
  jest.spyOn(Alert, 'alert').mockReset()
})

const fault = (path: string, kind: object) => control(marketplace, 'fault', { path, ...kind })
const views = () => serviceCalls.filter(({ args }) => args[0] === 'SPP Viewed')
const name = () => screen.findByTestId('txtProductNameInHeader')

/** Two of the seller's phones with different prices. */
const phones = () => {
  const seller = marketplace.state.users.find(({ mobileNumber }) => mobileNumber === SELLER)!
  const [one, another] = marketplace.state.products.filter(
    (product) =>
      product.sellerId === seller.id &&
      product.saleMethod === 'direct' &&
      product.saleStatus === 'Available' &&
      product.reviewStatus === 'Approved' &&
      product.grade,
  )
  return [one!, another!] as const
}

async function open(id: string, as?: string) {
  if (as) await signIn(marketplace, as)
  await openApp()
  await act(async () => navigate('ProductDetailsScreen', { id }))
}

test('each return reads the product anew', async () => {
  const [one, another] = phones()
  await open(one.id)
  await name()
  await waitFor(() => expect(views()).toHaveLength(1))

  act(() => navigate('ProductDetailsScreen', { id: another.id }))
  await waitFor(() => expect(views()).toHaveLength(2))

  one.price += 100
  act(() => goBack())
  await waitFor(() =>
    expect(screen.getByTestId('txtProductPriceSelling')).toHaveTextContent(one.price.toLocaleString('en-US')),
  )
  expect(views().map(({ args }) => (args[1] as Record<string, unknown>)['Sell price'])).toEqual([
    one.price - 100,
    another.price,
    one.price,
  ])
})

test('who has just signed in pays their accepted bid, and until it is known nothing', async () => {
  const { id } = marketplace.state.products.find(({ number }) => number === '410912')!
  await open(id)
  await screen.findByTestId('buyNowBtn')
  const answer = holdAnswers('/preview')
  await signIn(marketplace, BUYER)
  await act(readUser)
  await act(() => new Promise((resolve) => setTimeout(resolve, 2500)))
  expect(screen.queryByTestId('buyNowBtn')).toBeNull()
  expect(screen.getByTestId('txtProductNameInHeader')).toBeVisible()
  answer()
  expect(await screen.findByTestId('barBuying')).toHaveTextContent(/Bid Accepted/)
})

test("the card's photo keeps its address when the product has loaded, and isn't fetched twice", async () => {
  const [{ id, photos }] = phones()
  const addresses = () => screen.getAllByTestId('imgProductSPP').map(({ props }) => props.source[0].uri)
  await openApp()
  const release = holdAnswers('/preview')
  act(() => navigate('ProductDetailsScreen', { id, productImages: photos[0] }))
  const [shown] = await waitFor(addresses)
  expect(shown).toContain(photos[0])
  release()
  await name()
  await waitFor(() => expect(addresses()).toEqual([shown, expect.stringContaining('mobiles')]))
})

test.each(['sold', 'unknown'])('a product that is %s leads back', async (kind) => {
  const [product, other] = phones()
  product.saleStatus = 'Sold'
  await open(kind === 'sold' ? product.id : 'nothing')
  await waitFor(() => expect(Alert.alert).toHaveBeenCalledTimes(1))
  const [, message, buttons] = jest.mocked(Alert.alert).mock.calls[0]!
  expect(message).toBe('The product you’re trying to view is not available')
  expect(screen.queryByTestId('txtProductPriceSelling')).toBeNull()
  // A link has opened another product meanwhile.
  act(() => navigate('ProductDetailsScreen', { id: other.id }))
  act(() => buttons![0]!.onPress!())
  expect(currentRoute()?.params).toEqual({ id: other.id })
  act(() => goBack())
  expect(currentRoute()?.name).toBe('ProductsScreen')
})

test('a product without delivery times and bidding is shown all the same', async () => {
  const [{ id }] = phones()
  const reply = await clientOf(marketplace).get(`v2 product/${id}/preview`)
  const { delivery_rules, billingSettings, ...result } = reply.responseData.result
  await fault('/preview', {
    status: 200,
    body: { ...reply, responseData: { ...reply.responseData, result } },
  })
  await open(id, BUYER)
  await screen.findByTestId('buyNowBtn')
  await screen.findByTestId('txtProductPriceSelling')
})

test('without an answer the page says so, and the next attempt brings the product', async () => {
  const [product] = phones()
  await fault('/preview', { status: 502, body: { message: 'Bad gateway' } })
  await open(product.id)
  const again = await screen.findByText('Try again')
  expect(Alert.alert).not.toHaveBeenCalled()
  await control(marketplace, 'clear-faults')
  fireEvent.press(again)
  expect(await screen.findByTestId('txtProductPriceSelling')).toBeTruthy()
})

test('a product that is open stays open when it is asked for too often', async () => {
  const [product] = phones()
  await open(product.id)
  await screen.findByTestId('txtProductPriceSelling')
  act(() => navigate('FAQ'))
  await fault('/preview', { status: 429 })
  act(() => goBack())
  await screen.findByTestId('txtProductPriceSelling')
  await act(() => new Promise((resolve) => setTimeout(resolve, 200)))
  expect(Alert.alert).not.toHaveBeenCalled()
})

test('the seller sees the payout and the number, a buyer the price, its fees and the instalments', async () => {
  const [product] = phones()
  product.price = 4500
  await open(product.id, BUYER)
  expect(await screen.findByTestId('txtVATAndProcessingFee')).toHaveTextContent(/^\+ 303.75 SAR for VAT/)
  expect(await screen.findByTestId('txtInstallmentPrice')).toHaveTextContent('1125.00 SAR / Month')
  expect(screen.queryByTestId('productNoValue')).toBeNull()
  screen.unmount()

  await open(product.id, SELLER)
  expect(await screen.findByTestId('productNoValue')).toHaveTextContent(`#${product.number}`)
  expect(screen.getByTestId('txtFinalEarning')).toBeTruthy()
  expect(screen.queryByTestId('txtInstallmentPrice')).toBeNull()
})

test('back closes the open menu before the page', async () => {
  await open(phones()[0].id)
  await name()
  fireEvent.press(screen.getByTestId('btnMenu'))
  const pressBack = () => act(async () => void DeviceEventEmitter.emit('hardwareBackPress'))
  await pressBack()
  expect(screen.queryByTestId('btnReport')).toBeNull()
  expect(currentRoute()?.name).toBe('ProductDetailsScreen')
  await pressBack()
  expect(currentRoute()?.name).toBe('ProductsScreen')
})

test('a refused report keeps its reason for another attempt', async () => {
  const [product] = phones()
  const requests = jest.spyOn(global, 'fetch')
  await open(product.id, BUYER)
  await name()
  await fault('product/report', { status: 400, body: { status: 'fail', code: 400, message: 'No' }, times: 1 })
  fireEvent.press(screen.getByTestId('btnMenu'))
  fireEvent.press(screen.getByTestId('btnReport'))
  fireEvent.changeText(await screen.findByTestId('inputReportReasonText'), 'Another phone')
  expect(screen.getByTestId('txtWordsLength')).toHaveTextContent('13 out of 100 words')
  fireEvent.press(screen.getByTestId('btnSendReport'))
  await screen.findByText('Something went wrong')

  fireEvent.press(screen.getByText('Back'))
  fireEvent.press(await screen.findByTestId('btnSendReport'))
  await screen.findByText('Report was sent successfully')
  const buyer = marketplace.state.users.find(({ mobileNumber }) => mobileNumber === BUYER)!
  const [, sent] = requests.mock.calls.filter(([url]) => String(url).endsWith(`report/${product.id}`)).at(-1)!
  expect(JSON.parse(String(sent?.body))).toEqual({ reason: 'Another phone', userId: buyer.id })
  expect(marketplace.state.reports.get(product.id)).toContain(buyer.id)
})

test('a record with hardly a field has its page, and nobody can buy without a price', async () => {
  const result = { _id: phones()[0].id, sell_status: 'Available', modelName: 'O9', attributes: [null, {}] }
  await openApp()
  await fault('/preview', {
    status: 200,
    body: { status: 'success', code: 200, responseData: { code: 200, result } },
  })
  act(() => navigate('ProductDetailsScreen', { id: result._id }))
  expect(await screen.findByText('No price available')).toBeVisible()
  expect(await screen.findByTestId('txtProductNameInHeader')).toHaveTextContent('O9')
  expect(screen.queryByTestId('barBuying')).toBeNull()
})
