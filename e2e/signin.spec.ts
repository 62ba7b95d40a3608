import { expect, inFront, type Language, test } from './app'
import { payButton, typeCard } from './paySteps'
import { control } from '../test/marketplace'

const CODE = '123456'

test('a first run leads to a registered user at home', async ({ launch }) => {
  const page = await launch()
  await page.getByTestId('btnNext').click()
  await page.getByTestId('btnDone').click()
  await page.getByTestId('registerLoginBtn').click()
  await page.getByTestId('inputPhoneNumber').fill('0599999123')
  await page.getByTestId('btnVerify').click()
  await page.getByTestId('inputOTP').fill(CODE)
  await page.getByTestId('name').fill('سارة أحمد')
  await page.getByTestId('email').fill('sara@mail.com')
  await page.getByTestId('completeProfile').click()
  await page.getByTestId('continueBtn').click()
  await expect(page.getByTestId('tabHome')).toBeVisible()
})

const TEXTS: Record<Language, { wrong: string; wait: string; ok: string }> = {
  ar: { wrong: 'الكود غير صحيح', wait: 'يمكنك طلب رمز دخول آخر بعد دقيقة', ok: 'موافق' },
  en: { wrong: 'OTP is incorrect', wait: 'You can request another OTP after one minute', ok: 'OK' },
}

for (const language of ['ar', 'en'] as const) {
  test(`a guest signs in to sell, whatever goes wrong on the way (${language})`, async ({
    launch,
    marketplace,
  }) => {
    const mobileNumber = '0500000011'
    const { wrong, wait, ok } = TEXTS[language]

    const page = await launch({ language })
    // The tab reaches out from under its round button.
    const tab = page.getByRole('tab').nth(2)
    await tab.click({ position: { x: 42, y: (await tab.boundingBox())!.height - 4 } })
    await page.getByTestId('btnCancel').click()
    await expect(page.getByTestId('txtSigninFirst')).toBeHidden()
    await page.getByTestId('tabSellNow').click()
    await page.getByTestId('btnRegisterSignin').click()
    await page.getByTestId('inputPhoneNumber').fill(mobileNumber)

    await page.context().setOffline(true)
    await page.getByTestId('btnVerify').click()
    await expect(page.getByRole('alert')).toBeVisible()
    await page.context().setOffline(false)
    await page.getByTestId('btnVerify').click()

    const code = page.getByTestId('inputOTP')
    await code.fill('111111')
    await expect(page.getByText(wrong)).toBeVisible()
    await page.getByText(ok, { exact: true }).click()
    await control(marketplace, 'codes', { mobileNumber, minutes: 6 })
    await code.fill('')
    await code.fill(CODE)
    await expect(page.getByText(wrong)).toBeVisible()
    await page.getByText(ok, { exact: true }).click()

    await page.getByTestId('resendCodeLink').click()
    await control(marketplace, 'codes', { mobileNumber, limit: true })
    await page.getByTestId('resendCodeLink').click()
    await expect(page.getByText(wait).last()).toBeVisible()
    // The loader keeps the focus until it has gone.
    await expect(page.getByRole('dialog')).toHaveCount(0)
    await code.fill(CODE)
    await expect(page.getByTestId('screenVerification')).toHaveCount(0)
    await expect(page.getByTestId('screenPhoneNumber')).toHaveCount(0)
    await expect(page.getByTestId('tabHome')).toBeHidden()
  })
}

test('who pays after the session has ended signs in, and pays once unless that took long', async ({
  launch,
  marketplace,
}) => {
  const mobileNumber = '0500000011'
  const { id } = marketplace.state.products.find(({ number }) => number === '410617')!
  const page = await launch({ language: 'ar', as: mobileNumber, path: `spp/${id}` })
  await inFront(page, 'buyNowBtn').click()
  await inFront(page, 'btnProceed').click()
  await typeCard(page, '5888450000000001')

  async function pay() {
    await control(marketplace, 'session', { mobileNumber })
    await payButton(page).click()
    await expect(page.getByText('انتهت جلستك')).toBeVisible()
  }
  async function signInAgain() {
    await inFront(page, 'inputPhoneNumber').fill(mobileNumber)
    await inFront(page, 'btnVerify').click()
    await inFront(page, 'inputOTP').fill(CODE)
  }
  const orders = () => marketplace.state.orders.filter(({ productId }) => productId === id)

  await pay()
  await page.evaluate('{ const now = Date.now; Date.now = () => now() + 11 * 60_000 }')
  await signInAgain()
  await expect(payButton(page)).toBeEnabled()
  expect(orders()).toEqual([])

  await pay()
  await signInAgain()
  await expect(inFront(page, 'screenOrderStatus')).toBeVisible()
  expect(orders().map(({ paymentStatus }) => paymentStatus)).toEqual(['Completed'])
})
