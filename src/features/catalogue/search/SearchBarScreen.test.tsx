/*
 * Opens the whole app on the search screen and follows a typed text to its suggestions, its
 * products or the empty state. The marketplace answers the searches and can be told to fail, delay
 * or stay silent, while the recorded searches and service calls show what was sent. Storage and
 * recorded calls are emptied before the app opens, so no test sees traces of another.
 */
import AsyncStorage from '@react-native-async-storage/async-storage'
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'

import type { Search } from '#/data/records'
import { goBack, navigate } from '#/navigation/navigate'
import { serviceCalls } from '#/platform/recorder'

import { currentRoute, openApp } from '../../../../test/app'
import { control, recordSearches, startMarketplace } from '../../../../test/marketplace'

let marketplace: ReturnType<typeof startMarketplace>
let searches: Search[]

beforeEach(async () => {
  await AsyncStorage.clear()
  serviceCalls.length = 0
  marketplace = startMarketplace()
  searches = recordSearches()
  await openApp()
  act(() => navigate('SearchBarScreen'))
})

const field = () => screen.getByTestId('inputSearch')
const clear = () => screen.getByRole('button', { name: 'Clear' })
const type = (text: string) => fireEvent.changeText(field(), text)
const suggestions = () => screen.queryAllByTestId('txtSuggestedSearch').map(({ props }) => props.children)
const pause = (duration = 50) => act(() => new Promise((resolve) => setTimeout(resolve, duration)))
/**
 * Strikes one search unless told otherwise. An explicit times: undefined overrides the 1, since
 * fault is spread last, and the fault then lasts until clear-faults.
 */
const strike = (fault: object) => control(marketplace, 'fault', { path: 'multi_search', times: 1, ...fault })
const expectSuggestions = (start: string) =>
  waitFor(() => {
    // Needed because every is true for an empty list.
    expect(suggestions().length).toBeGreaterThan(0)
    expect(suggestions().every((text) => text.startsWith(start))).toBe(true)
  })

test('suggestions are those for the latest text, and stay while it is too short for others', async () => {
  // Three letters are one short of what the query needs, so nothing is sent.
  type('Mir')
  await pause()
  expect(searches).toEqual([])

  await strike({ status: 503, times: undefined })
  type('Orvel')
  const again = await screen.findByText('Try again')
  await control(marketplace, 'clear-faults')
  fireEvent.press(again)
  await expectSuggestions('Orvella')
  searches.length = 0

  // The answer to "Mira" is held back until after that to "Orve". The pause of 300 outlasts the
  // delay of 200, so a late answer that replaced the suggestions would be caught.
  await strike({ delay: 200 })
  type('Mira')
  type('Orve')
  await expectSuggestions('Orvella')
  await pause(300)
  await expectSuggestions('Orvella')
  // Each search sends two queries, one for suggestions and one for products. The filter keeps the
  // first kind.
  expect(searches.filter(({ query_by }) => query_by === 'q').map(({ q }) => q)).toEqual(['Mira', 'Orve'])
  expect(serviceCalls.at(-1)?.args).toEqual(['Searched', { Keyword: 'Orve', Count: suggestions().length }])

  fireEvent.press(clear())
  expect(field().props.value).toBe('')
  await expectSuggestions('Orvella')

  await strike({ noReply: true, times: undefined })
  type('Zarq')
  // The clear button takes the place of the spinner, so its presence shows that loading has ended.
  await waitFor(() => expect(clear()).toBeTruthy())
  await expectSuggestions('Orvella')
})

test('a suggestion and a typed text each open their products, the latter also when it is empty', async () => {
  const { id } = marketplace.state.models.find(({ nameEn }) => nameEn === 'O9 Pro')!
  // The last character is an Arabic-Indic nine, which must find the model written with a Latin 9.
  type('Orvella O٩')
  fireEvent.press(await screen.findByText('Orvella O9 Pro'))
  const opened = (params: object) =>
    waitFor(() =>
      expect(currentRoute()).toMatchObject({
        name: 'MultipleProductsScreen',
        params: { status: 'fromSearchScreen', ...params },
      }),
    )
  await opened({ valueTerm: 'Orvella O9 Pro', modelID: id })

  act(() => goBack())
  // Choosing a suggestion empties the field, whereas submitting keeps the text, as the "rock" case
  // shows.
  expect(field().props.value).toBe('')
  fireEvent(field(), 'submitEditing')
  await opened({ valueTerm: '' })

  act(() => goBack())
  type('rock')
  fireEvent(field(), 'submitEditing')
  await opened({ valueTerm: 'rock' })
  act(() => goBack())
  expect(field().props.value).toBe('rock')
})

test('a text without suggestions or products says so from five letters on, and leads to the catalogue', async () => {
  await strike({ noReply: true, times: undefined })
  type('Orvella')
  await waitFor(() => expect(clear()).toBeTruthy())
  // A failed search is no proof that nothing exists, so the empty state must not appear.
  expect(screen.queryByText('No result found!')).toBeNull()
  await control(marketplace, 'clear-faults')

  type('headphones')
  await waitFor(() => expect(clear()).toBeTruthy())
  // No suggestion matches, but products do, so the text suggests itself.
  expect(suggestions()).toEqual(['headphones'])

  // Four letters are enough to search but one too few for the empty state.
  type('qwer')
  await waitFor(() => expect(clear()).toBeTruthy())
  expect(screen.queryByText('No result found!')).toBeNull()
  type('qwert')
  expect(await screen.findByText(/"qwert"/)).toBeTruthy()
  fireEvent.press(screen.getByTestId('btnExplore'))
  await waitFor(() => expect(currentRoute()?.name).toBe('ExploreScreen'))
})
