/*
 * Takes one phone from the sell tab to a buyer's product page, once in each language. The seller's
 * page goes through the shared steps; after `control` has acted on the listing, a second page
 * plays the buyer. The test also reads the marketplace's state directly, so what the screens
 * showed and what was stored must agree.
 */
import { expect, inFront, type Language, test } from './app'
import {
  addDetails,
  addPhotos,
  answerQuestions,
  chooseDevice,
  chooseMethod,
  confirmListing,
  heldOf,
  IBAN,
} from './sellSteps'
import { control } from '../test/marketplace'

const NEW_USER = '0500000017'
const BUYER = '0500000011'

const TEXTS: Record<Language, { reason: string; holder: string }> = {
  ar: { reason: 'هدية لم أفتحها', holder: 'سارة عمر' },
  en: { reason: 'A present that I never opened', holder: 'Sara Omar' },
}

for (const language of ['ar', 'en'] as const) {
  test(`a new seller lists a phone, and a buyer finds it once it is approved (${language})`, async ({
    launch,
    browser,
    marketplace,
  }) => {
    const { state } = marketplace
    const { reason, holder } = TEXTS[language]
    const seller = state.users.find(({ mobileNumber }) => mobileNumber === NEW_USER)!
    // Switched on before the launch, because `addDetails` counts on exactly two errors and then
    // fills in one address and one account.
    await control(marketplace, 'setting', { name: 'Bank_Details_in_Listing', value: true })

    const page = await launch({ language, as: NEW_USER })
    // The sell tab explains itself to a new seller.
    await page.getByTestId('iconSellNow').click()
    await inFront(page, 'btnNext').click()
    await page.getByTestId('btnFinish').click()
    await chooseDevice(page, 'Mobiles', 'modelO7')
    // Has to come before `answerQuestions`, whose first act is to press Next and leave this page.
    await inFront(page, 'inputReasonOfSelling').fill(reason)
    await answerQuestions(page)
    await addPhotos(page)
    await chooseMethod(page)
    const price = Number(await inFront(page, 'SellPriceValue').textContent())
    await inFront(page, 'btnNext').click()
    await addDetails(page, holder)

    const shown = await confirmListing(page)
    const listings = state.products.filter(({ sellerId }) => sellerId === seller.id)
    // `toEqual` on the whole array also proves that this seller holds exactly one listing, so
    // nothing was posted twice.
    expect(listings).toEqual([
      expect.objectContaining({
        price,
        saleMethod: 'direct',
        descriptionEn: reason,
        reviewStatus: 'Pending',
      }),
    ])
    const [listing] = listings
    expect(listing!.photos).toHaveLength(9)
    // `heldOf` is worked out anew on each poll. The order of the questions counts as well as their
    // answers.
    await expect.poll(() => heldOf(state, listing!, language)).toEqual(shown)
    expect(seller.bankAccount).toMatchObject({ holder, iban: `SA${IBAN}` })
    // `addDetails` types the postal code in Arabic digits; it has to be stored in Latin ones.
    expect(seller.addresses).toEqual([expect.objectContaining({ postalCode: '12211' })])

    // Back leads home, not to a button that would post the phone again.
    await page.goBack()
    await expect(page.getByTestId('iconSellNow')).toBeVisible()

    await control(marketplace, 'listing', { productId: listing!.id })
    // A page made by the browser itself gets its own context, so the buyer shares no storage with
    // the seller.
    const device = await browser.newPage()
    const shop = await launch({ language, as: BUYER, path: `mpp/${listing!.modelId}`, device })
    const { nameEn, nameAr } = state.conditions.find(({ id }) => id === listing!.conditionId)!
    const card = shop.getByTestId('mppScrollView').getByTestId('cardVelmoProduct')
    await card.filter({ hasText: language === 'ar' ? nameAr : nameEn }).click()
    // Both languages group the digits alike: a price of 1234 has to read 1,234.
    await expect(inFront(shop, 'txtProductPriceSelling')).toHaveText(price.toLocaleString('en-US'))
    await expect(shop.getByText(reason)).toBeVisible()
    await device.close()
  })
}
