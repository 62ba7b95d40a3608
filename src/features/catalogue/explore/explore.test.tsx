import AsyncStorage from '@react-native-async-storage/async-storage'
import { act, fireEvent, screen, waitFor, within } from '@testing-library/react-native'

import { goBack, navigate } from '#/navigation/navigate'
import { serviceCalls } from '#/platform/recorder'

import { currentRoute, failAtOnce, openApp } from '../../../../test/app'
import { control, startMarketplace } from '../../../../test/marketplace'

let marketplace: ReturnType<typeof startMarketplace>

beforeEach(async () => {
  await AsyncStorage.clear()
  serviceCalls.length = 0
  marketplace = startMarketplace()
})

async function openExplore() {
  await openApp()
  fireEvent.press(screen.getByTestId('tabExplore'))
}

/** The names of the category and the brand that are marked, once the models of both are shown. */
async function expectChoice(category: string, brand: string, model: string) {
  await screen.findByText(model)
  for (const name of [category, brand]) {
    expect(screen.getByRole('button', { name, selected: true })).toBeVisible()
  }
}

test('leads from a category to a brand to the products of a model', async () => {
  await openExplore()
  await expectChoice('Mobiles', 'Orvella', 'Orvella O9 Pro')

  fireEvent.press(screen.getByText('Miravo'))
  await expectChoice('Mobiles', 'Miravo', 'Miravo Sol 4')
  fireEvent.press(screen.getByText('Mobiles'))
  await expectChoice('Mobiles', 'Miravo', 'Miravo Sol 4')

  fireEvent.press(screen.getByText('Laptops'))
  await expectChoice('Laptops', 'Orvella', 'Orvella Folio 14')
  fireEvent.press(screen.getByText('Orvella Folio 14'))
  await waitFor(() =>
    expect(currentRoute()).toMatchObject({
      name: 'MultipleProductsScreen',
      params: { modelID: expect.any(String), categoryName: 'Laptops', categorySelected: 'Laptops' },
    }),
  )
  expect(serviceCalls.map(({ args }) => args)).toContainEqual([
    'MPP Viewed',
    {
      'Category name': 'Laptops',
      'Brand name': 'Orvella',
      'Model name': 'Orvella Folio 14',
      'Item count': 3,
    },
  ])

  act(() => goBack())
  await expectChoice('Laptops', 'Orvella', 'Orvella Folio 14')
  fireEvent.press(screen.getByTestId('tabExplore'))
  await expectChoice('Mobiles', 'Orvella', 'Orvella O9 Pro')
})

test('opened with a category and brand, returns to that brand whenever its category is chosen', async () => {
  const { categories, brands } = marketplace.state
  const categoryId = categories.find(({ nameEn }) => nameEn === 'Laptops')!.id
  const brandId = brands.find(({ nameEn }) => nameEn === 'Kestriq')!.id
  await openExplore()
  await act(async () => navigate('ExploreScreen', { categoryId, brandId }))
  await expectChoice('Laptops', 'Kestriq', 'Kestriq Storm 15')

  fireEvent.press(screen.getByText('Tablets'))
  await expectChoice('Tablets', 'Orvella', 'Orvella Slate 11')
  fireEvent.press(screen.getByText('Laptops'))
  await expectChoice('Laptops', 'Kestriq', 'Kestriq Storm 15')
})

test('a list that nobody answers for says so, and comes at a press of the tab or its category', async () => {
  failAtOnce()
  await control(marketplace, 'fault', { path: '/category', status: 500 })
  await openExplore()
  await screen.findByText('Try again')

  await control(marketplace, 'clear-faults')
  fireEvent.press(screen.getByTestId('tabExplore'))
  await expectChoice('Mobiles', 'Orvella', 'Orvella O9 Pro')

  await control(marketplace, 'fault', { path: 'brand/category', status: 500 })
  const laptops = within(screen.getByTestId('containerSearchBar')).getByText('Laptops')
  fireEvent.press(laptops)
  await screen.findByText('Try again')
  await control(marketplace, 'clear-faults')
  fireEvent.press(laptops)
  await expectChoice('Laptops', 'Orvella', 'Orvella Folio 14')
})
