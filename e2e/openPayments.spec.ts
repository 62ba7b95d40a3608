import type { Page } from '@playwright/test'

import { expect, inFront, test } from './app'
import { answerBank, payButton, typeCard } from './paySteps'
import { listDevice } from './sellSteps'

const BUYER = '0500000011'

const payAtLender = async (page: Page) => {
  await page.getByTestId('row_tabby').click()
  await payButton(page).click()
  await page.frameLocator('iframe').locator('#paid').click()
}

const KINDS = {
  card: {
    number: '410617',
    opens: 'buyNowBtn',
    confirmation: 'transaction/save',
    result: 'screenOrderStatus',
    async pay(page: Page) {
      await typeCard(page, '5888450000000001')
      await payButton(page).click()
    },
  },
  lender: {
    number: '410617',
    opens: 'buyNowBtn',
    confirmation: 'order/acknowledgement',
    result: 'screenOrderStatus',
    pay: payAtLender,
  },
  bid: {
    number: '411072',
    opens: 'txtbtnBidNow',
    confirmation: 'bid/detail',
    result: 'screenBidStatus',
    pay: payAtLender,
  },
}

for (const [kind, { number, opens, confirmation, result, pay }] of Object.entries(KINDS))
  test(`a ${kind} payment that nobody confirmed is found when the app starts again`, async ({
    launch,
    marketplace,
    url,
  }) => {
    const { state } = marketplace
    const { id } = state.products.find((product) => product.number === number)!
    const page = await launch({ language: 'en', as: BUYER, path: `spp/${id}` })
    await page.getByTestId(opens).click()
    await page.getByTestId('btnProceed').click()

    await page.request.post(`${url}controls/fault`, { data: { path: confirmation, status: 502 } })
    await pay(page)
    await expect(page.getByText('We are checking your payment')).toBeVisible()
    await page.goto('about:blank') // closes the app, which would ask again
    await page.request.post(`${url}controls/clear-faults`)
    await page.goto(url)

    await expect(inFront(page, result)).toBeVisible()
    expect(state.payments).toMatchObject([{ outcome: 'Paid' }])
    await page.goto(url)
    await expect(inFront(page, 'screenHome')).toBeVisible()
    await expect(inFront(page, result)).toHaveCount(0)
  })

test('a fee that was paid for a listing given up pays for the next one', async ({
  launch,
  marketplace,
  url,
}) => {
  const { state } = marketplace
  const setting = { name: 'apply_listing_fees', value: true }
  const page = await launch({ language: 'en', as: BUYER })
  await page.request.post(`${url}controls/setting`, { data: setting })
  await page.reload()
  const count = state.products.length

  await listDevice(page)
  await inFront(page, 'btnPayNow').click()
  await typeCard(page, '5888450000000002')
  const opening = page.waitForEvent('popup')
  await inFront(page, 'btnPayListingFee').click()
  const bank = await opening
  await page.goto(url) // closes the app
  await answerBank(bank, 'paid')
  await expect.poll(() => state.payments[0]!.word).toBe('Paid')

  await page.reload()
  await expect.poll(() => state.payments[0]!.outcome).toBe('Paid')
  await listDevice(page)
  await expect.poll(() => state.products.length).toBe(count + 1)
  expect(state.payments).toMatchObject([{ outcome: 'Paid', isUsed: true }])
})

test('a payment is told to who made it, once they have signed in again, and to nobody else', async ({
  launch,
  marketplace,
  url,
}) => {
  const { id } = marketplace.state.products.find(({ number }) => number === '410617')!
  const page = await launch({ language: 'ar', as: BUYER, path: `spp/${id}` })
  const menu = page.getByRole('tab').last()
  async function signInAs(number: string) {
    await menu.click()
    await inFront(page, 'btnSignIn').click()
    await page.getByTestId('inputPhoneNumber').fill(number)
    await page.getByTestId('btnVerify').click()
    await page.getByTestId('inputOTP').fill('123456')
    await expect(inFront(page, 'btnLogout')).toBeVisible()
  }
  async function signOut() {
    await menu.click()
    await inFront(page, 'btnLogout').click()
    await inFront(page, 'btnConfirmLogout').click()
    await expect(inFront(page, 'btnLogout')).toHaveCount(0)
    await expect(menu).toBeVisible()
  }

  await page.getByTestId('buyNowBtn').click()
  await page.getByTestId('btnProceed').click()
  await page.request.post(`${url}controls/fault`, { data: { path: 'order/acknowledgement', status: 502 } })
  await payAtLender(page)
  await expect(page.getByText('نتحقق')).toBeVisible()
  await page.goto(url)
  await signOut()
  await page.request.post(`${url}controls/clear-faults`)

  await signInAs('0500000001')
  await page.goto(url)
  await signOut()
  expect(marketplace.state.payments).toMatchObject([{ word: 'Paid', outcome: null }])
  await signInAs(BUYER)
  await expect(page.getByText(/وصلت دفعتك السابقة/)).toBeVisible()
  expect(marketplace.state.payments).toMatchObject([{ outcome: 'Paid' }])
})
