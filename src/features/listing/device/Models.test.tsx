import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import type { ComponentType } from 'react'

import { goBack, navigate } from '#/navigation/navigate'
import { serviceCalls } from '#/platform/recorder'

import { Models } from './Models'
import { currentRoute, openApp } from '../../../../test/app'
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

test('a corrected choice counts, whichever answer comes first', async () => {
  await openApp()
  openModels('Smartwatches')
  const idOf = (name: string) => state.models.find(({ nameEn }) => nameEn === name)!.id
  const [releaseMax, releaseSix] = ['Watch Max', 'Watch 6'].map((name) =>
    holdAnswers(`modelId=${idOf(name)}`),
  )
  fireEvent.press(await screen.findByTestId('modelWatch Max'))
  fireEvent.press(screen.getByTestId('modelWatch 6'))
  await act(async () => releaseMax!())
  expect(currentRoute()!.name).toBe('Models')
  await act(async () => releaseSix!())

  const [small, large] = await screen.findAllByTestId(/^variant/)
  const releaseColours = holdAnswers('filter/attribute')
  fireEvent.press(small!)
  fireEvent.press(large!)
  await act(async () => releaseColours())
  await waitFor(() => expect(screen.getAllByTestId('txtSelection')).toHaveLength(2))
  expect([small, large].map((option) => option!.props.accessibilityState.checked)).toEqual([false, true])

  fireEvent.press(screen.getAllByTestId(/^variant/).at(-1)!)
  serviceCalls.length = 0
  fireEvent.press(await screen.findByTestId('btnNext enabled'))
  await waitFor(() => expect(currentRoute()!.name).toBe('FirstConfirmationPage'))
  const events = serviceCalls.flatMap(({ service, args }) => (service === 'engagement' ? args[0] : []))
  expect(events).toEqual(['Selected Listing Variant'])
})
