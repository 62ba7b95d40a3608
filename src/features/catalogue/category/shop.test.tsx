/*
 * Runs the app against a simulated marketplace and follows a shopper from home to a category, a
 * brand and its models. The checks cover what is sent as well as what is shown: recorded searches
 * hold the filter string, and the spy on fetch tells which filter options were requested. Each
 * test begins with empty storage and a new marketplace, whose state supplies the expected ids.
 */
import AsyncStorage from '@react-native-async-storage/async-storage'
import { act, fireEvent, screen, waitFor, within } from '@testing-library/react-native'

import type { Search } from '#/data/records'
import { goBack } from '#/navigation/navigate'
import { serviceCalls } from '#/platform/recorder'

import { currentRoute, openApp } from '../../../../test/app'
import { control, recordSearches, startMarketplace } from '../../../../test/marketplace'

let marketplace: ReturnType<typeof startMarketplace>
let searches: Search[]
let requests: jest.SpyInstance<ReturnType<typeof fetch>, Parameters<typeof fetch>>

beforeEach(async () => {
  await AsyncStorage.clear()
  // Emptied in place, since an imported binding can't be assigned a new array.
  serviceCalls.length = 0
  marketplace = startMarketplace()
  searches = recordSearches()
  // The spy records each call and passes it on to the fetch in place at this point, after the
  // marketplace has started.
  requests = jest.spyOn(global, 'fetch')
})

const idOf = (list: 'categories' | 'brands' | 'models', name: string) =>
  marketplace.state[list].find(({ nameEn }) => nameEn === name)!.id

/**
 * Looked up inside the category screen, so the same label on another screen can't match.
 */
const choiceSwitch = () =>
  within(screen.getByTestId('screenCategory')).getByLabelText('10 Days free return', { exact: true })

/**
 * Waits for the row and then for the name in it, so a press may directly follow a navigation.
 */
const press = async (row: string, name: string) =>
  fireEvent.press(await within(await screen.findByTestId(row)).findByText(name))
const expectFree = (name: string) =>
  waitFor(() =>
    expect(within(screen.getByTestId('scrollViewModels')).getByRole('button', { name })).toBeEnabled(),
  )

/**
 * Compares the whole filter of the latest search, so an extra condition fails as surely as a
 * missing one.
 */
const expectSearch = (filter: string) => waitFor(() => expect(searches.at(-1)?.filter_by).toBe(filter))
/**
 * Looks through all requests so far, because the options and the search may be sent in either
 * order.
 */
const expectAttributesOf = (query: string) =>
  waitFor(() =>
    expect(requests.mock.calls.some(([url]) => String(url).endsWith(`options?${query}`))).toBe(true),
  )

test('a category leads to a brand, whose models narrow its products and what they are filtered by', async () => {
  const [mobiles, orvella] = [idOf('categories', 'Mobiles'), idOf('brands', 'Orvella')]
  await openApp()
  await press('screenHome', 'Mobiles')
  await expectSearch(`categoryId:[${mobiles}]`)
  await expectAttributesOf(`modelId=&categoryId=${mobiles}&brandId=`)
  fireEvent(choiceSwitch(), 'valueChange', true)
  await expectSearch(`categoryId:[${mobiles}]&&tags:velmoChoice`)

  await press('scrollViewBrands', 'Orvella')
  await waitFor(() =>
    expect(currentRoute()).toMatchObject({ name: 'BrandScreen', params: { brandName: 'Orvella' } }),
  )
  // The switch turned on for the category doesn't carry over: the brand's filter has no tags
  // condition.
  const ofBrand = `categoryId:[${mobiles}]&&brandId:[${orvella}]`
  await expectSearch(ofBrand)
  // The category still limits the search, but the options are asked for by brand alone.
  await expectAttributesOf(`modelId=&categoryId=&brandId=${orvella}`)

  const [o9, o8] = [idOf('models', 'O9'), idOf('models', 'O8')]
  await press('scrollViewModels', 'Orvella O9')
  await expectSearch(`${ofBrand}&&modelId:[${o9}]`)
  await expectFree('Orvella O8')
  await press('scrollViewModels', 'Orvella O8')
  // A second model is added to the first, in the order pressed.
  await expectSearch(`${ofBrand}&&modelId:[${o9},${o8}]`)
  await expectAttributesOf(`modelId=${o9},${o8}&categoryId=&brandId=${orvella}`)
  await expectFree('Orvella O9')
  await press('scrollViewModels', 'Orvella O9')
  // Pressing a chosen model again takes it out.
  await expectSearch(`${ofBrand}&&modelId:[${o8}]`)

  act(() => goBack())
  expect(choiceSwitch().props.on).toBe(true)
})

test('an applied colour that the chosen model lacks stays marked, and can be taken back', async () => {
  await openApp()
  await press('screenHome', 'Mobiles')
  await press('scrollViewBrands', 'Orvella')
  const brand = within(await screen.findByTestId('screenBrands'))
  fireEvent.press(await brand.findByText('Color'))
  // Gathers the option ids of all variants of one model.
  const optionsOf = (name: string) => {
    const { id } = marketplace.state.models.find(({ fullNameEn }) => fullNameEn === name)!
    const variants = marketplace.state.variants.filter(({ modelId }) => modelId === id)
    return new Set(variants.flatMap(({ optionIds }) => optionIds))
  }
  const [has, lacks] = [optionsOf('Orvella O9'), optionsOf('Orvella O8')]
  const colours = marketplace.state.attributes.find(({ nameEn }) => nameEn === 'Color')!.options
  // Picks from the data a colour that some O9 variant has and no O8 variant has.
  const colour = colours.find(({ id }) => has.has(id) && !lacks.has(id))!.nameEn
  // A function, because the checkbox is looked up afresh after the filter is opened again.
  const option = () => screen.getByRole('checkbox', { name: colour })
  for (const more of screen.queryAllByText('Show more')) fireEvent.press(more)
  fireEvent.press(option())
  fireEvent.press(screen.getByText('Show Result'))
  await waitFor(() => expect(searches.at(-1)?.filter_by).toMatch(`Color:['${colour}']`))

  await press('scrollViewModels', 'Orvella O8')
  await expectAttributesOf(`modelId=${idOf('models', 'O8')}&categoryId=&brandId=${idOf('brands', 'Orvella')}`)
  await brand.findByText('No Products Found!')
  const chip = brand.getByRole('button', { name: /^Color/ })
  expect(chip).toBeSelected()
  fireEvent.press(chip)
  for (const more of screen.queryAllByText('Show more')) fireEvent.press(more)
  expect(option()).toBeChecked()
  fireEvent.press(option())
  await waitFor(() => expect(searches.at(-1)?.filter_by).not.toMatch('Color'))
})

test('products stand without the brands that could not be read', async () => {
  // Set before the app opens, so the first read of the brands already fails.
  await control(marketplace, 'fault', { path: 'brand/category', status: 400 })
  await openApp()
  await press('screenHome', 'Mobiles')
  const page = within(await screen.findByTestId('screenCategory'))
  expect((await page.findAllByTestId('cardVelmoProduct')).length).toBeGreaterThan(0)
  expect(await page.findByTestId('txtShopByBrand')).toBeVisible()
})
