/*
 * Walks through the catalogue as a shopper does: models, filters, search, favourites, collections
 * and the product lists in both layouts. Some tests compare the screen with the state of the
 * marketplace, others with the search engine's answers, which are collected as the page receives
 * them. The later tests deal with scrolling: where cards stand after moving, how a failed page is
 * asked for again, and how headers and rows react. Listeners and faults are set up before the step
 * that triggers the request, or its answer could be missed.
 */
import type { Locator, Page } from '@playwright/test'

import { expect, type Language, test } from './app'
import type { Marketplace } from '../sandbox/app'
import type { SearchHit } from '../src/data/records'
import { control } from '../test/marketplace'

type Texts = Record<'model' | 'price' | 'condition' | 'good' | 'storage' | 'apply' | 'found', string>

const TEXTS: Record<Language, Texts> = {
  ar: {
    model: 'أورفيلا O9',
    price: 'السعر',
    condition: 'الحالة',
    good: 'حالة جيدة',
    storage: 'سعة التخزين',
    apply: 'اظهر النتائج',
    found: 'ميرافو سول 5',
  },
  en: {
    model: 'Orvella O9',
    price: 'Price',
    condition: 'Condition',
    good: 'Good condition',
    storage: 'Storage Size',
    apply: 'Show Result',
    found: 'Miravo Sol 5',
  },
}

/** The screens below the one in front are still in the page. */
const seen = (found: Locator) => found.filter({ visible: true }).first()

async function filter(page: Page, name: string, option: string | RegExp, apply: string) {
  await page.getByText(name, { exact: true }).last().click()
  await page.getByRole('checkbox', { name: option }).click()
  await page.getByText(apply, { exact: true }).click()
  // Waits until the sheet is gone, so that the next filter isn't looked for in one that is
  // closing.
  await expect(page.getByTestId('modalScrollView')).toHaveCount(0)
}

/** Fills with what the engine finds for the page. */
function hitsOf(page: Page) {
  // Returned while still empty and filled with each answer, so it has to be created before the
  // launch. Further pages are appended, which makes an index the product's place in the list as
  // long as a single list is searched.
  const found: SearchHit[] = []
  page.on('response', async (response) => {
    if (!response.url().includes('multi_search') || !response.ok()) return
    const { results } = await response.json()
    // A request can hold several searches; the hits of the list are in the first result.
    found.push(...results[0].hits.map(({ document }: { document: SearchHit }) => document))
  })
  return found
}

/** The marketplace rounds the prices of its lists up. */
const priceOf = (hit?: SearchHit) => `${Math.ceil(hit?.grandTotal ?? NaN)}`

/**
 * Looked up by the English name, whatever language the test runs in, since the address needs the
 * id.
 */
const modelId = ({ state }: Marketplace, name: string) => state.models.find((m) => m.fullNameEn === name)?.id

for (const language of ['ar', 'en'] as const) {
  const text = TEXTS[language]

  test(`explore leads to a model's products, filtered, and back as it was left (${language})`, async ({
    launch,
  }) => {
    const page = await launch({ language })
    await page.getByTestId('tabExplore').click()
    await page.getByTestId('txtModelName').getByText(text.model, { exact: true }).click()

    const total = page.getByTestId('txtTotalProductValue')
    await expect(total).toHaveText('5')
    // The filters add up: five products become four, then two, then one. Prices and sizes are
    // matched by their digits, which serve both languages.
    await filter(page, text.price, /2001/, text.apply)
    await expect(total).toHaveText('4')
    await filter(page, text.storage, /512/, text.apply)
    await expect(total).toHaveText('2')
    await filter(page, text.condition, text.good, text.apply)
    await expect(total).toHaveText('1')

    await seen(page.getByText('2317')).click()
    await expect(page.getByTestId('txtProductNameInHeader')).toBeVisible()
    await page.goBack()
    // One step back returns to the list with its three filters still applied.
    await expect(total).toHaveText('1')
    await page.goBack()
    await expect(page.getByTestId('txtModelName').getByText(text.model, { exact: true })).toBeVisible()
  })

  test(`a typed name brings suggestions and their products (${language})`, async ({ launch }) => {
    const page = await launch({ language })
    await seen(page.getByTestId('txtSearchTooltip')).click()
    // Drops the last two characters, so that Miravo Sol 5 is typed as Miravo Sol and the full name
    // has to come from a suggestion.
    await page.getByTestId('inputSearch').fill(text.found.slice(0, -2))
    await page.getByTestId('txtSuggestedSearch').getByText(text.found, { exact: true }).click()
    await expect(seen(page.getByText(text.found, { exact: true }))).toBeVisible()
    await expect(page.getByTestId('txtTotalProductValue')).toBeVisible()
  })

  test(`a guest's heart leads to sign-in, back, and is kept when pressed again (${language})`, async ({
    launch,
    marketplace,
  }) => {
    const page = await launch({ language, path: `mpp/${modelId(marketplace, 'Orvella O9')}` })
    const heart = seen(page.getByTestId('iconFavorite'))
    await heart.click({ position: { x: 3, y: 22 } }) // beside the circle
    await page.getByTestId('btnRegisterSignin').click()
    await page.getByTestId('inputPhoneNumber').fill('0500000011')
    await page.getByTestId('btnVerify').click()
    await page.getByTestId('inputOTP').fill('123456')
    // The list can be used again only when the sign-in has closed.
    await expect(page.getByTestId('screenVerification')).toHaveCount(0)

    await heart.click()
    await expect(heart.getByTestId('iconFavoriteSelected')).toBeVisible()
    // A reload tells a favourite that was kept from one that was merely drawn.
    await page.reload()
    await expect(heart.getByTestId('iconFavoriteSelected')).toBeVisible()
  })

  test(`a link opens a collection, and a broken answer only delays it (${language})`, async ({
    launch,
    marketplace,
    page,
  }) => {
    const [collection] = marketplace.state.collections
    await control(marketplace, 'fault', { path: 'feed/preview', noReply: true })
    // Listening starts before the launch and is awaited after it, because the request may fail
    // while the page is still loading.
    const broken = page.waitForEvent('requestfailed', (request) => request.url().includes('feed/preview'))
    await launch({ language, path: `collection/${collection?.id}/home` })
    await broken
    // Cleared only after one request has failed, so the collection that appears comes from a later
    // attempt.
    await control(marketplace, 'clear-faults')
    await expect(page.getByTestId('mppScrollView').getByTestId('cardVelmoProduct').first()).toBeVisible()
    await page.goBack()
    await expect(page.getByTestId('tabExplore')).toBeVisible()
  })

  test(`far down a list a card shows its own product, whose photos can be swiped (${language})`, async ({
    launch,
    page,
  }) => {
    const found = hitsOf(page)
    await launch({ language })
    await page.getByTestId('cardCategory').first().click()
    const list = page.getByTestId('mppScrollView')
    await list.hover()

    // Places count from zero, so this takes the 22nd product or a later one, far enough for
    // scrolling to matter. It needs a fixed price, by which its card is found, and at least three
    // photos. A hit without photos gives NaN, which is not above 2.
    const isWanted = (hit: SearchHit, place: number) =>
      place > 20 && !hit.activate_bidding && Number(hit.product_images?.length) > 2
    // A function, because the hit may not have arrived yet. Until then the price reads NaN, which
    // matches no card, and the scrolling below goes on.
    const card = () => list.getByTestId('cardVelmoProduct').filter({ hasText: priceOf(found.find(isWanted)) })
    // Scrolls 500 pixels per attempt, with no pause between attempts, and gives the card a tenth
    // of a second to show. The short wait keeps the list moving.
    await expect(async () => {
      await page.mouse.wheel(0, 500)
      await expect(card()).toBeInViewport({ timeout: 100 })
    }).toPass({ intervals: [0] })

    const { modelName, arModelName, product_images = [] } = found.find(isWanted)!
    await expect(card()).toContainText(language === 'ar' ? arModelName : modelName)
    // The photos lie beside the card's text, not within it, so they are sought from the parent.
    const photos = card().locator('..').getByTestId('imgProduct')
    await expect(photos).toHaveCSS('background-image', new RegExp(product_images[0]!))

    await photos.hover()
    // In Arabic the row runs from right to left, so the next photo is reached by scrolling the
    // other way.
    await page.mouse.wheel(language === 'ar' ? -300 : 300, 0)
    await expect(photos.nth(1)).toBeInViewport({ ratio: 0.5 })
    await expect(photos.nth(1)).toHaveCSS('background-image', new RegExp(product_images[1]!))
  })

  test(`the grid is read two by two, and an odd last product stands at the start (${language})`, async ({
    launch,
    marketplace,
    page,
  }) => {
    const found = hitsOf(page)
    await launch({ language, path: `mpp/${modelId(marketplace, TEXTS.en.model)}` })
    await expect(page.getByTestId('txtTotalProductValue')).toHaveText('5')
    await page.getByTestId('iconGrid').click()

    const cards = page.getByTestId('mppScrollView').getByTestId('cardVelmoProduct')
    await expect(cards).toHaveCount(5)
    const places = await cards.evaluateAll((all) =>
      all.map((card) => {
        const { top, left, right } = card.getBoundingClientRect()
        // Measures from the edge where reading starts. In a window 375 wide, an Arabic card whose
        // right edge is at 365 starts at 10, like an English one whose left edge is at 10.
        const start = document.dir === 'rtl' ? innerWidth - right : left
        return { top, start: Math.round(start), text: card.textContent }
      }),
    )
    // Puts the cards in reading order, row by row, because their order in the document needn't
    // match their place on the screen.
    places.sort((a, b) => a.top - b.top || a.start - b.start)
    // The two columns start at 10 and 194, and the fifth card stands alone in the first.
    expect(places.map(({ start }) => start)).toEqual([10, 194, 10, 194, 10])
    expect(places.map(({ text }) => text)).toEqual(
      found.map((hit) => expect.stringContaining(hit.activate_bidding ? '' : priceOf(hit))),
    )
  })
}

// The steps are pixels between stops. Sixty stops reach down to 11800 in the list and 4720 in the
// grid.
for (const [layout, step] of Object.entries({ List: 200, Grid: 80 })) {
  test(`cards of unlike heights stand where they stood on the way back, and after a leap (${layout})`, async ({
    launch,
    marketplace: { state },
  }) => {
    // The badges wrap below a long name.
    for (const [index, model] of state.models.entries())
      if (index % 3 === 0) model.nameEn += ' Anniversary Edition'
    const page = await launch({ language: 'en' })
    await page.getByTestId('cardCategory').first().click()
    const list = page.getByTestId('mppScrollView')
    await list.getByTestId(`icon${layout}`).click()
    await expect(list.getByTestId('cardVelmoProduct').first()).toBeVisible()

    /** Scrolls from stop to stop, and tells for each what is to be seen `frames` later. */
    const walk = (stops: number[], frames: number) =>
      list.evaluate(
        async (element, { stops, frames }) => {
          // Resolves at the browser's next frame, so waiting is counted in drawings rather than in
          // time.
          const frame = () => new Promise(requestAnimationFrame)
          const sights = []
          for (const stop of stops) {
            // A list that is too short would stop the scrolling early. For the stop at 11800 in a
            // window 800 high, it has to grow to 13400 first.
            while (element.scrollHeight < stop + 2 * innerHeight) await frame()
            element.scrollTop = stop
            for (let count = 0; count < frames; count++) await frame()
            // Notes the cards that are at least partly in the window and not transparent, from top
            // to bottom. The texts and positions are plain values, which can be returned from the
            // browser.
            sights.push(
              [...element.querySelectorAll('[data-testid=cardVelmoProduct]')]
                .filter((card) => card.checkVisibility({ opacityProperty: true }))
                .map((card) => ({ text: card.textContent, box: card.getBoundingClientRect() }))
                .filter(({ box }) => box.bottom > 0 && box.top < innerHeight)
                .map(({ text, box }) => ({ text, top: box.top, height: box.height }))
                .sort((a, b) => a.top - b.top),
            )
          }
          return sights
        },
        { stops, frames },
      )

    const stops = Array.from({ length: 60 }, (_, index) => index * step)
    const down = await walk(stops, 4)
    const heights = down.flat().map(({ height }) => height)
    // Makes sure that the cards really differ in height. With equal ones the comparisons below
    // would prove little.
    expect(Math.max(...heights) - Math.min(...heights)).toBeGreaterThan(10)

    // On the way up a single frame is allowed instead of four, so the cards have to be in place at
    // once and may not settle visibly.
    expect(await walk(stops.toReversed(), 1)).toEqual(down.toReversed())
    // The walk up ended at the top, so this jumps straight to stop 40, 8000 pixels down in the
    // list or 3200 in the grid, and expects the same sight as before.
    expect(await walk([stops[40]!], 4)).toEqual([down[40]])
  })

  test(`a further page that failed is asked for again at the end of the list (${layout})`, async ({
    launch,
    page,
  }) => {
    let refused = 0
    await page.route(/multi_search/, (route) => {
      // The first page comes from the marketplace; further ones are refused and counted.
      if (route.request().postDataJSON().searches[0].page === 1) return route.continue()
      refused++
      return route.fulfill({ status: 400, json: {} })
    })
    await launch({ language: 'en' })
    await page.getByTestId('cardCategory').first().click()
    const list = page.getByTestId('mppScrollView')
    await list.getByTestId(`icon${layout}`).click()
    await expect(list.getByTestId('cardVelmoProduct').first()).toBeVisible()

    await expect(async () => {
      // The jump is repeated, since the end moves away while the list grows, and the button
      // appears only after a request has failed.
      await list.evaluate((element) => void (element.scrollTop += 9000))
      await expect(list.getByTestId('btnTryAgain')).toBeInViewport({ timeout: 500 })
    }).toPass()
    const before = refused
    // Long enough for a list that retries by itself to raise the count.
    await page.waitForTimeout(600)
    expect(refused, 'a list left alone does not ask on').toBe(before)

    await page.unrouteAll()
    // The wait begins before the press, or a quick answer could slip by.
    const answer = page.waitForResponse(/multi_search/)
    await list.getByTestId('btnTryAgain').click()
    expect((await (await answer).json()).results[0].hits).not.toHaveLength(0)
    await expect(list.getByTestId('btnTryAgain')).toHaveCount(0)
  })
}

test('a change of layout brings the header back, and a mouse drags a row without opening a card', async ({
  launch,
}) => {
  const page = await launch({ language: 'ar' })
  await page.getByTestId('cardCategory').first().click()
  const list = page.getByTestId('mppScrollView')
  await expect(list.getByTestId('cardVelmoProduct').first()).toBeVisible()
  // Sought within this screen, because the home page beneath has a search of the same id.
  const search = page.getByTestId('screenCategory').getByTestId('txtSearchTooltip')
  await list.evaluate((element) => void (element.scrollTop = 150))
  await expect(search).not.toBeInViewport()
  await list.getByTestId('iconGrid').click()
  await expect(search).toBeInViewport()

  const brands = list.getByTestId('scrollViewBrands')
  const box = (await brands.boundingBox())!
  await page.mouse.move(100, box.y + 20)
  await page.mouse.down()
  // Several small moves make this a drag. In Arabic the row scrolls to negative values, so pulling
  // it 150 to the right has to bring it below -50.
  await page.mouse.move(250, box.y + 20, { steps: 5 })
  await page.mouse.up()
  expect(await brands.evaluate((element) => element.scrollLeft)).toBeLessThan(-50)
  await expect(page.getByTestId('screenBrands')).toHaveCount(0)
})

test("explore's header leaves with the list, returns with any move upwards, and stays after a choice", async ({
  launch,
}) => {
  const page = await launch({ language: 'ar' })
  // Low enough for the models to overflow it.
  await page.setViewportSize({ width: 375, height: 400 })
  await page.getByTestId('tabExplore').click()
  const header = page.getByTestId('containerSearchBar')
  const list = page.getByTestId('listModels')
  await expect(list.getByTestId('txtShopByModel')).toBeAttached()
  // Polls, because the header follows the list with some delay, and accepts less than half a pixel
  // of difference.
  const expectTop = (y: number) => expect.poll(async () => (await header.boundingBox())?.y).toBeCloseTo(y, 0)

  await list.evaluate((element) => element.scrollTo(0, 20))
  // The mouse rests on the list, below the header, so that the wheel scrolls the models.
  await list.hover({ position: { x: 5, y: 250 } })
  await expectTop(0)
  await page.mouse.wheel(0, 200)
  // The list moved by 200 but the header by 165, which is as far as it goes. Scrolling back by 100
  // then brings it to -65, wherever the list stands.
  await expectTop(-165)
  await page.mouse.wheel(0, -100)
  await expectTop(-65)

  const category = header.getByTestId('cardCategory').nth(3)
  await category.click()
  await expectTop(0)
  // The row scrolls the choice into its middle.
  await expect.poll(async () => (await category.boundingBox())?.x).toBeCloseTo(165, -1)
})
