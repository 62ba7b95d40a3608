import { expect, inFront, signIn, test } from './app'
import { findPromo, quote } from '../sandbox/money'

const BUYER = '0500000011'
const NAMELESS = '0500000017'

for (const language of ['ar', 'en'] as const) {
  test(`a guest signs in at the checkout, and pays what the marketplace calculates (${language})`, async ({
    launch,
    marketplace,
    url,
  }) => {
    const { state } = marketplace
    const product = state.products.find(({ number }) => number === '410222')!
    const buyer = state.users.find(({ mobileNumber }) => mobileNumber === NAMELESS)!
    Object.assign(buyer, { isNew: false, email: 'buyer@example.com' })

    const page = await launch({ language, path: `spp/${product.id}` })
    await expect(inFront(page, 'buyNowBtn')).toBeVisible()
    // The session of another user ends on the way to the order summary.
    const session = JSON.stringify(await signIn(marketplace, url, BUYER))
    await page.evaluate((user) => localStorage.setItem('USER', user), session)
    await page.route('**/validate-sell-data/**', async (route) => {
      await page.evaluate(() => localStorage.removeItem('USER'))
      await route.continue()
    })
    await inFront(page, 'buyNowBtn').click()

    const proceed = inFront(page, 'btnProceed')
    await proceed.click()
    await page.getByTestId('inputPhoneNumber').fill(NAMELESS)
    await page.getByTestId('btnVerify').click()
    await expect(page.getByTestId('modalSignin')).toHaveCount(0)
    await proceed.click()
    await page.getByTestId('inputPhoneNumber').fill(NAMELESS)
    await page.getByTestId('inputOTP').fill('123456')
    // Until it has gone, the sheet keeps the focus, and with it what is typed.
    await expect(page.getByTestId('modalSignin')).toHaveCount(0)

    await page.getByTestId('inputName').fill('Sara Ali')
    await page.getByTestId('inputStreet').fill('Palm Street 4')
    await page.getByTestId('inputDistrict').fill('Al Nakheel')
    await page.getByTestId('inputPostal').fill('٢٣٤٥٦')
    await page.getByTestId('btnCity').click()
    await page.getByTestId('inputSearchCity').fill('jed')
    await page.getByTestId('txtCityName').click()

    await page.getByTestId('btnGuaranteeOption').nth(1).click()
    await inFront(page, 'iconDelete').click()
    await page.getByTestId('inputCoupon').fill('SAVE10')
    await page.getByTestId('btnApply').click()
    await expect(page.getByTestId('txtCouponName')).toHaveText('SAVE10')

    const promo = findPromo(state, 'Buyer', 'SAVE10')
    const price = quote(state, product, product.price, { guaranteeDays: 7, promo })
    const total = price.productPriceDiscountSummary!.grandTotal.toLocaleString('en-US')
    await expect(inFront(page, 'txtTotalPriceValue')).toContainText(total)

    await proceed.click()
    await expect(inFront(page, 'txtTotalAmount')).toContainText(total)
    await expect
      .poll(() => buyer.addresses.at(-1))
      .toMatchObject({ streetEn: 'Palm Street 4', postalCode: '23456' })
    expect(buyer.nameEn).toBe('Sara Ali')
  })
}
