import { QueryClient, QueryClientProvider } from '@tanstack/react-query'
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import type { ComponentType } from 'react'

import { openDraft, updateSelling } from '#/data/actions'
import type { Answer } from '#/data/records'
import { navigate } from '#/navigation/navigate'
import { serviceCalls } from '#/platform/recorder'

import { BiddingScreen } from './BiddingScreen'
import { DirectSaleScreen } from './DirectSaleScreen'
import { RecommendedPriceScreen } from './RecommendedPriceScreen'
import { control, holdAnswers, startMarketplace } from '../../../../test/marketplace'
import { signIn } from '../../../../test/signIn'
import { openStage } from '../../../../test/stage'

type Step = 'DirectSaleScreen' | 'BiddingScreen' | 'RecommendedPriceScreen'

const queryClient = new QueryClient({ defaultOptions: { queries: { retryDelay: 1 } } })
const within = <Props extends object>(Screen: ComponentType<Props>) =>
  ((props: Props) => (
    <QueryClientProvider client={queryClient}>
      <Screen {...props} />
    </QueryClientProvider>
  )) as ComponentType
const SCREENS = {
  DirectSaleScreen: within(DirectSaleScreen),
  BiddingScreen: within(BiddingScreen),
  RecommendedPriceScreen: within(RecommendedPriceScreen),
}

let marketplace: ReturnType<typeof startMarketplace>
let stage: ReturnType<typeof openStage>
const draft = () => stage.params().selling
const press = (testID: string) => fireEvent.press(screen.getByTestId(testID))
const shows = (testID: string, text: string) =>
  waitFor(() => expect(screen.getByTestId(testID)).toHaveTextContent(text))
const go = (name: Step) => act(async () => navigate(name))

beforeEach(() => {
  marketplace = startMarketplace()
})
afterEach(() => queryClient.clear())

/** A phone with light scratches on its screen, which make a score of 97. */
function scratched(): Answer[] {
  const question = marketplace.state.questionnaires[0]!.questions.find(({ key }) => key === 'screen')!
  const [yes] = question.answers!
  return [
    { question_id: question.id, answer_ids: [{ answer_id: yes!.id, sub_choices: [yes!.options[0]!.id] }] },
  ]
}

async function open(name: Step, mobileNumber = '0500000001', isPriced = true) {
  await signIn(marketplace, mobileNumber)
  const { id, modelId } = marketplace.state.variants.find(({ pricing }) => Boolean(pricing) === isPriced)!
  stage = openStage('Photos', [name, SCREENS[name]], 'PriceConfirmation', 'PersonalDetailsScreen')
  act(
    () =>
      void stage.dispatch(
        updateSelling({ capacity: { id, modelId } as never, questionAnswers: scratched() }),
      ),
  )
  await go(name)
}

/** Back to the photos, and on again. */
async function leaveAndReturn(name: Step) {
  await act(async () => navigate('Photos'))
  await go(name)
}

test('a direct sale writes the price that it shows, and keeps the one from the editor', async () => {
  const release = holdAnswers('user/profile')
  await open('DirectSaleScreen')
  await shows('SellPriceValue', '3600')
  screen.getByTestId('fairSaleSelected')
  press('quickSaleBtn')
  await shows('SellPriceValue', '2880')
  // The profile tells whether the seller has an address.
  expect(screen.queryByTestId('btnNext')).toBeNull()
  release()

  fireEvent.press(await screen.findByTestId('btnNext'))
  expect(stage.route()?.name).toBe('PriceConfirmation')
  expect(draft()).toMatchObject({
    sell_price: 2880,
    bid_price: 2304,
    isBiddingProduct: false,
    trade_in: false,
    expiryAfterInDays: 14,
    isListedBefore: 'no',
    listingScore: 97,
    score: 97,
    listingFeeAmount: 25,
    isCategoryHavePriceRange: false,
    recommendedPrice: { condition: 'goodCondition', recommendedPrice: 3600, productPrice: 2880 },
  })

  // Neither another way back nor other answers touch what the seller chose.
  act(() => void stage.dispatch(updateSelling({ questionAnswers: [] })))
  await leaveAndReturn('DirectSaleScreen')
  await shows('SellPriceValue', '2880')

  const chosenPrice = { price: 3333, label: 'Above', days: 21 } as const
  act(() => void stage.dispatch(updateSelling({ chosenPrice })))
  await shows('SellPriceValue', '3333')
  await shows('recommendedPriceTxt', 'Set Price')
  press('btnNext')
  expect(draft()).toMatchObject({
    sell_price: 3333,
    recommendedPrice: { priceCondition: 'Above', expectedTimeSale: 21 },
  })
})

test('a new seller says first where to collect the device; a starting bid is typed in either kind of digits', async () => {
  await open('BiddingScreen', '0500000017')
  const field = await screen.findByTestId('priceInput')
  fireEvent.changeText(field, '٠٠')
  fireEvent(field, 'blur')
  expect(field.props.value).toBe('')

  await waitFor(() => {
    press('resetToRecommendedPriceTxt')
    expect(field.props.value).toBe('2840')
  })
  // Key by key: a digit behind the point doesn't join those before it.
  fireEvent.changeText(field, '١٥٠٠٫')
  fireEvent.changeText(field, `${field.props.value}5`)
  expect(field.props.value).toBe('1500.')
  fireEvent(field, 'blur')
  expect(field.props.value).toBe('1500')
  press('btnNext')
  expect(stage.route()?.name).toBe('PersonalDetailsScreen')
  expect(draft()).toMatchObject({
    sell_price: 1500,
    isBiddingProduct: true,
    bid_price: 2840,
    recommendedPrice: { recommendedPrice: 3550, productPrice: 3550 },
  })
})

test('neither a late answer nor the way back changes how the device is sold', async () => {
  const release = holdAnswers('category-condition')
  await open('RecommendedPriceScreen')
  await shows('txtPriceAfterDiscount', '3550 SAR')
  press('fairSaleCard')
  await shows('txtPriceAfterDiscount', '3600 SAR')
  press('fairSaleCard')
  await shows('txtPriceAfterDiscount', '3550 SAR')

  press('tabBidding')
  screen.getByTestId('btnNext disabled')
  release()
  await shows('txtRecommendedBidPrice', '2840 SAR')
  press('iconIncrement')
  await shows('txtRecommendedBidPrice', '2850 SAR')
  press('btnNext enabled')
  expect(draft()).toMatchObject({ sell_price: 2850, isBiddingProduct: true })

  await leaveAndReturn('RecommendedPriceScreen')
  await shows('txtRecommendedBidPrice', '2850 SAR')

  // A price that the seller didn't choose follows the answers.
  press('txtDirectSale')
  act(() => void stage.dispatch(updateSelling({ questionAnswers: [] })))
  await shows('txtPriceAfterDiscount', '3900 SAR')
})

test('there is no starting bid to change before it is known, and another try when it is refused', async () => {
  await control(marketplace, 'fault', { path: 'price-range', status: 400, times: 1 })
  const release = holdAnswers('price-range')
  await open('RecommendedPriceScreen')
  await shows('txtPriceAfterDiscount', '3550 SAR')
  press('tabBidding')
  expect(screen.queryByTestId('iconIncrement')).toBeNull()
  expect(screen.queryByTestId('btnTryAgain')).toBeNull()
  await act(async () => release())
  fireEvent.press(await screen.findByTestId('btnTryAgain'))
  await shows('txtRecommendedBidPrice', '2840 SAR')
  press('btnNext enabled')
  expect(draft()).toMatchObject({ sell_price: 2840, isBiddingProduct: true })
})

test('a device without market prices gets a price of its own on each price step', async () => {
  await open('DirectSaleScreen', '0500000001', false)
  expect(await screen.findByTestId('priceInput')).toHaveProp('value', '2240')
  expect(screen.queryByTestId('quickSaleBtn')).toBeNull()
})

test.each([
  { code: 200, isNullPriceRange: true },
  { code: 404, message: 'No such variant.' },
])('a device of which the market says %j gets the price that its seller types', async (body) => {
  await control(marketplace, 'fault', { path: 'condition/', status: body.code, body })
  await open('DirectSaleScreen')
  fireEvent.changeText(await screen.findByTestId('priceInput'), '2500')
  fireEvent.press(await screen.findByTestId('btnNext enabled'))
  expect(draft()).toMatchObject({ sell_price: 2500, isCategoryHavePriceRange: true })
})

test('market prices count as text, too, and without the days that a sale takes', async () => {
  const condition = [{ light_use: '3700', priceRange: { like_new_min_excellent: '3900' } }]
  await control(marketplace, 'fault', { path: 'condition/', status: 200, body: { code: 200, condition } })
  await open('RecommendedPriceScreen')
  await shows('txtPriceAfterDiscount', '3700 SAR')
  screen.getByLabelText('Fair Sale, 0 to 2 Days, 3,900 SAR')
  press('btnNext enabled')
  expect(draft().recommendedPrice).toMatchObject({ recommendedPrice: 3700, productPrice: 3700 })
})

test('a promo code is checked as typed, told about once its answer is there, and written with the price', async () => {
  await open('RecommendedPriceScreen', '0500000001', false)
  await waitFor(() => expect(screen.getByTestId('priceInput').props.value).toBe('2240'))
  press('btnCollapsibleHeader')
  fireEvent.changeText(screen.getByTestId('inputCoupon'), 'A&B')
  press('btnApply')
  expect(screen.queryByTestId('txtPromoCodeNotFound')).toBeNull()
  await shows('txtPromoCodeNotFound', 'Sorry! could not find this promo code.')

  fireEvent.changeText(screen.getByTestId('inputCoupon'), 'SELL30')
  expect(screen.queryByTestId('txtPromoCodeNotFound')).toBeNull()
  press('btnApply')
  screen.getByTestId('btnNext disabled') // or the listing would go on without the code
  await shows('txtDiscount', 'Discount: 30.00 SAR')

  fireEvent.changeText(screen.getByTestId('priceInput'), '٠٠')
  screen.getByTestId('btnNext disabled')
  fireEvent.changeText(screen.getByTestId('priceInput'), '0١٩٠٠')
  press('btnNext enabled')
  expect(draft()).toMatchObject({
    sell_price: 1900,
    sellerDiscount: 30,
    sellerPromocodeId: marketplace.state.promoCodes.find(({ code }) => code === 'SELL30')!.id,
    isCategoryHavePriceRange: true,
  })

  // Typed is enough: the seller may go back without "Next".
  await go('RecommendedPriceScreen')
  fireEvent.changeText(screen.getByTestId('priceInput'), '2,500.75')
  serviceCalls.length = 0
  await leaveAndReturn('RecommendedPriceScreen')
  await waitFor(() => expect(screen.getByTestId('priceInput').props.value).toBe('2500'))
  const events = serviceCalls.flatMap(({ service, args }) => (service === 'engagement' ? args[0] : []))
  expect(events).toEqual(['Seller Chose Direct Sale'])
  press('btnNext enabled')
  expect(draft()).toMatchObject({ sell_price: 2500, recommendedPrice: { productPrice: 2500 } })

  // The code is this listing's alone, and there again with it.
  const sent = draft()
  act(() => void stage.dispatch(openDraft({ ...sent, key: 'other', promo: undefined })))
  await go('RecommendedPriceScreen')
  press('btnNext enabled')
  expect(draft().sellerPromocodeId).toBe('')
  act(() => void stage.dispatch(openDraft(sent)))
  await go('RecommendedPriceScreen')
  press('btnNext enabled')
  expect(draft()).toMatchObject({ sellerDiscount: 30, sellerPromocodeId: sent.sellerPromocodeId })
})

test('without the market there is another try, and no way on', async () => {
  await control(marketplace, 'fault', { path: 'condition/', noReply: true, times: 4 })
  await open('DirectSaleScreen')
  fireEvent.press(await screen.findByTestId('btnEmptyList'))
  await shows('SellPriceValue', '3600')
})

test('the price of a listing on sale changes on the server, or stays as typed when it is refused', async () => {
  await signIn(marketplace, '0500000001')
  const listing = marketplace.state.products.find(({ number }) => number === '411072')!
  stage = openStage('Photos', ['RecommendedPriceScreen', SCREENS.RecommendedPriceScreen])
  act(() =>
    navigate('RecommendedPriceScreen', {
      isNullPriceRange: true,
      productId: listing.id,
      varient_id: listing.variantId,
      productPrice: listing.price,
    }),
  )
  const price = listing.price - 100
  fireEvent.changeText(screen.getByTestId('priceInput'), String(price))

  await control(marketplace, 'fault', { path: 'update-price', status: 502, times: 1 })
  press('btnNext enabled')
  await screen.findByText(/couldn't reach Velmo/)
  expect(screen.getByTestId('priceInput').props.value).toBe(String(price))

  press('btnNext enabled')
  await waitFor(() => expect(stage.route()?.name).toBe('Photos'))
  expect(listing.price).toBe(price)
})

test('the questions open above the button, and key sellers read of their own fee', async () => {
  await open('DirectSaleScreen', '0500000005')
  await shows('SellPriceValue', '3600')
  expect(screen.queryByTestId('txtQuestion')).toBeNull()
  press('sellingAdvantagesBtn')
  fireEvent.press(await screen.findByText('What are the Velmo commission and the VAT?'))
  await shows('txtAnswer', 'A handling service fee of 5%, plus 15% VAT on that fee.')
  screen.getByTestId('btnNext')
})
