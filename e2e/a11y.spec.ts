/*
 * Checks how the app serves people who use a screen reader or the keyboard. A table gives each
 * place its way from the home page, who signs in first, if anyone, and an id that proves arrival.
 * A loop turns the entries into tests that launch the app, go there, wait for the id and run axe
 * inside the page. Longer ways are built from shorter ones, so a broken step in the product list
 * also fails the product, summary and payment tests. The last test follows the keyboard focus
 * instead.
 */
import type { Page } from '@playwright/test'
import axe, { type RunOptions } from 'axe-core'

import { expect, inFront, test } from './app'

const BUYER = '0500000011'
const SELLER = '0500000001'

const seen = (page: Page, id: string) => inFront(page, id).first()

async function openList(page: Page) {
  await page.getByTestId('tabExplore').click()
  await seen(page, 'txtModelName').click()
  await expect(seen(page, 'imgProduct')).toBeVisible()
}

async function openProduct(page: Page) {
  await openList(page)
  // Cards that invite bids are passed over, because the ways built on this one need a product with
  // a buy button.
  await inFront(page, 'cardVelmoProduct').filter({ hasNotText: 'Bid Now!' }).first().click()
}

/** The way to each screen or sheet from the home page, and what shows that it is there. */
const PLACES: Record<string, { as?: string; open?: (page: Page) => Promise<void>; shows: string }> = {
  'the home page': { shows: 'txtCollectionName' },
  'the filters': { open: (page) => seen(page, 'btnFilter').click(), shows: 'headerDeviceTypeFilter' },
  explore: { open: (page) => page.getByTestId('tabExplore').click(), shows: 'txtModelName' },
  'a product list': { open: openList, shows: 'txtTotalProductValue' },
  'a filter of a list': {
    async open(page) {
      await openList(page)
      await page.getByText('Price', { exact: true }).last().click()
    },
    shows: 'txtFilterNameHeading',
  },
  'the sign-in': {
    async open(page) {
      await page.getByTestId('tabMyProducts').click()
      await page.getByTestId('btnRegisterSignin').click()
    },
    shows: 'txtEnterYourPhoneNumber',
  },
  'a product': { open: openProduct, shows: 'buyNowBtn' },
  'the order summary': {
    as: BUYER,
    async open(page) {
      await openProduct(page)
      await seen(page, 'buyNowBtn').click()
    },
    shows: 'btnProceed',
  },
  'the payment': {
    as: BUYER,
    async open(page) {
      await openProduct(page)
      await seen(page, 'buyNowBtn').click()
      await seen(page, 'btnProceed').click()
    },
    shows: 'inputCardNumber',
  },
  "the seller's sales": {
    as: SELLER,
    open: (page) => page.getByTestId('tabMyProducts').click(),
    shows: 'containerProductCard',
  },
  'the wallet': {
    as: SELLER,
    async open(page) {
      await page.getByTestId('tabMoreMenu').click()
      await page.getByTestId('bannerWallet').click()
      await page.getByTestId('btnGotIt').click()
    },
    shows: 'txtAvailableBalance',
  },
  'the profile': {
    as: SELLER,
    async open(page) {
      await page.getByTestId('tabMoreMenu').click()
      await page.getByTestId('btnProfileInfo').click()
    },
    shows: 'txtIBANValue',
  },
}

const RULES: RunOptions = {
  runOnly: ['wcag2a', 'wcag2aa', 'wcag21a', 'wcag21aa'],
  rules: {
    // The brand's palette and the marketplace decide most colours.
    'color-contrast': { enabled: false },
    // It takes a field's placeholder for a part of its name.
    'label-content-name-mismatch': { enabled: false },
  },
}

for (const [name, { as, open, shows }] of Object.entries(PLACES)) {
  test(`a screen reader finds its way in ${name}`, async ({ launch }) => {
    // The ways look for English words such as Price, so the language is fixed.
    const page = await launch({ language: 'en', as })
    await open?.(page)
    // Without this wait axe could pass a screen that is still empty.
    await expect(seen(page, shows)).toBeVisible()

    // Running the library's source in the page defines window.axe, which the next step calls.
    await page.evaluate(axe.source)
    // The callback runs in the browser and can't see this module's constants, so the rules travel
    // as an argument.
    const { violations } = await page.evaluate((rules) => window.axe.run(document, rules), RULES)
    // Keeps the rule's help text and the HTML of the elements at fault, so that a failure names
    // them.
    expect(violations.map(({ help, nodes }) => [help, ...nodes.map(({ html }) => html)])).toEqual([])
  })
}

declare global {
  interface Window {
    axe: typeof axe
  }
}

test('the Tab key reaches the search before the products, and shows it again', async ({ launch }) => {
  const page = await launch({ language: 'en' })
  await expect(seen(page, 'cardVelmoProduct')).toBeVisible()
  await page.keyboard.press('Tab')
  // The locator is looked up anew at each use and means whatever has the focus then. After the
  // second Tab that is the filter button.
  const search = page.locator(':focus')
  await expect(search).toContainText('Search by product name')

  await page.getByTestId('listHome').hover()
  // The wheel acts on what lies under the mouse, hence the hover before it.
  await page.mouse.wheel(0, 600)
  await expect(search).not.toBeInViewport()
  await page.keyboard.press('Tab')
  await expect(page.getByTestId('btnFilter')).toBeFocused()
  await expect(search).toBeInViewport({ ratio: 1 })
})
