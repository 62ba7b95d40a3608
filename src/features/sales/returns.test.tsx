/*
 * Drives the whole app against a test marketplace, started and signed in to before each test. One
 * test checks that balance and sales are up to date when a seller returns to them, the other which
 * screen the price editor opens. Planted faults and held answers stand for the server's side of
 * each case.
 */
import AsyncStorage from '@react-native-async-storage/async-storage'
import { act, fireEvent, screen, waitFor, within } from '@testing-library/react-native'

import { getAPI, type ApiEnvelopeV2 } from '#/data/http'
import type { Listing } from '#/data/records'
import { V2 } from '#/data/url'
import { goBack, navigate } from '#/navigation/navigate'

import { EditListingProductPrice } from './listings/editPrice'
import { currentRoute, openApp } from '../../../test/app'
import { control, holdAnswers, startMarketplace } from '../../../test/marketplace'
import { signIn } from '../../../test/signIn'

let marketplace: ReturnType<typeof startMarketplace>

beforeEach(async () => {
  await AsyncStorage.clear()
  marketplace = startMarketplace()
  await signIn(marketplace, '0500000001')
})

/**
 * One use is the default, and kind can override it since it is spread last.
 */
const fault = (path: string, kind: object) => control(marketplace, 'fault', { path, times: 1, ...kind })

test('sellers who come back see their balance and their sales as they are now', async () => {
  // This balance is served once, so a different one after the return shows that the wallet was
  // read again.
  await fault('my-wallet', { status: 200, body: { totalBalance: 12.5 } })
  await openApp()
  act(() => navigate('MySalesScreen'))
  const balance = () => screen.getByTestId('txtWalletTotalBalanceValue')
  await waitFor(() => expect(balance()).toHaveTextContent('12.50 SAR'))
  act(() => navigate('ProductsScreen'))
  act(() => navigate('MySalesScreen'))
  await waitFor(() => expect(balance()).not.toHaveTextContent('12.50 SAR'))

  act(() => navigate('MyAllProductsScreen', { from: 'Sold' }))
  const list = within(await screen.findByTestId('screenMyProducts'))
  const status = async () => (await list.findAllByTestId('txtOrderStatus'))[0]
  expect(await status()).toHaveTextContent('Confirm product availability')
  fireEvent.press(list.getAllByTestId('iconArrow')[0]!)
  const confirm = await screen.findByTestId('btnConfirmAvailability')
  // Held before the press, so that the seller is back at the list while the confirmation is still
  // unanswered. The old status must stand until the release and then change without another visit.
  const release = holdAnswers('dm-orders/')
  fireEvent.press(confirm)
  act(() => goBack())
  expect(await status()).toHaveTextContent('Confirm product availability')
  release()
  await waitFor(async () => expect(await status()).toHaveTextContent('Head to nearest shipping office'))
})

test('the price editor suits the variant, and stays away from sellers who have left', async () => {
  await openApp()
  const { responseData } = await getAPI<ApiEnvelopeV2<{ productList: Listing[] }>>(
    `${V2}user/my-sell-products`,
  )
  const listing = responseData!.productList[0]!
  const open = async (next?: () => void) => {
    act(() => navigate('MyAllProductsScreen', { from: 'Active' }))
    await act(async () => {
      // The editor is started but not yet awaited when next runs, which is how a seller leaves
      // while it is still working. The callback tells it whether the list is still the current
      // screen.
      const opened = EditListingProductPrice(listing, () => currentRoute()!.name === 'MyAllProductsScreen')
      next?.()
      await opened
    })
    return currentRoute()!.name
  }
  expect(await open()).toBe('PriceListingEditScreen')
  const unpriced = { code: 400, message: 'No prices', isNullPriceRange: true }
  await fault(`condition/${listing.varient_id._id}`, { status: 400, body: unpriced })
  expect(await open()).toBe('RecommendedPriceScreen')
  // No fault is planted here, so only the move to another screen keeps the editor from opening.
  expect(await open(() => navigate('ProductsScreen'))).toBe('ProductsScreen')
})
