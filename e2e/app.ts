import { test as base, type Page } from '@playwright/test'

import { createMarketplace, type Marketplace } from '../sandbox/app'
import { listen } from '../sandbox/server'

export type Language = 'ar' | 'en'

type Launch = {
  /** What the device holds before the app starts; the first start holds nothing. */
  language?: Language
  /** Signs in as the person with this number. */
  as?: string
  /** Page address that opens the app, for a link. */
  path?: string
  /** A page of `browser.newPage()`, where two people take part. */
  device?: Page
}

type Fixtures = {
  marketplace: Marketplace
  url: string
  launch: (launch?: Launch) => Promise<Page>
}

const DIST = process.env.DIST ?? 'dist'

export async function signIn(marketplace: Marketplace, url: string, mobileNumber: string) {
  const post = async (path: string, body: object) => {
    const request = new Request(`${url}dm/authz/${path}`, { method: 'POST', body: JSON.stringify(body) })
    return (await marketplace.fetch(request)).json()
  }
  const { data } = await post('sign-in', { mobileNumber })
  const { UserData } = await post('otp-verify', { mobileNumber, otp: '123456', checkCode: data.checkCode })
  return UserData
}

/** Each journey has a marketplace and a device of its own. */
export const test = base.extend<Fixtures>({
  marketplace: async ({}, ready) => ready(createMarketplace()),

  url: async ({ marketplace }, ready) => {
    const { url, close } = await listen(marketplace, { dist: DIST })
    await ready(url)
    close()
  },

  launch: async ({ page, marketplace, url }, ready) => {
    await ready(async ({ language, as, path = '', device = page } = {}) => {
      const kept: Record<string, string> = {}
      if (language) {
        kept.selectedLocale = JSON.stringify(language)
        kept.direction = language === 'ar' ? 'rtl' : 'ltr'
        kept.notFirstTimeUser = 'true'
        kept.showOnboarding = 'true' // or a seller's home page begins with a hint, for 13 seconds
      }
      if (as) kept.USER = JSON.stringify(await signIn(marketplace, url, as))
      await device.addInitScript((values) => {
        if (sessionStorage.getItem('prepared')) return
        sessionStorage.setItem('prepared', 'true')
        for (const [key, value] of Object.entries(values)) localStorage.setItem(key, value)
      }, kept)
      await device.goto(url + path)
      return device
    })
  },
})

/** Screens below the current one stay in the document, but aren't visible. */
export const inFront = (page: Page, id: string | RegExp) => page.getByTestId(id).filter({ visible: true })

export const amountIn = (text: string | null) => Number(text?.replace(/[^\d.]/g, ''))

export { expect } from '@playwright/test'
