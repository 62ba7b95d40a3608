import AsyncStorage from '@react-native-async-storage/async-storage'
import { act, screen, waitFor } from '@testing-library/react-native'
import { Alert } from 'react-native'

import { navigate, navigationRef } from '#/navigation/navigate'
import type { Navigation, RootParams } from '#/navigation/params'

import { clientOf, control, holdAnswers, startMarketplace } from '../../../test/marketplace'
import { signIn } from '../../../test/signIn'
import { openStage } from '../../../test/stage'
import { clearSelling, requestMySellProducts, requestPostProduct, updateSelling } from '../actions'
import { requestListProduct } from '../older/actions'
import { keepPayment, readPayments } from '../openPayments'
import { readPosts } from '../openPosts'
import type { Selling } from '../selling'
import { settlePosts } from '../settlePosts'

const navigation = {} as Navigation
const PHOTO = { uri: 'data:image/png;base64,iVBORw0KGgo=', mime: 'image/png', name: 'front.png' }

let marketplace: ReturnType<typeof startMarketplace>
let stage: ReturnType<typeof openStage>
let draft: Selling

beforeEach(async () => {
  jest.restoreAllMocks()
  await AsyncStorage.clear()
  marketplace = startMarketplace()
  const seller = await signIn(marketplace, '0500000001')
  const steps = ['PriceConfirmation', 'Payment', 'PostListingWalkthrough', 'ForceEnableNotification'] as const
  stage = openStage('Home', ...steps, 'ListingSuccess')

  const { state } = marketplace
  const sold = state.products.find(({ number }) => number === '414567')!
  draft = {
    photos: [PHOTO, { ...PHOTO, name: 'back.png' }],
    category_id: sold.categoryId,
    brand_id: sold.brandId!,
    model: { _id: sold.modelId } as Selling['model'],
    capacity: { id: sold.variantId } as Selling['capacity'],
    sell_price: 2400,
    score: 93,
    pick_up_address: seller.id,
    questionAnswers: sold.responses.slice(0, 3).map(({ questionId, answerId, optionIds }) => ({
      question_id: questionId,
      answer_ids: [{ answer_id: answerId!, sub_choices: optionIds }],
    })),
  }
})

async function post(changes: Selling = {}) {
  stage.dispatch(updateSelling({ ...draft, ...changes }))
  stage.dispatch(requestPostProduct(stage.params().selling, navigation))
  await waitFor(() => expect(stage.params().postProductLoading).toBe(false))
  await waitFor(() => expect(stage.params().postResposneLoading).not.toBe(true))
  return stage.params()
}

test('a posted listing stands in the list of its seller, with photos and answers', async () => {
  const { selling, isSell, postProductStatus } = await post({ isNotificationEnabled: true })
  expect({ isSell, postProductStatus }).toEqual({ isSell: false, postProductStatus: 'success' })
  expect(stage.route()!.name).toBe('PostListingWalkthrough')

  stage.dispatch(requestMySellProducts())
  await waitFor(() => expect(stage.params().mySellProducts).toBeDefined())
  const [listing] = stage.params().mySellProducts!.productList
  expect(listing).toMatchObject({ _id: selling.product_id, sell_price: 2400, score: 93 })
  expect(listing!.product_images).toHaveLength(2)
  const posted = marketplace.state.products.find(({ id }) => id === selling.product_id)!
  expect(posted.responses.map(({ questionId }) => questionId)).toEqual(
    draft.questionAnswers!.map(({ question_id }) => question_id),
  )
})

test('every field of the draft reaches the server under its name, after the photos', async () => {
  const requests = jest.spyOn(global, 'fetch')
  const answers = [{ question: 'Q', answer: 'A' }]
  const answersAr = [{ question: 'س', answer: 'ج' }]
  await post({
    ...draft,
    category_id: 'category',
    brand_id: 'brand',
    model: { _id: 'model', model_id: 'other' } as Selling['model'],
    capacity: { id: 'variant', varientEn: '256 GB', varientAr: '٢٥٦' } as Selling['capacity'],
    condition_id: 'preset',
    conditionId: 'grade',
    bid_price: 2300,
    current_price: 3000,
    description: 'As new',
    answer_to_questions: answers,
    answer_to_questions_ar: answersAr,
    expiryAfterInDays: 14,
    isListedBefore: 'yes',
    sellerPromocodeId: 'promo',
    sellerDiscount: 50,
    checkoutId: 'fee-checkout',
    paymentId: 'fee-payment',
    paymentNumber: 'fee-number',
    isNotificationEnabled: true,
    trade_in: false,
    isBiddingProduct: true,
  })
  const form = requests.mock.calls.find(([, { method } = {}]) => method === 'POST')![1]!.body as unknown as {
    entries: () => [string, string | File][]
  }
  const parts = [...form.entries()].map(([name, value]) => [name, value instanceof File ? value.name : value])
  expect(parts).toEqual([
    ['product_images', 'front.png'],
    ['product_images', 'back.png'],
    ['category_id', 'category'],
    ['brand_id', 'brand'],
    ['model_id', 'model'],
    ['color', ''],
    ['varient_id', 'variant'],
    ['varient', '256 GB'],
    ['varient_ar', '٢٥٦'],
    ['body_cracks', 'no'],
    ['sell_price', '2400'],
    ['bid_price', '2300'],
    ['description', 'As new'],
    ['answer_to_questions', JSON.stringify(answers)],
    ['pick_up_address', draft.pick_up_address],
    ['answer_to_questions_ar', JSON.stringify(answersAr)],
    ['score', '93'],
    ['tempID', '1633591429999'],
    ['expiryAfterInDays', '14'],
    ['isListedBefore', 'yes'],
    ['sellerPromocodeId', 'promo'],
    ['sellerDiscount', '50'],
    ['current_price', '3000'],
    ['checkoutId', 'fee-checkout'],
    ['paymentId', 'fee-payment'],
    ['paymentNumber', 'fee-number'],
    ['isNotificationEnabled', 'true'],
    ['start_bid', '2400'],
    ['trade_in', 'false'],
    ['condition_id', 'grade'],
    ['isBiddingProduct', 'true'],
    ['presetConditionId', 'preset'],
  ])
})

test('what the draft leaves open goes out empty, or as the value that stands for none', async () => {
  const requests = jest.spyOn(global, 'fetch')
  await post({ condition_id: 'other' })
  const form = requests.mock.calls.find(([, { method } = {}]) => method === 'POST')![1]!.body as unknown as {
    get: (name: string) => unknown
  }
  const fields = {
    description: '',
    current_price: '',
    answer_to_questions: '',
    presetConditionId: '',
    isListedBefore: 'no',
    checkoutId: 'N/A',
    trade_in: 'false',
    start_bid: '2400',
  }
  expect(Object.fromEntries(Object.keys(fields).map((name) => [name, form.get(name)]))).toEqual(fields)
  expect(stage.route()!.name).toBe('ForceEnableNotification')
})

test('a trade-in stays on its screen', async () => {
  const count = marketplace.state.tradeIns.length
  const { postProductStatus } = await post({ trade_in: true })
  expect(postProductStatus).toBe('success')
  expect(stage.route()!.name).toBe('Home')
  expect(marketplace.state.tradeIns).toHaveLength(count + 1)
})

/** What was posted has arrived; from then on the seller is offline. */
function goOfflineOnce(hasArrived: () => boolean) {
  const answer = global.fetch
  global.fetch = async (input, init) => {
    const reply = await answer(input, init)
    if (hasArrived()) throw new TypeError('Network request failed')
    return reply
  }
  return () => void (global.fetch = answer)
}

test.each([
  ['a listing', {}, 'products'],
  ['a trade-in', { trade_in: true }, 'tradeIns'],
] as const)('%s whose answer is lost is posted once', async (_, changes, list) => {
  const { state } = marketplace
  const count = state[list].length
  const goOnline = goOfflineOnce(() => state[list].length > count)
  const { postProductStatus } = await post(changes)
  expect(postProductStatus).not.toBe('success')
  await screen.findByText(/^We couldn't reach Velmo/)

  goOnline()
  expect((await post(changes)).postProductStatus).toBe('success')
  expect(state[list]).toHaveLength(count + 1)

  // The next one is alike, and another.
  stage.dispatch(clearSelling())
  await post(changes)
  expect(state[list]).toHaveLength(count + 2)
})

/** Posts the draft; its answer is lost, and so is the read that looks for it. */
async function losePost(changes: Selling = {}) {
  const { state } = marketplace
  const count = state.products.length + state.tradeIns.length
  const goOnline = goOfflineOnce(() => state.products.length + state.tradeIns.length > count)
  await post(changes)
  goOnline()
}

test.each<[string, Selling]>([
  ['the price', { sell_price: 2300 }],
  ['the way to sell', { isBiddingProduct: true, sell_price: 2000 }],
  ['the answers', { score: 91 }],
  ['the photos', { photos: [{ ...PHOTO, uri: `${PHOTO.uri}AAAA` }] }],
])(
  'a listing whose answer is lost stands once, as its seller wants it, after a change of %s',
  async (_, changes) => {
    const { state } = marketplace
    const before = state.products.length
    await losePost()
    await post(changes)
    await act(settlePosts)
    const { sell_price, score, photos, isBiddingProduct } = { ...draft, ...changes }
    expect(onSale(before)).toEqual([
      expect.objectContaining({
        id: stage.params().selling.product_id,
        price: sell_price,
        score,
        saleMethod: isBiddingProduct ? 'bidding' : 'direct',
        photos: photos!.map(() => expect.any(String)),
        responses: draft.questionAnswers!.map(() => expect.anything()),
      }),
    ])
  },
)

test('a listing that arrives while its seller has begun another one leaves that one alone', async () => {
  const release = holdAnswers('api-v1/api/v1/product')
  stage.dispatch(updateSelling(draft))
  stage.dispatch(requestPostProduct(stage.params().selling, navigation))
  await waitFor(() => expect(stage.params().selling.sentAs).toBeDefined())
  stage.dispatch(clearSelling())
  release()
  await waitFor(() => expect(stage.params().postProductStatus).toBe('success'))
  expect(stage.params().selling).toEqual({})
  expect(stage.route()!.name).toBe('Home')
})

test('a listing that arrives while its seller pays for something else waits below that', async () => {
  const release = holdAnswers('api-v1/api/v1/product')
  act(() => navigate('PriceConfirmation'))
  stage.dispatch(updateSelling(draft))
  stage.dispatch(requestPostProduct(stage.params().selling, navigation))
  await waitFor(() => expect(stage.params().selling.sentAs).toBeDefined())
  act(() => navigate('Payment', {} as RootParams['Payment']))
  release()
  await waitFor(() => expect(stage.params().postProductStatus).toBe('success'))
  const open = navigationRef.getRootState()!.routes.map(({ name }) => name)
  expect(open).toEqual(['Home', 'ForceEnableNotification', 'Payment'])
})

test('who wants to sell to people after a lost trade-in hears that it has arrived, and may do so', async () => {
  const { products, tradeIns } = marketplace.state
  const before = [products.length, tradeIns.length]
  await losePost({ trade_in: true, sell_price: 100 })
  await post({ trade_in: false })
  await screen.findByText(/received your request to trade in/)
  expect([products.length, tradeIns.length]).toEqual([before[0], before[1]! + 1])
  await post({ trade_in: false })
  expect([products.length, tradeIns.length]).toEqual([before[0]! + 1, before[1]! + 1])
})

test('who begins anew after a lost answer hears that the device is listed, and may list another one', async () => {
  const { state } = marketplace
  const count = state.products.length
  await losePost()
  stage.dispatch(clearSelling())
  await post({ sell_price: 2300 })
  await screen.findByText(/has reached us already.*If this is another one/)
  expect(state.products).toHaveLength(count + 1)
  expect(state.products[0]).toMatchObject({ price: 2400 })
  await waitFor(() => expect(state.products[0]!.responses).toHaveLength(3))

  await post({ sell_price: 2300 })
  expect(state.products).toHaveLength(count + 2)
})

test('a trade-in whose answer was lost is called one after a restart', async () => {
  const alert = jest.spyOn(Alert, 'alert').mockReturnValue()
  await losePost({ trade_in: true })
  stage = openStage('Home')
  await act(settlePosts)
  expect(alert.mock.lastCall![1]).toMatch(/request to trade in/)
})

test('a listing whose answer was lost is looked for after a restart, and its seller is told', async () => {
  const alert = jest.spyOn(Alert, 'alert').mockReturnValue()
  await losePost()
  stage = openStage('Home')
  await act(settlePosts)
  const [listing] = marketplace.state.products
  await waitFor(() => expect(listing!.responses).toHaveLength(3))
  expect(alert.mock.lastCall![1]).toMatch(/has reached us already/)
  await waitFor(async () => expect(await readPosts()).toEqual([]))
})

test('a listing whose draft is still open has its answers, and waits for the next post of the draft', async () => {
  const alert = jest.spyOn(Alert, 'alert').mockReturnValue()
  await losePost()
  await act(settlePosts)
  const [listing] = marketplace.state.products
  await waitFor(() => expect(listing!.responses).toHaveLength(3))
  expect(alert).not.toHaveBeenCalled()
  await post({ sell_price: 2300 })
  expect(marketplace.state.products[0]).toMatchObject({ id: listing!.id, price: 2300 })
})

test('a listing that is posted again while it is looked for is told of once', async () => {
  const alert = jest.spyOn(Alert, 'alert').mockReturnValue()
  await losePost()
  const answer = global.fetch
  const release = holdAnswers('my-sell-products')
  const requests = jest.spyOn(global, 'fetch')
  const settled = settlePosts()
  await waitFor(() => expect(requests).toHaveBeenCalled())
  global.fetch = answer
  await post()
  release()
  await act(() => settled)
  expect(alert).not.toHaveBeenCalled()
  expect(await readPosts()).toEqual([])
})

test('answers that were on their way when the app was closed are sent after the restart', async () => {
  const answer = global.fetch
  const release = holdAnswers('v1/response')
  stage.dispatch(updateSelling(draft))
  stage.dispatch(requestPostProduct(stage.params().selling, navigation))
  await waitFor(() => expect(stage.params().selling.product_id).toBeDefined())
  const [listing] = marketplace.state.products
  expect(listing!.responses).toHaveLength(0)

  global.fetch = answer
  stage = openStage('Home', 'ForceEnableNotification')
  await act(settlePosts)
  await waitFor(() => expect(listing!.responses).toHaveLength(3))
  await waitFor(async () => expect(await readPosts()).toEqual([]))
  release()
  await waitFor(() => expect(stage.route()!.name).toBe('ForceEnableNotification'))
})

test('a fee that an earlier listing has used up, without an answer, is forgotten once it is refused', async () => {
  const { state } = marketplace
  for (const setting of state.settings.SA) if (setting.name === 'apply_listing_fees') setting.value = true
  const seller = clientOf(marketplace, '0500000001')
  const { responseData: fee } = await seller.post('v2 payment/checkout/listing-fees', { paymentType: 'MADA' })
  await seller.post(`root pay/${fee.checkoutId}`, { outcome: 'paid' })
  await seller.put('v2 payment/acknowledgement/listing-fees', fee)
  const thing = { kind: 'fee' as const, productId: 'none', amount: 25, isListingFeeEnabled: true }
  await keepPayment(fee.checkoutId, { ...thing, ...fee })

  const count = state.products.length
  const goOnline = goOfflineOnce(() => state.products.length > count)
  await post(fee)
  goOnline()
  expect(await readPayments()).toHaveLength(1)

  // The app was closed since, and the next listing takes the fee that is on record.
  stage.dispatch(clearSelling())
  await post({ ...fee, sell_price: 2300 })
  expect(state.products).toHaveLength(count + 1)
  expect(await readPayments()).toEqual([])
  expect(stage.params().selling.checkoutId).toBeUndefined()
})

test.each([
  [3, 502],
  [4, 502],
  [4, 429],
])('answers that fail %d times with %d reach the listing', async (times, status) => {
  const alert = jest.spyOn(Alert, 'alert').mockReturnValue()
  await control(marketplace, 'fault', { path: 'v1/response', status, times })
  jest.useFakeTimers({ doNotFake: ['performance'] })
  const pass = (seconds: number) => act(() => jest.advanceTimersByTimeAsync(seconds * 1000))
  stage.dispatch(updateSelling(draft))
  stage.dispatch(requestPostProduct(stage.params().selling, navigation))
  await pass(6.5)
  const [listing] = marketplace.state.products
  expect(listing).toMatchObject({ id: stage.params().selling.product_id, responses: [] })
  expect(stage.route()!.name).toBe('Home')
  await pass(1)
  expect(stage.route()!.name).toBe('ForceEnableNotification')
  if (times > 3) {
    expect(listing!.responses).toHaveLength(0)
    const [, , buttons] = alert.mock.calls[0]!
    act(() => buttons!.find(({ text }) => text === 'Try again')!.onPress!())
    await pass(0.5)
  }
  expect(alert).toHaveBeenCalledTimes(times - 3)
  expect(listing!.responses).toHaveLength(draft.questionAnswers!.length)
  jest.useRealTimers()
})

test('a listing that is refused, or reaches nobody, keeps the draft and says why', async () => {
  // One that the seller listed earlier isn't taken for it.
  marketplace.state.products.find(({ number }) => number === '414567')!.price = draft.sell_price!
  await post({ photos: [] })
  await screen.findByText('Add a photo.')

  await control(marketplace, 'fault', { path: 'v1/product', method: 'POST', noReply: true })
  const { selling, isSell } = await post()
  await screen.findByText(/^We couldn't reach Velmo/)
  expect(selling.product_id).toBeUndefined()
  expect(isSell).toBe(true)
  expect(stage.route()!.name).toBe('Home')
  // It may still be on its way.
  await act(settlePosts)
  expect(await readPosts()).toHaveLength(1)
})

/** The connection breaks as soon as the next post is sent, while the server still works on its photos. */
function cutOffPost() {
  const answer = global.fetch
  let arrive = () => {}
  const arrived = new Promise<void>((resolve) => (arrive = resolve))
  global.fetch = async (input, init) => {
    if (!String(input).endsWith('v1/product')) return answer(input, init)
    global.fetch = answer
    void arrived.then(() => answer(input, init))
    throw new TypeError('Network request failed')
  }
  return arrive
}

const onSale = (before: number) =>
  marketplace.state.products
    .slice(0, marketplace.state.products.length - before)
    .filter(({ saleStatus }) => saleStatus === 'Available')

test('a listing that arrives after its seller has posted it again is taken back, and an equal one stays', async () => {
  const before = marketplace.state.products.length
  const arrive = cutOffPost()
  await post()
  await screen.findByText(/^We couldn't reach Velmo/)
  const { selling } = await post()
  const again = selling.product_id
  expect(onSale(before)).toHaveLength(1)
  arrive()
  await waitFor(() => expect(onSale(before)).toHaveLength(2))
  await act(settlePosts)
  expect(onSale(before)).toMatchObject([{ id: again, responses: { length: 3 } }])

  stage.dispatch(clearSelling())
  await post()
  await act(settlePosts)
  expect(onSale(before)).toHaveLength(2)
  expect(await readPosts()).toEqual([])
})

/** The first post arrives once the second one, with these changes, is there. */
async function postTwice(changes: Selling = {}) {
  const before = marketplace.state.products.length
  const arrive = cutOffPost()
  await post()
  await post(changes)
  arrive()
  await waitFor(() => expect(onSale(before)).toHaveLength(2))
  const [late, current] = onSale(before)
  return { before, late: late!, current: current! }
}

test('an equal device that the seller lists with another phone is not taken back', async () => {
  const { before, late, current } = await postTwice()
  const { state } = marketplace
  const other = { ...current, id: state.newId() }
  state.products.unshift(other)
  await act(settlePosts)
  expect(onSale(before)).toEqual([other, current])
  expect(late.saleStatus).toBe('Deleted')
})

test('what arrives twice stays, with its answers, once its seller has deleted the other one', async () => {
  const { late, current } = await postTwice()
  await clientOf(marketplace, '0500000001').delete(`v1 product/${current.id}`)
  await act(settlePosts)
  await act(settlePosts)
  await waitFor(() => expect(late).toMatchObject({ saleStatus: 'Available', responses: { length: 3 } }))
})

test('a lost listing is not taken back for another device that is chosen in its draft', async () => {
  const { models, variants } = marketplace.state
  const model = models.find(
    ({ id, categoryId }) => categoryId === draft.category_id && id !== draft.model!._id,
  )!
  const { id } = variants.find(({ modelId }) => modelId === model.id)!
  const { before } = await postTwice({
    model: { _id: model.id } as Selling['model'],
    capacity: { id } as Selling['capacity'],
  })
  await act(settlePosts)
  await waitFor(() => expect(onSale(before)).toMatchObject([{ responses: { length: 3 } }, { variantId: id }]))
})

test('a trade-in that may still arrive is not sent again', async () => {
  const { tradeIns } = marketplace.state
  const before = tradeIns.length
  const arrive = cutOffPost()
  await post({ trade_in: true })
  await post({ trade_in: true })
  await screen.findByText(/may still be on its way/)
  arrive()
  await waitFor(() => expect(tradeIns).toHaveLength(before + 1))
  expect((await post({ trade_in: true })).postProductStatus).toBe('success')
  expect(tradeIns).toHaveLength(before + 1)
})

test.each(['refunded', 'renewed'])('an older one that is %s is not taken for a lost listing', async (way) => {
  const { state } = marketplace
  await post()
  const older = state.products[0]!
  if (way === 'refunded') {
    const order = state.orders.find(({ sellerId }) => sellerId === older.sellerId)!
    state.orders.push({ ...order, id: 'sale', productId: older.id })
    older.saleStatus = 'Sold'
  } else older.expiresAt = 0
  const answers = older.responses

  stage.dispatch(clearSelling())
  await control(marketplace, 'fault', { path: 'v1/product', method: 'POST', times: 1, noReply: true })
  await post({ questionAnswers: [] })
  Object.assign(older, { saleStatus: 'Available', expiresAt: Date.now() + 1e9 })
  stage.dispatch(clearSelling())
  await act(settlePosts)
  expect(older.responses).toBe(answers)
  await post()
  expect(state.products[0]).not.toBe(older)
})

test('a posted listing can be published', async () => {
  await control(marketplace, 'fault', { path: 'product/list', times: 1, status: 500 })
  const { selling } = await post()
  stage.dispatch(requestListProduct(selling.product_id!, navigation))
  await waitFor(() => expect(stage.params().listProductLoading).toBe(false))
  expect(stage.route()!.name).toBe('ForceEnableNotification')

  stage.dispatch(requestListProduct(selling.product_id!, navigation))
  await waitFor(() => expect(stage.route()!.name).toBe('ListingSuccess'))
})
