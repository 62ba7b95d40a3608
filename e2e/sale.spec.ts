/*
 * Sells one device from payment to payout, or to a refund when the device is gone, with the buyer
 * and the seller in separate browser pages. The `sale` fixture launches both, pays through `buy`
 * and hands the test the new order with three helpers. The tests then alternate: `move` advances
 * the order in the marketplace, and `openSale` or `openPurchase` loads that side afresh and checks
 * what it shows. Order, wallet entries and product are read from the live state, and the expected
 * labels come from the app's own translations.
 */
import type { Locator, Page } from '@playwright/test'

import { amountIn, expect, inFront, test } from './app'
import { payButton } from './paySteps'
import type { Order } from '../sandbox/records'
import { ar } from '../src/i18n/ar'
import { en } from '../src/i18n/en'
import { control } from '../test/marketplace'

const BUYER = '0500000011'
const PRODUCT = '414567'

/**
 * The digit is awaited first, because `textContent` reads once and could catch the element before
 * its amount is filled in.
 */
async function readAmount(text: Locator) {
  await expect(text).toHaveText(/\d/)
  return amountIn(await text.textContent())
}

/** Buys by instalments, which needs no card, and returns the total that the buyer agreed to. */
async function buy(page: Page) {
  await page.getByTestId('buyNowBtn').click()
  await page.getByTestId('btnProceed').click()
  await page.getByTestId('row_tabby').click()
  await expect(payButton(page)).toBeEnabled()
  // Read before the click on pay, while the summary is still in front. The fixture compares it
  // with the total stored in the order.
  const total = await readAmount(inFront(page, 'txtTotalAmount'))
  await payButton(page).click()
  // The provider's form sits in an iframe, which the page's own locators do not reach into.
  await page.frameLocator('iframe').locator('#paid').click()
  await expect(inFront(page, 'btnDone')).toBeVisible()
  return total
}

for (const [language, texts] of Object.entries({ ar, en })) {
  test.describe(language, () => {
    /** A paid order, its buyer and its seller at their devices, and the way of each to the order's page. */
    const sold = test.extend<{
      sale: {
        order: Order
        buyer: Page
        seller: Page
        /** Open the order from its list, where it has this status. */
        openPurchase: (status: string) => Promise<void>
        openSale: (status: keyof typeof texts.orderStatuses) => Promise<void>
        /** What couriers and the back office do. */
        move: (...statuses: string[]) => Promise<void>
      }
    }>({
      // Everything before `ready` runs ahead of the test body, and `ready` returns once the body
      // is over. Only then is the seller's page closed, which the fixture had opened itself.
      sale: async ({ launch, browser, marketplace, url }, ready) => {
        const { state } = marketplace
        const product = state.products.find(({ number }) => number === PRODUCT)!
        const model = state.models.find(({ id }) => id === product.modelId)!
        const { mobileNumber } = state.users.find(({ id }) => id === product.sellerId)!

        // `Object.entries` types its keys as plain strings, so the cast restores the two literals,
        // which are the only keys of the object above.
        const side = { language: language as 'ar' | 'en' }
        const buyer = await launch({ ...side, as: BUYER, path: `spp/${product.id}` })
        const seller = await launch({ ...side, as: mobileNumber, device: await browser.newPage() })
        const total = await buy(buyer)
        const order = state.orders.find(({ productId }) => productId === product.id)!
        expect(order.buyerAmounts.total).toBe(total)

        await ready({
          order,
          buyer,
          seller,
          // Navigates by address on each call, so the status comes from a fresh load. The top card
          // is taken, and the order number on the opened page proves that it is the right one.
          async openPurchase(status) {
            await buyer.goto(`${url}MyBidsScreen/0`)
            await buyer.getByText(texts.myPurchases, { exact: true }).click()
            const card = buyer.getByTestId('containerPurchaseCard').first()
            await expect(card.getByTestId('txtOrderStatusDetails')).toHaveText(status)
            await card.getByTestId('txtProductName').click()
            await expect(buyer.getByTestId('txtOrderNumberValue')).toHaveText(order.number)
            expect(await readAmount(buyer.getByTestId('txtOrderTotalValue'))).toBe(order.buyerAmounts.total)
          },
          async openSale(status) {
            await seller.goto(`${url}seller/sales`)
            const name = language === 'ar' ? model.fullNameAr : model.fullNameEn
            // A device of the same model may have been handed in.
            const cards = seller.getByTestId('cardSoldOrder').filter({ hasText: name })
            // The name alone may match several cards, so the status narrows them down, and the
            // order number checked after opening settles it.
            const card = cards.filter({ hasText: texts.orderStatuses[status].trim() }).first()
            await card.getByTestId('iconArrow').click()
            await expect(seller.getByTestId('txtOrderNumber')).toContainText(order.number)
          },
          // Statuses are applied one by one in the order given: `move('picked-up', 'in-transit')`
          // makes two calls. Each reply must name the status asked for, so a step that does not
          // take effect fails right there.
          async move(...statuses) {
            for (const to of statuses) {
              expect(await control(marketplace, 'order', { orderId: order.id, to })).toEqual({ status: to })
            }
          },
        })
        await seller.close()
      },
    })

    sold('a device is sold, picked up, delivered and paid out', async ({ sale, marketplace, url }) => {
      const { order, buyer, seller, openPurchase, openSale, move } = sale
      // A function and not a value, so that each call looks the entry up anew and sees it go from
      // `Pending` to `Success`.
      const payout = () =>
        marketplace.state.walletEntries.find(
          ({ orderId, userId }) => orderId === order.id && userId === order.sellerId,
        )
      await openSale('to-confirm-availability')
      expect(await readAmount(seller.getByTestId('txtPayout'))).toBe(order.sellerAmounts.payout)
      expect(payout()).toMatchObject({ status: 'Pending', amount: order.sellerAmounts.payout })
      await seller.getByTestId('btnConfirmAvailability').click()
      await seller.getByTestId('btnPickup').click()
      await seller.getByTestId('btnConfirmShipping').click()
      await expect(
        inFront(seller, 'screenSoldOrder').getByText(texts.orderDetailsScreen.awaitingProductPickup),
      ).toBeVisible()
      // The seller's own clicks must bring the order this far; `move` takes over only for what the
      // courier does.
      expect(order).toMatchObject({ status: 'awaiting-courier-to-pickup', tracking: { method: 'Pickup' } })

      await move('picked-up', 'in-transit')
      await openSale('in-transit')
      // The waybill is read once the order is in transit, and the `!` relies on it being set by
      // then.
      await expect(seller.getByTestId('txtTrackingNumber')).toContainText(order.tracking.waybill!)
      await openPurchase(texts.progressOrderShipped)

      await move('item-delivered')
      await openPurchase(texts.progressDelivered)
      await expect(buyer.getByTestId('btnRaiseDispute')).toBeVisible()

      // The wallet entry was `Pending` when the sale began, and it is checked for `Success` only
      // after this last status, with the amount unchanged.
      await move('payout-to-seller', 'transferred')
      await openSale('transferred')
      await expect(seller.getByText(texts.orderDetailsScreen.creditInWallet)).toBeVisible()
      expect(payout()).toMatchObject({ status: 'Success', amount: order.sellerAmounts.payout })

      // The wait starts before the clicks, so that the download event cannot slip by, and is
      // awaited after them.
      const saving = seller.waitForEvent('download')
      await seller.getByTestId('btnPrintInvoice').click()
      await seller.getByTestId('btnInvoicezatca').click()
      const invoice = await saving
      expect(invoice.suggestedFilename()).toBe(`Velmo-Invoice-Sold-${order.id}.pdf`)
      // Holds for a plain address on the app's host and also for a `blob:` one, which carries the
      // origin of the page that made it.
      expect(invoice.url()).toContain(new URL(url).origin)
    })

    sold(
      'a device that is gone is not sold, and its buyer gets the money back',
      async ({ sale, marketplace }) => {
        const { order, seller, openPurchase, openSale, move } = sale
        const { state } = marketplace
        await openSale('to-confirm-availability')
        await seller.getByTestId('btnConfirmUnavailability').click()
        await seller.getByTestId('btnCancelSale').click()
        // The status text may occur more than once in the page. The filter has to leave a single
        // visible match, because `toBeVisible` rejects several.
        await expect(
          seller.getByText(texts.orderStatuses['confirmed-unavailability']).filter({ visible: true }),
        ).toBeVisible()
        await expect(seller.getByTestId('txtPayout')).toHaveCount(0)
        expect(order.status).toBe('confirmed-unavailability')
        const entriesOf = (userId: string) =>
          state.walletEntries.filter((entry) => entry.orderId === order.id && entry.userId === userId)
        // `toMatchObject` compares the length of arrays too, so a pending entry left beside the
        // canceled one would fail.
        expect(entriesOf(order.sellerId)).toMatchObject([{ status: 'Canceled' }])
        await openPurchase(texts.progressRefundToBuyer)

        await move('refund-to-buyer', 'refunded')
        await openPurchase(texts.progressRefunded)
        // The buyer gets the whole total back as one refund entry, not the seller's smaller or
        // different payout figure.
        expect(entriesOf(order.buyerId)).toMatchObject([
          { status: 'Success', creditType: 'Refund', amount: order.buyerAmounts.total },
        ])
        // The refund must also put the device back on sale, so the product does not stay marked as
        // sold.
        expect(state.products.find(({ id }) => id === order.productId)!.saleStatus).toBe('Available')
      },
    )
  })
}
