import type { Page } from '@playwright/test'
import { readdirSync } from 'node:fs'

import { expect, type Language, test } from './app'

const NEW_USER = '0500000017'
const BUYER = '0500000011'
const LISTINGS = 'sandbox/demo/photos/listings'
const PHOTOS = readdirSync(LISTINGS)
  .slice(0, 9)
  .map((file) => `${LISTINGS}/${file}`)
const IBAN = '0380000000608010167519'

const TEXTS: Record<Language, { reason: string; holder: string }> = {
  ar: { reason: 'هدية لم أفتحها', holder: 'سارة عمر' },
  en: { reason: 'A present that I never opened', holder: 'Sara Omar' },
}

/** Screens below the current one stay in the document, but aren't visible. */
const inFront = (page: Page, id: string | RegExp) => page.getByTestId(id).filter({ visible: true })
const next = (page: Page) => inFront(page, 'btnNext enabled').click()

/** From the sell tab, which explains itself to a new seller, to the first question. */
async function chooseDevice(page: Page) {
  await page.getByTestId('iconSellNow').click()
  await inFront(page, 'btnNext').click()
  await page.getByTestId('btnFinish').click()
  for (const card of ['categoryMobiles', 'brandOrvella', 'modelO7']) await inFront(page, card).click()
  const summary = inFront(page, 'screenSellNowFirstConfirmation')
  for (let level = 0; !(await summary.isVisible()); level++) {
    const done = inFront(page, 'btnNext enabled')
    await inFront(page, 'txtSelection').nth(level).or(done).first().waitFor()
    if (await done.isVisible()) {
      await done.click()
      await summary.waitFor()
    } else
      await inFront(page, /^variant/)
        .last()
        .click()
  }
  await inFront(page, 'btnProceed').click()
  await inFront(page, /^condition/)
    .first()
    .click()
  await inFront(page, 'btnProceed').click()
}

/** Says the best of the device, a page at a time. */
async function answerQuestions(page: Page, reason: string) {
  await inFront(page, 'inputReasonOfSelling').fill(reason)
  await next(page)
  const step = inFront(page, 'screenDeviceStatus').getByTestId('txtStep')
  const total = Number((await step.textContent())!.split(' ').at(-1))
  for (let number = 1; number <= total; number++) {
    await expect(step).toHaveText(new RegExp(`^${number} `))
    const [yes, choice, text] = ['btnYes', 'btnChoiceQuestion', 'inputTextQuestion'].map((id) =>
      inFront(page, id),
    )
    if (await yes!.count()) await yes!.click()
    if (await text!.count()) await text!.fill('-')
    if (await choice!.count()) {
      await choice!.click()
      await inFront(page, 'txtModalOption').first().click()
    }
    await next(page)
  }
}

async function addPhotos(page: Page) {
  await inFront(page, 'btnPhoto0').click()
  const choosing = page.waitForEvent('filechooser')
  await page.getByTestId('txtChooseFromLibrary').click()
  await (await choosing).setFiles(PHOTOS)
  await expect(inFront(page, 'btnDeletePhoto').and(page.getByRole('button'))).toHaveCount(PHOTOS.length)
  await next(page)
  await page.getByTestId('nextBtn').click()
}

/** A new seller has to say where to collect the device, and where to pay. */
async function addDetails(page: Page, holder: string) {
  await next(page)
  await expect(inFront(page, 'txtError')).toHaveCount(2)
  await inFront(page, 'btnVelmoDetailsCard').first().click()
  await inFront(page, 'inputStreet').fill('12 King Fahd Road')
  await inFront(page, 'inputDistrict').fill('Olaya')
  await inFront(page, 'inputPostal').fill('١٢٢١١')
  await inFront(page, 'btnCity').click()
  await inFront(page, 'txtCityName').first().click()
  await inFront(page, 'btnAddUpdateAddress').click()

  await inFront(page, 'btnVelmoDetailsCard').last().click()
  await inFront(page, 'inputAccountHolder').fill(holder)
  await inFront(page, 'inputIBAN').fill(IBAN)
  await inFront(page, 'btnSelectBank').click()
  await page.getByTestId('modalSelectBank').getByRole('button').first().click()
  await inFront(page, 'btnAddUpdateBankDetails').click()
  await expect(page.getByText(`SA${IBAN}`)).toBeVisible()
  await next(page)
}

for (const language of ['ar', 'en'] as const) {
  test(`a new seller lists a phone, and a buyer finds it once it is approved (${language})`, async ({
    launch,
    browser,
    marketplace,
    url,
  }) => {
    test.slow()
    const control = (name: string, data: object) =>
      marketplace.fetch(new Request(`${url}controls/${name}`, { method: 'POST', body: JSON.stringify(data) }))
    const { state } = marketplace
    const { reason, holder } = TEXTS[language]
    const seller = state.users.find(({ mobileNumber }) => mobileNumber === NEW_USER)!
    await control('setting', { name: 'Bank_Details_in_Listing', value: true })

    const page = await launch({ language, as: NEW_USER })
    await chooseDevice(page)
    await answerQuestions(page, reason)
    await addPhotos(page)
    const price = Number(await inFront(page, 'SellPriceValue').textContent())
    await inFront(page, 'btnNext').click()
    await addDetails(page, holder)

    const payout = Number(await inFront(page, 'txtSellingPrice').textContent())
    const answers = await inFront(page, 'txtAnswer').count()
    for (const consent of await inFront(page, 'chkboxPrivacyPolicy').all()) await consent.click()
    await expect(inFront(page, 'txtPrivacyPolicy').nth(2)).toContainText(String(payout))
    await next(page)
    await page.getByTestId('btnOk').click()
    await expect(page.getByTestId('screenPostListingWalkThrough').first()).toBeVisible()

    const listings = state.products.filter(({ sellerId }) => sellerId === seller.id)
    expect(listings).toEqual([
      expect.objectContaining({
        price,
        saleMethod: 'direct',
        descriptionEn: reason,
        reviewStatus: 'Pending',
      }),
    ])
    const [listing] = listings
    expect(listing!.photos).toHaveLength(PHOTOS.length)
    await expect.poll(() => listing!.responses.length).toBe(answers)
    expect(seller.bankAccount).toMatchObject({ holder, iban: `SA${IBAN}` })
    expect(seller.addresses).toEqual([expect.objectContaining({ postalCode: '12211' })])

    // Back leads home, not to a button that would post the phone again.
    await page.goBack()
    await expect(page.getByTestId('iconSellNow')).toBeVisible()

    await control('listing', { productId: listing!.id })
    const device = await browser.newPage()
    const shop = await launch({ language, as: BUYER, path: `mpp/${listing!.modelId}`, device })
    const { nameEn, nameAr } = state.conditions.find(({ id }) => id === listing!.conditionId)!
    const card = shop.getByTestId('mppScrollView').getByTestId('cardVelmoProduct')
    await card.filter({ hasText: language === 'ar' ? nameAr : nameEn }).click()
    await expect(inFront(shop, 'txtProductPriceSelling')).toHaveText(price.toLocaleString('en-US'))
    await expect(shop.getByText(reason)).toBeVisible()
    await device.close()
  })
}
