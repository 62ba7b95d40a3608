import AsyncStorage from '@react-native-async-storage/async-storage'
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'

import type { Navigation } from '#/navigation/params'

import { control, startMarketplace } from '../../../test/marketplace'
import { signIn } from '../../../test/signIn'
import { openStage } from '../../../test/stage'
import { requestMySellProducts, requestPostProduct, updateSelling } from '../actions'
import { findDraft, postProductStatus } from '../drafts'
import { requestListProduct } from '../older/actions'
import { keepPayment, noteAnswer, readPayments } from '../openPayments'
import type { Selling } from '../selling'

const navigation = { isFocused: () => true } as Navigation
const PHOTO = { uri: 'data:image/png;base64,iVBORw0KGgo=', mime: 'image/png', name: 'front.png' }

let marketplace: ReturnType<typeof startMarketplace>
let stage: ReturnType<typeof openStage>
let draft: Selling

beforeEach(async () => {
  jest.restoreAllMocks()
  await AsyncStorage.clear()
  marketplace = startMarketplace()
  const seller = await signIn(marketplace, '0500000001')
  stage = openStage('PriceConfirmation', 'ListingSuccess')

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

const postedId = () => {
  const { drafts, selling } = stage.params()
  return findDraft(drafts, selling.key)?.answer?.product_id
}

test('a posted listing stands in the list of its seller, with photos and answers', async () => {
  const params = await post()
  expect([params.isSell, postProductStatus(params)]).toEqual([false, 'success'])

  stage.dispatch(requestMySellProducts())
  await waitFor(() => expect(stage.params().mySellProducts).toBeDefined())
  const [listing] = stage.params().mySellProducts!.productList
  expect(listing).toMatchObject({ _id: postedId(), sell_price: 2400, score: 93 })
  expect(listing!.product_images).toHaveLength(2)
  const posted = marketplace.state.products.find(({ id }) => id === postedId())!
  expect(posted.responses.map(({ questionId }) => questionId)).toEqual(
    draft.questionAnswers!.map(({ question_id }) => question_id),
  )
})

test('every field of the draft reaches the server under its name, after the photos', async () => {
  const ids = { paymentId: 'fee-payment', paymentNumber: 'fee-number' }
  const fee = { kind: 'fee' as const, productId: '', amount: 25, isListingFeeEnabled: true, ...ids }
  await keepPayment('fee-checkout', fee)
  await noteAnswer((await readPayments())[0]!, 'paid')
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
})

test('a trade-in is posted likewise', async () => {
  const count = marketplace.state.tradeIns.length
  expect(postProductStatus(await post({ trade_in: true }))).toBe('success')
  expect(marketplace.state.tradeIns).toHaveLength(count + 1)
})

test.each([
  [3, 502, undefined],
  [4, 502, undefined],
  [4, 429, undefined],
  [4, 404, { message: 'No such route' }],
])('answers that fail %d times with %d reach the listing', async (times, status, body) => {
  await control(marketplace, 'fault', { path: 'v1/response', status, times, body })
  jest.useFakeTimers({ doNotFake: ['performance'] })
  const pass = (seconds: number) => act(() => jest.advanceTimersByTimeAsync(seconds * 1000))
  stage.dispatch(updateSelling(draft))
  stage.dispatch(requestPostProduct(stage.params().selling, navigation))
  await pass(6.5)
  const [listing] = marketplace.state.products
  expect(listing).toMatchObject({ id: postedId(), responses: [] })
  await pass(1)
  const [again] = screen.queryAllByText('Try again')
  expect(Boolean(again)).toBe(times > 3)
  if (again) fireEvent.press(again)
  await pass(0.5)
  expect(listing!.responses).toHaveLength(draft.questionAnswers!.length)
  jest.useRealTimers()
})

test('a listing that is refused, or reaches nobody, keeps the draft and says why', async () => {
  await post({ photos: [] })
  await screen.findByText('Add a photo.')

  await control(marketplace, 'fault', { path: 'v1/product', method: 'POST', noReply: true })
  const { isSell } = await post()
  await screen.findByText(/^We couldn't reach Velmo/)
  expect(postedId()).toBeUndefined()
  expect(isSell).toBe(true)
})

test('a posted listing can be published', async () => {
  await control(marketplace, 'fault', { path: 'product/list', times: 1, status: 500 })
  await post()
  stage.dispatch(requestListProduct(postedId()!, navigation))
  await waitFor(() => expect(stage.params().listProductLoading).toBe(false))
  expect(stage.route()!.name).toBe('PriceConfirmation')

  stage.dispatch(requestListProduct(postedId()!, navigation))
  await waitFor(() => expect(stage.route()!.name).toBe('ListingSuccess'))
})
