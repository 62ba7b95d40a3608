import type { Search, SearchHit, SuggestionHit } from '#/data/records'

import type { Call } from './http'
import { liveListings, newestFirst } from './listings'
import { byId, known } from './lookup'
import { settingOf } from './money'
import type { Country, Model, Product } from './records'
import type { State } from './state'
import { productCard } from './views/card'
import { optionsOf } from './views/catalogue'

type Result =
  | { hits: { document: SearchHit | SuggestionHit }[]; found: number; page: number }
  | { code: number; error: string }

/** The search engine: two collections per country, the listings on sale and the names of all models. */
export function search(call: Call, query: Search): Result {
  const { state } = call
  const country = (name: string) =>
    state.countries.find(({ code }) => settingOf(state, code, name) === query.collection)?.code

  const suggestionsOf = country('ALGOLIA_SUGGEST_INDEX')
  if (suggestionsOf) return pageOf(query, suggest(state, query.q), (hit) => hit)

  const productsOf = country('ALGOLIA_PRODUCTS_INDEX')
  if (!productsOf) return { code: 404, error: 'Not found.' }
  try {
    const products = findProducts(state, productsOf, query)
    return pageOf(query, products, (product) => searchHit(call, product))
  } catch (error) {
    if (error instanceof UnknownField) return { code: 400, error: error.message }
    throw error
  }
}

function pageOf<Found>(query: Search, found: Found[], draw: (entry: Found) => SearchHit | SuggestionHit) {
  const page = Math.max(1, Math.floor(Number(query.page)) || 1)
  const size = Math.max(1, Math.floor(Number(query.per_page)) || 10)
  const hits = found.slice((page - 1) * size, page * size).map((entry) => ({ document: draw(entry) }))
  return { hits, found: found.length, page }
}

/** Letters that people write in several ways count as one. */
const wordsOf = (text: string) =>
  text
    .toLowerCase()
    .replace(/[\u064b-\u0652\u0640]/g, '')
    .replace(/[أإآ]/g, 'ا')
    .replaceAll('ى', 'ي')
    .replaceAll('ة', 'ه')
    .split(/[^\p{L}\p{N}]+/u)
    .filter(Boolean)

/** Each word of the term must begin a word of the text. */
function matcher(term: unknown) {
  const wanted = wordsOf(String(term ?? '*'))
  return (text: string) => {
    const words = wordsOf(text)
    return wanted.every((start) => words.some((word) => word.startsWith(start)))
  }
}

function suggest({ models }: State, term: string): SuggestionHit[] {
  const matches = matcher(term)
  return models
    .flatMap(({ id, fullNameEn, fullNameAr }) => [fullNameEn, fullNameAr].map((q) => ({ q, objectID: id })))
    .filter(({ q }) => matches(q))
}

function findProducts(state: State, country: Country, { q, filter_by, preset }: Search): Product[] {
  const matches = matcher(q)
  const models = new Set(state.models.filter((model) => matches(textOf(state, model))).map(({ id }) => id))
  const passes = readFilter(state, filter_by ?? '')
  const found = newestFirst(
    liveListings(state, country).filter((product) => models.has(product.modelId) && passes(product)),
  )
  if (preset !== 'default-search') return found
  return found.sort((a, b) => Number(b.isGreatDeal) - Number(a.isGreatDeal))
}

function textOf(state: State, model: Model) {
  const category = known(state.categories, model.categoryId)
  const brand = known(state.brands, model.brandId)
  return [category, brand, model].flatMap(({ nameEn, nameAr }) => [nameEn, nameAr]).join(' ')
}

class UnknownField extends Error {}

/** Parts joined by "&&" must all hold; each names a field and, between commas, the values that will do. */
function readFilter(state: State, filter: string) {
  const parts = filter.split('&&').filter((part) => part.trim())
  const tests = parts.map((part) => {
    const [, field = '', values = ''] = /^\s*([^:]+?)\s*:\s*(.*?)\s*$/s.exec(part) ?? []
    const wanted = values
      .replace(/^\[|\]$/g, '')
      .replaceAll("'", '')
      .split(',')
      .map((value) => value.trim())
      .filter(Boolean)
    return wanted.length ? testOf(state, field, wanted) : () => true
  })
  return (product: Product) => tests.every((test) => test(product))
}

function testOf(state: State, field: string, wanted: string[]): (product: Product) => boolean {
  const oneOf = (read: (product: Product) => string | undefined) => (product: Product) =>
    wanted.includes(read(product) ?? '')
  const condition = (product: Product) => byId(state.conditions, product.conditionId)

  if (field === 'categoryId' || field === 'brandId' || field === 'modelId') return oneOf((p) => p[field])
  if (field === 'tags') return oneOf(({ tag }) => tag)
  if (field === 'condition.name') return oneOf((product) => condition(product)?.nameEn)
  if (field === 'condition.nameAr') return oneOf((product) => condition(product)?.nameAr)
  if (field === 'sellPrice') {
    const ranges = wanted.map((range) => range.split('..').map(Number))
    return ({ price }) => ranges.some(([from = NaN, to = from]) => price >= from && price <= to)
  }
  const attribute = state.attributes.find(({ searchField }) => searchField === field)
  if (!attribute) throw new UnknownField(`Could not find a filter field named \`${field}\`.`)
  const options = new Set(
    attribute.options.filter(({ nameEn }) => wanted.includes(nameEn)).map(({ id }) => id),
  )
  const variants = new Set(
    state.variants.filter(({ optionIds }) => optionIds.some((id) => options.has(id))).map(({ id }) => id),
  )
  return ({ variantId }) => variants.has(variantId)
}

function searchHit(call: Call, product: Product): SearchHit {
  const { categoryId, brandId, modelId } = product
  const options = optionsOf(call.state, known(call.state.variants, product.variantId))
  const groups = options.map(({ attribute, option }) => [attribute.searchField, [option.nameEn]])
  return { ...productCard(call, product), categoryId, brandId, modelId, ...Object.fromEntries(groups) }
}
