import type { Locator } from '@playwright/test'

import { expect, test } from './app'

/** Two taps on the same place. None waits for the page's answer to the one before, as a finger doesn't. */
async function doubleTap(target: Locator) {
  await target.click({ trial: true }) // waits until it takes touches
  const { x, y, width, height } = (await target.boundingBox())!
  const browser = await target.page().context().newCDPSession(target.page())
  const touch = (
    type: 'touchStart' | 'touchEnd',
    touchPoints: { x: number; y: number }[],
    timestamp: number,
  ) => browser.send('Input.dispatchTouchEvent', { type, touchPoints, timestamp })
  // With times of their own, or a busy machine would make long presses of the taps.
  const tap = (time: number) => [
    touch('touchStart', [{ x: x + width / 2, y: y + height / 2 }], time),
    touch('touchEnd', [], time + 0.03),
  ]
  const now = Date.now() / 1000
  await Promise.all([...tap(now), ...tap(now + 0.13)])
}

test('the second tap of a double tap does nothing to what the first opened', async ({ launch }) => {
  const page = await launch({ language: 'en' })
  await page.getByTestId('tabExplore').click()

  await doubleTap(page.getByTestId('screenExplore').getByTestId('btnFilter'))
  await page.waitForTimeout(1000) // a sheet closes slowly
  await expect(page.getByTestId('modalFilter')).toBeVisible()
  await page.keyboard.press('Escape')
  await expect(page.getByTestId('modalFilter')).toBeHidden()

  await doubleTap(page.getByTestId('cardModel').first())
  const models = page.getByTestId('screenMultipleProducts')
  await expect(models).toBeVisible()

  await models.getByTestId('cardVelmoProduct').first().click()
  await doubleTap(page.getByTestId('backBtn'))
  await expect(models).toBeVisible()
  await page.waitForTimeout(500)
  await expect(models).toBeVisible()
})

test('two quick taps on "Next" leave the last slide to be read', async ({ launch }) => {
  const page = await launch()
  await expect(page.locator('html')).toHaveAttribute('dir', 'rtl')
  await doubleTap(page.getByTestId('btnNext'))
  await page.waitForTimeout(500)
  await expect(page.getByTestId('btnDone')).toBeVisible()
})
