// Plays random histories of listing phones on the app's logic and the local marketplace, and checks in the end that each
// draft has become one listing, as last confirmed. `SEED=139 HISTORIES=1 npx jest listing-histories` plays one by hand.
import AsyncStorage from '@react-native-async-storage/async-storage'
import { QueryClientProvider } from '@tanstack/react-query'
import { fireEvent, screen } from '@testing-library/react-native'
import { useEffect } from 'react'
import { AccessibilityInfo } from 'react-native'

import { en } from '#/i18n/en'

import { type Pick, playHistories, type Step } from '../../../../test/histories'
import { clientOf, control, startMarketplace } from '../../../../test/marketplace'
import { phone } from '../../../../test/phone'
import { signIn } from '../../../../test/signIn'

const SELLER = '0500000001'
const START = Date.now()
const marketplace = startMarketplace()
const { state } = marketplace
const device = state.products.find(({ number }) => number === '414567')!
const [productsAtFirst, tradeInsAtFirst] = [state.products.length, state.tradeIns.length]

/** What the seller can change in a draft. */
type Content = { price: number; photos: number; answers: number; text: string }

/** `confirmed`: what each press was for. `isDeleted`: by the seller, since then. `isReceived`: as they have read. */
type Draft = {
  number: number
  key: string
  content: Content
  confirmed: string[]
  isDeleted: boolean
  isReceived: boolean
}

/** After how many seconds a post arrives, if it does, and what the app hears of it. */
type Way = { arrives?: number; hears: 'the answer' | 'nothing' | '504' }

let drafts: Draft[] = []
/** What the seller has listed with their other phone. */
let others: (typeof device)[] = []
let way: Way | undefined
let lines: string[] = []
let falsehood: string | undefined
const note = (text: string) => lines.push(`${Math.round((Date.now() - START) / 1000)} s: ${text}`)

// The app

const PAGES = ['final/useConfirmation', 'posted/PreApprovedListingMessage', '../tradein/DeviceTradeIns']
const MODULES = ['actions', 'draftRevisions', 'listings', 'openPayments', 'queryClient'].map(
  (name) => `#/data/${name}`,
)
MODULES.push('#/navigation/navigate', '../../../../test/stage', ...PAGES.map((path) => `./${path}`))
const loadModules = () => Object.assign({}, ...MODULES.map((path) => require(path)))

function openApp() {
  const modules = loadModules()
  let confirm = async () => {}
  function LastStep() {
    const { addProduct } = modules.useConfirmation()
    useEffect(() => void (confirm = addProduct))
    return null
  }
  const PriceConfirmation = () => (
    <QueryClientProvider client={modules.queryClient}>
      <LastStep />
    </QueryClientProvider>
  )
  const stage = modules.openStage(
    ...['Home', 'MyFavoritesScreen', 'ListingSecurityMessage', 'ForceEnableNotification'],
    ['PriceConfirmation', PriceConfirmation],
    ['PreApprovedListingMessage', modules.PreApprovedListingMessage],
    ['DeviceTradeIns', modules.DeviceTradeIns],
  )
  return { ...modules, ...stage, confirm: () => confirm() }
}
let app: ReturnType<typeof openApp>

async function restart() {
  app = await phone.start(openApp)
  await pass(1)
}

// The marketplace

const textOf = ({ price, photos, answers, text }: Content) => `${[price, photos, answers, text]}`

/** What a draft has become. Its photos are as large as its number. */
function listed({ number }: Draft) {
  const isOwn = (photo = '') => state.uploads.get(photo)?.size === number
  const listings = state.products.filter(
    ({ photos, saleStatus }) => isOwn(photos[0]) && saleStatus === 'Available',
  )
  const tradeIns = state.tradeIns.filter(({ photo }) => isOwn(photo))
  return [
    ...listings.map((item) =>
      textOf({
        price: item.price,
        photos: item.photos.length,
        answers: item.responses.length,
        text: item.descriptionEn,
      }),
    ),
    ...tradeIns.map(() => 'trade-in'),
  ]
}
const isThere = (draft: Draft) => `${listed(draft)}` === draft.confirmed.at(-1)

const answer = marketplace.fetch
marketplace.fetch = async (request) => {
  if (!way || request.method !== 'POST' || !request.url.endsWith('v1/product')) return answer(request)
  const [{ arrives, hears }, sender] = [way, app]
  const reply = new Promise<Response>((resolve) => {
    if (arrives !== undefined) phone.later(arrives, () => resolve(answer(request)))
  })
  if (hears === 'the answer') await reply
  else await new Promise<void>((resolve) => phone.later(2, resolve))
  // An app that was closed hears nothing.
  if (sender !== app) return new Promise(() => {})
  if (hears === 'the answer') return reply
  if (hears === '504') return Response.json({ code: 504, message: 'Gateway Timeout' }, { status: 504 })
  throw new TypeError('Network request failed')
}

// The seller

/** The draft that the app has open. */
const current = () => drafts.find(({ key }) => key === app.params().selling.key)

const THANKS = /imgPreApprovedListing|btnFollowTradeIn/

/** Lets time pass. The seller reads the pages that open. */
async function pass(seconds: number) {
  for (let passed = 0; passed < seconds; passed++) {
    await phone.tick(1)
    const draft = current()
    const isThanked =
      app.route().name === 'ForceEnableNotification' ||
      screen.queryAllByTestId(THANKS, { includeHiddenElements: false }).length > 0
    if (!isThanked || !draft || draft.isReceived) continue
    note(`reads that draft ${draft.number} was received`)
    draft.isReceived = true
    if (!isThere(draft) && !draft.isDeleted) falsehood ??= 'a draft is called received that is not there'
  }
}

/** A line doesn't name its draft. */
function readLine(text: string) {
  note(`reads "${text}"`)
  if (text !== en.preApprovedListing.title1 && text !== en.tradeIn.requestSent) return
  const draft = drafts.findLast((one) => !one.isReceived && isThere(one))
  if (draft) draft.isReceived = true
  else if (!drafts.some((one) => listed(one).length || one.isDeleted))
    falsehood ??= 'a draft is called received that is not there'
}

async function begin(first: Content, hasFee: boolean) {
  // As "Sell Now" does, which closes the pages of the last listing.
  app.closeWhere(({ name }: { name: string }) => name !== 'Home')
  app.dispatch(app.clearSelling())
  const { key } = app.params().selling
  const content = { ...first }
  drafts.push({ number: drafts.length + 1, key, content, confirmed: [], isDeleted: false, isReceived: false })
  await control(marketplace, 'setting', { name: 'apply_listing_fees', value: hasFee })
  if (hasFee) await payFee()
}

async function payFee() {
  const seller = clientOf(marketplace, SELLER)
  const checkout = await seller.post('v2 payment/checkout/listing-fees', { paymentType: 'MADA' })
  const { checkoutId: id, paymentId, paymentNumber } = checkout.responseData
  Object.assign(state.payments.at(-1)!, { word: 'Paid', outcome: 'Paid' })
  const fee = { kind: 'fee', productId: '', amount: 25, isListingFeeEnabled: true, paymentId, paymentNumber }
  await app.keepPayment(id, fee)
  await app.noteAnswer((await app.readPayments())[0], 'paid')
}

function fieldsOf({ number, content: { price, photos, answers, text } }: Draft) {
  const given = device.responses.slice(0, answers)
  state.responses.set(`${answers}`, given)
  const photo = { uri: `data:,${btoa('.'.repeat(number))}`, mime: 'image/png', name: 'photo.png' }
  return {
    category_id: device.categoryId,
    model: { _id: device.modelId },
    capacity: { id: device.variantId },
    sell_price: price,
    description: text,
    photos: Array(photos).fill(photo),
    score: 93,
    isListingFeeEnabled: false,
    answersId: `${answers}`,
    questionAnswers: given.map(({ questionId, answerId }) => ({
      question_id: questionId,
      answer_ids: [{ answer_id: answerId }],
    })),
  }
}

/** Posts the open draft, unless its seller knows that it was received. */
async function confirm(next: Way | undefined, isTradeIn = false) {
  const draft = current()
  if (!draft || draft.isReceived) return
  app.dispatch(app.updateSelling(fieldsOf(draft)))
  const page = isTradeIn ? 'DeviceTradeIns' : 'PriceConfirmation'
  app.resume(page)
  app.navigate(page)
  do await pass(1)
  while (app.params().postProductLoading)
  if (draft.isReceived) return
  way = next
  draft.confirmed.push(isTradeIn ? 'trade-in' : textOf(draft.content))
  draft.isDeleted = false
  if (isTradeIn) fireEvent.press(screen.getByTestId('btnTradeIn'))
  else void app.confirm()
  await pass(1)
  if (app.route().name === 'ListingSecurityMessage') falsehood ??= 'a fee is asked for again'
}

/** Deletes the newest listing that is as last confirmed. A newer version on its way would bring it back. */
async function deleteOne() {
  if (phone.isAnythingDue()) return
  const draft = drafts.findLast((one) => isThere(one) && one.confirmed.at(-1) !== 'trade-in')
  const listing = state.products.find(({ photos }) => state.uploads.get(photos[0]!)?.size === draft?.number)
  if (!draft || !listing) return
  await app.deleteListing(listing.id)
  draft.isDeleted = true
}

/** The seller's other phone has the app too. */
function listElsewhere() {
  const { id: sellerId } = state.users.find(({ mobileNumber }) => mobileNumber === SELLER)!
  const listing = { ...structuredClone(device), id: state.newId(), sellerId }
  state.products.unshift(listing)
  others.push(listing)
}

function tryAgain() {
  const [button] = screen.queryAllByText(en.tryAgain)
  if (button) fireEvent.press(button)
}

// The histories

function drawHistory(pick: Pick): Step[] {
  const drawContent = (): Content => ({
    price: pick(2000, 2100),
    photos: pick(2, 3),
    answers: pick(2, 3),
    text: pick('', 'New'),
  })
  const hasFee = pick(true, false)

  function drawPost(): Step {
    const arrives = pick(0, 6, 20, undefined)
    const hears =
      arrives === undefined
        ? pick<Way['hears']>('nothing', '504')
        : pick<Way['hears']>('the answer', 'nothing', '504')
    const isTradeIn = pick(true, false, false, false)
    const fate = arrives === undefined ? 'never arrives' : `arrives after ${arrives} s`
    const text = `posts a ${isTradeIn ? 'trade-in' : 'listing'}, which ${fate}; the app hears ${hears}`
    return [text, () => confirm({ arrives, hears }, isTradeIn)]
  }
  function drawChange(): Step {
    const content = drawContent()
    return [`changes the draft to ${textOf(content)}`, () => Object.assign(current()?.content ?? {}, content)]
  }
  const drawEvent = () =>
    pick<Step>(
      ['goes to the favourites', () => app.navigate('MyFavoritesScreen')],
      ['goes home', () => app.navigate('Home')],
      ['waits 3 s', () => pass(3)],
      ['waits 9 s', () => pass(9)],
      ['tries again what has failed', tryAgain],
      ['deletes a listing', deleteOne],
      ['lists an equal phone elsewhere', listElsewhere],
      ['starts the app anew', restart],
      drawChange(),
      drawChange(),
    )
  function drawDraft(): Step[] {
    const content = drawContent()
    const begins: Step = [`begins a draft, ${textOf(content)}`, () => begin(content, hasFee)]
    const tries = pick([1], [1, 2], [1, 2, 3]).flatMap(() => [drawPost(), drawEvent(), drawEvent()])
    return [begins, ...tries]
  }
  return pick([1], [1, 2], [1, 2, 3]).flatMap(drawDraft)
}

/** Plays a history from the beginning, and answers what is wrong in the end. */
async function play(history: Step[]) {
  phone.reset(START)
  state.products.splice(0, state.products.length - productsAtFirst)
  state.tradeIns.splice(0, state.tradeIns.length - tradeInsAtFirst)
  state.payments.length = 0
  state.uploads.clear()
  ;[drafts, others, lines, way, falsehood] = [[], [], [], undefined, undefined]
  await AsyncStorage.clear()
  state.securityFees.delete((await signIn(marketplace, SELLER)).id)
  await restart()
  for (const [text, act] of history) {
    note(`* ${text}`)
    await act()
  }
  note('* posts what was not received, without trouble')
  for (let tries = 0; tries < 9; tries++) await confirm(undefined)
  while (phone.isAnythingDue()) await pass(1)
  await pass(9)
  for (const draft of drafts) note(`draft ${draft.number} is there as "${listed(draft)}"`)
  const last = current()
  if (last && !last.isReceived) return 'a draft is never received'
  if (!others.every(({ saleStatus }) => saleStatus === 'Available')) return "another phone's listing is gone"
  return falsehood ?? drafts.map(faultOf).find(Boolean)
}

function faultOf(draft: Draft) {
  const found = listed(draft)
  if (found.length > 1) return 'a draft is there twice'
  if (draft.isDeleted) return found.length ? 'a deleted listing is back' : undefined
  // Whoever gave a draft up without an answer finds it or not.
  const expected = draft.isReceived ? draft.confirmed.slice(-1) : ['', ...draft.confirmed]
  return expected.includes(`${found}`) ? undefined : 'a draft is there otherwise than confirmed'
}

beforeAll(() => {
  phone.setUp(loadModules)
  jest.mocked(AccessibilityInfo.announceForAccessibility).mockImplementation(readLine)
})

test('each draft becomes one listing, as last confirmed', async () => {
  const broken = await playHistories(40, drawHistory, play, () => lines)
  expect(broken).toBe('')
}, 3_600_000)
