import AsyncStorage from '@react-native-async-storage/async-storage'
import { act, fireEvent, screen, waitFor, within } from '@testing-library/react-native'

import type { Search } from '#/data/records'
import { navigate } from '#/navigation/navigate'
import { serviceCalls } from '#/platform/recorder'

import { openApp, openLink } from '../../../../test/app'
import { recordSearches, startMarketplace } from '../../../../test/marketplace'

let marketplace: ReturnType<typeof startMarketplace>
let searches: Search[]

beforeEach(async () => {
  await AsyncStorage.clear()
  serviceCalls.length = 0
  marketplace = startMarketplace()
  searches = recordSearches()
})

const page = () => within(screen.getByTestId('screenMultipleProducts'))
const total = () => Number(page().queryByTestId('txtTotalProductValue')?.props.children ?? 0)
const press = (text: string) => fireEvent.press(screen.getByText(text))
const option = (name: string) => screen.getByRole('checkbox', { name })
const choose = (...names: string[]) => names.forEach((name) => fireEvent.press(option(name)))
const pause = (duration = 50) => act(() => new Promise((resolve) => setTimeout(resolve, duration)))
const eventsOf = (name: string) =>
  serviceCalls.filter(({ args }) => args[0] === name).map(({ args }) => args[1])

/** Waits until the list shows what this expression leaves of the model. */
async function expectFilter(expression: string) {
  const { id } = modelOf('O9')
  await waitFor(() => expect(searches.at(-1)?.filter_by).toBe(`modelId:[${id}]${expression}`))
  await waitFor(() => expect(page().queryAllByTestId('gridview')).toEqual([]))
}

const modelOf = (name: string) => marketplace.state.models.find(({ nameEn }) => nameEn === name)!

async function openModel() {
  const { id, categoryId } = modelOf('O9')
  await openApp()
  act(() => navigate('MultipleProductsScreen', { modelID: id, categoryId, categoryName: 'Mobiles' }))
  await screen.findByText('Color')
  await waitFor(() => expect(total()).toBeGreaterThan(0))
}

test('prices and conditions count once their sheet is confirmed, until they are cleared or taken back', async () => {
  await openModel()
  press('Price')
  choose('0-1000 SAR', '1001-2000 SAR')
  expect(screen.getByText('Price: +1')).toBeTruthy()
  await pause()
  expect(searches).toHaveLength(1)

  press('Show Result')
  await expectFilter('&&sellPrice:[0 .. 1000,1001 .. 2000]')
  expect(total()).toBe(1)
  expect(eventsOf('applied_price_filter')).toEqual([
    { filter_value: '0-1000, 1001-2000', category_name: 'Mobiles' },
  ])

  press('Condition')
  choose('Good condition')
  press('Show Result')
  await expectFilter('&&condition.name:[Good condition]&&sellPrice:[0 .. 1000,1001 .. 2000]')

  press('Price: +1')
  press('Clear All')
  await expectFilter('&&condition.name:[Good condition]')
  expect(option('0-1000 SAR')).not.toBeChecked()

  choose('1001-2000 SAR')
  press('Show Result')
  await expectFilter('&&condition.name:[Good condition]&&sellPrice:[1001 .. 2000]')
  await waitFor(() => expect(screen.queryByText('Show Result')).toBeNull())
  press('Price')
  choose('1001-2000 SAR')
  press('Show Result')
  await expectFilter('&&condition.name:[Good condition]')
})

test('attributes are applied together, and one that is taken back counts at once', async () => {
  await openModel()
  press('Color')
  choose('Mint')
  fireEvent.press(screen.getByTestId('modalOutside'))
  await pause()
  expect(searches).toHaveLength(1)

  press('Storage Size')
  choose('128GB', '256GB')
  press('Show Result')
  await expectFilter("&&Storage_Size:['128GB,256GB']&&Color:['Mint']")
  expect(eventsOf('applied_storage_size_filter')).toHaveLength(1)

  press('Storage Size: +1')
  choose('128GB')
  await expectFilter("&&Storage_Size:['256GB']&&Color:['Mint']")
})

test('the switch leaves the products that can be returned', async () => {
  await openModel()
  const toggle = () => screen.getByLabelText('10 Days free return', { exact: true })
  fireEvent(toggle(), 'valueChange', true)
  await expectFilter('&&tags:velmoChoice')
  fireEvent(toggle(), 'valueChange', false)
  await expectFilter('')
})

test('a typed text is searched for, and reported with what it found', async () => {
  await openApp()
  act(() => navigate('MultipleProductsScreen', { status: 'fromSearchScreen', valueTerm: 'o9' }))
  await screen.findByText('Result for "o9"')
  await waitFor(() => expect(total()).toBeGreaterThan(0))
  expect(searches).toEqual([expect.objectContaining({ q: 'o9', page: 1, preset: 'default-search' })])
  expect(screen.queryByText('Filter by:')).toBeNull()
  expect(eventsOf('Search')).toEqual([{ Keyword: 'o9', Search_Result_Count: Math.min(total(), 10) }])
})

test('a link leads the open list to another model, without the filters of the first', async () => {
  await openModel()
  press('Price')
  choose('1001-2000 SAR')
  press('Show Result')
  await expectFilter('&&sellPrice:[1001 .. 2000]')

  await openLink(`velmo://velmo.example/mpp/${modelOf('O8').id}?status=constructor`)
  await waitFor(() => expect(searches.at(-1)?.filter_by).toBe(`modelId:[${modelOf('O8').id}]`))
})
