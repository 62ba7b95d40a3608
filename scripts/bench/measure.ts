/*
 * Measures the built app against smaller builds and prints the figures, with their targets where
 * there are any. main serves three web builds, each with its own marketplace in this process, and
 * opens them in a throttled Chromium. Each timing starts a fresh phone-like context, in which the
 * page itself reports when the awaited element was drawn. Start and opening times come first, then
 * the marketplaces are filled for the scrolling measure. Bundle sizes are read from the Android
 * exports.
 */
import { type Browser, chromium, type Page } from '@playwright/test'
import { readdirSync, statSync } from 'node:fs'
import { join } from 'node:path'

import { createMarketplace, type Marketplace } from '../../sandbox/app'
import { liveListings } from '../../sandbox/listings'
import { listen } from '../../sandbox/server'

const RUNS = 5
const SLOWDOWN = 4
const SLOW_FRAME = 50
const PRODUCTS = 500
/** How far the list is scrolled, in pixels: about sixty cards. */
const SCROLL_DISTANCE = 30_000

const CARD = '[data-testid=cardVelmoProduct]'
const CARD_TEXT = `${CARD} [data-testid=txtProductName]`
const LIST = '[data-testid=mppScrollView]'
const LIST_TEXT = `${LIST} [data-testid=txtScreenTitle]`
const NAME = '[data-testid=screenProductDetails] [data-testid=txtProductNameInHeader]'
/** Of a sale at a fixed price or of an auction. */
const PRICE =
  '[data-testid=screenProductDetails] :is([data-testid=txtProductPriceSelling], [data-testid=txtProductDiscountedPrice])'
const EMPTY_APP = '[data-testid=content]'

const buildsFolder = process.argv[2] ?? ''

type App = {
  url: string
  marketplace: Marketplace
  /** The total time that the server has spent on product records. */
  productTime: () => number
}

async function serve(build: string): Promise<App> {
  const marketplace = createMarketplace()
  // Adds up the time of requests whose URL ends in '/preview'. The total only grows, so a caller
  // takes the difference of two readings.
  let spent = 0
  async function fetch(request: Request) {
    const start = performance.now()
    const reply = await marketplace.fetch(request)
    if (request.url.endsWith('/preview')) spent += performance.now() - start
    return reply
  }
  const { url } = await listen({ ...marketplace, fetch }, { dist: join(buildsFolder, `${build}-web`) })
  return { url, marketplace, productTime: () => spent }
}

/** Strings, since esbuild's helpers in a compiled function don't exist in the page. */
const inPage = {
  returningUser: `
    localStorage.setItem('notFirstTimeUser', 'true')
    localStorage.setItem('selectedLocale', '"ar"')
    localStorage.setItem('direction', 'rtl');`,
  // The mutation callback runs before the next paint, so the element already has its elementtiming
  // attribute when it is first drawn, and the browser reports that paint.
  logRenderTime: (text: string) => `
    new PerformanceObserver((list) => console.debug(list.getEntries()[0].renderTime)).observe({ type: 'element' })
    new MutationObserver((_, observer) => {
      const found = document.querySelector('${text}')
      if (!found) return
      observer.disconnect()
      found.setAttribute('elementtiming', '')
    }).observe(document, { childList: true, subtree: true });`,
  recordTap: `addEventListener('click', (event) => (window.tappedAt = event.timeStamp), { capture: true });`,
  countSlowFrames: `
    window.slowFrames = 0
    window.lastFrame = performance.now()
    requestAnimationFrame(function next(now) {
      if (Math.round(now - lastFrame) > ${SLOW_FRAME}) slowFrames++ // three frames take 50 ms and a bit
      lastFrame = now
      requestAnimationFrame(next)
    });`,
}

async function openPhone(browser: Browser, url: string, awaited: string) {
  const viewport = { width: 375, height: 812 }
  const context = await browser.newContext({ viewport, hasTouch: true, isMobile: true })
  const page = await context.newPage()
  const devtools = await context.newCDPSession(page)
  // Throttling and the init script have to be in place before the page loads.
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN })
  await page.addInitScript({ content: inPage.returningUser + inPage.logRenderTime(awaited) })
  // Listening starts before the navigation, since the page's message could otherwise be missed.
  // The promise is awaited only on return.
  const renderedAt = renderTime(page)
  await page.goto(url, { waitUntil: 'commit' })
  return { page, devtools, renderedAt: await renderedAt, close: () => context.close() }
}

/** The page logs the time, since polling it would slow it down. */
async function renderTime(page: Page) {
  const message = await page.waitForEvent('console', (entry) => entry.type() === 'debug')
  return Number(message.text())
}

async function firstContent(browser: Browser, { url }: App, awaited: string) {
  const phone = await openPhone(browser, url, awaited)
  await phone.close()
  // The render time counts from the start of the page's navigation, so it already is the duration.
  return phone.renderedAt
}

/** The time from the tap on a card to the product's name or price, without the server's share. */
async function openedProduct(browser: Browser, { url, productTime }: App, awaited: string) {
  const { page, close } = await openPhone(browser, url, CARD_TEXT)
  // Lets the remaining requests finish, so that they neither compete with the tap nor add to
  // productTime.
  await page.waitForLoadState('networkidle')
  const timeBefore = productTime()
  await page.evaluate(inPage.recordTap + inPage.logRenderTime(awaited))
  const renderedAt = renderTime(page)
  await page.locator(CARD).first().tap()
  // Both times count from the page's time origin and can be subtracted. A tap at 5000 and a
  // drawing at 5450 give 450; if the server spent 120 of that, 330 is returned.
  const duration = (await renderedAt) - (await page.evaluate<number>('window.tappedAt'))
  await close()
  return duration - (productTime() - timeBefore)
}

async function slowFrames(browser: Browser, { url }: App, modelId: string) {
  const { page, devtools, close } = await openPhone(browser, `${url}mpp/${modelId}`, LIST_TEXT)
  await page.waitForLoadState('networkidle')
  await page.evaluate(inPage.countSlowFrames)
  // Each gesture asks for 3000 pixels, so about ten are needed. The loop ends only once the list
  // has got that far, so the list must be longer than SCROLL_DISTANCE; fill supplies the products
  // for that.
  while ((await page.evaluate<number>(`document.querySelector('${LIST}').scrollTop`)) < SCROLL_DISTANCE) {
    await devtools.send('Input.synthesizeScrollGesture', {
      x: 180,
      y: 700,
      yDistance: -3000,
      speed: 5000,
      gestureSourceType: 'mouse',
    })
  }
  const count = await page.evaluate<number>('window.slowFrames')
  await close()
  return count
}

/** Adds generated products of one model. Returns the model's id. */
function fill({ state }: Marketplace) {
  const samples = liveListings(state, 'SA')
  const modelId = state.models[0]!.id
  // Repeats the live listings in turn: with 3 samples, products 0 and 3 are copies of the same
  // one. Each copy gets its own id and the one model whose list is scrolled.
  for (let index = 0; index < PRODUCTS; index++) {
    state.products.push({ ...samples[index % samples.length]!, modelId, id: `generated${index}` })
  }
  return modelId
}

function bundleSize(build: string) {
  const folder = join(buildsFolder, `${build}-android/_expo/static/js/android`)
  // The files' bytes are divided by 2 ** 20, so 3,145,728 bytes are 3 MB.
  return readdirSync(folder).reduce((sum, file) => sum + statSync(join(folder, file)).size, 0) / 2 ** 20
}

/**
 * With five runs this is the third smallest value; an even number of runs would give the upper of
 * the two middle ones.
 */
const median = (values: number[]) => values.toSorted((a, b) => a - b)[Math.floor(values.length / 2)]!

/** The median of each measure. They alternate, so that the machine's load affects them equally. */
async function medians(...measures: (() => Promise<number>)[]) {
  const results = measures.map((): number[] => [])
  for (let run = 0; run < RUNS; run++) {
    // Awaited one at a time, so that no two measures run at once.
    for (const [index, measure] of measures.entries()) results[index]!.push(await measure())
  }
  return results.map(median) as [number, number]
}

/**
 * Rows without a target to miss leave holds at true.
 */
function print(figure: string, ours: string, other: string, target: string, holds = true) {
  console.log(figure.padEnd(36), ours.padStart(9), other.padStart(9), ` ${target}${holds ? '' : ': MISSED'}`)
}

async function main() {
  const [app, emptyCards, empty] = await Promise.all(['app', 'emptyCards', 'empty'].map(serve))
  if (!app || !emptyCards || !empty) return
  // Without this flag V8 parses scripts twice while it is being profiled.
  const args = ['--js-flags=--no-enable-lazy-source-positions']
  const browser = await chromium.launch({ executablePath: process.env.CHROMIUM, args })
  print('', 'this app', 'empty', 'target')

  const [start, emptyStart] = await medians(
    () => firstContent(browser, app, CARD_TEXT),
    () => firstContent(browser, empty, EMPTY_APP),
  )
  const times = start / emptyStart
  print(
    'first screen with content',
    ms(start),
    ms(emptyStart),
    `at most 2 times, is ${times.toFixed(1)}`,
    times <= 2,
  )

  const [named, priced] = await medians(
    () => openedProduct(browser, app, NAME),
    () => openedProduct(browser, app, PRICE),
  )
  print("from a card to the product's name", ms(named), '', 'at most 300 ms', named <= 300)
  print('from a card to its price', ms(priced), '', 'at most 700 ms', priced <= 700)

  // Comes after the timings above, so that the extra products don't weigh on them. The id from the
  // first marketplace is used for both, which needs their first models to have the same id.
  const modelId = fill(app.marketplace)
  fill(emptyCards.marketplace)
  const [slow, emptySlow] = await medians(
    () => slowFrames(browser, app, modelId),
    () => slowFrames(browser, emptyCards, modelId),
  )
  print(
    `frames over ${SLOW_FRAME} ms in a flung list`,
    `${slow}`,
    `${emptySlow}`,
    'no more',
    slow <= emptySlow,
  )

  print('Android bundle', `${bundleSize('app').toFixed(1)} MB`, `${bundleSize('empty').toFixed(1)} MB`, '')
  await browser.close()
  // The servers started by serve are not closed, so the process is ended explicitly.
  process.exit()
}

const ms = (value: number) => `${Math.round(value)} ms`

void main()
