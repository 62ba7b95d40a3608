import type { Page } from '@playwright/test'
import { readdirSync } from 'node:fs'

import { expect, inFront, type Language } from './app'
import { payoutOf } from '../sandbox/money'
import type { Product } from '../sandbox/records'
import type { State } from '../sandbox/state'

const LISTINGS = 'sandbox/demo/photos/listings'
const PHOTOS = readdirSync(LISTINGS)
  .slice(0, 9)
  .map((file) => `${LISTINGS}/${file}`)

const ANY_MODEL = /^model(?!empty)/

export const next = (page: Page) => inFront(page, 'btnNext enabled').click()
export const back = (page: Page) => inFront(page, 'btnBack').click()

/** Of a Saudi bank, without the letters that the form puts before it. */
export const IBAN = '0380000000608010167519'

/** The sell tab leads through an introduction, or shows a page of its own. */
export async function startListing(page: Page) {
  await inFront(page, 'iconSellNow').click()
  await inFront(page, 'SellNow').or(inFront(page, 'btnSkip')).click()
}

/** Chooses the last option on each level. */
export async function chooseVariant(page: Page) {
  const summary = inFront(page, 'screenSellNowFirstConfirmation')
  for (let level = 0; !(await summary.isVisible()); level++) {
    const done = inFront(page, 'btnNext enabled')
    await inFront(page, 'txtSelection').nth(level).or(done).or(summary).first().waitFor()
    if (await summary.isVisible()) return
    if (await done.isVisible()) {
      await done.click()
      await summary.waitFor()
    } else
      await inFront(page, /^variant/)
        .last()
        .click()
  }
}

/** From the categories to the first question. */
export async function chooseDevice(page: Page, category = 'Mobiles', model: string | RegExp = ANY_MODEL) {
  await inFront(page, `category${category}`).click()
  for (const card of [/^brand(?!empty)/, model]) await inFront(page, card).first().click()
  await chooseVariant(page)
  await inFront(page, 'btnProceed').click()
  const preset = inFront(page, /^condition/).first()
  await preset.or(inFront(page, 'inputReasonOfSelling')).first().waitFor()
  if (!(await preset.isVisible())) return
  await preset.click()
  await inFront(page, 'btnProceed').click()
}

/** Goes through the pages. A worn device has every defect; `isAnswered` leaves the marks as they are. */
export async function answerQuestions(page: Page, { isWorn = false, isAnswered = false } = {}) {
  await next(page)
  const step = inFront(page, 'screenDeviceStatus').getByTestId('txtStep')
  const total = Number((await step.textContent())!.split(' ').at(-1))
  for (let number = 1; number <= total; number++) {
    await expect(step).toHaveText(new RegExp(`^${number} `))
    if (!isAnswered) await answer(page, isWorn)
    await next(page)
  }
}

async function answer(page: Page, isWorn: boolean) {
  const [yes, choice, text] = ['btnYes', 'btnChoiceQuestion', 'inputTextQuestion'].map((id) =>
    inFront(page, id),
  )
  if (isWorn) for (const defect of await inFront(page, 'cardSubChoice').all()) await defect.click()
  if (await yes!.count()) await yes!.click()
  if (await text!.count()) await text!.fill('-')
  if (await choice!.count()) {
    await choice!.click()
    await inFront(page, 'txtModalOption').first().click()
  }
}

export async function choosePhotos(page: Page) {
  await inFront(page, 'btnPhoto0').click()
  const choosing = page.waitForEvent('filechooser')
  await page.getByTestId('txtChooseFromLibrary').click()
  await (await choosing).setFiles(PHOTOS)
}

export async function addPhotos(page: Page) {
  await choosePhotos(page)
  await hasPhotos(page)
}

/** The browser shrinks one photo after another, in its idle time, of which a busy machine has little. */
export async function hasPhotos(page: Page, count = PHOTOS.length) {
  const photos = inFront(page, 'btnDeletePhoto').and(page.getByRole('button'))
  if (count) await photos.nth(count - 1).waitFor()
  await expect(photos).toHaveCount(count)
}

/** Leaves the photos by the sheet that asks how to sell. */
export async function chooseMethod(page: Page, method?: 'fixedPriceBtn' | 'bidBtn') {
  await next(page)
  if (method) await page.getByTestId(method).click()
  await page.getByTestId('nextBtn').click()
}

/** Lists a device at the proposed price, up to what follows the last step's button. */
export async function listDevice(page: Page) {
  await prepareListing(page)
  await next(page)
}

/** The same up to that button. */
export async function prepareListing(page: Page) {
  await startListing(page)
  await chooseDevice(page)
  await answerQuestions(page)
  await addPhotos(page)
  await chooseMethod(page)
  await inFront(page, 'btnNext').click()
  await inFront(page, 'txtSellingPrice').waitFor()
  for (const consent of await inFront(page, 'chkboxPrivacyPolicy').all()) await consent.click()
}

/** A new seller has to say where to collect the device, and where to pay. */
export async function addDetails(page: Page, holder: string) {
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

/** Agrees to what the last step says, posts the listing, and returns what was shown. */
export async function confirmListing(page: Page) {
  const payout = Number(await inFront(page, 'txtSellingPrice').textContent())
  const rows = inFront(page, 'scrollViewPriceConfirmation')
  await rows.getByTestId('txtAnswer').first().waitFor()
  const questions = await rows.getByTestId('txtQuestion').allTextContents()
  const answers = await rows.getByTestId('txtAnswer').allTextContents()
  const consents = inFront(page, 'chkboxPrivacyPolicy')
  for (const consent of await consents.all()) await consent.click()
  await expect(inFront(page, 'txtPrivacyPolicy').nth(2)).toContainText(String(payout))
  await next(page)
  await page.getByTestId('btnOk').click()
  await expect(page.getByTestId('screenPostListingWalkThrough').first()).toBeVisible()
  return { payout, answers: questions.map((question, index) => [question, answers[index]]) }
}

/** What the marketplace holds of a listing, in the words of the last step. */
export function heldOf(state: State, listing: Product, language: Language) {
  const [text, name, none, written] =
    language === 'ar'
      ? (['textAr', 'nameAr', 'لا', 'textAr'] as const)
      : (['textEn', 'nameEn', 'No', 'textEn'] as const)
  const questions = state.questionnaires.flatMap((questionnaire) => questionnaire.questions)
  return {
    payout: payoutOf(state, listing, listing.price).payout,
    answers: listing.responses.map((given) => {
      const question = questions.find(({ id }) => id === given.questionId)!
      const reply = question.answers?.find(({ id }) => id === given.answerId)
      const options = reply?.options.filter(({ id }) => given.optionIds?.includes(id))
      const choice = question.choices?.find(({ id }) => id === given.choiceId)
      const marked = options?.map((option) => option[name]).join(' , ')
      const isMarked = question.type === 'yes-no-with-options'
      return [question[text], given[written] || choice?.[name] || (isMarked ? marked || none : reply?.[name])]
    }),
  }
}
