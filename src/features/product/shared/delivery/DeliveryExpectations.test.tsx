import AsyncStorage from '@react-native-async-storage/async-storage'
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'

import { navigate } from '#/navigation/navigate'
import { serviceCalls } from '#/platform/recorder'

import { openApp } from '../../../../../test/app'
import { startMarketplace } from '../../../../../test/marketplace'

beforeEach(() => AsyncStorage.clear())

const rows = () => screen.getAllByTestId('txtCityName').map(({ props }) => props.children)

test('the city chosen on one product tells when the next one arrives', async () => {
  const { products } = startMarketplace().state
  const [first, second] = ['414567', '411610'].map((number) => products.find((p) => p.number === number)!.id)
  await openApp()
  await act(async () => navigate('ProductDetailsScreen', { id: first! }))
  fireEvent.press(await screen.findByTestId('txtSelectYourCity'))

  fireEvent.press(await screen.findByTestId('txtDone'))
  expect(await AsyncStorage.getItem('DELIVERY_CITY')).toBeNull()
  fireEvent.changeText(screen.getByTestId('inputCity'), 'je')
  expect(rows()).toEqual(['Jeddah'])
  fireEvent.press(screen.getByText('Jeddah'))
  fireEvent.press(screen.getByText('Jeddah'))
  expect(rows().length).toBeGreaterThan(1)

  fireEvent.press(screen.getByText('Jeddah'))
  fireEvent.press(screen.getByTestId('txtDone'))
  await waitFor(async () => expect(await AsyncStorage.getItem('DELIVERY_CITY')).not.toBeNull())
  const { days, ...names } = JSON.parse((await AsyncStorage.getItem('DELIVERY_CITY'))!)
  expect(names).toEqual({ cityAr: 'جدة', cityEn: 'Jeddah' })
  expect(serviceCalls.at(-1)!.args).toEqual([
    'Selected_Delivery_Estimation',
    { expected_delivery_time: days },
  ])

  await act(async () => navigate('ProductDetailsScreen', { id: second! }))
  const text = `Estimated delivery: ${days} to ${days + 2} business days`
  await waitFor(() => expect(screen.getByTestId('txtEstimatedDeliveryTime')).toHaveTextContent(text))
})
