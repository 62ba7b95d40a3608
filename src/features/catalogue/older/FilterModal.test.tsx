/*
 * Runs the filter modal with a real store against a test marketplace and checks what it asks the
 * server for. The brands are requested before the modal is rendered, and the setup ends once one
 * of them is on screen, so the tests can press chips at once. They then drag, press and apply, and
 * compare the end of the last fetched address with the expected query.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native'
import { State } from 'react-native-gesture-handler'
import { fireGestureHandler, getByGestureTestId } from 'react-native-gesture-handler/jest-utils'
import { Provider } from 'react-redux'

import { requestBrands } from '#/data/actions'
import { createAppStore } from '#/data/store'
import { loadTexts } from '#/i18n/translate'

import { FilterModal } from './FilterModal'
import { startMarketplace } from '../../../../test/marketplace'

let marketplace: ReturnType<typeof startMarketplace>
let requests: jest.SpyInstance<ReturnType<typeof fetch>, Parameters<typeof fetch>>
const close = jest.fn()

beforeEach(async () => {
  marketplace = startMarketplace()
  requests = jest.spyOn(global, 'fetch')
  close.mockClear()
  loadTexts('en')
  const store = createAppStore()
  store.dispatch(requestBrands(mobiles()))
  render(
    <Provider store={store}>
      <FilterModal categoryID={mobiles()} filterModalVisible setFilterModalVisibleFalse={close} />
    </Provider>,
  )
  await screen.findByText('Orvella')
})

const idOf = (list: 'categories' | 'brands' | 'models', name: string) =>
  marketplace.state[list].find(({ nameEn }) => nameEn === name)!.id
const mobiles = () => idOf('categories', 'Mobiles')
const press = (text: string) => fireEvent.press(screen.getByText(text))
/**
 * parseInt reads the leading digits of each label and drops what follows.
 */
const prices = () =>
  ['txtLowestPrice', 'txtHighestPrice'].map((id) => parseInt(screen.getByTestId(id).props.children))
/**
 * The pattern ends in $, so a parameter too many at the end fails the test too.
 */
const expectRequest = (path: string) =>
  waitFor(() =>
    expect(requests.mock.lastCall?.[0]).toMatch(new RegExp(`model/summary/${mobiles()}\\?${path}$`)),
  )

/**
 * The layout event comes first because the slider divides by its measured width. With a width of
 * 100, x is a percentage of the whole range: 70 stands for 7000.
 */
async function drag(from: number, to: number) {
  fireEvent(screen.getByTestId('priceSlider'), 'layout', { nativeEvent: { layout: { width: 100 } } })
  await act(async () => {})
  await act(async () =>
    fireGestureHandler(getByGestureTestId('priceSlider'), [
      { state: State.BEGAN, x: from },
      { state: State.ACTIVE, x: from },
      { x: to },
      { state: State.END, x: to },
    ]),
  )
}

test('the lower thumb is the lowest price and the upper one the highest, and clearing resets both', async () => {
  await drag(1, 70)
  await drag(99, 80)
  expect(prices()).toEqual([7000, 8000])
  press('Apply Filter')
  await expectRequest('priceMax=8000&apriceMin=7000&brands=&models=')
  expect(close).toHaveBeenCalled()

  // The last "Clear" belongs to the price section, below that of the brands.
  fireEvent.press(screen.getAllByText('Clear').at(-1)!)
  expect(prices()).toEqual([0, 10_000])
  press('Apply Filter')
  await expectRequest('page=1&size=10')
})

test('a brand brings its models, and takes them along', async () => {
  press('Orvella')
  fireEvent.press(await screen.findByText('O9'))
  press('Apply Filter')
  const [orvella, o9] = [idOf('brands', 'Orvella'), idOf('models', 'O9')]
  await expectRequest(`priceMax=10000&apriceMin=0&brands=${orvella}&models=${o9}`)

  // O9 was never deselected itself, yet the plain category request follows, as its brand took it
  // out of the list.
  press('Orvella')
  await screen.findByText('Select brand above to select model')
  press('Apply Filter')
  await expectRequest('page=1&size=10')
})
