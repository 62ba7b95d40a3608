import { act } from '@testing-library/react-native'

import { backTo, closeScreens, finish, goBack, navigate, navigationRef, resume } from './navigate'
import { currentRoute, openApp, routePath } from '../../test/app'
import { startMarketplace } from '../../test/marketplace'

const open = () => navigationRef.getRootState()!.routes.map(({ name, params }) => [name, params])

test('returns to open tabs and pages, and opens each page of a record above the one that leads to it', async () => {
  navigate('FAQ') // before the app stands this does nothing
  startMarketplace()
  await openApp()

  act(() => navigate('HelpCenter'))
  act(() => navigate('FAQ'))
  act(() => navigate('HelpCenter'))
  expect(open().slice(1)).toEqual([['HelpCenter', undefined]])

  const openSeller = () => navigate('SellerProfileScreen', { sellerId: 'shop' })
  act(() => navigate('ProductDetailsScreen', { id: '1' }))
  act(openSeller)
  act(() => navigate('ProductDetailsScreen', { id: '2', name: 'O9 Pro' }))
  act(() => navigate('ProductDetailsScreen', { id: '2' }))
  act(openSeller)
  expect(open().slice(2)).toEqual([
    ['ProductDetailsScreen', { id: '1' }],
    ['SellerProfileScreen', { sellerId: 'shop' }],
    ['ProductDetailsScreen', { id: '2' }],
    ['SellerProfileScreen', { sellerId: 'shop' }],
  ])
  act(() => goBack(4))
  expect(currentRoute()?.name).toBe('HelpCenter')

  act(() => navigate('ExploreScreen', { categoryId: 'phones' }))
  expect([open().length, currentRoute()]).toMatchObject([
    1,
    { name: 'ExploreScreen', params: { categoryId: 'phones' } },
  ])
  act(() => navigate('MyPurchases', { open: 'bids' }))
  const names = routePath().map(({ name }) => name)
  expect(names).toEqual(['Home', 'MySalesScreen', 'MyProductsScreen', 'MyPurchases'])
  expect(currentRoute()?.params).toEqual({ open: 'bids' })
})

const CHECKOUT = 'Home ProductDetailsScreen Payment'
const THANKS = 'Home ProductDetailsScreen OrderStatusScreen'
const LISTING = 'Home PreListingWalkthrough Categories Photos'
const link = () => navigate('ProductDetailsScreen', { id: 'other' })
const toTab = () => navigate('MyPurchases')
const goOn = () => resume('Categories')
const openOrder = (orderId: string) =>
  navigate('OrderSummaryDetails', { orderId, productId: '', type: 'bought' })

test.each([
  ['a link', CHECKOUT, [link], `${CHECKOUT} ProductDetailsScreen`],
  [
    'more links',
    CHECKOUT,
    [link, () => navigate('FAQ'), link],
    `${CHECKOUT} ProductDetailsScreen FAQ ProductDetailsScreen`,
  ],
  ['a tab', CHECKOUT, [link, () => navigate('MyPurchases')], `${CHECKOUT} Home`],
  ['tabs', CHECKOUT, [() => navigate('MoreMenu'), link, () => navigate('ExploreScreen')], `${CHECKOUT} Home`],
  ['a way back to a tab', CHECKOUT, [link, () => backTo('MoreMenu')], CHECKOUT],
  [
    'orders',
    'Home',
    [() => openOrder('1'), () => navigate('Payment'), () => openOrder('2'), () => openOrder('1')],
    'Home OrderSummaryDetails Payment OrderSummaryDetails OrderSummaryDetails',
  ],
  ['a step back in it', LISTING, [() => navigate('Categories')], 'Home PreListingWalkthrough Categories'],
  ['its end', LISTING, [() => finish('ProductsScreen')], 'Home'],
  ['the end of another', `${LISTING} FAQ Payment`, [() => finish('MySalesScreen')], `${LISTING} Home`],
  ['its last page, which stays', LISTING, [() => finish('Photos')], 'Home Photos'],
  [
    'who goes on with it',
    `${LISTING} FAQ Payment Home`,
    [() => resume('Categories')],
    'Home FAQ Payment Home PreListingWalkthrough Categories Photos',
  ],
  ['who alternates between it and a tab', LISTING, [toTab, goOn, toTab, goOn], LISTING],
  [
    'a tab after its last page, which stayed',
    `${LISTING} PreApprovedListingMessage`,
    [() => finish('PreApprovedListingMessage'), toTab],
    'Home',
  ],
  ['a tab after the thanks', THANKS, [toTab], 'Home'],
  ['the end of the thanks', `${LISTING} FAQ OrderStatusScreen`, [() => finish('FAQ')], `${LISTING} FAQ`],
  [
    'a tab after a failed payment',
    `${CHECKOUT} OrderStatusScreen`,
    [toTab],
    `${CHECKOUT} OrderStatusScreen Home`,
  ],
  ['the end of one that lies below', `${CHECKOUT} Home FAQ`, [() => closeScreens('Payment')], 'Home FAQ'],
])('what is under way is left as it is by %s', async (_by, before, steps, after) => {
  startMarketplace()
  await openApp()
  const routes = before
    .split(' ')
    .map((name) => ({ name, params: /^(Pr|Or)/.test(name) ? { id: '1' } : undefined }))
  act(() => navigationRef.resetRoot({ index: routes.length - 1, routes }))
  for (const step of steps) act(() => void step())
  expect(
    open()
      .map(([name]) => name)
      .join(' '),
  ).toBe(after)
})
