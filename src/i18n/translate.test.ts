import { countText } from './countText'
import { dateText } from './dates'
import { formatNum, loadTexts, translate, translateCode } from './translate'

beforeEach(() => loadTexts('ar'))

test('a text comes in the language of the launch, never in the other one', () => {
  expect(translate('wallet.availableDescLine3')).toBe('')
  expect(translate('popupDisplayBadge.title2')).toBe('popupDisplayBadge.title2')
  expect(translateCode('orderStatuses.Backlog - In-transit')).toMatch(/[ء-ي]/)
  expect(translateCode('orderStatuses')).toBe('orderStatuses')
  expect(translateCode('orderStatuses.constructor')).toBe('orderStatuses.constructor')

  loadTexts('en')
  expect(translate('appName')).toBe('Velmo')
  expect(translate('terms&conditions')).toBe('terms & conditions')
})

test('every placeholder is filled, a value that is not known yet with nothing', () => {
  loadTexts('en')
  expect(translate('deliveryExpectations.estimatedDelivery', { from: 3, to: 5 })).toMatch(/3.*5/)
  expect(translate('reserveFor', { amount: undefined, currency: 'SAR' })).not.toMatch(/undefined|{/)
  expect(translate('addNamedCouponCode', { name: '$&<b>' })).toContain('$&<b>')
})

test('an unknown key and a missing value do not compile, and show no nonsense', () => {
  loadTexts('en')
  // @ts-expect-error
  expect(translate('noSuchKey')).toBe('noSuchKey')
  // @ts-expect-error
  expect(translate('reserveFor')).not.toContain('undefined')
  // @ts-expect-error
  expect(translate('deliveryExpectations.estimatedDelivery', { from: 3 })).not.toContain('undefined')
  // @ts-expect-error: in English alone has this text a placeholder
  expect(translate('disputeOrder')).not.toContain('undefined')
})

test.each([
  [0, '0 Products', '0 منتج'],
  [1, '1 Product', 'منتج واحد'],
  [2, '2 Products', 'منتجان'],
  [10, '10 Products', '10 منتجات'],
  [11, '11 Products', '11 منتج'],
  [103, '103 Products', '103 منتجات'],
])('%p things are counted in words that fit', (count, english, arabic) => {
  expect(countText('products', count)).toBe(arabic)
  loadTexts('en')
  expect(countText('products', count)).toBe(english)
})

test('amounts read the same in both languages, dates do not', () => {
  expect([0, 12, 1234.5, 1234567.891].map((amount) => formatNum(amount, { precision: 2 }))).toEqual([
    '0.00',
    '12.00',
    '1,234.50',
    '1,234,567.89',
  ])
  const day = '2024-08-21T12:00:00.000Z'
  expect(dateText(day, 'Do [of] MMMM YYYY')).toBe('21 أغسطس 2024')
  expect(dateText(day, 'Do [of] MMMM YYYY', 'en')).toBe('21st of August 2024')
  expect(dateText(undefined, 'YYYY')).toBe('')
  const halves = [0, 11, 12, 23].map((hour) => dateText(new Date(2024, 7, 21, hour, 30), 'hh:mm A'))
  expect(halves).toEqual(['12:30 ص', '11:30 ص', '12:30 م', '11:30 م'])
})
