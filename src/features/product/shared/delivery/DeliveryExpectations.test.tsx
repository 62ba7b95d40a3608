/*
 * Walks a buyer through choosing a delivery city, with the whole app open against a started
 * marketplace. The city is picked once, on the product from Riyadh, and the later steps rely on it
 * being kept. The same city must then give other days on the product from Abha, no estimate on the
 * one from Dammam, and the first estimate again on return.
 */
import AsyncStorage from '@react-native-async-storage/async-storage'
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'

import { navigate } from '#/navigation/navigate'
import { serviceCalls } from '#/platform/recorder'

import { openApp } from '../../../../../test/app'
import { startMarketplace } from '../../../../../test/marketplace'

beforeEach(() => AsyncStorage.clear())

const rows = () => screen.getAllByTestId('txtCityName').map(({ props }) => props.children)

const FROM_RIYADH = '410312'
const FROM_ABHA = '410687'
const FROM_DAMMAM = '410912'

test('the chosen city is kept, and each product tells its own days to it', async () => {
  const { products, deliveryRules } = startMarketplace().state
  const open = (number: string) =>
    act(async () => navigate('ProductDetailsScreen', { id: products.find((p) => p.number === number)!.id }))
  // From there only Riyadh is reached.
  deliveryRules.find(({ fromCityEn }) => fromCityEn === 'Dammam')!.days = [1]
  await openApp()
  await open(FROM_RIYADH)
  fireEvent.press(await screen.findByTestId('txtSelectYourCity'))

  fireEvent.press(await screen.findByTestId('txtDone'))
  // Done was pressed before a city was picked, so nothing may have been stored.
  expect(await AsyncStorage.getItem('DELIVERY_CITY')).toBeNull()
  fireEvent.changeText(screen.getByTestId('inputCity'), 'je')
  expect(rows()).toEqual(['Jeddah'])
  fireEvent.press(screen.getByText('Jeddah'))
  fireEvent.press(screen.getByText('Jeddah'))
  // After two presses on Jeddah the list is wide again, though "je" had narrowed it to one row.
  expect(rows().length).toBeGreaterThan(1)

  fireEvent.press(screen.getByText('Jeddah'))
  fireEvent.press(screen.getByTestId('txtDone'))
  await waitFor(async () => expect(await AsyncStorage.getItem('DELIVERY_CITY')).not.toBeNull())
  expect(JSON.parse((await AsyncStorage.getItem('DELIVERY_CITY'))!)).toEqual({
    days: 3,
    cityAr: 'جدة',
    cityEn: 'Jeddah',
  })
  expect(serviceCalls.at(-1)!.args).toEqual(['Selected_Delivery_Estimation', { expected_delivery_time: 3 }])
  await screen.findByText('Estimated delivery: 3 to 5 business days')

  await open(FROM_ABHA)
  await screen.findByText('Estimated delivery: 4 to 6 business days')
  expect(screen.getByTestId('txtSelectedCity')).toHaveTextContent(/Jeddah/)

  // Dammam's rule does not reach Jeddah, so the prompt comes back. The kept city must survive
  // this, as the next step shows.
  await open(FROM_DAMMAM)
  await screen.findByTestId('txtSelectYourCity')
  await open(FROM_RIYADH)
  await screen.findByText('Estimated delivery: 3 to 5 business days')
})
