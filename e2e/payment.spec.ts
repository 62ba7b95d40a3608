import type { Page } from '@playwright/test'

import { amountIn, expect, inFront, type Language, test } from './app'
import { answerBank, payButton, typeCard } from './paySteps'
import type { Marketplace } from '../sandbox/app'

const BUYER = '0500000011'

const DECLINED: Record<Language, string> = {
  ar: 'بيانات البطاقة غير صحيحة',
  en: 'The card data is incorrect',
}

const RESERVE: Record<Language, RegExp> = { ar: /احجز/, en: /^Reserve/ }

const productOf = ({ state }: Marketplace, number: string) =>
  state.products.find((product) => product.number === number)!

/** What the marketplace holds of a product: the payments that have arrived, and the orders that they paid. */
function booksOf({ state }: Marketplace, number: string) {
  const { id } = productOf({ state } as Marketplace, number)
  const orders = state.orders.filter(({ productId }) => productId === id)
  return {
    paid: state.payments
      .filter(({ orderId, outcome }) => outcome === 'Paid' && orders.some((order) => order.id === orderId))
      .map(({ paymentType, amount }) => ({ paymentType, amount })),
    orders: orders.filter(({ paymentStatus }) => paymentStatus !== 'Unpaid'),
  }
}

/** What the buyer reads beside the pay button, once it can be pressed. */
async function readTotal(page: Page) {
  await expect(payButton(page)).toBeEnabled()
  const total = amountIn(await inFront(page, 'txtTotalAmount').textContent())
  expect(amountIn(await inFront(page, 'txtTotalPriceValue').textContent())).toBe(total)
  return total
}

/** Presses the pay button and answers on the bank's page, which opens beside the app. */
async function payAtBank(page: Page, decision: 'paid' | 'closed') {
  const opening = page.waitForEvent('popup')
  await payButton(page).click()
  await answerBank(await opening, decision)
}

const payAtProvider = async (page: Page) => {
  await payButton(page).click()
  await page.frameLocator('iframe').locator('#paid').click()
}

for (const language of ['ar', 'en'] as const) {
  test.describe(language, () => {
    test('sells nothing before a card has paid, and then once', async ({ launch, marketplace }) => {
      const number = '414567'
      const page = await launch({ language, as: BUYER, path: `spp/${productOf(marketplace, number).id}` })
      await page.getByTestId('buyNowBtn').click()
      await page.getByTestId('btnProceed').click()

      await typeCard(page, '5888450000000003')
      const total = await readTotal(page)
      await payButton(page).click()
      await expect(page.getByText(DECLINED[language])).toBeVisible()

      await page.getByTestId('inputCardNumber').fill('5888450000000002')
      await payAtBank(page, 'closed')
      await inFront(page, 'btnTryAnotherPaymentMethod').click()
      expect(booksOf(marketplace, number)).toEqual({ paid: [], orders: [] })
      expect(productOf(marketplace, number).saleStatus).toBe('Available')

      expect(await readTotal(page)).toBe(total)
      await payAtBank(page, 'paid')
      await expect(inFront(page, 'btnDone')).toBeVisible()
      expect(booksOf(marketplace, number)).toMatchObject({
        paid: [{ paymentType: 'MADA', amount: total }],
        orders: [{ paymentStatus: 'Completed', buyerAmounts: { total } }],
      })
      expect(productOf(marketplace, number).saleStatus).toBe('Sold')
    })

    test('takes a promo code and a guarantee to Tabby', async ({ launch, marketplace }) => {
      const number = '410222'
      const page = await launch({ language, as: BUYER, path: `spp/${productOf(marketplace, number).id}` })
      await page.getByTestId('buyNowBtn').click()
      await inFront(page, 'btnGuaranteeOption').nth(1).click()
      await inFront(page, 'iconDelete').click()
      await inFront(page, 'inputCoupon').fill('SAVE10')
      await inFront(page, 'btnApply').click()
      await expect(inFront(page, 'txtCouponName')).toHaveText('SAVE10')
      await page.getByTestId('btnProceed').click()

      await page.getByTestId('row_tabby').click()
      const total = await readTotal(page)
      await payAtProvider(page)
      await expect(inFront(page, 'btnDone')).toBeVisible()
      expect(booksOf(marketplace, number)).toMatchObject({
        paid: [{ paymentType: 'TABBY', amount: total }],
        orders: [{ guaranteeDays: 7, buyerAmounts: { total, discount: 150 } }],
      })
    })

    test('keeps what was chosen for one product while another is looked at, and charges no unseen price', async ({
      launch,
      marketplace,
    }) => {
      const number = '410222'
      const phone = productOf(marketplace, number)
      const car = productOf(marketplace, '412911')
      const page = await launch({ language, as: BUYER, path: `spp/${phone.id}/shared` })
      await inFront(page, 'buyNowBtn').click()
      await inFront(page, 'btnGuaranteeOption').nth(1).click()
      await expect(inFront(page, 'txtTotalPriceValue')).toContainText('4,108.88')

      const link = `velmo://velmo.example/spp/${car.id}`
      await page.evaluate((address) => window.postMessage({ address }, '*'), link)
      await page.getByRole('button', { name: RESERVE[language] }).click()
      await expect(inFront(page, 'btnProceed')).toContainText('500')
      await expect(
        inFront(page, /containerCoupon|sectionAddCoupon|sectionGuarantee|sectionAddOns/),
      ).toHaveCount(0)
      await inFront(page, 'iconBackButton').click()
      await expect(page.getByRole('button', { name: RESERVE[language] })).toBeVisible()
      await page.goBack()

      await expect(inFront(page, 'txtTotalPriceValue')).toContainText('4,108.88')
      await inFront(page, 'btnProceed').click()
      await expect(inFront(page, 'screenPayment')).toBeVisible() // The summary has the same icon.
      await inFront(page, 'iconDelete').click()
      await inFront(page, 'inputCoupon').fill('SAVE10')
      await inFront(page, 'btnApply').click()
      await expect(inFront(page, 'txtTotalAmount')).toContainText('3,998.88')
      await inFront(page, 'iconBackButton').click()
      await expect(inFront(page, 'txtCouponName')).toHaveText('SAVE10')
      await expect(inFront(page, 'txtTotalPriceValue')).toContainText('3,998.88')

      await inFront(page, 'btnProceed').click()
      await typeCard(page, '5888450000000001')
      const seen = await readTotal(page)
      phone.price += 100
      await payButton(page).click()
      await page.getByRole('alertdialog').getByRole('button').click()
      const total = await readTotal(page)
      expect(total).toBeGreaterThan(seen)
      expect(marketplace.state.payments.filter(({ word }) => word)).toEqual([])
      await payButton(page).click()
      await expect(inFront(page, 'btnDone')).toBeVisible()
      expect(booksOf(marketplace, number)).toMatchObject({
        paid: [{ amount: total }],
        orders: [{ guaranteeDays: 7, buyerAmounts: { total, discount: 150 } }],
      })
    })

    test('pays a bid', async ({ launch, marketplace }) => {
      const product = productOf(marketplace, '411072')
      const page = await launch({ language, as: BUYER, path: `spp/${product.id}` })
      await page.getByTestId('txtbtnBidNow').click()
      await page.getByTestId('btnIncreaseBid').click()
      await page.getByTestId('btnProceed').click()

      await expect(page.getByTestId('row_tabby')).toBeChecked()
      const total = await readTotal(page)
      const amount = amountIn(await inFront(page, 'txtDevicePriceValue').textContent())
      await payAtProvider(page)
      await expect(page.getByTestId('screenBidStatus')).toBeVisible()
      const [bid] = product.bids
      expect(bid).toMatchObject({ amount, isPaid: true })
      expect(marketplace.state.payments.filter(({ bidId }) => bidId === bid!.id)).toMatchObject([
        { amount: total, outcome: 'Paid' },
      ])
    })

    test('pays a bid that the seller has accepted', async ({ launch, marketplace }) => {
      const number = '410912'
      const product = productOf(marketplace, number)
      // One language pays for a listing that takes bids, the other for one that doesn't.
      if (language === 'en') product.saleMethod = 'bidding'
      const { id: bidId, amount: price } = product.oldBids[0]!
      const page = await launch({ language, as: BUYER, path: `spp/${product.id}` })
      await expect(page.getByTestId('btnBuyNow')).toContainText(price.toLocaleString('en-US'))
      await page.getByTestId('buyNowBtn').click()
      await page.getByTestId('btnProceed').click()

      await typeCard(page, '5888450000000001')
      const total = await readTotal(page)
      await payButton(page).click()
      await expect(inFront(page, 'btnDone')).toBeVisible()
      expect(booksOf(marketplace, number)).toMatchObject({
        paid: [{ amount: total }],
        orders: [{ bidId, price, buyerAmounts: { total } }],
      })
    })

    test('reserves a car for its deposit', async ({ launch, marketplace }) => {
      const number = '412911'
      const page = await launch({ language, as: BUYER, path: `spp/${productOf(marketplace, number).id}` })
      await page.getByRole('button', { name: RESERVE[language] }).click()
      await page.getByTestId('btnProceed').click()

      await typeCard(page, '5888450000000001')
      await expect(payButton(page)).toBeEnabled()
      const deposit = amountIn(await payButton(page).textContent())
      const total = amountIn(await inFront(page, 'txtTotalPriceValue').textContent())
      await payButton(page).click()
      await expect(inFront(page, 'btnDone')).toBeVisible()
      expect(booksOf(marketplace, number)).toMatchObject({
        paid: [{ amount: deposit }],
        orders: [{ isReservation: true, depositPaid: deposit, buyerAmounts: { total } }],
      })
    })

    test('takes a double tap and a save that fails for one payment', async ({ launch, marketplace, url }) => {
      const number = '414567'
      const page = await launch({ language, as: BUYER, path: `spp/${productOf(marketplace, number).id}` })
      await page.getByTestId('buyNowBtn').click()
      await page.getByTestId('btnProceed').click()
      await typeCard(page, '5888450000000001')
      const total = await readTotal(page)

      const fault = { path: 'transaction/save', status: 502, times: 1 }
      await page.request.post(`${url}controls/fault`, { data: fault })
      await payButton(page).dblclick()
      await expect(inFront(page, 'btnDone')).toBeVisible()
      expect(booksOf(marketplace, number)).toMatchObject({
        paid: [{ amount: total }],
        orders: [{ buyerAmounts: { total } }],
      })
      expect(
        marketplace.state.orders.filter(({ productId }) => productId === productOf(marketplace, number).id),
      ).toHaveLength(1)
    })
  })
}

test("a purchase and its bank's page leave the next purchase alone", async ({ launch, marketplace }) => {
  const [first, second, third] = ['410617', '414567', '410222'].map(
    (number) => productOf(marketplace, number).id,
  )
  const page = await launch({ language: 'en', as: BUYER, path: `spp/${first}` })
  async function payFor(id: string | undefined, card: string) {
    if (id) {
      const address = `velmo://velmo.example/spp/${id}/shared`
      await page.evaluate((link) => window.postMessage({ address: link }, '*'), address)
      await expect(inFront(page, 'screenPayment')).toHaveCount(0)
    }
    await inFront(page, 'buyNowBtn').click()
    await inFront(page, 'btnProceed').click()
    await typeCard(page, card)
    const total = await readTotal(page)
    await payButton(page).click()
    return total
  }

  const opening = page.waitForEvent('popup')
  await payFor(undefined, '5888450000000002')
  const bank = await opening
  await payFor(second, '5888450000000001')
  await expect(inFront(page, 'btnDone')).toBeVisible()
  const answer = page.waitForResponse(/transaction\/save/)
  await answerBank(bank, 'closed')
  await answer
  await expect(inFront(page, 'btnDone')).toBeVisible()

  const reopening = page.waitForEvent('popup')
  const total = await payFor(third, '5888450000000002')
  await answerBank(await reopening, 'closed')
  await inFront(page, 'btnTryAnotherPaymentMethod').click()
  expect(await readTotal(page)).toBe(total)
  expect(booksOf(marketplace, '414567').orders).toHaveLength(1)
})
