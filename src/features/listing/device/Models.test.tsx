import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import type { ComponentType } from 'react'

import { goBack, navigate } from '#/navigation/navigate'

import { Models } from './Models'
import { control, holdAnswers, startMarketplace } from '../../../../test/marketplace'
import { openStage } from '../../../../test/stage'

const marketplace = startMarketplace()
const { state } = marketplace
const brandID = state.brands.find(({ nameEn }) => nameEn === 'Orvella')!.id
const categoryOf = (name: string) => state.categories.find(({ nameEn }) => nameEn === name)!.id
const openModels = (category: string) =>
  act(() => navigate('Models', { categoryID: categoryOf(category), brandID }))

test('offers no way for a missing model before the models are there', async () => {
  openStage('Home', ['Models', Models as ComponentType])
  const release = holdAnswers('/model/')
  openModels('Mobiles')
  await screen.findByTestId('txtTitle')
  expect(screen.queryByTestId('modelempty')).toBeNull()
  release()
  await screen.findByTestId('modelO7')
  expect(screen.getByTestId('modelempty')).toBeOnTheScreen()
})

test('shows no phones among the laptops of a brand, and leads nowhere once the seller has left', async () => {
  const stage = openStage('Home', ['Models', Models as ComponentType], 'Variants', 'FirstConfirmationPage')
  openModels('Mobiles')
  const phone = await screen.findByTestId('modelO7')
  await control(marketplace, 'fault', { path: 'variant/attribute', delay: 50 })
  fireEvent.press(phone)
  act(() => goBack())
  await act(() => new Promise((resolve) => setTimeout(resolve, 150)))
  expect(stage.route()!.name).toBe('Home')

  await control(marketplace, 'fault', { path: '/model/', status: 502, times: 1 })
  openModels('Laptops')
  await screen.findByText(/^We couldn't reach/)
  fireEvent.press(screen.getByTestId('btnEmptyList'))
  await waitFor(() => expect(screen.getAllByTestId(/^model(?!empty)/)).toHaveLength(2))
  expect(screen.queryByTestId('modelO7')).toBeNull()
})
