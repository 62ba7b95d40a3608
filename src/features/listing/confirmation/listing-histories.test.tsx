// Plays random histories of listing phones on the app's logic and the local marketplace, and checks in the end that each
// phone is there once, as last confirmed, unless its seller gave it up, and that no paid fee is lost.
// `SEED=139 HISTORIES=1 npx jest listing-histories` plays one by hand.
import AsyncStorage from '@react-native-async-storage/async-storage'
import { QueryClientProvider } from '@tanstack/react-query'
import { fireEvent, screen } from '@testing-library/react-native'
import { useEffect } from 'react'
import { AccessibilityInfo, Alert } from 'react-native'

import type { Draft } from '#/data/drafts'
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

/** Two variants of a model, and another model. */
const VARIANTS = [
  ...state.variants.filter(({ modelId }) => modelId === device.modelId).slice(0, 2),
  state.variants.find(
    ({ modelId }) =>
      modelId !== device.modelId &&
      state.models.some(({ id, categoryId }) => id === modelId && categoryId === device.categoryId),
  )!,
]

/** What the seller can change in a draft. */
type Content = { price: number; photos: number; answers: number; text: string }

/** A phone to be listed. `confirmed`: what each press was for. `isReceived`: as its seller has read. */
type Phone = {
  number: number
  variant: (typeof VARIANTS)[number]
  /** Of its draft, once it has one. */
  key?: string
  content: Content
  confirmed: string[]
  isReceived?: boolean
  isDeleted?: boolean
  isSold?: boolean
  isGivenUp?: boolean
  /** The seller knows that one they gave up may be there. */
  isWarned?: boolean
  /** The app was closed before its seller had read that it was received. */
  isForgotten?: boolean
}

/** What a post is answered that didn't get through, or wasn't looked at, or can't be listed as it is. */
const FAILURES = { 504: 'Gateway Timeout', 429: 'Too many requests.', 400: 'The photos are blurred.' }

/** After how many seconds a post arrives, if it does, and what the app hears of it. */
type Way = { arrives?: number; hears: 'the answer' | 'nothing' | keyof typeof FAILURES }

let phones: Phone[] = []
/** What the seller has listed with their other phone. */
let others: (typeof device)[] = []
let way: Way | undefined
let lines: string[] = []
let falsehood: string | undefined
/** What the seller answers when asked what to do with a phone that isn't confirmed. */
let choice = ''
const note = (text: string) => lines.push(`${Math.round((Date.now() - START) / 1000)} s: ${text}`)

// The app

const DATA = ['actions', 'drafts', 'listings', 'openPayments', 'profile', 'queryClient', 'session']
const PAGES = [
  ...['entry/useStartListing', 'device/useChooseVariant', 'confirmation/final/useConfirmation'],
  ...['confirmation/posted/PreApprovedListingMessage', 'confirmation/fee/SellerPaymentStatus'],
  ...['tradein/DeviceTradeIns', 'kit/cancelListing'],
]
const MODULES = [
  ...DATA.map((name) => `#/data/${name}`),
  ...PAGES.map((path) => `../${path}`),
  ...[
    '#/app/shell/links',
    '#/navigation/navigate',
    '#/features/payment/shared/settle',
    '../../../../test/stage',
  ],
]
const loadModules = () => Object.assign({}, ...MODULES.map((path) => require(path)))

function openApp() {
  const modules = loadModules()
  let [confirm, startListing, chooseVariant] = [async () => {}, () => {}, (_variant: object) => {}]
  function Home() {
    const [start, choose] = [modules.useStartListing(), modules.useChooseVariant()]
    useEffect(() => void ([startListing, chooseVariant] = [start, choose]))
    modules.useOpenPayments(null)
    return null
  }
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
    ['Home', Home],
    ...['MyFavoritesScreen', 'Categories', 'FirstConfirmationPage'],
    ...['ListingSecurityMessage', 'ForceEnableNotification', 'PhoneNumberScreen'],
    ['PriceConfirmation', PriceConfirmation],
    ['PreApprovedListingMessage', modules.PreApprovedListingMessage],
    ['SellerPaymentStatus', modules.SellerPaymentStatus],
    ['DeviceTradeIns', modules.DeviceTradeIns],
  )
  return {
    ...modules,
    ...stage,
    confirm: () => confirm(),
    startListing: () => startListing(),
    chooseVariant: (variant: object) => chooseVariant(variant),
  }
}
let app: ReturnType<typeof openApp>

async function restart() {
  for (const one of phones) one.isForgotten ||= !one.isReceived
  app = await phone.start(openApp)
  await pass(1)
}

// The marketplace

const textOf = ({ price, photos, answers, text }: Content) => `${[price, photos, answers, text]}`

/** What stands there of a phone. Its photos are as large as its number. */
function listed({ number }: Phone) {
  const isOwn = (photo = '') => state.uploads.get(photo)?.size === number
  const listings = state.products.filter(
    ({ photos, saleStatus }) => isOwn(photos[0]) && saleStatus !== 'Deleted',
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
const isThere = (one: Phone) =>
  one.isSold ? listed(one).length === 1 : `${listed(one)}` === one.confirmed.at(-1)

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
  if (hears === 'nothing') throw new TypeError('Network request failed')
  return Response.json({ code: hears, message: FAILURES[hears] }, { status: hears })
}

// The seller

/** The phone whose draft the app has open. */
const current = () => phones.findLast(({ key }) => key && key === app.params().selling.key)

const isPosting = () => app.postProductStatus(app.params()) === 'loading'

const THANKS = /imgPreApprovedListing|btnFollowTradeIn/

async function signInAgain() {
  note('signs in again')
  const { id } = await signIn(marketplace, SELLER)
  app.closeSignIn()
  app.resumeSession(id)
  await phone.tick(1)
}

/** Lets time pass. The seller reads the pages that open, and signs in where they are asked to. */
async function pass(seconds: number) {
  for (let passed = 0; passed < seconds; passed++) {
    await phone.tick(1)
    if (app.isSigningIn()) await signInAgain()
    const one = current()
    const shown = { includeHiddenElements: false }
    const isThanked =
      app.route().name === 'ForceEnableNotification' ||
      screen.queryAllByTestId(THANKS, shown).length > 0 ||
      screen.queryAllByText(en.paymentSuccessMessage.line1, shown).length > 0
    if (!isThanked || !one || one.isReceived) continue
    note(`reads that phone ${one.number} was received`)
    readReceipt(one)
  }
}

/** The phone whose draft has been sent or answered last. */
function last() {
  const { key } = app.params().drafts.at(-1).sent
  return phones.findLast((one) => one.key === key)!
}

function readLine(text: string) {
  note(`reads "${text}"`)
  if (text === en.cancelledListing || text === en.cancelledTradeIn)
    for (const one of phones) one.isWarned ||= one.isGivenUp
  if (text === en.preApprovedListing.title1 || text === en.tradeIn.requestSent) readReceipt(last())
}

function readReceipt(one: Phone) {
  one.isReceived = true
  if (!isThere(one) && !one.isDeleted) falsehood ??= 'a phone is called received that is not there'
}

/** Presses "Sell Now", and answers what is asked there. */
async function sellNow(wanted: string) {
  choice = wanted
  app.navigate('Home')
  app.startListing()
  await pass(1)
}

/** Begins to list a phone. Who finds another one there chooses theirs; an equal one looks the same. */
async function begin(variant: Phone['variant'], content: Content, sendsFirst: boolean) {
  if (sendsFirst) await sellNow(en.sendAgain)
  await sellNow(en.newListing)
  const { capacity } = app.params().selling
  if (capacity?.id !== variant.id) {
    const { id, modelId } = variant
    app.dispatch(app.updateSelling({ category_id: device.categoryId, model: { _id: modelId } }))
    app.chooseVariant({ id, modelId })
  }
  const { key } = app.params().selling
  phones.push({ number: phones.length + 1, variant, key, content: { ...content }, confirmed: [] })
}

/** The fees that the app keeps for the next listing. */
async function readFees(): Promise<string[]> {
  const payments: { id: string; answer?: string }[] = await app.readPayments()
  return payments.filter(({ answer }) => answer === 'paid').map(({ id }) => id)
}
const unusedFees = () => state.payments.filter(({ outcome, isUsed }) => outcome === 'Paid' && !isUsed)

async function openFee() {
  const seller = clientOf(marketplace, SELLER)
  const checkout = await seller.post('v2 payment/checkout/listing-fees', { paymentType: 'MADA' })
  const { checkoutId: id, paymentId, paymentNumber } = checkout.responseData
  const payment = state.payments.at(-1)!
  const fee = { kind: 'fee', productId: '', amount: 25, isListingFeeEnabled: true, paymentId, paymentNumber }
  await app.keepPayment(id, fee)
  return { id, arrive: () => void Object.assign(payment, { word: 'Paid', outcome: 'Paid' }) }
}

function fieldsOf({ number, content: { price, photos, answers, text } }: Phone) {
  const given = device.responses.slice(0, answers)
  state.responses.set(`${answers}`, given)
  const photo = { uri: `data:,${btoa('.'.repeat(number))}`, mime: 'image/png', name: 'photo.png' }
  return {
    sell_price: price,
    description: text,
    photos: Array(photos).fill(photo),
    score: 93,
    isListingFeeEnabled: false,
    trade_in: false,
    answersId: `${answers}`,
    questionAnswers: given.map(({ questionId, answerId }) => ({
      question_id: questionId,
      answer_ids: [{ answer_id: answerId }],
    })),
  }
}

/** Waits under the app's loader, and signs in where that is what it waits for. */
async function passUntilDone(work: Promise<unknown>) {
  let isUnderWay = true
  void work.finally(() => (isUnderWay = false))
  do await pass(1)
  while (isUnderWay)
}

/** Posts the open draft, unless its seller knows that it was received. Pays the fee that is asked for. */
async function confirm(next: Way | undefined, isTradeIn = false) {
  const one = current()
  if (!one || one.isReceived || one.isGivenUp) return
  const page = isTradeIn ? 'DeviceTradeIns' : 'PriceConfirmation'
  app.resume('Categories')
  app.navigate(page)
  do await pass(1)
  while (isPosting())
  if (one.isReceived) return
  app.dispatch(app.updateSelling(fieldsOf(one)))
  await pass(1)
  const [fees, { confirmed, isDeleted }] = [await readFees(), one]
  way = next
  Object.assign(one, {
    confirmed: [...confirmed, isTradeIn ? 'trade-in' : textOf(one.content)],
    isDeleted: false,
  })
  if (isTradeIn) {
    fireEvent.press(screen.getByTestId('btnTradeIn'))
    return pass(1)
  }
  await passUntilDone(app.confirm())
  if (app.route().name === 'ListingSecurityMessage') await payAskedFee(fees)
  // Where it can't be found out whether a fee is due, nothing is sent, and the seller reads so.
  if (app.postProductStatus(app.params()) === 'unsent') Object.assign(one, { confirmed, isDeleted })
}

async function payAskedFee(fees: string[]) {
  note('is asked for a fee')
  // A fee on its way with another phone isn't free.
  const { drafts } = app.params()
  const taken = drafts.filter((draft: Draft) => !draft.isGivenUp).map(({ fee }: Draft) => fee?.checkoutId)
  if (unusedFees().some(({ checkoutId }) => fees.includes(checkoutId) && !taken.includes(checkoutId)))
    falsehood ??= 'a fee is asked for again'
  const { id, arrive } = await openFee()
  arrive()
  // The page that thanks for the fee posts the draft.
  await passUntilDone(app.settlePayment(id))
}

const listingOf = (one?: Phone) =>
  state.products.find(({ photos }) => state.uploads.get(photos[0]!)?.size === one?.number)

/** The newest phone that is on sale as last confirmed. A newer version on its way would change that. */
async function findOnSale() {
  while (isPosting()) await pass(1)
  if (phone.isAnythingDue()) return undefined
  return phones.findLast((one) => !one.isSold && isThere(one) && one.confirmed.at(-1) !== 'trade-in')
}

async function deleteOne() {
  const one = await findOnSale()
  if (!one) return
  one.isDeleted = true
  await passUntilDone(app.deleteListing(listingOf(one)!.id))
}

/** The app hears nothing of it. */
async function deleteElsewhere() {
  const one = await findOnSale()
  if (!one) return
  one.isDeleted = true
  listingOf(one)!.saleStatus = 'Deleted'
}

async function deleteAndTryAgain() {
  app.navigate('Home')
  await deleteOne()
  tryAgain()
}

async function sellOne() {
  const one = await findOnSale()
  if (!one) return
  one.isSold = true
  listingOf(one)!.saleStatus = 'Sold'
}

function cancel() {
  const one = current()
  if (!one || one.isReceived) return
  one.isGivenUp = true
  app.cancelListing()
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
  if (!button) return
  fireEvent.press(button)
  // Whoever sends a phone again wants it on sale, though they have deleted it.
  last().isDeleted = false
}

// The histories

function drawHistory(pick: Pick): Step[] {
  const drawContent = (): Content => ({
    price: pick(2000, 2100),
    photos: pick(2, 3),
    answers: pick(2, 3),
    text: pick('', 'New'),
  })

  function drawPost(): Step {
    const arrives = pick(0, 6, 20, undefined, undefined)
    const hears =
      arrives === undefined
        ? pick<Way['hears']>('nothing', 504, 429, 400)
        : pick<Way['hears']>('the answer', 'nothing', 504)
    const isTradeIn = pick(true, false, false, false)
    const fate = arrives === undefined ? 'never arrives' : `arrives after ${arrives} s`
    const text = `posts a ${isTradeIn ? 'trade-in' : 'listing'}, which ${fate}; the app hears ${hears}`
    return [text, () => confirm({ arrives, hears }, isTradeIn)]
  }
  function drawChange(): Step {
    const content = drawContent()
    return [`changes the draft to ${textOf(content)}`, () => Object.assign(current()?.content ?? {}, content)]
  }
  function drawTrouble(): Step {
    const fault = pick<object>(
      ...[{ delay: 3000 }, { status: 502 }, { status: 429 }, { noReply: true }],
      // A gateway before the marketplace names no code.
      { status: 404, body: { message: 'Not now' } },
    )
    const times = pick(1, 3, 9)
    const text = `reads nothing ${times} times, by ${JSON.stringify(fault)}`
    return [text, () => control(marketplace, 'fault', { path: '/', method: 'GET', times, ...fault })]
  }
  function drawEndOfSession(): Step {
    const [token, wait] = [pick(true, false), pick(0, 2, 9)]
    const end = () => void control(marketplace, 'session', { mobileNumber: SELLER, token })
    return [`${token ? 'needs a new token' : 'is signed out'} in ${wait} s`, () => phone.later(wait, end)]
  }
  const drawEvent = () =>
    pick<Step>(
      ['goes to the favourites', () => app.navigate('MyFavoritesScreen')],
      ['goes home', () => app.navigate('Home')],
      ['waits 3 s', () => pass(3)],
      ['waits 9 s', () => pass(9)],
      ['tries again what has failed', tryAgain],
      ['tries again what has failed', tryAgain],
      ['deletes a listing', deleteOne],
      ['deletes a listing on their other phone', deleteElsewhere],
      ['goes home, deletes a listing, and tries again what had failed', deleteAndTryAgain],
      ['sells a phone', sellOne],
      ['cancels the listing', cancel],
      ['goes to "Sell Now" for what has failed', () => sellNow(en.openListing)],
      ['sends again at "Sell Now" what has failed', () => sellNow(en.sendAgain)],
      ['pays a fee, which arrives later', async () => phone.later(9, (await openFee()).arrive)],
      ['lists an equal phone elsewhere', listElsewhere],
      ['starts the app anew', restart],
      drawChange(),
      drawChange(),
      drawTrouble(),
      drawEndOfSession(),
    )
  function drawPhone(): Step[] {
    const [variant, content, sendsFirst] = [pick(...VARIANTS), drawContent(), pick(true, false)]
    const before = sendsFirst ? 'sends again what has failed, and ' : ''
    const text = `${before}begins to list a phone, variant ${VARIANTS.indexOf(variant)}, ${textOf(content)}`
    const tries = pick([1], [1, 2], [1, 2, 3]).flatMap(() => [drawPost(), drawEvent(), drawEvent()])
    return [[text, () => begin(variant, content, sendsFirst)], ...tries]
  }
  const value = pick(true, false)
  const setFee = () => control(marketplace, 'setting', { name: 'apply_listing_fees', value })
  return [
    [value ? 'Listings cost a fee' : 'Listings are free', setFee],
    ...pick([1], [1, 2], [1, 2, 3]).flatMap(drawPhone),
  ]
}

/** Plays a history from the beginning, and answers what is wrong in the end. */
async function play(history: Step[]) {
  phone.reset(START)
  state.products.splice(0, state.products.length - productsAtFirst)
  state.tradeIns.splice(0, state.tradeIns.length - tradeInsAtFirst)
  state.payments.length = 0
  state.uploads.clear()
  ;[phones, others, lines, way, falsehood] = [[], [], [], undefined, undefined]
  await control(marketplace, 'clear-faults')
  await AsyncStorage.clear()
  state.securityFees.delete((await signIn(marketplace, SELLER)).id)
  await restart()
  for (const [text, act] of history) {
    note(`* ${text}`)
    await act()
  }
  await control(marketplace, 'clear-faults')
  note('* posts what was not received, without trouble')
  for (let tries = 0; tries < 9; tries++) {
    await confirm(undefined)
    await pass(9)
    await sellNow(en.openListing)
  }
  while (phone.isAnythingDue()) await pass(1)
  // Who is signed out hears of nothing before they ask for something.
  app.readProfile().catch(() => {})
  await pass(16)
  for (const one of phones) note(`phone ${one.number} is there as "${listed(one)}"`)
  if (!others.every(({ saleStatus }) => saleStatus === 'Available')) return "another phone's listing is gone"
  const fees = await readFees()
  if (!unusedFees().every(({ checkoutId }) => fees.includes(checkoutId))) return 'a paid fee is lost'
  return falsehood ?? phones.map(faultOf).find(Boolean)
}

function faultOf(one: Phone) {
  const found = listed(one)
  if (found.length > 1) return 'a phone is there twice'
  if (one.isDeleted) return found.length ? 'a deleted listing is back' : undefined
  if (one.isGivenUp)
    return found.length && !one.isWarned ? 'a listing that was given up is there without a word' : undefined
  if (isThere(one) || !one.confirmed.length) return undefined
  // Nobody goes on with it for its seller.
  if (one.isForgotten && ['', ...one.confirmed].includes(`${found}`)) return undefined
  return found.length ? 'a phone is there otherwise than confirmed' : 'a confirmed phone is missing'
}

beforeAll(() => {
  jest.spyOn(Alert, 'alert').mockImplementation((title, message = '', buttons = []) => {
    const button = buttons.find(({ text }) => text === choice) ?? buttons[1]!
    note(`is asked "${title}" (${message}), and chooses "${button.text}"`)
    const asked = phones.findLast(({ key }) => key === app.params().drafts.findLast(app.hasFailed).sent.key)!
    if (button.text === en.newListing)
      Object.assign(asked, { isGivenUp: true, isWarned: message.includes(en.mayBeListed) })
    button.onPress!()
    if (button.text === en.sendAgain) last().isDeleted = false
  })
  phone.setUp(loadModules)
  jest.mocked(AccessibilityInfo.announceForAccessibility).mockImplementation(readLine)
})

test('each phone is there once, as last confirmed', async () => {
  const broken = await playHistories(40, drawHistory, play, () => lines)
  expect(broken).toBe('')
}, 3_600_000)
