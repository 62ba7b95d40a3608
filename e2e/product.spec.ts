import type { Locator, Page } from '@playwright/test'

import { expect, test } from './app'
import type { Product } from '../src/data/records'

/** The page in front. Those below it stay in the document. */
const inFront = (page: Page, id: string) => page.getByTestId(id).filter({ visible: true })

/** Opens a card's product, and answers with the record that its page has read. */
async function open(page: Page, card: Locator): Promise<Product> {
  const read = page.waitForResponse(/product\/\w+\/preview/)
  await card.click()
  return (await (await read).json()).responseData.result
}

for (const language of ['ar', 'en'] as const) {
  test(`a similar product opens above the first, each with its own price (${language})`, async ({
    launch,
    marketplace,
  }) => {
    const model = marketplace.state.models.find(({ fullNameEn }) => fullNameEn === 'Orvella O8')!
    const page = await launch({ language, path: `mpp/${model.id}` })
    const name = inFront(page, 'txtProductNameInHeader')
    const price = inFront(page, 'txtProductPriceSelling')
    const priceOf = ({ sell_price }: Product) => sell_price.toLocaleString('en-US')

    const list = page.getByTestId('mppScrollView')
    const first = await open(page, list.getByTestId('cardVelmoProduct').first())
    await expect(name).toHaveText(language === 'ar' ? model.fullNameAr : model.fullNameEn)
    await expect(price).toHaveText(priceOf(first))

    const similar = page.getByTestId('similarProductsScrollView').getByTestId('cardVelmoProduct')
    const second = await open(page, similar.first())
    expect(second.sell_price).not.toBe(first.sell_price)
    await expect(price).toHaveText(priceOf(second))

    await page.goBack()
    await expect(price).toHaveText(priceOf(first))
    await page.goBack()
    await expect(list).toBeVisible()
  })
}
