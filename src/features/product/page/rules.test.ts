import { completeProduct } from '#/data/defaults'
import type { Product } from '#/data/records'
import { loadTexts } from '#/i18n/translate'

import { isUnavailable } from '../shared/availability'
import { carTags, generalTags } from './badges/tags'
import { productAttributes } from './productAttributes'

beforeEach(() => loadTexts('en'))

const MINUTE = 60_000
const inMinutes = (minutes: number) => new Date(Date.now() + minutes * MINUTE).toISOString()

test.each<[string, Partial<Product> | undefined, boolean]>([
  ['on sale', { sell_status: 'Available' }, false],
  ['on sale for a minute more', { sell_status: 'Available', expiryDate: inMinutes(1) }, false],
  ['expired a minute ago', { sell_status: 'Available', expiryDate: inMinutes(-1) }, true],
  ['sold', { sell_status: 'Sold', expiryDate: inMinutes(1) }, true],
  ['of an unknown status', {}, true],
  ['not known', undefined, true],
])('a product %s', (_, product, expected) => {
  expect(isUnavailable(product as Product | undefined)).toBe(expected)
})

const titles = (tags: { title: string }[]) => tags.map(({ title }) => title)
const mileage = (text_answer: string) => ({
  responseData: [{ question_type: 'text-box', question_en: 'Car milage', text_answer }] as never,
})

test('tags stand in order, and none is made up', () => {
  expect(titles(generalTags({ isGreatDeal: true, tags: 'velmoChoice' }))).toEqual([
    'Great Deal',
    'Velmo Choice',
  ])
  expect(titles(generalTags({ isGreatDeal: false, tags: '30DayGuarantee' }))).toEqual(['30 Days Guarantee'])
  expect(generalTags({ isGreatDeal: false, tags: '' })).toEqual([])
})

test.each([
  ['88365', ['88,365 KM', '1 Year Warranty or 20,000 KM']],
  ['about 88 thousand', ['about 88 thousand KM', '1 Year Warranty or 20,000 KM']],
  [' ', ['1 Year Warranty or 20,000 KM']],
])('a car with the mileage "%s"', (typed, expected) => {
  expect(titles(carTags({ isGreatDeal: true, tags: '' }, mileage(typed)))).toEqual(expected)
})

test('events name the sale, the collection and the price with all fees', () => {
  const rates = { buyer_commission_percentage: 5, shipping_charge_percentage: 0, vat_percentage: 15 }
  const settings = Object.entries(rates).map(([name, value]) => ({ name, value }))
  const product = completeProduct({ sell_price: 1000, isBiddingProduct: true, tags: '30DayGuarantee' })
  expect(productAttributes(product, { settings })).toMatchObject({
    'Product type': 'Bid',
    'Buy price': 1057.5,
    Tag: false,
    'Collection Name': '',
  })
})
