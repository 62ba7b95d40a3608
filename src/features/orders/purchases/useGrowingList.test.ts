/*
 * Tests a growing list against a fake reader whose data and failures each test controls. openList
 * resets the shared variables, draws the hook and waits for the first answer; the helpers it
 * returns then load, retry or read again. The record of asked numbers shows which requests were
 * really made.
 */
import { act, waitFor } from '@testing-library/react-native'

import { useGrowingList } from './useGrowingList'
import { drawHook } from '../../../../test/drawHook'

/**
 * Holds every number passed to read, in order, failed calls included, because it is filled before
 * the error is thrown.
 */
let asked: number[]
let isDown: boolean
let numbers: number[]

type Kind = Pick<Parameters<typeof useGrowingList<number>>[0], 'first' | 'next' | 'isWhole'>

/** A list of seven numbers, two to a page, or as many as asked for. */
async function openList(kind: Kind) {
  asked = []
  isDown = false
  numbers = [1, 2, 3, 4, 5, 6, 7]
  const read = async (number: number) => {
    asked.push(number)
    if (isDown) throw new Error('No answer')
    // With number 2, a paged list gets slice(2, 4), so 3 and 4, while a whole list gets slice(0,
    // 2), so 1 and 2.
    return kind.isWhole ? numbers.slice(0, number) : numbers.slice(2 * number - 2, 2 * number)
  }
  const { result } = drawHook(() =>
    useGrowingList({ queryKey: ['numbers'], keyOf: String, read, enabled: true, ...kind }),
  )
  await waitFor(() => expect(result.current.items).toBeDefined())
  return {
    shows: (items: string) => waitFor(() => expect(result.current.items?.join('')).toBe(items)),
    // A list can report its end more than once.
    more: () => act(async () => void (await Promise.all([1, 2].map(() => result.current.loadMore())))),
    tryAgain: () => act(async () => void (await result.current.foot.onTryAgain?.())),
    readAgain: () => act(async () => void (await result.current.refetch())),
  }
}

/** Of a list that comes in pages. */
const next = (page: number[], number: number) => (page.length < 2 ? undefined : number + 1)

test('pages follow each other once, up to one that isn’t full, and are all read again', async () => {
  const list = await openList({ first: 1, next })
  for (const items of ['1234', '123456', '1234567', '1234567']) {
    await list.more()
    await list.shows(items)
  }
  // The failed reading stops at page 1, which adds a single 1 to the record, and what was shown
  // stays.
  isDown = true
  await list.readAgain()
  await list.shows('1234567')
  isDown = false
  await list.readAgain()
  expect(asked).toEqual([1, 2, 3, 4, 1, 1, 2, 3, 4])
})

test('what a new first item moves on to the next page stands there once', async () => {
  const list = await openList({ first: 1, next })
  numbers = [0, ...numbers]
  // Page 2 is now 2 and 3, so the pages hold 1, 2, 2, 3 and the repeated 2 is dropped.
  await list.more()
  await list.shows('123')
  await list.readAgain()
  await list.shows('0123')
})

test('a whole list grows by one with each answer, not with a failure', async () => {
  const list = await openList({ first: 3, next: (_numbers, limit) => limit + 1, isWhole: true })
  await list.more()
  isDown = true
  await list.more()
  await list.shows('1234')
  isDown = false
  // Asks for nothing, since the last attempt failed; only tryAgain asks for 5 once more.
  await list.more()
  await list.tryAgain()
  await list.readAgain()
  await list.shows('12345')
  expect(asked).toEqual([3, 4, 5, 5, 5])
})
