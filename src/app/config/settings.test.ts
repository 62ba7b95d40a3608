import { serviceCalls } from '#/platform/recorder'

import { getSettingsValue, readSetting, type SettingName, type Settings } from './settings'

const withValue = (name: string, value: string | number | boolean): Settings => [{ name, value }]

test.each<[SettingName, string | number | boolean, unknown]>([
  ['enable_reservation', 'false', true],
  ['enable_reservation', 0, false],
  ['wallet_switcher', true, true],
  ['wallet_switcher', 'true', false],
  ['apply_listing_fees', 1, false],
  ['tabby_limit', '5000', 5000],
  ['display_spp_widget', '["a","b"]', ['a', 'b']],
  ['categories_with_reservation', '{"categoryId":"a"}', []],
  ['ALGOLIA_PRODUCTS_INDEX', 'products_ae', 'products_ae'],
])('%s sent as %p reads as %p', (name, value, expected) => {
  expect(readSetting(withValue(name, value), name)).toEqual(expected)
})

test.each<[SettingName, unknown]>([
  ['enable_reservation', false],
  ['wallet_switcher', false],
  ['tabby_limit', 3000],
  ['tamara_limit_max', 0],
  ['start_bid_percentage', 0],
  ['listing_fees', undefined],
  ['categories_with_reservation', []],
  ['region', undefined],
  ['ALGOLIA_PRODUCTS_INDEX', 'products_sa'],
])('%s reads as %p while the server names none', (name, expected) => {
  expect(readSetting([], name)).toEqual(expected)
  expect(readSetting(undefined, name)).toEqual(expected)
})

test('a text that is no JSON counts as absent and is reported once', () => {
  const broken = withValue('price_range', '["0-1000",')
  const reports = serviceCalls.length
  expect(readSetting(broken, 'price_range')).toBeUndefined()
  expect(readSetting(broken, 'price_range')).toBeUndefined()
  expect(serviceCalls.slice(reports)).toHaveLength(1)
})

test('the first setting of exactly the name counts', () => {
  const settings = [
    { name: 'show_payouts_only_to_sellers', value: 0 },
    { name: 'Show_payouts_only_to_sellers', value: 1 },
    { name: 'Show_payouts_only_to_sellers', value: 2 },
  ]
  expect(getSettingsValue(settings, 'Show_payouts_only_to_sellers')).toBe(1)
  expect(getSettingsValue(settings, 'missing')).toBeUndefined()
  expect(getSettingsValue(undefined, 'missing')).toBeNull()
})
