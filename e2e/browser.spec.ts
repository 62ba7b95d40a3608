/*
 * Tries the browser versions of the app's links, back button, alerts and framed pages in a real
 * browser, without a server. The small app in browserPage.ts is bundled once into a string, and
 * routes answer for made-up hosts with a page that contains it. Tests press its buttons and read
 * its screens from one line of text, joined by arrows, so the order of events can be checked as
 * well as their outcome.
 */
import { expect, type Page, test } from '@playwright/test'
import { buildSync } from 'esbuild'

/**
 * The bundle stays in memory. Extensions with .web come first, so the browser's version of a
 * module wins, and the definitions replace globals that a browser doesn't have.
 */
const script = buildSync({
  entryPoints: [`${__dirname}/browserPage.ts`],
  bundle: true,
  write: false,
  alias: { 'react-native': 'react-native-web' },
  resolveExtensions: ['.web.tsx', '.web.ts', '.web.js', '.tsx', '.ts', '.js', '.json'],
  define: { 'process.env': '{}', __DEV__: 'false', global: 'globalThis' },
}).outputFiles[0]?.text

const screens = (page: Page) => page.locator('p').first()

/** Comes to the app from another page, as a person does. */
async function openApp(page: Page, path = '/') {
  // The hosts don't exist, so the routes have to be in place before the first visit.
  await page.route('http://elsewhere.test/', (route) =>
    route.fulfill({ contentType: 'text/html', body: 'Elsewhere' }),
  )
  await page.route('http://app.test/**', (route) =>
    route.fulfill({ contentType: 'text/html', body: `<!doctype html><body><script>${script}</script>` }),
  )
  // Puts a page into the history before the app, so that going back from the first screen has
  // somewhere to lead.
  await page.goto('http://elsewhere.test/')
  await page.goto(`http://app.test${path}`)
}

test("the browser's back button goes back in the app, and leaves from its first screen", async ({ page }) => {
  await openApp(page)
  await page.getByText('Follow').click()
  await page.getByText('Follow').click()
  await expect(screens(page)).toHaveText('Home > velmo://product/42 > velmo://product/42')
  await page.goBack()
  await expect(screens(page)).toHaveText('Home > velmo://product/42')
  await page.goBack()
  await expect(screens(page)).toHaveText('Home')
  await page.goBack()
  await expect(page.getByText('Elsewhere')).toBeVisible()
})

test('a link that opened the page reaches the app under its web domain', async ({ page }) => {
  await openApp(page, '/spp/42?from=mail')
  await expect(screens(page)).toHaveText('Home > https://velmo.example/spp/42?from=mail')
  expect(page.url()).toBe('http://app.test/spp/42?from=mail')
})

test('an alert waits for its answer', async ({ page }) => {
  await openApp(page)
  const alert = page.getByRole('alertdialog')
  await page.getByText('Ask').click()
  await page.keyboard.press('Escape')
  await page.mouse.click(5, 5)
  await page.goBack()
  await expect(alert).toContainText('For good')
  await alert.getByRole('button', { name: 'Yes' }).click()
  await expect(alert).toBeHidden()
  // Home is still there, so the earlier step back neither closed the alert nor took a screen away.
  await expect(screens(page)).toHaveText('Home > Deleted')

  // This alert may be dismissed, and each of the three ways has to close it without touching the
  // screens below.
  for (const dismiss of [
    () => page.keyboard.press('Escape'),
    () => page.mouse.click(5, 5),
    () => page.goBack(),
  ]) {
    await page.getByText('Tell').click()
    await expect(alert).toBeVisible()
    await dismiss()
    await expect(alert).toBeHidden()
  }
  await expect(screens(page)).toHaveText('Home > Deleted')
})

/** A provider's page, which tells the app that opened or shows it what came of the payment. */
const provider = (message: unknown) => `<!doctype html><script>
  (window.opener ?? window.parent).postMessage(${JSON.stringify(message)}, '*')
</script>`

test('a page of the marketplace leads back to the app from a tab, any other page does not', async ({
  page,
}) => {
  await openApp(page)
  const back = provider({ address: 'velmo://result?id=7' })
  // The pattern answers for both hosts with the same message, so they differ in nothing but their
  // origin. It is set on the context because a route of the page wouldn't reach another tab.
  await page
    .context()
    .route('http://*.test/bank', (route) => route.fulfill({ contentType: 'text/html', body: back }))
  // Visited first: had its message counted, the result would stand in the line twice.
  await page.getByText('Visit').click()
  await page.getByText('Pay').click()
  await expect(screens(page)).toHaveText('Home > velmo://result?id=7')
})

test('a framed page tells its messages, where it moves to, and that it is missing', async ({ page }) => {
  await openApp(page)
  for (const message of ['authorized', { address: 'https://velmo.example/payment' }]) {
    // The route added last wins, so the second round gets its own message from the same address.
    await page.route('http://app.test/checkout', (route) =>
      route.fulfill({ contentType: 'text/html', body: provider(message) }),
    )
    await page.getByText('Show checkout').click()
  }
  await expect(screens(page)).toHaveText('Home > authorized > https://velmo.example/payment')

  await page.route('http://app.test/missing', (route) => route.fulfill({ status: 404, body: '{}' }))
  await page.getByText('Show missing').click()
  await expect(screens(page)).toHaveText(/> No page$/)
})
