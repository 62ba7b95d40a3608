import type { Page } from '@playwright/test'

import { expect, inFront } from './app'

export async function typeCard(page: Page, number: string) {
  await inFront(page, 'inputCardNumber').fill(number)
  await inFront(page, 'inputCVV').fill('739')
  await inFront(page, 'inputHolderName').fill('Noura Alharbi')
  await inFront(page, 'ExpireDate').click()
  await page.getByText('09', { exact: true }).click()
  await page.getByText('2031', { exact: true }).click()
}

export const payButton = (page: Page) =>
  page.getByRole('button').filter({ has: inFront(page, /^btnCompleteOrder/) })

/** Answers on the bank's page, which may have closed before the browser confirms the click. */
export const answerBank = (bank: Page, decision: 'paid' | 'closed') =>
  bank
    .locator(`#${decision}`)
    .click()
    .catch(async () => {
      if (!bank.isClosed()) await bank.waitForEvent('close')
    })

/** Says yes to the transfer, and to the bank account that it goes to. */
export async function confirmTransfer(page: Page) {
  await askForTransfer(page)
  await inFront(page, 'btnConfirmTransfer').click()
}

/** Says yes to the transfer, up to the question about the bank account. */
export async function askForTransfer(page: Page) {
  await inFront(page, 'btnTransfer').click()
  await inFront(page, 'btnConfirmTransfer').click()
  await expect(page.getByTestId('btnConfirmTransfer')).toHaveCount(1)
}
