import type { Page } from '@playwright/test'
import axe, { type RunOptions } from 'axe-core'

import { expect, test } from './app'

const seen = (page: Page, id: string) => page.getByTestId(id).filter({ visible: true }).first()

async function openList(page: Page) {
  await page.getByTestId('tabExplore').click()
  await seen(page, 'txtModelName').click()
  await expect(seen(page, 'imgProduct')).toBeVisible()
}

/** The way to each screen or sheet from the home page, and what shows that it is there. */
const PLACES: Record<string, { open?: (page: Page) => Promise<void>; shows: string }> = {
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
}

const RULES: RunOptions = {
  runOnly: ['wcag2a', 'wcag2aa', 'wcag21a', 'wcag21aa'],
  // The brand's palette and the marketplace decide most colours.
  rules: { 'color-contrast': { enabled: false } },
}

for (const [name, { open, shows }] of Object.entries(PLACES)) {
  test(`a screen reader finds its way in ${name}`, async ({ launch }) => {
    const page = await launch({ language: 'en' })
    await open?.(page)
    await expect(seen(page, shows)).toBeVisible()

    await page.evaluate(axe.source)
    const { violations } = await page.evaluate((rules) => window.axe.run(document, rules), RULES)
    expect(violations.map(({ help, nodes }) => [help, ...nodes.map(({ html }) => html)])).toEqual([])
  })
}

declare global {
  interface Window {
    axe: typeof axe
  }
}
