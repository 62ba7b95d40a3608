import { act, waitFor } from '@testing-library/react-native'

import { usePagedQuery } from './paging'
import { drawHook } from '../../test/drawHook'

let asked: number[]
let isDown: boolean
let numbers: number[]

/** A list of seven numbers, two to a page, or each time from the start: three, then one more. */
async function openList({ isWhole = false } = {}) {
  asked = []
  isDown = false
  numbers = [1, 2, 3, 4, 5, 6, 7]
  const { result } = drawHook(() =>
    usePagedQuery({
      queryKey: ['numbers'],
      async fetchPage(page) {
        asked.push(page)
        if (isDown) throw new Error('No answer')
        return isWhole ? numbers.slice(0, page + 2) : numbers.slice(2 * page - 2, 2 * page)
      },
      items: (page) => page,
      keyOf: String,
      hasNext: (page) => isWhole || page.length === 2,
      options: { maxPages: isWhole ? 1 : undefined },
    }),
  )
  await waitFor(() => expect(result.current.items).toBeDefined())
  return {
    shows: (items: string) => waitFor(() => expect(result.current.items?.join('')).toBe(items)),
    // A list can report its end more than once.
    more: () => act(async () => [1, 2].forEach(() => result.current.loadMore())),
    tryAgain: () => act(async () => result.current.foot.onTryAgain?.()),
    readAgain: () => act(async () => void (await result.current.refetch())),
  }
}

test('pages follow each other once, up to one that isn’t full, and are all read again', async () => {
  const list = await openList()
  for (const items of ['1234', '123456', '1234567', '1234567']) {
    await list.more()
    await list.shows(items)
  }
  isDown = true
  await list.readAgain()
  await list.shows('1234567')
  isDown = false
  await list.readAgain()
  expect(asked).toEqual([1, 2, 3, 4, 1, 1, 2, 3, 4])
})

test('what a new first item moves on to the next page stands there once', async () => {
  const list = await openList()
  numbers = [0, ...numbers]
  await list.more()
  await list.shows('123')
  await list.readAgain()
  await list.shows('0123')
})

test('a list that always comes from its start grows with each answer, not with a failure', async () => {
  const list = await openList({ isWhole: true })
  await list.more()
  isDown = true
  await list.more()
  await list.shows('1234')
  isDown = false
  await list.more()
  await list.tryAgain()
  await list.readAgain()
  await list.shows('12345')
  expect(asked).toEqual([1, 2, 3, 3, 3])
})
