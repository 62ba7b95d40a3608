/*
 * Checks how signing in fits into what a user was doing: registering on a first run, signing in as
 * a guest who wants to sell, and meeting an ended session in the middle of a press. `control`
 * changes codes and sessions on the marketplace's side while the page stays open. The table of
 * presses feeds one shared test, which counts results in the state before and after, so a press
 * can be shown to have taken effect once or not at all.
 */
import type { Locator, Page } from '@playwright/test'

import { expect, inFront, type Language, test } from './app'
import { askForTransfer, payButton, typeCard } from './paySteps'
import { prepareListing } from './sellSteps'
import type { State } from '../sandbox/state'
import { ar } from '../src/i18n/ar'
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
    // The point is near the lower edge, where the round button doesn't cover the tab. For a tab 60
    // high, it is y = 56.
    await tab.click({ position: { x: 42, y: (await tab.boundingBox())!.height - 4 } })
    await page.getByTestId('btnCancel').click()
    await expect(page.getByTestId('txtSigninFirst')).toBeHidden()
    await page.getByTestId('tabSellNow').click()
    await page.getByTestId('btnRegisterSignin').click()
    await page.getByTestId('inputPhoneNumber').fill(mobileNumber)

    // The first press fails for want of a connection. The number stays typed, so the same button
    // is simply pressed again once the browser is online.
    await page.context().setOffline(true)
    await page.getByTestId('btnVerify').click()
    await expect(page.getByRole('alert')).toBeVisible()
    await page.context().setOffline(false)
    await page.getByTestId('btnVerify').click()

    const code = page.getByTestId('inputOTP')
    // No button follows: filling in all six digits is enough to send the code.
    await code.fill('111111')
    await expect(page.getByText(wrong)).toBeVisible()
    await page.getByText(ok, { exact: true }).click()
    // From here on even the right code is refused, with the same words as a wrong one.
    await control(marketplace, 'codes', { mobileNumber, minutes: 6 })
    await code.fill('')
    await code.fill(CODE)
    await expect(page.getByText(wrong)).toBeVisible()
    await page.getByText(ok, { exact: true }).click()

    await page.getByTestId('resendCodeLink').click()
    // Set after the first new code was sent, so only the second request meets the limit.
    await control(marketplace, 'codes', { mobileNumber, limit: true })
    await page.getByTestId('resendCodeLink').click()
    await expect(page.getByText(wait).last()).toBeVisible()
    // The loader keeps the focus until it has gone.
    await expect(page.getByRole('dialog')).toHaveCount(0)
    // The refused request must not spoil the code sent before it, which still signs the user in.
    await code.fill(CODE)
    await expect(page.getByTestId('screenVerification')).toHaveCount(0)
    await expect(page.getByTestId('screenPhoneNumber')).toHaveCount(0)
    // The guest had come to sell, so signing in must not drop them at home.
    await expect(page.getByTestId('tabHome')).toBeHidden()
  })
}

/**
 * Throws if no product has the number, so a changed demo state fails at once.
 */
const idOf = ({ products }: State, wanted: string) => products.find(({ number }) => number === wanted)!.id

/**
 * One row of the table below. `path` and `prepare` run once, while `open` and `button` are used
 * for each of the two attempts. `done` picks the records that a successful press adds, and only
 * their number is compared.
 */
type Press = {
  as: string
  path?: (state: State) => string
  prepare: (page: Page) => Promise<unknown>
  /** Leads on to the last button, which a refusal may have closed. */
  open?: (page: Page) => Promise<unknown>
  button: (page: Page) => Locator
  done: (state: State) => object[]
}

/** What moves money or goes public. */
const PRESSES: Record<string, Press> = {
  'a purchase': {
    as: '0500000011',
    path: (state) => `spp/${idOf(state, '410617')}`,
    async prepare(page) {
      await inFront(page, 'buyNowBtn').click()
      await inFront(page, 'btnProceed').click()
      await typeCard(page, '5888450000000001')
    },
    button: payButton,
    // Counts paid payments only, so an attempt that ended otherwise doesn't pass for a purchase.
    done: ({ payments }) => payments.filter(({ outcome }) => outcome === 'Paid'),
  },
  'a transfer': {
    as: '0500000001',
    async prepare(page) {
      await page.getByTestId('tabMoreMenu').click()
      await page.getByTestId('bannerWallet').click()
      await page.getByTestId('btnGotIt').click()
    },
    async open(page) {
      await askForTransfer(page)
      // The account number has to be shown before the session is ended, so that loading it doesn't
      // meet the ended session first.
      await expect(page.getByText(/^SA\d/)).toBeVisible()
    },
    button: (page) => inFront(page, 'btnConfirmTransfer'),
    done: ({ walletEntries }) => walletEntries.filter(({ type }) => type === 'Withdrawal'),
  },
  'a listing': {
    as: '0500000001',
    prepare: prepareListing,
    button: (page) => inFront(page, 'btnNext enabled').or(inFront(page, 'btnOk')),
    done: ({ products }) => products,
  },
  'an accepted bid': {
    as: '0500000001',
    path: () => 'MyProductsScreen/0',
    prepare: (page) => page.getByTestId('txtViewAll').nth(0).click(),
    async open(page) {
      await inFront(page, 'btnAcceptBid').first().click()
      // Waits for a digit, that is until the seller's cut is known, before the bid may be
      // accepted.
      await expect(page.getByTestId('modalAcceptBid').getByTestId('txtYourCut')).toHaveText(/\d/)
    },
    button: (page) => page.getByTestId('modalAcceptBid').getByTestId('btnAcceptBid'),
    done: ({ orders }) => orders,
  },
}

for (const [name, { as, path, prepare, open, button, done }] of Object.entries(PRESSES))
  test(`${name} that meets an ended session waits for the sign-in, unless that takes long`, async ({
    launch,
    marketplace,
  }) => {
    const { state } = marketplace
    const page = await launch({ language: 'ar', as, path: path?.(state) })
    await prepare(page)
    // Kept as a number, since the list may grow in place. Both attempts are measured against it.
    const before = done(state).length

    async function signInAfter(minutes: number) {
      // Comes before the session is ended, so that the last button is what meets the refusal, not
      // a step leading up to it.
      await open?.(page)
      await control(marketplace, 'session', { mobileNumber: as })
      await button(page).click()
      await expect(page.getByText('انتهت جلستك')).toBeVisible()
      // Moves only the page's clock, between the press and the sign-in. The shifts add up: after
      // 11 and then 9 minutes the page is 20 ahead, but the second press happened at 11, so 9 have
      // passed for it. The braces keep `now` local, which lets the same script run twice.
      await page.evaluate(`{ const now = Date.now; Date.now = () => now() + ${minutes} * 60_000 }`)
      await inFront(page, 'inputPhoneNumber').fill(as)
      await inFront(page, 'btnVerify').click()
      await inFront(page, 'inputOTP').fill(CODE)
      await expect(page.getByTestId('screenVerification')).toHaveCount(0)
    }

    // After 11 minutes the press has lapsed: the user is told so, and nothing may have been
    // recorded.
    await signInAfter(11)
    await expect(page.getByText(ar.pressedLongAgo)).toBeVisible()
    expect(done(state)).toHaveLength(before)

    // What the account lacks is asked for another time.
    state.users.find(({ mobileNumber }) => mobileNumber === as)!.email = null
    // After 9 minutes the press is carried out by itself once the user has signed in; the test
    // doesn't touch the button again.
    await signInAfter(9)
    await expect.poll(() => done(state).length).toBe(before + 1)
  })

test("only what the user does asks for a sign-in: a lender's page stays in front until they have paid", async ({
  launch,
  marketplace,
}) => {
  const { state } = marketplace
  const mobileNumber = '0500000011'
  const page = await launch({ language: 'ar', as: mobileNumber, path: `spp/${idOf(state, '410617')}` })
  await inFront(page, 'buyNowBtn').click()
  await inFront(page, 'btnProceed').click()
  await page.getByTestId('row_tabby').click()
  await payButton(page).click()
  const paid = page.frameLocator('iframe').locator('#paid')
  await expect(paid).toBeVisible()

  await control(marketplace, 'session', { mobileNumber })
  // The wait starts before the event is sent, or a quick answer could be missed.
  const asking = page.waitForResponse((response) => response.url().includes('acknowledgement'))
  await page.evaluate("document.dispatchEvent(new Event('visibilitychange'))")
  expect((await asking).status()).toBe(401)
  // A count of zero holds at once, so the sign-in gets a second in which it could wrongly appear.
  await page.waitForTimeout(1000)
  await expect(page.getByTestId('screenPhoneNumber')).toHaveCount(0)

  // However late they are back, the marketplace is asked about their money.
  await paid.click()
  await expect(page.getByTestId('screenPhoneNumber')).toBeVisible()
  // The same 11 minutes that make an ordinary press lapse; here the order's status must still
  // follow.
  await page.evaluate('{ const now = Date.now; Date.now = () => now() + 11 * 60_000 }')
  await inFront(page, 'inputPhoneNumber').fill(mobileNumber)
  await inFront(page, 'btnVerify').click()
  await inFront(page, 'inputOTP').fill(CODE)
  await expect(inFront(page, 'screenOrderStatus')).toBeVisible()
  // Matching against an array also fixes its length: there is one payment, not a second from
  // asking again.
  expect(state.payments).toMatchObject([{ outcome: 'Paid' }])
})
