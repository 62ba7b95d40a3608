/*
 * Tests the inspection feature at two levels. The first two tests call the counting and layout
 * functions directly with small made-up sections. The other two open the whole app against a test
 * marketplace, change its state or make requests fail, and then check what a car's page shows.
 */
import AsyncStorage from '@react-native-async-storage/async-storage'
import { act, fireEvent, screen, waitFor, within } from '@testing-library/react-native'

import { navigate } from '#/navigation/navigate'

import { countInspections } from './inspections'
import { sectionLayout } from './layout'
import { currentRoute, failAtOnce, openApp } from '../../../../test/app'
import { control, startMarketplace } from '../../../../test/marketplace'

// Pins the window size, because the exact heights expected below come from scaled sizes. Jest
// lifts this call above the imports, so the layout constants are computed after it.
jest.mock('#/platform/window', () => ({
  ...jest.requireActual('#/platform/window'),
  windowSize: { width: 375, height: 812 },
}))

/**
 * Takes unknown values and casts them, so that a test can pass a status that the type rules out,
 * such as null.
 */
const checks = (...statuses: unknown[]) =>
  statuses.map((status) => ({ nameEn: 'Brakes', nameAr: 'الفرامل', status: status as boolean }))
const section = (...statuses: unknown[]) => ({
  nameEn: 'Engine',
  nameAr: 'المحرك',
  checks: checks(...statuses),
})

test('counts the checks of a section, and takes nothing else for a report', () => {
  const createdAt = '2026-05-01T10:00:00.000Z'
  // The second section holds four falsy values, which all count as failed: 4 checks - 0 passed =
  // 4. The empty section gives 0 and 0.
  const inspections = [section(true, true, false), section(0, '', null, undefined), section()]
  const report = countInspections({ createdAt, inspections })
  expect(report?.date).toBe(createdAt)
  expect(report?.details.map((s) => [s.passedInspections, s.failedInspections])).toEqual([
    [2, 1],
    [0, 4],
    [0, 0],
  ])
  expect(countInspections({ createdAt })).toBeUndefined()
  expect(countInspections({ createdAt, inspections: [{ nameEn: '', nameAr: '' } as never] })).toBeUndefined()
})

test('knows where a section stands before it is drawn', () => {
  const sections = [5, 7, 4].map((count) => section(...Array(count).fill(true)))
  // In this window a row is 53 high, and title and gaps take 77, so five checks give 77 + 5 × 53 =
  // 342.
  expect(sectionLayout(sections, 0)).toEqual({ index: 0, offset: 0, length: 342 })
  // The offset adds the two sections before it, 342 + (77 + 7 × 53) = 790. The length is 77 + 4 ×
  // 53 = 289.
  expect(sectionLayout(sections, 2)).toEqual({ index: 2, offset: 790, length: 289 })
})

test('a car’s page leads to the section pressed, and claims no inspection that never was', async () => {
  await AsyncStorage.clear()
  const { state } = startMarketplace()
  const car = state.products.find(({ inspection, expiresAt }) => inspection && expiresAt > Date.now())!
  const [first, second] = car.inspection!.sections
  // Changed before the app opens, so that the report it reads has the one failed check that is
  // counted below.
  second!.checks[0]!.passed = false
  await openApp()
  await act(async () => navigate('ProductDetailsScreen', { id: car.id }))

  await screen.findByText('Car Inspection Report')
  fireEvent.press(screen.getByText(second!.nameEn))
  await waitFor(() => expect(currentRoute()?.params).toMatchObject({ focusedSection: 1 }))
  const list = within(await screen.findByTestId('listInspections'))
  expect(list.getByText(first!.nameEn)).toBeVisible()
  expect(list.getAllByLabelText('Imperfection')).toHaveLength(1)

  car.inspection = null
  // The new id matters, as reports are cached by product id and the old one would still find the
  // first report.
  const other = { ...car, id: 'uninspected' }
  state.products.push(other)
  await act(async () => navigate('ProductDetailsScreen', { id: other.id }))
  await screen.findByText('Purchase Process')
  // Gives a report time to turn up, since its absence right after the page is drawn would prove
  // little.
  await act(() => new Promise((resolve) => setTimeout(resolve, 200)))
  expect(screen.queryByText('Car Inspection Report')).toBeNull()
})

test('a car’s page says what could not be read about its defects, and reads it again', async () => {
  await AsyncStorage.clear()
  failAtOnce()
  const marketplace = startMarketplace()
  // Each path fails once, so the first reading of both shows an error and a retry succeeds.
  for (const path of ['product/settings', 'response/filter'])
    await control(marketplace, 'fault', { path, status: 502, times: 1 })
  const car = marketplace.state.products.find(
    ({ inspection, expiresAt }) => inspection && expiresAt > Date.now(),
  )!
  await openApp()
  await act(async () => navigate('ProductDetailsScreen', { id: car.id }))

  await waitFor(() => expect(screen.getAllByText('Try again')).toHaveLength(2))
  expect(screen.getByText('Car Inspection Report')).toBeVisible()
  fireEvent.press(screen.getAllByText('Try again')[0]!)
  await screen.findByTestId('txtDealerWarranty')
  // `findByText` accepts a single match, so this also proves that the first retry has removed its
  // own button.
  fireEvent.press(await screen.findByText('Try again'))
  await screen.findByText(car.inspection!.sections[0]!.nameEn)
})
