import AsyncStorage from '@react-native-async-storage/async-storage'
import { act, fireEvent, screen, waitFor, within } from '@testing-library/react-native'
import { ActivityIndicator, Alert } from 'react-native'

import { goBack, navigate } from '#/navigation/navigate'
import { serviceCalls } from '#/platform/recorder'

import { currentRoute, openApp, openLink } from '../../../../test/app'
import { control, holdAnswers, startMarketplace } from '../../../../test/marketplace'
import { signIn } from '../../../../test/signIn'

const BUYER = '0500000011'
const APP = 'velmo://velmo.example/'
const CHOICE = `${APP}collection/any/elsewhere`

let marketplace: ReturnType<typeof startMarketplace>
let requests: jest.SpyInstance<ReturnType<typeof fetch>, Parameters<typeof fetch>>

beforeEach(async () => {
  await AsyncStorage.clear()
  serviceCalls.length = 0
  jest.spyOn(Alert, 'alert').mockClear()
  marketplace = startMarketplace()
  requests = jest.spyOn(global, 'fetch')
})

/** The screen of this folder that is open; home lies beneath it, with cards of its own. */
const page = () => within(screen.getByTestId(/^screen(MyWishlist|MultipleCollections|Merchants)$/))
const names = () =>
  page()
    .queryAllByTestId('txtProductName')
    .map(({ props }) => props.children)
const findCards = () => waitFor(() => page().getAllByTestId('cardVelmoProduct'))
const heart = () => page().getAllByTestId('iconFavorite')[0]!

const requestsTo = (path: string) => requests.mock.calls.filter(([url]) => String(url).includes(path))
const feedOf = (name: string) => marketplace.state.feeds.find(({ nameEn }) => nameEn === name)!
const pause = (duration = 50) => act(() => new Promise((resolve) => setTimeout(resolve, duration)))
const expectRoute = (name: string, params?: object) =>
  waitFor(() => expect(currentRoute()).toMatchObject(params ? { name, params } : { name }))

test('favourites: sold ones stay closed, a heart takes one out, and none leave the way to the shop', async () => {
  const user = await signIn(marketplace, BUYER)
  user.favouriteProductIds = user.favouriteProductIds.slice(-2)
  await openApp({ link: `${APP}favorites` })
  const [, sold] = await findCards()
  expect(names()).toEqual(['Orvella Desk 24', 'Miravo Lun 2'])
  expect(page().getByTestId('txtTotalProductValue')).toHaveTextContent('2')
  expect(sold).toBeDisabled()

  fireEvent.press(heart())
  await waitFor(() => expect(names()).toEqual(['Miravo Lun 2']))
  expect(user.favouriteProductIds).toHaveLength(1)

  fireEvent.press(heart())
  fireEvent.press(await screen.findByText('Go Shopping'))
  await expectRoute('ExploreScreen')

  await openLink(`${APP}favorites`)
  fireEvent.press(await screen.findByTestId('iconBackButton'))
  await expectRoute('MoreMenu')
})

test('a heart pressed by a guest leads to the sign-in', async () => {
  await openApp({ link: CHOICE })
  await findCards()
  fireEvent.press(heart())
  fireEvent.press(await screen.findByTestId('btnRegisterSignin'))
  await expectRoute('PhoneNumberScreen', { routeName: 'productStack' })
  expect(requestsTo('favorite')).toHaveLength(0)
})

test('a new favourite is marked once the server has it, even if the answer is lost, and reported with its product', async () => {
  const user = await signIn(marketplace, BUYER)
  user.favouriteProductIds = []
  await openApp({ link: CHOICE })
  await findCards()

  await control(marketplace, 'fault', { path: 'favorite', method: 'POST', noReply: 'afterwards' })
  await control(marketplace, 'fault', { path: 'favorite/', method: 'GET', status: 502, times: 1 })
  const add = holdAnswers('favorite')
  fireEvent.press(heart())
  await waitFor(() => expect(heart()).toBeBusy())
  fireEvent.press(heart())
  add()
  await waitFor(() => expect(heart()).toBeSelected())
  await waitFor(() => expect(heart()).not.toBeBusy())
  expect(screen.queryByText(/couldn't reach Velmo/)).toBeNull()
  expect(requests.mock.calls.filter(([, init]) => init?.method === 'POST')).toHaveLength(1)

  const product = marketplace.state.products.find(({ id }) => id === user.favouriteProductIds[0])!
  const event = serviceCalls.find(({ args }) => args[0] === 'Added to Favorites')
  expect(event?.args[1]).toMatchObject({
    'Product ID': product.id,
    'Sell price': product.price,
    'Seller id': product.sellerId,
    Score: product.score,
  })

  await control(marketplace, 'fault', { path: 'favorite/', method: 'DELETE', noReply: true })
  const remove = holdAnswers('favorite')
  fireEvent.press(heart())
  await waitFor(() => expect(heart()).toBeBusy())
  remove()
  await screen.findByText(/couldn't reach Velmo/)
  await waitFor(() => expect(heart()).not.toBeBusy())
  expect(heart()).toBeSelected()
})

test('a card opens its product, hands over the photo that it shows, and counts the visit', async () => {
  await openApp({ link: CHOICE })
  const [card] = await findCards()
  serviceCalls.length = 0
  fireEvent.press(card!)

  const [event, line, attribution] = serviceCalls
  const [name, { item }] = event!.args as [string, { item: { productId: string; productImage: string } }]
  expect(name).toBe('Selected_Product_SPP')
  expect(line!.args[0]).toBe(`Selected_Product_SPP data: '\n      ${JSON.stringify(item)}`)
  expect(attribution!.args[0]).toBe('ADJUST_EVENT_OPEN_PRODUCT_DETAILS')
  await expectRoute('ProductDetailsScreen', { id: item.productId, productImages: item.productImage })
})

test('a collection of the home page is read page by page, without the headers of the app', async () => {
  const feed = feedOf('Best sellers')
  feed.productIds = Array(25).fill(feed.productIds[0])
  await openApp({ link: `${APP}collection/${feed.id}/HOME` })
  await findCards()
  expect(page().getByTestId('txtScreenTitle')).toHaveTextContent('Available Products')

  const reads = () => requestsTo('feed/preview')
  const reachEnd = () => fireEvent(page().getByTestId('mppScrollView'), 'endReached')
  await waitFor(() => {
    reachEnd()
    reachEnd()
    expect(reads()).toHaveLength(3)
  })
  await pause()
  reachEnd()
  await pause()
  expect(reads().map(([url]) => String(url).split('/feed/preview/')[1])).toEqual(
    [1, 2, 3].map((number) => `${feed.id}?page=${number}&size=10`),
  )
  for (const [, init] of reads()) expect(init?.headers).toBeUndefined()
})

test('the choice of the marketplace goes on while its reply tells of further pages', async () => {
  await openApp({ link: CHOICE })
  await findCards()
  const choices = marketplace.state.products.filter(({ tag }) => tag === 'velmoChoice')
  expect(choices.length).toBeGreaterThan(10)
  fireEvent(page().getByTestId('mppScrollView'), 'endReached')
  await waitFor(() => expect(requestsTo('tags=velmoChoice&page=2&size=10')).toHaveLength(1))
  expect(requestsTo('feed/preview')).toHaveLength(0)
})

test('one collection never shows the products of another', async () => {
  const [first, second] = [feedOf('Open for bidding'), feedOf('Watches and headphones')]
  await openApp({ link: `${APP}collection/${first.id}/home` })
  await findCards()
  const before = names()

  const release = holdAnswers(second.id)
  await act(async () => navigate('MultipleCollectionsScreen', { modelID: second.id, from: 'home' }))
  expect(names()).toEqual([])
  expect(page().getAllByTestId('gridview')).not.toHaveLength(0)
  release()
  await findCards()
  expect(names()).not.toEqual(before)
})

test.each(['gone', '..'])('the collection "%s" is unknown, and the way leads back', async (id) => {
  await openApp()
  await act(async () => navigate('MultipleCollectionsScreen', { modelID: id, from: 'home' }))
  await waitFor(() => expect(Alert.alert).toHaveBeenCalledTimes(1))
  const [, message, buttons] = jest.mocked(Alert.alert).mock.calls[0]!
  expect(message).toMatch('not available')
  await act(async () => buttons![0]!.onPress!())
  await expectRoute('ProductsScreen')
})

test('a collection that was asked for too often opens a moment later', async () => {
  await openApp()
  await control(marketplace, 'fault', { path: 'feed/preview', status: 429, times: 1 })
  const { id } = feedOf('Best sellers')
  await act(async () => navigate('MultipleCollectionsScreen', { modelID: id, from: 'home' }))
  await findCards()
  expect(Alert.alert).not.toHaveBeenCalled()
})

test('a collection that was refused once opens at the next attempt', async () => {
  const open = () =>
    act(async () =>
      navigate('MultipleCollectionsScreen', { modelID: feedOf('Best sellers').id, from: 'home' }),
    )
  await openApp()
  await control(marketplace, 'fault', { path: 'feed/preview', status: 400, times: 1 })
  await open()
  await waitFor(() => expect(Alert.alert).toHaveBeenCalledTimes(1))
  await act(async () => goBack())
  await pause()

  await open()
  await findCards()
  expect(Alert.alert).toHaveBeenCalledTimes(1)
})

test('a refused second page leaves the products of the first', async () => {
  const feed = feedOf('Best sellers')
  await openApp({ link: `${APP}collection/${feed.id}/home` })
  await findCards()
  await control(marketplace, 'fault', { path: 'feed/preview', status: 400 })
  fireEvent(page().getByTestId('mppScrollView'), 'endReached')
  await waitFor(() => expect(requestsTo('page=2')).toHaveLength(1))
  await pause()
  expect(names()).not.toEqual([])
  expect(Alert.alert).not.toHaveBeenCalled()
})

test('a list that nobody answers for says so, and comes at another try or on the way back to it', async () => {
  const open = (name: 'MultipleProductsScreen' | 'MerchantsScreen') =>
    act(async () =>
      name === 'MerchantsScreen'
        ? navigate(name, { modelId: marketplace.state.models[0]!.id })
        : navigate(name, { status: 'fromSearch', filters: {} }),
    )
  await openApp()
  for (const name of ['MerchantsScreen', 'MultipleProductsScreen'] as const) {
    await control(marketplace, 'fault', { path: 'multi_search', status: 503 })
    await open(name)
    const again = await screen.findByText('Try again')
    expect(screen.queryByText('No Products Found!')).toBeNull()

    await control(marketplace, 'clear-faults')
    if (name === 'MerchantsScreen') fireEvent.press(again)
    else {
      await act(async () => navigate('SearchBarScreen'))
      await act(async () => goBack())
    }
    await waitFor(() => expect(screen.queryByText('Try again')).toBeNull())
    expect((await screen.findAllByTestId('iconFavorite')).length).toBeGreaterThan(0)
    await act(async () => goBack())
  }
})

test('a list ends in a spinner while a further page keeps it waiting, and in another try when it failed', async () => {
  const spinners = () => within(screen.getByTestId('mppScrollView')).UNSAFE_queryAllByType(ActivityIndicator)
  await openApp()
  await act(async () => navigate('MultipleProductsScreen', { status: 'fromSearch', filters: {} }))
  await screen.findByTestId('txtTotalProductValue')
  await waitFor(() => expect(spinners()).toHaveLength(0))

  await control(marketplace, 'fault', { path: 'multi_search', status: 400 })
  const release = holdAnswers('multi_search')
  fireEvent(screen.getByTestId('mppScrollView'), 'endReached')
  await waitFor(() => expect(spinners()).toHaveLength(1))
  release()
  await waitFor(() => expect(spinners()).toHaveLength(0))

  await control(marketplace, 'clear-faults')
  fireEvent.press(screen.getByText('Try again'))
  await waitFor(() => expect(screen.queryByText('Try again')).toBeNull())
  expect(spinners()).toHaveLength(0)
})

test('a list has two layouts, and explains prices that lack the fees', async () => {
  marketplace.state.settings.SA.find(({ name }) => name === 'show_product_listing_price')!.value = true
  await openApp({ link: CHOICE })
  await findCards()
  expect(page().getByTestId('txtVatInfo')).toHaveTextContent(/exclusive of VAT/)
  fireEvent.press(page().getByTestId('iconGrid'))
  expect(await findCards()).not.toHaveLength(0)
  expect(names()).toEqual([])
})

test('merchants: the first ten offers of a model, with what the device cost before', async () => {
  const model = marketplace.state.models.find(({ nameEn }) => nameEn === 'O9')!
  const offer = marketplace.state.products.find(
    ({ modelId, priceBefore }) => modelId === model.id && priceBefore,
  )!
  marketplace.state.products.push(
    ...Array.from({ length: 12 }, (_, index) => ({ ...offer, id: `offer${index}` })),
  )
  await openApp()
  await act(async () => navigate('MerchantsScreen', { modelId: model.id }))
  await waitFor(() => expect(page().getAllByTestId('iconFavorite')).toHaveLength(10))
  expect(page().getAllByText(`${offer.priceBefore} SAR`)).not.toHaveLength(0)
})
