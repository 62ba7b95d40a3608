import AsyncStorage from '@react-native-async-storage/async-storage'
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native'
import type { ReactElement, ReactNode } from 'react'
import { Provider } from 'react-redux'
import type { ReactTestRendererJSON } from 'react-test-renderer'

import { RegionConfigContext } from '#/app/config/regionConfig'
import { successSettings } from '#/data/actions'
import { completeCard } from '#/data/defaults'
import type { ProductCard } from '#/data/records'
import { createAppStore } from '#/data/store'
import { loadTexts } from '#/i18n/translate'

import { VelmoVerticalCollectionCard } from './VerticalCollectionCard'
import { VelmoVerticalProductCard } from './VerticalProductCard'
import { VelmoBigVerticalProductCard } from '../../lists/BigVerticalProductCard'

let mockArabic = false
jest.mock('#/platform/direction', () => {
  const direction = { ...jest.requireActual('#/platform/direction') }
  return Object.defineProperty(direction, 'isRTL', { get: () => mockArabic })
})
afterEach(() => {
  mockArabic = false
})

const PHONE = completeCard({
  productId: 'p1',
  productImage: 'https://photos.example/1.jpg',
  modelName: 'O9',
  arModelName: 'أو 9',
  keywords_en: ['Mobiles', 'Orvella', 'O9'],
  keywords_ar: ['جوالات', 'أورفيلا', 'أو 9'],
  attributes: [
    { value: { enName: '128GB', arName: '128 جيجابايت' } },
    { value: { enName: 'Black', arName: 'أسود' } },
  ],
  grade: 'Good condition',
  condition: { name: 'Good condition', nameAr: 'حالة جيدة' },
  sellPrice: 2000,
  grandTotal: 2234.2,
})

const AUCTION = { activate_bidding: true, start_bid: 200, highest_bid: 0, isGreatDeal: true }

const SETTINGS = { vat_percentage: 15, tabby_limit: 3000, tamara_limit_min: 1000, tamara_limit_max: 5000 }

type Settings = Record<string, boolean | number> | null

function draw(card: ReactElement, settings: Settings = SETTINGS, countryCode = 'sa') {
  loadTexts(mockArabic ? 'ar' : 'en')
  const store = createAppStore()
  if (settings) {
    const responseData = Object.entries(settings).map(([name, value]) => ({ name, value }))
    store.dispatch(successSettings({ responseData }))
  }
  const region = { countryCode, regionSettings: { currency: 'SAR' } }
  const wrapper = ({ children }: { children: ReactNode }) => (
    <Provider store={store}>
      <RegionConfigContext value={region}>{children}</RegionConfigContext>
    </Provider>
  )
  render(card, { wrapper })
}

const hearts = { favorites: [], addFavorites: jest.fn(), removeFavorite: jest.fn() }

type Node = ReactTestRendererJSON | string

/** What a person reads on the card, the lenders' logos by their names. */
function reading() {
  const read = (node: Node): string[] => {
    if (typeof node === 'string') return [node]
    const logo = /^icon(Tamara|Tabby)$/.exec(node.props.testID)?.[1]
    return logo ? [logo] : (node.children ?? []).flatMap(read)
  }
  const texts = [screen.toJSON()].flat().flatMap((node) => (node ? read(node) : []))
  return texts
    .join(' ')
    .replace(/[\ue900-\uea0b\u200f]/g, '')
    .replace(/\s+/g, ' ')
    .trim()
}

test.each<[string, Partial<ProductCard>, Settings, string]>([
  ['a price with fees', {}, SETTINGS, 'O9 128GB | Black 2234.2 SAR Good condition'],
  [
    'a listing price, rounded up',
    { sellPrice: 1234.2 },
    { ...SETTINGS, show_product_listing_price: true, product_round_up_prices: true },
    'O9 128GB | Black 1235 SAR Good condition',
  ],
  ['no price before the settings', {}, null, 'O9 128GB | Black Good condition'],
  ['no price without VAT', {}, { ...SETTINGS, vat_percentage: 0 }, 'O9 128GB | Black SAR Good condition'],
  [
    'a first bid',
    { ...AUCTION, isGreatDeal: false, grade: '' },
    SETTINGS,
    'O9 128GB | Black 200 SAR Bid Now!',
  ],
  [
    'the highest bid',
    { ...AUCTION, highest_bid: 250, originalPrice: 300 },
    SETTINGS,
    'O9 128GB | Black Highest Bid 250 SAR Bid Now! Good condition Great Deal',
  ],
  [
    'no amount for bids without a start',
    { ...AUCTION, start_bid: undefined, originalPrice: 300, attributes: [], condition: undefined },
    SETTINGS,
    'O9 Starting Bid Bid Now! Great Deal',
  ],
  [
    'a choice that is a great deal',
    { tags: 'velmoChoice', isGreatDeal: true },
    SETTINGS,
    'O9 128GB | Black 2234.2 SAR Good condition 10 Days free return Great Deal',
  ],
])('the small card shows %s', (_, changes, settings, text) => {
  draw(<VelmoVerticalCollectionCard {...hearts} item={{ ...PHONE, ...changes } as ProductCard} />, settings)
  expect(reading()).toBe(text)
})

test.each<[Partial<ProductCard>, string, Settings?]>([
  [{ sellPrice: 2000 }, 'Installment from 500 SAR with Tamara Tabby'],
  [{ sellPrice: 3000 }, 'Installment from 750 SAR with Tamara Tabby'],
  [{ sellPrice: 5000 }, 'Installment from 1250 SAR with Tamara'],
  [{ sellPrice: 5001 }, ''],
  [{ sellPrice: 1002 }, 'Installment from 251 SAR with Tabby', { vat_percentage: 15 }],
  [{ sellPrice: undefined }, ''],
  [{ keywords_en: ['Real Estate', 'Orvella'] }, ''],
])('the big card offers instalments for %j: "%s"', (changes, hint, settings = SETTINGS) => {
  draw(<VelmoBigVerticalProductCard {...hearts} item={{ ...PHONE, ...changes } as ProductCard} />, settings)
  expect(reading()).toBe(`Orvella O9 Good condition 128GB | Black 2234.2 SAR ${hint}`.trim())
})

test('no card offers instalments in the Emirates', () => {
  draw(<VelmoBigVerticalProductCard {...hearts} item={PHONE} />, SETTINGS, 'ae')
  expect(reading()).not.toContain('Installment')
})

test('the card of two columns names cars alone, and always says what a bid is', () => {
  const item = { ...PHONE, ...AUCTION } as ProductCard
  draw(<VelmoVerticalProductCard {...hearts} item={item} categoryName="Mobiles" />)
  expect(reading()).toBe('128GB | Black Starting Bid 200 SAR Bid Now! Good condition')
  screen.unmount()
  draw(<VelmoVerticalProductCard {...hearts} item={item} categoryName="Cars" />)
  expect(reading()).toMatch(/^Orvella O9 128GB/)
})

test('a sold product can be opened from every list but the favourites', () => {
  const onPress = jest.fn()
  const item = { ...PHONE, sellStatus: 'Sold', sellDate: new Date(Date.now() - 38 * 3_600_000).toISOString() }
  const card = (fromFav: boolean) => (
    <VelmoVerticalProductCard {...hearts} item={item as ProductCard} fromFav={fromFav} onPress={onPress} />
  )
  draw(card(true))
  expect(reading()).toMatch('Sold 1 Day 14 Hour ago')
  fireEvent.press(screen.getByTestId('imgProduct'))
  expect(onPress).not.toHaveBeenCalled()

  screen.unmount()
  draw(card(false))
  expect(reading()).not.toMatch('Sold')
  fireEvent.press(screen.getByTestId('imgProduct'))
  expect(onPress).toHaveBeenCalledTimes(1)
})

test('in Arabic the texts are the Arabic ones, in the order of that language', () => {
  mockArabic = true
  const sellDate = new Date(Date.now() - 38 * 3_600_000).toISOString()
  const item = { ...PHONE, sellStatus: 'Sold', sellDate } as ProductCard
  draw(<VelmoVerticalProductCard {...hearts} item={item} fromFav categoryName="سيارات" />)
  expect(reading()).toBe(
    'تم البيع منذ 1 يوم 14 ساعة أورفيلا أو 9 128 جيجابايت | أسود 2234.2 SAR قسط بداية من 500 SAR Tamara Tabby حالة جيدة',
  )
})

test('of many photos a card shows five, and loads them once they are swiped', () => {
  const product_images = Array.from({ length: 7 }, (_, index) => `https://photos.example/${index}.jpg`)
  draw(<VelmoBigVerticalProductCard {...hearts} item={{ ...PHONE, product_images }} />)
  expect(screen.getAllByTestId('imgProduct')).toHaveLength(1)
  fireEvent(screen.getByTestId('imgProduct'), 'scrollBeginDrag')
  expect(screen.getAllByTestId('imgProduct')).toHaveLength(5)
})

test('a card that is lent to another product keeps nothing of the first', async () => {
  await AsyncStorage.setItem('USER', '{"_id":"u1","accessToken":"access"}')
  const product_images = ['https://photos.example/a.jpg', 'https://photos.example/b.jpg']
  const next = { ...PHONE, productId: 'p2', modelName: 'O8', grandTotal: 999, product_images }
  const opened = jest.fn()
  const removeFavorite = jest.fn()
  const card = (item: ProductCard) => (
    <VelmoVerticalProductCard
      {...{ ...hearts, favorites: [next], removeFavorite }}
      item={item}
      categoryName="Cars"
      onPress={() => opened(item.productId)}
    />
  )
  draw(card({ ...PHONE, product_images }))
  fireEvent(screen.getByTestId('imgProduct'), 'scrollBeginDrag')

  screen.rerender(card(next))
  expect(reading()).toMatch(/^Orvella O8 128GB \| Black 999 SAR/)
  expect(screen.getAllByTestId('imgProduct')).toHaveLength(1)
  fireEvent.press(screen.getByTestId('imgProduct'))
  expect(opened.mock.calls).toEqual([['p2']])
  fireEvent.press(screen.getByTestId('iconFavorite'))
  await waitFor(() => expect(removeFavorite).toHaveBeenCalledWith({ productId: 'p2' }))
  await waitFor(() => expect(screen.getByTestId('iconFavorite')).not.toBeBusy())
})
