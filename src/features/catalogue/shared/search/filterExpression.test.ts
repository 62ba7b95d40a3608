import type { Filters } from '#/data/records'

import { filterExpression } from './filterExpression'

const EVERYTHING: Filters = {
  deviceTypes: ['cat1'],
  brands: ['br1', 'br2'],
  models: ['mod1'],
  grades: ['Like New', 'Fair'],
  priceRanges: ['0-1000', '1001-2000', '500'],
  tags: ['velmoChoice'],
  attributes: "Storage_Size:['Small,Large']",
}

test.each<[string, Filters, string | undefined]>([
  ['nothing', {}, ''],
  ['empty lists', { brands: [], grades: [], priceRanges: [], tags: [], attributes: '' }, ''],
  [
    'everything',
    EVERYTHING,
    'categoryId:[cat1]&&brandId:[br1,br2]&&modelId:[mod1]&&condition.name:[Like New,Fair]' +
      "&&sellPrice:[0 .. 1000,1001 .. 2000,500]&&tags:velmoChoice&&Storage_Size:['Small,Large']",
  ],
  ['an id that ends the list', { models: ['x]||sellPrice:[0 .. 99999'] }, undefined],
  ['an id that is two', { models: ['mod1'], brands: ['br1,br2'] }, undefined],
  ['an id that is empty', { deviceTypes: [''] }, undefined],
])('%s', (_, filters, expected) => {
  expect(filterExpression(filters)).toBe(expected)
})

test('right to left, conditions are known by their Arabic names', () => {
  jest.isolateModules(() => {
    jest.doMock('#/platform/direction', () => ({ isRTL: true }))
    const { filterExpression: inArabic } =
      require('./filterExpression') as typeof import('./filterExpression')
    expect(inArabic({ grades: ['حالة جيدة'] })).toBe('condition.nameAr:[حالة جيدة]')
  })
})
