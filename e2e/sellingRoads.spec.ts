/*
 * Follows the less direct ways through selling, each in both languages: bids, a property with its
 * own price, a refused device, a trade-in, and steps taken back and forth. The tests share no
 * state with one another through this code, but within a test a second listing often follows the
 * first, to show that the draft was emptied. Screens are driven through the shared steps, and the
 * outcome is read from the marketplace's state, where a new listing is expected at the front of
 * `products`.
 */
import type { Page } from '@playwright/test'

import { expect, inFront, test } from './app'
import {
  addPhotos,
  answerQuestions,
  back,
  chooseDevice,
  chooseMethod,
  choosePhotos,
  chooseVariant,
  confirmListing,
  hasPhotos,
  heldOf,
  next,
  startListing,
} from './sellSteps'

const SELLER = '0500000011'
const REASON = 'هدية A present'

/** Lists a device right after another one, which has left nothing to it, at the proposed price. */
async function listNext(page: Page, category?: string) {
  await startListing(page)
  await chooseDevice(page, category)
  await expect(inFront(page, 'inputReasonOfSelling')).toHaveValue('')
  await answerQuestions(page)
  // Checked before the new photos are added, since afterwards a leftover would only show as a
  // wrong total.
  await hasPhotos(page, 0)
  await addPhotos(page)
  await chooseMethod(page)
  // Read before Next leaves the screen; the callers compare it with the stored price.
  const price = Number(await inFront(page, 'SellPriceValue').textContent())
  await inFront(page, 'btnNext').click()
  return { price, shown: await confirmListing(page) }
}

for (const language of ['ar', 'en'] as const) {
  test.describe(language, () => {
    test('a laptop goes to the highest bidder, and a watch right after it at a fixed price', async ({
      launch,
      marketplace,
    }) => {
      const { state } = marketplace
      const seller = state.users.find(({ mobileNumber }) => mobileNumber === SELLER)!
      const page = await launch({ language, as: SELLER })
      const before = state.products.length

      await startListing(page)
      await chooseDevice(page, 'Laptops')
      // This text mixes both scripts and must come back unchanged as `descriptionEn`.
      await inFront(page, 'inputReasonOfSelling').fill(REASON)
      await answerQuestions(page)
      await addPhotos(page)
      await chooseMethod(page, 'bidBtn')
      // Typed in Arabic digits and expected in the state as the number 2100.
      await inFront(page, 'priceInput').fill('٢١٠٠')
      await inFront(page, 'btnNext').click()
      const laptop = await confirmListing(page)

      // Taken right after posting, while the laptop is still in front; the watch will take index 0
      // later.
      const [first] = state.products
      expect(first).toMatchObject({ sellerId: seller.id, saleMethod: 'bidding', price: 2100 })
      expect(first).toMatchObject({ descriptionEn: REASON, reviewStatus: 'Pending' })
      await expect.poll(() => heldOf(state, first!, language)).toEqual(laptop)

      // Leads home from the page shown after posting, where `listNext` finds the sell tab.
      await page.goBack()
      const { price, shown: watch } = await listNext(page, 'Smartwatches')

      const [second] = state.products
      // The laptop had a reason and was open to bids. An empty description and a direct sale show
      // that the watch took over neither.
      expect(second).toMatchObject({ sellerId: seller.id, saleMethod: 'direct', price, descriptionEn: '' })
      expect(state.categories.find(({ id }) => id === second!.categoryId)!.nameEn).toBe('Smartwatches')
      await expect.poll(() => heldOf(state, second!, language)).toEqual(watch)
      expect(state.products).toHaveLength(before + 2)
    })

    test('a home keeps its own price on the way back to the photos, and leaves nothing to a phone', async ({
      launch,
      marketplace,
    }) => {
      const { state } = marketplace
      const page = await launch({ language, as: SELLER })
      await startListing(page)
      await chooseDevice(page, 'Real Estate')
      await inFront(page, 'inputReasonOfSelling').fill(REASON)
      await answerQuestions(page)
      await addPhotos(page)
      // Plain `next` instead of `chooseMethod`: a home goes straight to its price, without the
      // sheet that asks how to sell.
      await next(page)
      await inFront(page, 'priceInput').click() // waits until the loader is gone
      await inFront(page, 'priceInput').fill('654321')
      await inFront(page, 'btnCollapsibleHeader').click()
      await inFront(page, 'inputCoupon').fill('SELL30')
      await inFront(page, 'btnApply').click()
      // The code has to be accepted before the page is left, because the listing is later checked
      // for it.
      await inFront(page, 'txtValidPromoCode').waitFor()
      await back(page)
      await hasPhotos(page)
      await next(page)
      // The price must survive the trip to the photos. It is compared as the text in the field, so
      // added separators would fail here.
      await expect(inFront(page, 'priceInput')).toHaveValue('654321')
      await next(page)
      await confirmListing(page)
      const [home] = state.products
      expect(home).toMatchObject({ price: 654_321, saleMethod: 'direct', descriptionEn: REASON })
      // The listing refers to the promo code by its id, not by the text that was typed.
      expect(home!.sellerPromoCodeId).toBe(state.promoCodes.find(({ code }) => code === 'SELL30')!.id)

      await page.goBack()
      const { price, shown } = await listNext(page)
      const [phone] = state.products
      // The home before it had a reason, a coupon and a typed price; the phone must show the
      // proposed price and none of the rest.
      expect(phone).toMatchObject({ price, descriptionEn: '', sellerPromoCodeId: null })
      expect(state.categories.find(({ id }) => id === phone!.categoryId)!.nameEn).toBe('Mobiles')
      await expect.poll(() => heldOf(state, phone!, language)).toEqual(shown)
    })

    test('a worn device is refused', async ({ launch, marketplace }) => {
      const before = marketplace.state.products.length
      const page = await launch({ language, as: SELLER })
      await startListing(page)
      await chooseDevice(page)
      // Marks every defect on each page, after which the road ends at a status screen instead of
      // the photos.
      await answerQuestions(page, { isWorn: true })
      await expect(inFront(page, 'screenDeviceListingStatus')).toBeVisible()
      await inFront(page, 'btnDone').click()
      await expect(page.getByTestId('iconSellNow')).toBeVisible()
      expect(marketplace.state.products).toHaveLength(before)

      await startListing(page)
      await chooseDevice(page)
      // Only opens the first page of questions. Had the refused device left its answers behind,
      // Next would be enabled there.
      await next(page)
      await expect(inFront(page, 'btnNext disabled')).toBeVisible()
    })

    test('a seller near an office hands the phone in', async ({ launch, marketplace, context }) => {
      const { state } = marketplace
      // Permission and position are set before the launch, so the app finds both from its first
      // request on.
      await context.grantPermissions(['geolocation'])
      await context.setGeolocation({ latitude: 24.7, longitude: 46.7 })
      // The lengths are kept as numbers, because the arrays themselves may change while the test
      // runs.
      const [products, tradeIns] = [state.products.length, state.tradeIns.length]

      const page = await launch({ language, as: SELLER })
      await startListing(page)
      await chooseDevice(page)
      await answerQuestions(page)
      await addPhotos(page)
      await chooseMethod(page)
      await inFront(page, 'btnTradeIn').click()
      await inFront(page, 'btnFollowTradeIn').click()
      await expect(inFront(page, 'iconSellNow')).toBeVisible()

      const seller = state.users.find(({ mobileNumber }) => mobileNumber === SELLER)!
      expect(state.tradeIns).toHaveLength(tradeIns + 1)
      expect(state.tradeIns[0]).toMatchObject({ userId: seller.id })
      // The phone goes to the office only; it must not be listed for sale as well.
      expect(state.products).toHaveLength(products)

      // The next listing would replace the trade-in if it went on with its draft.
      await startListing(page)
      await expect(inFront(page, 'categoryMobiles')).toHaveAttribute('aria-pressed', 'false')
    })

    test('going back from every step and on again loses and doubles nothing', async ({
      launch,
      marketplace,
    }) => {
      const { state } = marketplace
      const before = state.products.length
      const page = await launch({ language, as: SELLER })
      await startListing(page)

      await inFront(page, 'categoryMobiles').click()
      // The pattern skips cards whose id starts with `brandempty`, so the click can't land on one
      // of those.
      await inFront(page, /^brand(?!empty)/)
        .first()
        .click()
      // The models have to be there before the way back begins, or the steps below would start
      // from the brands.
      await inFront(page, /^model(?!empty)/)
        .first()
        .waitFor()
      // One step back by the app's own button and one by the browser's; both must lead through the
      // same pages, ending at the categories where `chooseDevice` starts.
      await back(page)
      await page.goBack()
      await chooseDevice(page)
      await back(page)
      await back(page)
      // Two steps back from the reason reach the summary. Waiting for it keeps the third press
      // from hitting a page that is still on its way out.
      await inFront(page, 'screenSellNowFirstConfirmation').waitFor()
      await back(page)
      // After the third step back the variants are open again, and the choice is made anew up to
      // the summary.
      await chooseVariant(page)
      await inFront(page, 'btnProceed').click()
      await inFront(page, /^condition/)
        .first()
        .click()
      await inFront(page, 'btnProceed').click()

      await inFront(page, 'inputReasonOfSelling').fill(REASON)
      await answerQuestions(page)
      // `addPhotos` would wait for all nine. Here the page is left while the work is still going
      // on.
      await choosePhotos(page)
      await inFront(page, 'btnDeletePhoto').first().waitFor() // the others are still being shrunk
      // Two steps back reach the page whose Proceed button opens the reason again.
      await back(page)
      await back(page)
      await inFront(page, 'btnProceed').click()
      await expect(inFront(page, 'inputReasonOfSelling')).toHaveValue(REASON)
      // Nothing is answered a second time. A lost answer would keep Next disabled, and the step
      // would time out.
      await answerQuestions(page, { isAnswered: true })
      // Exactly nine: the photos unfinished at the time of leaving have arrived, and none came
      // twice.
      await hasPhotos(page)

      await chooseMethod(page)
      await inFront(page, 'quickSaleBtn').click()
      await expect(inFront(page, 'quickSaleSelected')).toBeVisible()
      // Read after the quick sale is chosen, so this is the price that must still stand after the
      // way back.
      const price = Number(await inFront(page, 'SellPriceValue').textContent())
      await inFront(page, 'btnNext').click()
      await inFront(page, 'txtSellingPrice').waitFor()
      await page.goBack()
      await back(page)
      await hasPhotos(page)
      await chooseMethod(page)
      await expect(inFront(page, 'SellPriceValue')).toHaveText(String(price))
      await inFront(page, 'btnNext').click()

      const shown = await confirmListing(page)
      // For all the going back and forth, only one listing may have been added.
      expect(state.products).toHaveLength(before + 1)
      const [listing] = state.products
      expect(listing).toMatchObject({ price, saleMethod: 'direct', descriptionEn: REASON })
      expect(listing!.photos).toHaveLength(9)
      await expect.poll(() => heldOf(state, listing!, language)).toEqual(shown)
    })
  })
}
