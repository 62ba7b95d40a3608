/*
 * Drives the product pages in a browser against a sandbox marketplace whose state the tests can
 * read directly. Expected names, prices and amounts come from that state or from the preview
 * response that the page itself fetched, so the checks compare the screen with the data behind it.
 * The four tests in the loop run once per language, while the swipe test runs in English only.
 * Lookups go by a property of the record, such as a name, a number or a count of photos, so the
 * sandbox data has to keep a record that fits.
 */
import type { Locator, Page } from '@playwright/test'

import { expect, inFront, type Language, test } from './app'
import { liveListings } from '../sandbox/listings'
import type { Product } from '../src/data/records'

const BUYER = '0500000011'
const SELLER = '0500000001'
const SHOP = '0500000020'

const TEXTS: Record<Language, { bidNow: string; acceptBid: string }> = {
  ar: { bidNow: 'مزايدة الآن', acceptBid: 'قبول المزايدة' },
  en: { bidNow: 'Bid Now!', acceptBid: 'Accept bid' },
}

/** Opens a card's product and returns the record that its page has fetched. The page of `covered` reads its own again. */
async function open(page: Page, card: Locator, covered?: Product): Promise<Product> {
  // The wait is set up before the click, because a response that comes in before anyone listens
  // would be missed. A path such as `product/abc/preview` yields the id `abc`; other URLs yield
  // undefined and are passed over. With `covered`, a repeated preview of the page beneath is
  // skipped, so the record returned belongs to the product just opened.
  const read = page.waitForResponse((response) => {
    const id = /product\/(\w+)\/preview/.exec(response.url())?.[1]
    return id !== undefined && id !== covered?._id
  })
  await card.click()
  return (await (await read).json()).responseData.result
}

for (const language of ['ar', 'en'] as const) {
  const { bidNow, acceptBid } = TEXTS[language]

  test(`a similar product opens above the first, each with its own price (${language})`, async ({
    launch,
    marketplace,
  }) => {
    const model = marketplace.state.models.find(({ fullNameEn }) => fullNameEn === 'Orvella O8')!
    const page = await launch({ language, path: `mpp/${model.id}` })
    const name = inFront(page, 'txtProductNameInHeader')
    const price = inFront(page, 'txtProductPriceSelling')
    // Gives 1234 as `1,234` in both runs, so the Arabic header has to show the same digits and
    // separators as the English one.
    const priceOf = ({ sell_price }: Product) => sell_price!.toLocaleString('en-US')

    const list = page.getByTestId('mppScrollView')
    const first = await open(page, list.getByTestId('cardVelmoProduct').first())
    await expect(name).toContainText(language === 'ar' ? model.nameAr : model.fullNameEn)
    await expect(price).toHaveText(priceOf(first))

    const similar = page.getByTestId('similarProductsScrollView').getByTestId('cardVelmoProduct')
    const second = await open(page, similar.first(), first)
    // With equal prices, the checks that follow could not tell which of the two products the
    // header shows.
    expect(second.sell_price).not.toBe(first.sell_price)
    await expect(price).toHaveText(priceOf(second))

    // The pages form a stack: one step back uncovers the first product with its own price, and a
    // second one uncovers the model's list.
    await page.goBack()
    await expect(price).toHaveText(priceOf(first))
    await page.goBack()
    await expect(list).toBeVisible()
  })

  test(`a guest buys from a card, and signs in on the way (${language})`, async ({ launch }) => {
    const page = await launch({ language })
    // Filled by the listener from before the first tap, so the final comparison covers the whole
    // flow, sign-in included.
    const checks: unknown[] = []
    page.on('request', (request) => {
      if (request.url().includes('validate-sell-data')) checks.push(request.postDataJSON())
    })

    // The bid label marks the cards to leave out, so it must be the text of the language under
    // test.
    const direct = page.getByTestId('cardVelmoProduct').filter({ hasNotText: bidNow })
    const { sell_price, status, sell_status } = await open(page, direct.first())
    await page.getByTestId('buyNowBtn').click()
    await page.getByTestId('inputPhoneNumber').fill(BUYER)
    await page.getByTestId('btnVerify').click()
    await page.getByTestId('inputOTP').fill('123456')

    // The first tap led to the phone number form; this second one, now signed in, has to reach the
    // order summary.
    await page.getByTestId('buyNowBtn').click()
    await expect(page.getByText(/Order Summary|ملخص الطلب/).first()).toBeVisible()
    // Comparing with a list of one checks the count too: if the guest's first tap had also sent a
    // validation, there would be two entries and the test would fail.
    expect(checks).toEqual([{ sell_price, status, sell_status }])
  })

  test(`a seller accepts the second-highest bid (${language})`, async ({
    launch,
    marketplace: { state },
  }) => {
    const product = state.products.find(({ number }) => number === '411843')!
    // Bids of 900, 1200 and 1000 sort to 1200, 1000, 900, and skipping the first leaves the 1000
    // one. `toSorted` returns a new array, so the marketplace's own order of bids stays as it was.
    const [, second] = product.bids.toSorted((a, b) => b.amount - a.amount)
    const page = await launch({ language, as: SELLER, path: `spp/${product.id}` })

    await page.getByTestId('txtViewAllBids').click()
    // Index 1 is the second button with this text, which belongs to `second` only while the page
    // lists bids from the highest down. The amount in the dialog confirms the match.
    await page.getByText(acceptBid, { exact: true }).nth(1).click()
    const question = page.getByTestId('modalAcceptBid')
    await expect(question.getByTestId('txtBidValue')).toHaveText(String(second!.amount))
    const cut = question.getByTestId('txtYourCut')
    // `textContent` reads once without retrying, so the digit has to be there first. `Number` also
    // needs the cut to be shown as a bare number.
    await expect(cut).toHaveText(/\d/)
    const payout = Number(await cut.textContent())
    await question.getByText(acceptBid, { exact: true }).click()

    await expect(page.getByTestId('screenSoldOrder')).toBeVisible()
    // Exactly one order may exist for the product, and its payout must equal the cut that the
    // seller saw before accepting.
    expect(state.orders.filter(({ productId }) => productId === product.id)).toEqual([
      expect.objectContaining({
        buyerId: second!.bidderId,
        price: second!.amount,
        sellerAmounts: expect.objectContaining({ payout }),
      }),
    ])
    expect(product.saleStatus).toBe('Sold')
  })
  test(`a photo opens in full, leads to the next one, and is pulled shut (${language})`, async ({
    launch,
    marketplace,
  }) => {
    const product = marketplace.state.products.find(
      ({ photos, saleStatus }) => saleStatus === 'Available' && photos.length === 3,
    )!
    const page = await launch({ language, path: `spp/${product.number}/shared` })
    await expect(page.getByTestId('txtProductNameInHeader')).toBeVisible()
    await page.getByTestId('carasoulImage').first().click()
    const next = page.getByTestId('btnPagination')
    // Each round checks the counter and then taps, so the fourth proves that the last photo leads
    // back to the first. This needs a product with exactly three photos.
    for (const counter of ['1 of 3', '2 of 3', '3 of 3', '1 of 3']) {
      await expect(page.getByText(counter)).toBeVisible()
      await next.click()
    }

    // Drags 300 pixels straight down, in ten steps so that the page receives moves along the way
    // and not a single jump.
    await page.mouse.move(190, 300)
    await page.mouse.down()
    await page.mouse.move(190, 600, { steps: 10 })
    await page.mouse.up()
    await expect(next).toHaveCount(0)
  })
}

test("a swipe on a seller's details scrolls the products, and a tap on them opens none", async ({
  launch,
  marketplace,
}) => {
  const shop = marketplace.state.users.find(({ mobileNumber }) => mobileNumber === SHOP)!
  const product = liveListings(marketplace.state, 'SA').find(({ sellerId }) => sellerId === shop.id)!
  const page = await launch({ language: 'en', path: `spp/${product.id}` })
  await page.getByText('View Profile').click()
  const profile = page.getByTestId('screenSellerProfile')
  const list = profile.getByTestId('scrollView')
  const details = profile.getByTestId('imgSellerProfile')
  await expect(profile.getByTestId('cardVelmoProduct').first()).toBeVisible()

  await details.hover({ force: true })
  // A browser drops a wheel's turn before the page's first paint.
  await expect(async () => {
    // A dropped turn leaves the offset at zero. The inner poll then gives up after two seconds,
    // and `toPass` turns the wheel once more.
    await page.mouse.wheel(0, 500)
    const scrolled = expect.poll(() => list.evaluate(({ scrollTop }) => scrollTop), { timeout: 2000 })
    await scrolled.toBeGreaterThan(300)
  }).toPass()
  // Turning back by less than the way down, from 500 to 240 for instance, must already bring the
  // details wholly into view.
  await page.mouse.wheel(0, -260)
  await expect(details).toBeInViewport({ ratio: 1 })
  await details.tap({ force: true })
  // The tap should cause nothing, so there is no event to await. The pause gives an unwanted
  // product page time to open before the profile is checked.
  await page.waitForTimeout(500)
  await expect(profile).toBeVisible()
})
