import { renderHook } from '@testing-library/react-native'
import type { ReactNode } from 'react'

import { RegionConfigContext } from '#/app/config/regionConfig'
import { loadTexts } from '#/i18n/translate'

import { useMoney } from './money'

beforeEach(() => loadTexts('en'))

function drawIn<Result>(hook: () => Result, countryCode: string, currency?: string) {
  const region = {
    countryCode,
    regionSettings: currency ? { currency } : undefined,
  }
  const wrapper = ({ children }: { children: ReactNode }) => (
    <RegionConfigContext value={region}>{children}</RegionConfigContext>
  )
  return renderHook(hook, { wrapper }).result.current
}

test.each([
  ['sa', undefined, 1234.5, '1,234.50 SAR'],
  ['ae', undefined, 0, '0.00 AED'],
  ['ae', 'Dirham', -20, '-20.00 Dirham'],
  ['sa', 'SAR', undefined, ''],
  ['sa', 'SAR', NaN, ''],
])('in %s with the label %s, %s is written "%s"', (country, currency, amount, text) => {
  expect(drawIn(useMoney, country, currency)(amount)).toBe(text)
})
