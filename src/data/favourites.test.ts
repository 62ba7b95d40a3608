import { act, waitFor } from '@testing-library/react-native'

import { removeKey } from '#/platform/storage'

import { useFavoriteQuery } from './favourites'
import { drawHook } from '../../test/drawHook'
import { control, startMarketplace } from '../../test/marketplace'
import { signIn } from '../../test/signIn'

const BUYER = '0500000011'

let marketplace: ReturnType<typeof startMarketplace>
let fetched: jest.SpyInstance
beforeEach(async () => {
  await removeKey('USER')
  marketplace = startMarketplace()
  fetched = jest.spyOn(marketplace, 'fetch')
})

const reads = () => fetched.mock.calls.filter(([{ url, method }]) => method === 'GET' && /favorite/.test(url))

test('a guest has none, and the server is not asked', async () => {
  const { result } = drawHook(useFavoriteQuery)
  await act(() => new Promise((resolve) => setTimeout(resolve, 50)))
  expect(result.current).toMatchObject({ favorites: undefined, isFavoritesLoading: false })
  expect(reads()).toHaveLength(0)
})

test('the list shows what a change made of it, also of one that failed', async () => {
  const user = await signIn(marketplace, BUYER)
  const { result } = drawHook(useFavoriteQuery)
  const ids = () => result.current.favorites?.map(({ productId }) => productId)
  await waitFor(() => expect(ids()?.length).toBeGreaterThan(1))
  const [first = '', ...others] = ids()!

  act(() => void result.current.removeFavorite({ productId: first }))
  await waitFor(() => expect(ids()).toEqual(others))
  expect(user.favouriteProductIds).not.toContain(first)

  act(() => void result.current.addFavorites({ productId: first }))
  await waitFor(() => expect(ids()).toEqual([first, ...others]))

  await control(marketplace, 'fault', { path: 'favorite', method: 'DELETE', noReply: true })
  const before = reads().length
  act(() => void result.current.removeFavorite({ productId: first }))
  await waitFor(() => expect(reads().length).toBeGreaterThan(before))
  expect(ids()).toEqual([first, ...others])
})

test('pages are fetched as the list asks for them, and a change fetches all of them again', async () => {
  const user = await signIn(marketplace, BUYER)
  const template = marketplace.state.products.find(({ id }) => id === user.favouriteProductIds[0])!
  const many = Array.from({ length: 250 }, (_, index) => ({ ...template, id: `copy${index}` }))
  marketplace.state.products.push(...many)
  user.favouriteProductIds = many.map(({ id }) => id)

  const { result } = drawHook(useFavoriteQuery)
  for (const count of [100, 200, 250]) {
    await waitFor(() => expect(result.current.favorites).toHaveLength(count))
    act(() => result.current.loadMore())
  }
  expect(reads()).toHaveLength(3)

  act(() => void result.current.removeFavorite({ productId: 'copy249' }))
  await waitFor(() => expect(result.current.favorites).toHaveLength(249))
  expect(reads()).toHaveLength(6)
})

test('a lost connection leaves the list that was there', async () => {
  await signIn(marketplace, BUYER)
  const { result } = drawHook(useFavoriteQuery)
  await waitFor(() => expect(result.current.favorites).toBeDefined())
  const held = result.current.favorites

  await control(marketplace, 'fault', { path: 'favorite', noReply: true })
  await act(() => result.current.refetchFavorites())
  expect(result.current.favorites).toEqual(held)
})
