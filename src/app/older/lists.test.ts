import { groupByKey } from './lists'

test('items are grouped by a field, without those that lack it', () => {
  const red = { k: 'constructor', id: 1 }
  const none = { id: 2 }
  const also = { k: 'constructor', id: 3 }
  expect(groupByKey<{ k?: string; id: number }>([red, none, also], 'k')).toEqual({ constructor: [red, also] })
  expect(groupByKey<{ k?: string }>(undefined, 'k')).toBeUndefined()
})
