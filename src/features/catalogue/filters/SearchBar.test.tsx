/*
 * Runs the whole app against a marketplace started afresh for each test and checks the advanced
 * filter sheet from the outside. The first test makes a selection, applies it and follows it into
 * the route's parameters, the recorded events and the sheet opened again. The second opens the app
 * three times within one test, so what one opening stores is still there for the next. Both read
 * `serviceCalls`, the list of recorded calls they share.
 */
import AsyncStorage from '@react-native-async-storage/async-storage'
import { act, fireEvent, screen, waitFor, within } from '@testing-library/react-native'

import { goBack } from '#/navigation/navigate'
import { serviceCalls } from '#/platform/recorder'

import { currentRoute, failAtOnce, openApp } from '../../../../test/app'
import { control, startMarketplace } from '../../../../test/marketplace'

let marketplace: ReturnType<typeof startMarketplace>

beforeEach(async () => {
  // Storage outlives an unmount, so it is cleared between tests but not between the openings
  // inside one test.
  await AsyncStorage.clear()
  // Emptied in place, since an imported binding can't be reassigned. Otherwise `eventOf` could
  // find a call from the previous test.
  serviceCalls.length = 0
  marketplace = startMarketplace()
})

/**
 * Looks the modal up anew on each call, and keeps chips apart from equal names on the screen
 * behind it.
 */
const sheet = () => within(screen.getByTestId('modalApp'))
const chip = (name: string) => sheet().getByRole('button', { name })
const press = (name: string) => fireEvent.press(chip(name))
const eventOf = (name: string) => serviceCalls.find(({ args }) => args[0] === name)?.args[1]
const idOf = (list: 'categories' | 'brands' | 'models', name: string) =>
  marketplace.state[list].find((record) => record.nameEn === name)!.id

test('the advanced filters lead from the type of device to its models, and to what is left', async () => {
  failAtOnce()
  await openApp()
  fireEvent.press(await screen.findByTestId('btnFilter'))
  expect(await screen.findByTestId('btnApplyDisabled')).toBeTruthy()
  const prices = () => sheet().getAllByTestId('optDevicePriceRangeFilter')
  expect(prices()).toHaveLength(5)
  // The last "Show more" belongs to the prices, as their number then grows from 5 to 10.
  fireEvent.press(sheet().getAllByText('Show more').at(-1)!)
  expect(prices()).toHaveLength(10)

  await control(marketplace, 'fault', { path: '/brand/', status: 502, times: 1 })
  // `press` throws while the chip is absent, so `waitFor` repeats it until the chip has been
  // loaded.
  await waitFor(() => press('Mobiles'))
  fireEvent.press(await screen.findByText('Try again'))
  await waitFor(() => press('Orvella'))
  await waitFor(() => press('Orvella O9'))
  // Another device type empties brands and models, so Orvella must come back unselected when
  // Mobiles is pressed again.
  press('Laptops')
  await waitFor(() => expect(sheet().queryByText('Orvella O9')).toBeNull())
  press('Mobiles')
  await waitFor(() => expect(chip('Orvella')).not.toBeSelected())

  // The order of these presses matters: `toMatchObject` compares arrays by position, and `brands`
  // is expected as Miravo, then Orvella.
  press('Miravo')
  press('Orvella')
  await waitFor(() => press('Miravo Sol 5'))
  press('2001 SAR - 3000 SAR')
  fireEvent.press(screen.getByTestId('btnApply'))

  const [mobiles, sol5] = [idOf('categories', 'Mobiles'), idOf('models', 'Sol 5')]
  const [miravo, orvella] = [idOf('brands', 'Miravo'), idOf('brands', 'Orvella')]
  await waitFor(() =>
    expect(currentRoute()).toMatchObject({
      name: 'MultipleProductsScreen',
      params: {
        status: 'fromSearch',
        filters: {
          deviceTypes: [mobiles],
          brands: [miravo, orvella],
          models: [sol5],
          priceRanges: ['2001-3000'],
        },
      },
    }),
  )
  const choice = { Category: mobiles, Brand: [miravo, orvella], Model: [sol5], Price: ['2001-3000'] }
  expect(eventOf('Apply_Filter')).toMatchObject(choice)
  expect(eventOf('Applied filter')).toMatchObject(choice)

  act(() => goBack())
  fireEvent.press(screen.getByTestId('btnFilter'))
  await waitFor(() => expect(chip('Miravo Sol 5')).toBeSelected())
  press('Clear All')
  expect(screen.getByTestId('btnApplyDisabled')).toBeTruthy()
})

test('the filters are introduced once per device, where the marketplace asks for it', async () => {
  const asked = { path: 'remote-config', status: 200, body: { show_welcome_popup: true } }
  await openApp()
  await screen.findByTestId('btnFilter')
  expect(screen.queryByTestId('btnTryNow')).toBeNull()
  screen.unmount()

  await control(marketplace, 'fault', asked)
  await openApp()
  fireEvent.press(await screen.findByText('Try it now'))
  expect(await screen.findByTestId('btnApplyDisabled')).toBeTruthy()
  expect(serviceCalls.some(({ args }) => args[0] === 'advanced_filtering_opened')).toBe(true)
  screen.unmount()

  await openApp()
  await screen.findByTestId('btnFilter')
  // A late introduction gets 200 ms to appear, since its absence straight after opening would
  // prove little.
  await act(() => new Promise((resolve) => setTimeout(resolve, 200)))
  expect(screen.queryByTestId('btnTryNow')).toBeNull()
})
