/*
 * Shows that unfinished work outlasts a detour: a listing with its photos, and a card typed in for
 * payment. `follow` sends the running page to another place, and the tests then come back by a
 * button, the browser's history or another link. The listing is given up only when its seller says
 * so.
 */
import type { Page } from '@playwright/test'

import { expect, inFront, test } from './app'
import { payButton, typeCard } from './paySteps'
import { addPhotos, answerQuestions, chooseDevice, hasPhotos, startListing } from './sellSteps'

const USER = '0500000011'

/**
 * Hands the link to the page as a message to its own window, so the app moves on without being
 * loaded again.
 */
const follow = (page: Page, path: string) =>
  page.evaluate((address) => window.postMessage({ address }, '*'), `velmo://velmo.example/${path}`)

for (const language of ['ar', 'en'] as const) {
  test(`a listing waits while its seller buys something and reads a message (${language})`, async ({
    launch,
    marketplace,
  }) => {
    const { id } = marketplace.state.products.find(({ number }) => number === '410617')!
    const page = await launch({ language, as: USER })
    await startListing(page)
    await chooseDevice(page)
    await answerQuestions(page)
    await addPhotos(page)

    await follow(page, `spp/${id}`)
    await inFront(page, 'buyNowBtn').click()
    await inFront(page, 'btnProceed').click()
    await typeCard(page, '4400000000000001')
    await payButton(page).click()
    await inFront(page, 'btnDone').click()
    await expect(inFront(page, 'scrollMyPurchases')).toBeVisible()
    await inFront(page, 'iconMoreMenu').click()
    // Leads straight back to the photos, past the purchase made in between.
    await inFront(page, 'btnBackToWork').click()
    await hasPhotos(page)

    await follow(page, 'MyPurchases/bids')
    await expect(inFront(page, 'scrollMyBids')).toBeVisible()
    await startListing(page)
    await hasPhotos(page)

    // Who goes back from all its pages hasn't cancelled it.
    const sell = inFront(page, 'iconSellNow')
    // The number of pages to go back through isn't fixed. The pause lets each one settle before
    // the tab is looked for, so the loop doesn't go back too far.
    while (!(await sell.isVisible())) {
      await page.goBack()
      await page.waitForTimeout(500)
    }
    await startListing(page)
    await inFront(page, 'btnProceed').click()
    await inFront(page, /^condition/)
      .first()
      .click()
    await inFront(page, 'btnProceed').click()
    // Walks through without answering, which works only if the earlier answers were kept.
    await answerQuestions(page, { isAnswered: true })
    await hasPhotos(page)

    // Cancels the listing and confirms it. Only after this does the sell tab start with no
    // category chosen.
    await inFront(page, 'txtBtn').click()
    await inFront(page, 'btnYes').click()
    await startListing(page)
    await expect(inFront(page, 'categoryMobiles')).toHaveAttribute('aria-pressed', 'false')
  })
}

test('a typed card waits while links are followed', async ({ launch, marketplace }) => {
  const [phone, other] = ['410617', '410222'].map(
    (number) => marketplace.state.products.find((product) => product.number === number)!.id,
  )
  const page = await launch({ language: 'en', as: USER, path: `spp/${phone}` })
  await inFront(page, 'buyNowBtn').click()
  await inFront(page, 'btnProceed').click()
  await typeCard(page, '4400000000000001')
  const isKept = () => expect(inFront(page, 'inputHolderName')).toHaveValue('Noura Alharbi')
  for (const path of [`spp/${other}`, 'MyOrdersScreen/1', 'MyPurchases/bids', 'favorites']) {
    await follow(page, path)
    // Makes sure that the link really led away, as otherwise the kept name would prove nothing.
    await expect(inFront(page, 'screenPayment')).toHaveCount(0)
    await page.goBack()
    await isKept()
  }

  await follow(page, 'favorites')
  await expect(inFront(page, 'screenMyWishlist')).toBeVisible()
  // A link to the payment itself must also show the card as typed, not an empty form.
  await follow(page, 'Payment')
  await isKept()
})
