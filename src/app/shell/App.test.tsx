import AsyncStorage from '@react-native-async-storage/async-storage'
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import { Alert } from 'react-native'

import { requestUserProfile } from '#/data/actions'
import { completeProduct } from '#/data/defaults'
import { putAPI } from '#/data/http'
import { queryClient } from '#/data/queryClient'
import { store } from '#/data/store'
import { readUser } from '#/data/storedUser'
import { V2 } from '#/data/url'
import * as sections from '#/features/catalogue/home/sections'
import { closeScreens, goBack, navigate } from '#/navigation/navigate'
import { serviceCalls } from '#/platform/recorder'
import { restartApp } from '#/platform/restart'
import { sdk } from '#/platform/sdk'

import { ROUTES } from './routes'
import { currentRoute, openApp, openLink, routePath } from '../../../test/app'
import { clientOf, control, holdAnswers, notify, startMarketplace } from '../../../test/marketplace'
import { messaging, push, tapNotification } from '../../../test/notifications'
import { signIn } from '../../../test/signIn'

jest.mock('#/platform/restart', () => ({ restartApp: jest.fn() }))

const SELLER = '0500000001'
const WEB = 'https://velmo.example/'

let marketplace: ReturnType<typeof startMarketplace>
let requests: jest.SpyInstance<ReturnType<typeof fetch>, Parameters<typeof fetch>>

beforeEach(async () => {
  await AsyncStorage.clear()
  serviceCalls.length = 0
  marketplace = startMarketplace()
  requests = jest.spyOn(global, 'fetch')
})

const requestsTo = (path: string) => requests.mock.calls.filter(([url]) => String(url).includes(path))
const callsOf = (service: string, call: string) =>
  serviceCalls.filter((made) => made.service === service && made.call === call)

const expectRoute = (name: string, params?: object) =>
  waitFor(() => expect(currentRoute()).toMatchObject(params ? { name, params } : { name }))

async function becomeMember() {
  const member = await signIn(marketplace, SELLER)
  await act(async () => store.dispatch(requestUserProfile()))
  await waitFor(() => expect(store.getState().params.user).toBeDefined())
  return member
}

test('every route has its screen', () => {
  for (const [name, { getComponent }] of Object.entries(ROUTES)) {
    expect([name, typeof getComponent()]).toEqual([name, 'function'])
  }
})

describe('a guest', () => {
  test('learns the country from the first answer, and is counted as a new device once', async () => {
    await openApp()
    await waitFor(async () => expect(await AsyncStorage.getItem('countryCode')).toBe('"sa"'))
    expect(requestsTo('setting')[0]![1]!.headers).not.toHaveProperty('X-Velmo-Country')

    const installs = () => callsOf('attribution', 'track').length
    expect(installs()).toBe(1)
    screen.unmount()
    await openApp()
    expect(installs()).toBe(1)
    expect(callsOf('survey', 'hook')).toEqual([])
  })

  test.each([
    { press: 'tabMyProducts', wants: 'MySalesScreen' },
    { press: 'tabSellNow', wants: 'SellNow' },
  ])('is asked to sign in by $press, which stays where it was', async ({ press, wants }) => {
    await openApp()
    fireEvent.press(screen.getByTestId(press))
    fireEvent.press(await screen.findByTestId('btnCancel'))
    await waitFor(() => expect(screen.queryByTestId('btnCancel')).toBeNull())
    await expectRoute('ProductsScreen')

    fireEvent.press(screen.getByTestId(press))
    fireEvent.press(await screen.findByTestId('btnRegisterSignin'))
    await expectRoute('PhoneNumberScreen', { routeName: wants })
    expect(requestsTo('notification')).toEqual([])
  })

  test('begins with the welcome screens, unless a link leads elsewhere', async () => {
    await openApp({ isKnownUser: false })
    await expectRoute('OnBoardingScreen')
    screen.unmount()

    await openApp({ isKnownUser: false, link: `${WEB}spp/abc123` })
    await expectRoute('ProductDetailsScreen', { id: 'abc123' })
    act(() => goBack())
    await expectRoute('ProductsScreen')
  })

  test('moves to another country, which restarts the app', async () => {
    await openApp()
    fireEvent.press(screen.getByTestId('tabMoreMenu'))
    const footer = await screen.findByTestId('sectionMinistry')
    for (let tap = 0; tap < 3; tap++) fireEvent.press(footer)
    fireEvent.press(await screen.findByText('United Emirates'))
    const release = holdAnswers('logout')
    fireEvent.press(screen.getByText('Change Region'))
    await screen.findByLabelText('Loading')
    release()
    await waitFor(() => expect(restartApp).toHaveBeenCalled())
    expect(await AsyncStorage.getItem('countryCode')).toBe('"ae"')
    expect(requestsTo('logout')[0]![1]!.headers).toMatchObject({ 'X-Velmo-Country': 'SA' })
  })
})

test('a change of language asks first only where it would lose something', async () => {
  jest.mocked(restartApp).mockClear()
  const alert = jest.spyOn(Alert, 'alert').mockReset()
  const chooseArabic = async () => fireEvent.press(await screen.findByTestId('العربية'))
  await openApp()
  act(() => navigate('OrderSummary', { product: completeProduct(marketplace.state.products[0]) }))
  act(() => navigate('MoreMenu'))
  fireEvent.press(await screen.findByTestId('containerLanguageSwitcher'))
  await chooseArabic()
  expect(alert.mock.calls[0]![2]).toMatchObject([{ text: 'Stay' }, { text: 'Restart' }])
  expect(restartApp).not.toHaveBeenCalled()

  act(() => closeScreens('OrderSummary'))
  await chooseArabic()
  await waitFor(() => expect(restartApp).toHaveBeenCalledTimes(1))
  expect(alert).toHaveBeenCalledTimes(1)
})

describe('a member', () => {
  test('sees that notifications wait, and is made known to the services once', async () => {
    const user = await signIn(marketplace, SELLER)
    await openApp()
    expect(await screen.findByTestId('unreadDot')).toBeVisible()
    fireEvent.press(screen.getByTestId('tabMyProducts'))
    await expectRoute('MySalesScreen')
    expect(callsOf('survey', 'hook').map(({ args }) => args[0])).toEqual([user.id])
  })

  test.each([
    { skips: false, opens: 'PreListingWalkthrough', hasBar: true },
    { skips: true, opens: 'SellNow', hasBar: false },
  ])('who skips the walkthrough ($skips) sells by way of $opens', async ({ skips, opens, hasBar }) => {
    await signIn(marketplace, SELLER)
    await putAPI(`${V2}user/preferences`, { skip_pre_listing: skips })
    await openApp()
    await waitFor(async () => expect(await AsyncStorage.getItem('skip_pre_listing')).toBe(String(skips)))
    fireEvent.press(screen.getByTestId('tabSellNow'))
    await expectRoute(opens)
    expect(Boolean(screen.queryByTestId('tabHome', { includeHiddenElements: true }))).toBe(hasBar)
  })

  test.each([
    { secondsLeft: 30, refreshes: 1 },
    { secondsLeft: 120, refreshes: 0 },
  ])(
    'whose token has $secondsLeft seconds left gets $refreshes new ones',
    async ({ secondsLeft, refreshes }) => {
      const YEAR = 365 * 24 * 3_600_000
      marketplace = startMarketplace({ clock: () => Date.now() - YEAR + secondsLeft * 1000 })
      requests = jest.spyOn(global, 'fetch')
      await signIn(marketplace, SELLER)
      await openApp()
      await waitFor(() => expect(requestsTo('setting')).toHaveLength(1))
      expect(requestsTo('authz/refresh')).toHaveLength(refreshes)
    },
  )

  test('whose session the server has ended meanwhile may go on as a guest', async () => {
    jest.mocked(restartApp).mockClear()
    await signIn(marketplace, SELLER)
    await control(marketplace, 'session', { mobileNumber: SELLER })
    await openApp()
    await waitFor(async () => expect(await readUser()).toMatchObject({ accessToken: '' }))
    await waitFor(() => expect(queryClient.isFetching()).toBe(0))
    await expectRoute('ProductsScreen') // nobody has asked for anything yet
    fireEvent.press(screen.getByTestId('tabMyProducts'))
    expect((await screen.findByTestId('inputPhoneNumber')).props.value).toBe('05')
    fireEvent.press(await screen.findByTestId('browseAsGuestBtn'))
    await waitFor(() => expect(restartApp).toHaveBeenCalledTimes(1))
    screen.unmount()
    await openApp()
    await expectRoute('ProductsScreen')
    expect(await readUser()).toBeNull()
  })
})

describe('a link', () => {
  test.each([
    ['spp/abc123', 'ProductDetailsScreen', { id: 'abc123' }],
    ['spp/abc123/checkout', 'ProductDetailsWrapper', { id: 'abc123', link: 'checkout' }],
    ['product/6a1f%2F', 'ProductDetailsScreen', { id: '6a1f' }],
    ['mpp/m1?status=fromSearch&filters', 'MultipleProductsScreen', { modelID: 'm1' }],
    ['collection/c1/home?headerTitle=Free', 'MultipleCollectionsScreen', { modelID: 'c1', from: 'home' }],
    ['Payment?product=x&productAmout=1', 'Payment', undefined],
    ['favorites', 'MyFavoritesScreen', undefined],
    ['seller/sales', 'PhoneNumberScreen', { routeName: 'productStack' }],
    ['product/%E0%A4%A', 'ProductsScreen', undefined],
    ['about', 'ProductsScreen', undefined],
  ])('to %s opens %s', async (path, name, params) => {
    const expectLinked = async () => {
      await expectRoute(name)
      expect(currentRoute()?.params).toEqual(params)
    }
    await openApp()
    await openLink(WEB + path)
    await expectLinked()
    screen.unmount()

    await openApp({ link: WEB + path })
    await expectLinked()
  })

  test.each([
    ['MyProductsScreen/9', 'MyProductsScreen', 'MySalesScreen'],
    ['MyBidsScreen/9', 'MyPurchases', 'MySalesScreen'],
    ['MyOrdersScreen/9', 'MyOrdersScreen', 'MyOrdersScreen'],
  ])('to %s leads a member to %s, and a guest to the sign-in', async (path, name, routeName) => {
    await openApp({ link: WEB + path })
    fireEvent.press(await screen.findByTestId('btnCancel'))
    await expectRoute('ProductsScreen')
    await openLink(WEB + path)
    fireEvent.press(await screen.findByTestId('btnRegisterSignin'))
    await expectRoute('PhoneNumberScreen', { routeName })
    screen.unmount()

    await signIn(marketplace, SELLER)
    await openApp({ link: WEB + path })
    const route = expect.objectContaining({ name, params: expect.objectContaining({ id: '9' }) })
    await waitFor(() => expect(routePath()).toEqual(expect.arrayContaining([route])))
  })

  test('to the payment leaves the open one as it is', async () => {
    await openApp()
    const params = { product: { _id: '7' }, actionType: 'buy', productAmout: 900 } as const
    act(() => navigate('Payment', params))
    await openLink(`${WEB}Payment?productAmout=1`)
    await expectRoute('Payment')
    expect(currentRoute()?.params).toEqual(params)
  })

  test('to the payment leads a member who pays for nothing to their purchases', async () => {
    await signIn(marketplace, SELLER)
    await openApp({ link: `${WEB}Payment` })
    await expectRoute('MyPurchases', { open: 'purchases' })
  })

  test('to a product is followed only once, whoever signs in later', async () => {
    await openApp({ link: `${WEB}product/6a1f` })
    await expectRoute('ProductDetailsScreen')
    act(() => goBack())
    await becomeMember()
    await expectRoute('ProductsScreen')
  })
})

test.each([
  ['paid', 'Success'],
  ['refused', 'Failed'],
])('a payment that was %s, and whose bank starts the app again, ends on "%s"', async (outcome, status) => {
  const { id: ownerId } = await signIn(marketplace, '0500000011')
  const buy = clientOf(marketplace, '0500000011')
  const productId = marketplace.state.products.find(({ number }) => number === '414567')!.id
  const paymentId = marketplace.state.paymentOptions[0]!.id
  const purchase = { productId, paymentId, paymentType: 'MADA', actionType: 'buy' }
  const { checkoutId, order_id: orderId } = await buy.post('v1 product/purchase', purchase)
  await buy.post(`root pay/${checkoutId}`, { outcome })
  const thing = { kind: 'card', orderId, productId, optionId: paymentId, word: 'left' }
  const payment = { ...thing, id: checkoutId, ownerId, spokenAt: Date.now() - 3_600_000 }
  await AsyncStorage.setItem('openPayments', JSON.stringify([payment]))

  await openApp({ link: `velmo://result?id=${checkoutId}` })
  await expectRoute('OrderStatusScreen', { status, orderId })
})

test('an open sheet steps aside for a screen that a link opens', async () => {
  await openApp()
  const follow = async () => {
    await openLink(`${WEB}product/6a1f`)
    await expectRoute('ProductDetailsScreen')
  }
  fireEvent.press(screen.getByTestId('tabMyProducts'))
  await screen.findByTestId('txtSigninFirst')
  await follow()
  await waitFor(() => expect(screen.queryByTestId('txtSigninFirst')).toBeNull())
  act(() => goBack())

  fireEvent.press(screen.getByTestId('tabMoreMenu'))
  fireEvent.press(await screen.findByTestId('containerLanguageSwitcher'))
  await follow()
  await waitFor(() => expect(screen.queryByTestId('headerLanguageSwitch')).toBeNull())
  act(() => goBack())
  await screen.findByTestId('headerLanguageSwitch')
  expect(screen.queryByTestId('txtSigninFirst')).toBeNull()
})

test('a screen that fails to render leaves the tabs, and comes back once its data are sound', async () => {
  const log = jest.spyOn(console, 'error').mockImplementation()
  const answer = global.fetch
  let isBroken = true
  global.fetch = async (input, init) => {
    const reply = await answer(input, init)
    if (!isBroken || !String(input).includes('homepage/data')) return reply
    const home = await reply.json()
    home.feeds[0].enName = 'Broken'
    return Response.json(home)
  }
  const { homeSections } = sections
  jest.spyOn(sections, 'homeSections').mockImplementation((feeds) => {
    if (feeds.some(({ enName }) => enName === 'Broken')) throw new Error('No screen can show this feed.')
    return homeSections(feeds)
  })
  await openApp()
  expect(await screen.findByTestId('screenError')).toBeOnTheScreen()
  expect(callsOf('crash', 'recordError').length).toBeGreaterThan(0)
  fireEvent.press(screen.getByTestId('tabExplore'))
  await expectRoute('ExploreScreen')

  fireEvent.press(screen.getByTestId('tabHome'))
  isBroken = false
  fireEvent.press(screen.getByText('Try again'))
  expect(await screen.findByText('Best sellers')).toBeOnTheScreen()
  log.mockRestore()
})

test('a push message is shown, and a tap on it opens its product', async () => {
  Object.assign(sdk, { messaging })
  await openApp()
  await act(async () =>
    push({
      messageId: '1',
      notification: { title: 'Sold', body: 'Your phone' },
      data: { type: 'MyOrdersScreen', id: '9' },
    }),
  )
  expect(tapNotification()).toMatchObject({ title: 'Sold', body: 'Your phone' })
  await expectRoute('ProductsScreen')

  await act(async () =>
    push({ messageId: '2', notification: { title: 'A bid' }, data: { type: 'product', id: '42ab' } }),
  )
  tapNotification()
  await expectRoute('ProductDetailsScreen', { id: '42ab' })
})

test.each([
  ['BuyerPaymentCompleted', 'MyAllProductsScreen', { from: 'Sold' }, 'my-sales'],
  ['BuyerBidAccepted', 'MyPurchases', { open: 'purchases' }, 'user/orders'],
  ['BuyerBidRejected', 'MyPurchases', { open: 'bids' }, 'my-bids'],
  ['ProductExpired', 'MySalesScreen', undefined, 'my-expired'],
] as const)('the message "%s" leads to a list as it is now', async (type, name, params, path) => {
  const { id } = await signIn(marketplace, SELLER)
  await openApp()
  const { state } = marketplace
  notify(state, id, type, state.products[0]!)
  const { data } = state.pushes.at(-1)!
  act(() => navigate('MyPurchases'))
  await openLink(`velmo://${data.type}/${data.id}`)
  await expectRoute(name, params)

  // The same once more, while the list is open.
  await waitFor(() => expect(requestsTo(path)).not.toHaveLength(0))
  await waitFor(() => expect(queryClient.isFetching()).toBe(0))
  requests.mockClear()
  await openLink(`velmo://${data.type}/${data.id}`)
  await waitFor(() => expect(requestsTo(path)).not.toHaveLength(0))
})
