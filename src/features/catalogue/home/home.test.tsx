import AsyncStorage from '@react-native-async-storage/async-storage'
import { act, fireEvent, screen, waitFor, within } from '@testing-library/react-native'
import { View } from 'react-native'

import { type ApiEnvelopeV2, getAPI, putAPI } from '#/data/http'
import type { Banner, UserPreferences } from '#/data/records'
import { V2 } from '#/data/url'
import { goBack } from '#/navigation/navigate'
import { serviceCalls } from '#/platform/recorder'

import { currentRoute, failAtOnce, openApp } from '../../../../test/app'
import { control, startMarketplace } from '../../../../test/marketplace'
import { signIn } from '../../../../test/signIn'

const SELLER = '0500000001'
const BUYER = '0500000011'

let marketplace: ReturnType<typeof startMarketplace>
let requests: jest.SpyInstance<ReturnType<typeof fetch>, Parameters<typeof fetch>>

beforeEach(async () => {
  await AsyncStorage.clear()
  serviceCalls.length = 0
  marketplace = startMarketplace()
  requests = jest.spyOn(global, 'fetch')
})

const requestsTo = (path: string) => requests.mock.calls.filter(([url]) => String(url).includes(path)).length
const events = () => serviceCalls.filter(({ call }) => call === 'track').map(({ args }) => args)

const expectRoute = (name: string, params: object = {}) =>
  waitFor(() =>
    expect(currentRoute()).toMatchObject({ name, ...(Object.keys(params).length > 0 && { params }) }),
  )

async function back() {
  act(() => goBack())
  await expectRoute('ProductsScreen')
}

test('a guest finds the collections and categories, and no list of what was looked at', async () => {
  await openApp()
  await screen.findByText('Best sellers')
  fireEvent.press(screen.getAllByTestId('btnViewAll')[0]!)
  await expectRoute('MultipleCollectionsScreen', {
    headerTitle: 'Best sellers',
    modelID: 'b62054d0b1f7fa66bf3cae30',
    from: 'Home',
  })

  await back()
  fireEvent.press(screen.getByText('Laptops'))
  await expectRoute('CategoryScreen', { categoryName: 'Laptops', categorySelected: 'Laptops', index: 1 })
  expect(events()).toContainEqual(['Selected Category (HBF) ', { categorySelected: 'Laptops' }])
  expect(requestsTo('recently-viewed')).toBe(0)
})

test('a member sees what was looked at, read anew at each return', async () => {
  await signIn(marketplace, BUYER)
  await openApp()
  await screen.findByText('Recently Viewed')
  fireEvent.press(screen.getAllByTestId('cardVelmoProduct')[0]!)
  await expectRoute('ProductDetailsScreen')
  const before = requestsTo('recently-viewed')
  await back()
  await waitFor(() => expect(requestsTo('recently-viewed')).toBe(before + 1))
  expect(requestsTo('homepage/data')).toBe(1)
})

test.each([0, 1000])(
  'whose token was ended early sees it too, answered for a guest after %i ms',
  async (delay) => {
    await signIn(marketplace, BUYER)
    await control(marketplace, 'session', { mobileNumber: BUYER, token: true })
    await control(marketplace, 'fault', { path: 'recently-viewed', delay, times: 1 })
    await openApp()
    await screen.findByText('Recently Viewed')
    expect(requestsTo('homepage/data')).toBe(1)
  },
)

test('without an answer the screen says so, and a press of its tab tries again', async () => {
  failAtOnce()
  await control(marketplace, 'fault', { path: 'homepage/data', status: 500 })
  await openApp()
  await waitFor(() => expect(screen.queryByTestId('loadingBanners')).toBeNull())
  expect(screen.getByText(/couldn't reach Velmo/)).toBeVisible()
  expect(await screen.findByText('24/7 Support')).toBeVisible()

  await control(marketplace, 'clear-faults')
  fireEvent.press(screen.getByTestId('tabHome'))
  expect(await screen.findByText('Best sellers')).toBeVisible()
  expect(screen.queryByText(/couldn't reach Velmo/)).toBeNull()
})

test('after a start without a network, the prices come with the products', async () => {
  failAtOnce()
  await control(marketplace, 'fault', { path: '/', noReply: true })
  await openApp()
  await waitFor(() => expect(screen.queryByTestId('loadingBanners')).toBeNull())

  await control(marketplace, 'clear-faults')
  fireEvent.press(screen.getByTestId('tabHome'))
  await waitFor(() => expect(screen.getAllByTestId('txtProductPrice')[0]).toHaveTextContent(/\d/))
  expect(requestsTo('/setting')).toBe(2)
})

test('banners open what they name, and those to look at open nothing', async () => {
  const cases: (Partial<Banner> & { opens?: [name: string, params: object] })[] = [
    { bannerType: 'mpp', bannerValue: 'm1', opens: ['MultipleProductsScreen', { modelID: 'm1' }] },
    { bannerType: 'mpp', bannerPage: 'home' },
    { bannerType: 'mpp', banner_type: 'spp', opens: ['ProductDetailsScreen', { id: 'b2' }] },
    {
      bannerType: 'collection',
      bannerPage: 'home',
      bannerValue: 'f1',
      opens: ['MultipleCollectionsScreen', { modelID: 'f1', from: 'home', headerTitle: 'Banner 3' }],
    },
    { bannerType: 'collection' },
    {
      bannerPosition: 'middle',
      bannerType: 'mpp',
      bannerValue: 'm2',
      opens: ['MultipleCollectionsScreen', { modelID: 'm2', from: 'home' }],
    },
  ]
  const en = cases.map(({ opens, ...banner }, index) => ({
    id: `b${index}`,
    bannerName: `Banner ${index}`,
    bannerImage: '',
    bannerValue: '',
    bannerPage: 'mpp',
    bannerPosition: 'upper',
    ...banner,
  }))
  await control(marketplace, 'fault', { path: 'homepage/data', status: 200, body: { banners: { en } } })
  await openApp()

  for (const [index, { opens }] of cases.entries()) {
    fireEvent.press(await screen.findByLabelText(`Banner ${index}`))
    if (!opens) expect(currentRoute()?.name).toBe('ProductsScreen')
    else {
      await expectRoute(...opens)
      await back()
    }
  }
})

describe('a seller', () => {
  test('is led to the listings, and has it explained once', async () => {
    // Nothing has a position in a test.
    jest.spyOn(View.prototype, 'measure').mockImplementation((tell) => tell(0, 0, 375, 72, 0, 500))
    await signIn(marketplace, SELLER)
    await openApp()
    fireEvent.press(await screen.findByTestId('btnCloseTooltip'))
    await waitFor(async () => expect(await AsyncStorage.getItem('showOnboarding')).toBe('true'))
    fireEvent.press(screen.getByTestId('bannerActiveListing'))
    await expectRoute('MySalesScreen')
  })

  test('answers two alerts one after the other', async () => {
    await signIn(marketplace, SELLER)
    await putAPI(`${V2}user/preferences`, { is_cancellation_alert: true, is_new_badge_alert: true })
    await openApp()

    const cancellation = await screen.findByTestId('is_cancellation_alert')
    fireEvent.press(within(cancellation).getByText('Cancel'))
    await waitFor(() => expect(screen.queryByTestId('is_cancellation_alert')).toBeNull())
    fireEvent.press(within(screen.getByTestId('is_new_badge_alert')).getByText('View Profile'))
    await expectRoute('ProfileScreen')
    await waitFor(async () => {
      const { responseData } = await getAPI<ApiEnvelopeV2<UserPreferences>>(`${V2}user/preferences`)
      expect(responseData?.preferences).toMatchObject({
        is_cancellation_alert: false,
        is_new_badge_alert: false,
      })
    })
  })
})
