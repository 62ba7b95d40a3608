import { act, waitFor } from '@testing-library/react-native'

import { successSettings } from '#/data/actions'
import type { Filters, SearchHit } from '#/data/records'
import { store } from '#/data/store'

import { useProductsByModel, useSearchQuery } from './queries'
import { drawHook } from '../../../../../test/drawHook'
import { control, holdAnswers, startMarketplace } from '../../../../../test/marketplace'

let marketplace: ReturnType<typeof startMarketplace>
let requests: jest.SpyInstance

beforeEach(() => {
  marketplace = startMarketplace()
  requests = jest.spyOn(global, 'fetch')
})

const idOf = (name: 'brands' | 'categories', english: string) =>
  marketplace.state[name].find(({ nameEn }) => nameEn === english)!.id

/** Draws a list whose filters the test can change. */
function drawList(first: Filters) {
  let filters = first
  const list = drawHook(() => useProductsByModel({ filters: { ...filters } }))
  return {
    ...list,
    now: () => list.result.current,
    ids: () => list.result.current.products.map(({ productId }) => productId),
    settled: () => waitFor(() => expect(list.result.current.isLoading).toBe(false)),
    filter(next: Filters) {
      filters = next
      list.rerender({})
    },
  }
}

test('brings each page once, in order, and none past the last', async () => {
  const list = drawList({ brands: [idOf('brands', 'Kestriq')] })
  expect(list.now()).toMatchObject({ isLoading: true, totalProducts: 0, products: [] })
  await list.settled()
  const { totalProducts } = list.now()
  expect(totalProducts).toBeGreaterThan(10)
  expect(totalProducts).toBeLessThanOrEqual(20)

  act(() => {
    list.now().onLoadMore()
    list.now().onLoadMore()
  })
  await waitFor(() => expect(list.now().products).toHaveLength(totalProducts))
  expect(new Set(list.ids()).size).toBe(totalProducts)

  await act(async () => list.now().onLoadMore())
  expect(requests).toHaveBeenCalledTimes(2)
})

test('never shows what was asked for with other filters, however late it comes', async () => {
  const [slow, quick] = [idOf('categories', 'Mobiles'), idOf('categories', 'Laptops')]
  await control(marketplace, 'fault', { path: 'multi_search', times: 1, delay: 150 })
  const list = drawList({ deviceTypes: [slow] })
  list.filter({ deviceTypes: [quick] })
  await list.settled()
  const laptops = list.ids()
  expect((list.now().products as SearchHit[]).every(({ categoryId }) => categoryId === quick)).toBe(true)
  expect((requests.mock.calls[0]![0] as Request).signal.aborted).toBe(true)

  await act(() => new Promise((resolve) => setTimeout(resolve, 200)))
  expect(list.ids()).toEqual(laptops)
  expect(laptops).toHaveLength(10)
})

test.each([
  ['no answer', { noReply: true }],
  ['an error', { status: 503 }],
  ['an error within a good reply', { status: 200, body: { results: [{ code: 404, error: 'Not found.' }] } }],
])('%s leaves the list as it was, and the next attempt works', async (_, fault) => {
  const fail = () => control(marketplace, 'fault', { path: 'multi_search', ...fault })
  const recover = () => control(marketplace, 'clear-faults')
  await fail()
  const list = drawList({})
  await list.settled()
  expect(list.now()).toMatchObject({ products: [], totalProducts: 0, isLoadingError: true })

  await recover()
  act(() => list.now().onSelectedFilter())
  await waitFor(() => expect(list.ids()).toHaveLength(10))

  await fail()
  const release = holdAnswers('multi_search')
  act(() => list.now().onLoadMore())
  await waitFor(() => expect(list.now().foot.isLoading).toBe(true))
  release()
  await waitFor(() => expect(list.now().foot.isLoading).toBe(false))
  expect(list.ids()).toHaveLength(10)

  await recover()
  act(() => void list.now().foot.onTryAgain!())
  await waitFor(() => expect(new Set(list.ids()).size).toBe(20))
})

test('a connection that needs more than two seconds for every answer still brings the list', async () => {
  await control(marketplace, 'fault', { path: 'multi_search', delay: 2300 })
  const list = drawList({})
  await waitFor(() => expect(list.ids()).toHaveLength(10))
})

test('a list whose transfer breaks off is asked for again', async () => {
  // What a phone's fetch gives then: a response whose body never settles, whatever the signal says.
  const broken = { status: 200, headers: new Headers(), text: () => new Promise(() => {}) }
  requests.mockResolvedValueOnce(broken)
  const list = drawList({})
  await waitFor(() => expect(list.ids()).toHaveLength(10), { timeout: 8000 })
})

test('ids that could be an expression, and empty texts, are not searched for', async () => {
  const list = drawList({ models: ['x]||modelId:[y'] })
  const found = drawHook(() => useSearchQuery({ query: '' }))
  await act(async () => {})
  expect(list.now()).toMatchObject({ products: [], isLoading: false })
  expect(found.result.current).toMatchObject({ products: [], isLoading: false })
  expect(requests).not.toHaveBeenCalled()
})

test('searches the collection of the country, once the server has named it', async () => {
  const { result } = drawHook(() => useSearchQuery({ query: 'orvella o8' }))
  await waitFor(() => expect(result.current.products.length).toBeGreaterThan(0))
  const saudi = result.current.products.map(({ productId }) => productId)

  const settings = [{ name: 'ALGOLIA_PRODUCTS_INDEX', value: 'products_ae' }]
  act(() => void store.dispatch(successSettings({ responseData: settings })))
  await waitFor(() => expect(result.current.isLoading).toBe(false))
  expect(result.current.products.length).toBeGreaterThan(0)
  expect(result.current.products.filter(({ productId }) => saudi.includes(productId))).toEqual([])
})
