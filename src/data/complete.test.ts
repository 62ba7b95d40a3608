import { list, maybe, record, value } from './complete'

type Card = {
  id: string
  price: number
  isNew: boolean
  names: { en: string }
  tags: string[]
  note?: string
}

const names = record<Card['names']>({ en: '' })
const card = record<Card>({ id: '', price: 0, isNew: false, names, tags: list(value('')) })
const EMPTY = { id: '', price: 0, isNew: false, names: { en: '' }, tags: [] }

test.each<[string, unknown, object]>([
  ['nothing', undefined, EMPTY],
  ['null', null, EMPTY],
  ['a text', 'card', EMPTY],
  ['null in every field', { id: null, price: null, isNew: null, names: null, tags: null, note: null }, EMPTY],
  ['numbers as text', { price: '3900' }, { ...EMPTY, price: 3900 }],
  ['texts that are no numbers', { price: ' ', names: { en: 5 } }, { ...EMPTY, names: { en: '5' } }],
  ['another kind of field', { names: [], tags: {}, price: {} }, EMPTY],
  [
    'nulls in a list, and a field of its own',
    { tags: ['a', null], more: 1 },
    { ...EMPTY, tags: ['a'], more: 1 },
  ],
])('%s is completed to a record', (_, sent, completed) => {
  expect(card(sent)).toStrictEqual(completed)
})

test('a record that may be absent is completed only when it is there', () => {
  const seller = record<{ rates?: Card['names'] }>({ rates: maybe(names) })
  expect([{}, { rates: null }, { rates: {} }].map((sent) => seller(sent).rates)).toEqual([
    undefined,
    undefined,
    { en: '' },
  ])
})
