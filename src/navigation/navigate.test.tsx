import { act } from '@testing-library/react-native'

import { goBack, navigate, navigationRef, push } from './navigate'
import { currentRoute, openApp, routePath } from '../../test/app'
import { startMarketplace } from '../../test/marketplace'

const open = () => navigationRef.getRootState()!.routes.map(({ name, params }) => [name, params])

test('goes by name to tabs, to open screens and to further copies of them', async () => {
  navigate('FAQ') // before the app stands this does nothing
  startMarketplace()
  await openApp()

  act(() => navigate('Brands', { categoryID: 'phones' }))
  act(() => navigate('Models', { categoryID: 'phones', brandID: 'orvella' }))
  act(() => navigate('Brands'))
  expect(open().slice(1)).toEqual([['Brands', { categoryID: 'phones' }]])

  act(() => push('ProductDetailsScreen', { id: '1' }))
  act(() => {
    push('ProductDetailsScreen', { id: '2' })
    push('ProductDetailsScreen', { id: '2' })
  })
  act(() => navigate('ProductDetailsScreen', { id: '3' }))
  expect(open().slice(2)).toEqual([
    ['ProductDetailsScreen', { id: '1' }],
    ['ProductDetailsScreen', { id: '3' }],
  ])
  act(() => goBack(2))
  expect(currentRoute()?.name).toBe('Brands')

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
