/** @jest-environment node */
import type { Search, SearchHit, SuggestionHit } from '#/data/records'

import { createMarketplace } from './app'
import { clientOf } from './client'

const market = createMarketplace()
const guest = clientOf(market)
const { categories, brands, models } = market.state
const idOf = (list: { id: string; nameEn: string }[], name: string) =>
  list.find(({ nameEn }) => nameEn === name)?.id ?? ''

type Result<Hit> = { hits?: { document: Hit }[]; found: number; page: number }

async function find<Hit = SearchHit>(search: Partial<Search>) {
  const searches = [{ collection: 'products_sa', q: '*', per_page: 250, ...search }]
  const [result] = (await guest.post('root multi_search', { searches })).results as [Result<Hit>]
  return { ...result, documents: (result.hits ?? []).map(({ document }) => document) }
}

const mobiles = idOf(categories, 'Mobiles')
const [orvella, miravo] = ['Orvella', 'Miravo'].map((name) => idOf(brands, name))
const o8 = idOf(models, 'O8')

it.each<[string, (hit: SearchHit) => boolean]>([
  [`categoryId:[${mobiles}]`, (hit) => hit.categoryId === mobiles],
  [
    `categoryId:[${mobiles}] && brandId:[${orvella},${miravo}]`,
    (hit) => hit.categoryId === mobiles && [orvella, miravo].includes(hit.brandId),
  ],
  [`modelId:[${o8}]`, (hit) => hit.modelId === o8],
  [
    'condition.name:[Excellent condition,New sealed]',
    ({ condition }) => ['Excellent condition', 'New sealed'].includes(condition?.name ?? ''),
  ],
  ['condition.nameAr:[حالة جيدة]', ({ condition }) => condition?.nameAr === 'حالة جيدة'],
  [
    'sellPrice:[0 .. 1000,2001 .. 3000]',
    ({ sellPrice = 0 }) => sellPrice <= 1000 || (sellPrice >= 2001 && sellPrice <= 3000),
  ],
  ['sellPrice:[2500]', ({ sellPrice }) => sellPrice === 2500],
  ['tags:velmoChoice', ({ tags }) => tags === 'velmoChoice'],
  [
    `Storage_Size:['256GB,1TB']&&brandId:[${orvella}]`,
    (hit) =>
      hit.brandId === orvella &&
      ['256GB', '1TB'].some((size) => (hit.Storage_Size as string[] | undefined)?.includes(size)),
  ],
])('finds exactly the listings for %s', async (filter_by, matches) => {
  const all = (await find({})).documents
  const expected = all.filter(matches).map(({ productId }) => productId)
  expect(expected.length).toBeGreaterThan(0)
  expect(expected.length).toBeLessThan(all.length)
  expect((await find({ filter_by })).documents.map(({ productId }) => productId)).toEqual(expected)
})

it('finds by the beginnings of words in both languages', async () => {
  const names = async (q: string) => (await find({ q })).documents.map(({ modelName }) => modelName)
  const english = await names('orv o8')
  expect(new Set(english)).toEqual(new Set(['O8', 'O8 Pro']))
  expect(await names('أورفيلا O8')).toEqual(english)
  expect(await names('اورفيلا o8')).toEqual(english)
  expect(await names('rvella')).toEqual([])
})

it('suggests the full names of models', async () => {
  const { documents } = await find<SuggestionHit>({
    collection: 'suggestions_sa',
    q: 'orvella o8',
    query_by: 'q',
  })
  expect(documents).toContainEqual({ q: 'Orvella O8', objectID: o8 })
})

it('pages through the listings, great deals first in the preset', async () => {
  const preset = 'default-search'
  const { documents, found } = await find({ preset })
  const deals = documents.map(({ isGreatDeal }) => isGreatDeal)
  expect(deals.indexOf(false)).toBe(deals.lastIndexOf(true) + 1)
  const page = await find({ preset, page: 2, per_page: 20 })
  expect(page).toMatchObject({ found, page: 2 })
  expect(page.documents).toEqual(documents.slice(20, 40))
  expect((await find({ page: 99, per_page: 20 })).documents).toEqual([])
})

it('answers for what it does not know inside the reply', async () => {
  expect(await find({ collection: 'products_xx' })).toMatchObject({ code: 404, error: expect.any(String) })
  expect(await find({ filter_by: 'colour:[red]' })).toMatchObject({ code: 400, error: expect.any(String) })
})

it('keeps the countries apart and forgets sold devices', async () => {
  const [sa, ae] = await Promise.all(['products_sa', 'products_ae'].map((collection) => find({ collection })))
  const ids = new Set(sa?.documents.map(({ productId }) => productId))
  expect(ae?.documents.length).toBeGreaterThan(0)
  expect(ae?.documents.filter(({ productId }) => ids.has(productId))).toEqual([])
  const sold = market.state.products.find(({ id }) => ids.has(id))
  if (sold) sold.saleStatus = 'Sold'
  expect((await find({})).found).toBe((sa?.found ?? 0) - 1)
})
