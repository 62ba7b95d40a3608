/*
 * Covers how the app opens: a first start in Arabic, a switch of country, and links that lead to a
 * product. The tests watch for restarts as well as screens, since language and country take effect
 * by loading the page anew.
 */
import { expect, test } from './app'

test('the first start turns to Arabic with one restart and leads through the slides to home', async ({
  page,
  launch,
}) => {
  let starts = 0
  // Listens before the launch, so that the first load counts too: one start and one restart make
  // 2.
  page.on('request', (request) => {
    if (request.isNavigationRequest()) starts++
  })
  await launch()

  await expect(page.getByTestId('btnSkip')).toBeVisible()
  await expect(page.locator('html')).toHaveAttribute('dir', 'rtl')
  expect(starts).toBe(2)

  await page.getByTestId('btnNext').click()
  await page.getByTestId('btnDone').click()
  await page.getByTestId('browseAsGuestBtn').click()
  await expect(page.getByTestId('tabExplore')).toBeVisible()

  // Loads the page again to show that the slides and the choice to browse as a guest are
  // remembered.
  await page.reload()
  await expect(page.getByTestId('tabExplore')).toBeVisible()
  await expect(page.getByTestId('btnSkip')).toBeHidden()
})

test('three taps on the footer of the menu switch the country, which the server confirms', async ({
  launch,
}) => {
  const page = await launch({ language: 'en' })
  await page.getByText('More', { exact: true }).click()
  await page.getByTestId('sectionMinistry').click({ clickCount: 3 })
  await page.getByText('United Emirates').click()
  // Awaited only after the press, but created before it, so the load can't slip by.
  const restart = page.waitForEvent('load')
  await page.getByText('Change Region').click()
  await restart
  await expect(page.getByTestId('tabExplore')).toBeVisible()
  // The value is stored as JSON, hence the quotation marks inside the string.
  await expect.poll(() => page.evaluate(() => localStorage.getItem('countryCode'))).toBe('"ae"')
})

for (const { language, path } of [
  { language: 'ar', path: 'spp/' },
  { language: 'en', path: 'share/product/' },
] as const) {
  test(`a link to ${path} opens its product over home (${language})`, async ({ launch, marketplace }) => {
    const product = marketplace.state.products.find((p) => p.saleStatus === 'Available')
    const page = await launch({ language, path: `${path}${product?.id}` })
    await expect(page.getByTestId('txtProductNameInHeader')).toBeVisible()
    // The product was the first page opened, yet going back must find home beneath it.
    await page.goBack()
    await expect(page.getByTestId('tabExplore')).toBeVisible()
  })
}
