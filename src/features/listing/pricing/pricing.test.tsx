import { QueryClient, QueryClientProvider } from '@tanstack/react-query'
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import type { ComponentType } from 'react'

import { updateSelling } from '#/data/actions'
import type { Answer } from '#/data/records'
import { navigate } from '#/navigation/navigate'

import { BiddingScreen } from './BiddingScreen'
import { DirectSaleScreen } from './DirectSaleScreen'
import { RecommendedPriceScreen } from './RecommendedPriceScreen'
import { control, startMarketplace } from '../../../../test/marketplace'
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
const go = (name: Step, params: object) => act(() => navigate(name, params))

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
  act(() => void stage.dispatch(updateSelling({ capacity: { id, modelId } as never })))
  const params = { data: scratched(), description: 'Works well' }
  await go(name, params)
  return params
}

test('a direct sale writes the price that it shows, the returned one too, and each return counts once', async () => {
  const params = await open('DirectSaleScreen')
  await shows('SellPriceValue', '3600')
  screen.getByTestId('fairSaleSelected')
  press('quickSaleBtn')
  await shows('SellPriceValue', '2880')
  await waitFor(() => expect(stage.params().address).toBeDefined())

  press('btnNext')
  expect(stage.route()?.name).toBe('PriceConfirmation')
  expect(draft()).toMatchObject({
    sell_price: 2880,
    bid_price: 2304,
    isBiddingProduct: false,
    trade_in: false,
    description: 'Works well',
    questionAnswers: params.data,
    expiryAfterInDays: 14,
    isListedBefore: 'no',
    listingScore: 97,
    score: 97,
    listingFeeAmount: 25,
    isCategoryHavePriceRange: false,
    recommendedPrice: { condition: 'goodCondition', recommendedPrice: 3600, productPrice: 2880 },
  })

  await go('DirectSaleScreen', { ...params, newDevicePrice: 3333, priceRange: 'Above', days: 21 })
  await shows('SellPriceValue', '3333')
  await shows('recommendedPriceTxt', 'Set Price')
  press('fairSaleBtn')
  await act(async () => navigate('PriceConfirmation'))
  await act(async () => navigate('DirectSaleScreen'))
  await shows('SellPriceValue', '3600')
})

test('a new seller says first where to collect the device; a starting bid is typed in either kind of digits', async () => {
  await open('BiddingScreen', '0500000017')
  await waitFor(() => expect(screen.queryByTestId('containerEmptyList')).toBeNull())
  const field = screen.getByTestId('priceInput')
  fireEvent.changeText(field, '٠٠')
  fireEvent(field, 'blur')
  expect(field.props.value).toBe('')

  await waitFor(() => {
    press('resetToRecommendedPriceTxt')
    expect(field.props.value).toBe('2840')
  })
  fireEvent.changeText(field, '١٥٠٠')
  press('btnNext')
  expect(stage.route()?.name).toBe('PersonalDetailsScreen')
  expect(draft()).toMatchObject({
    sell_price: 1500,
    isBiddingProduct: true,
    bid_price: 2840,
    recommendedPrice: { recommendedPrice: 3550, productPrice: 3550 },
  })
})

test('a late answer leaves the chosen way to sell, and back restores what a trade-in is posted with', async () => {
  await control(marketplace, 'fault', { path: 'category-condition', delay: 300, times: 1 })
  const { data } = await open('RecommendedPriceScreen')
  await shows('txtPriceAfterDiscount', '3550 SAR')
  press('fairSaleCard')
  await shows('txtPriceAfterDiscount', '3600 SAR')
  press('fairSaleCard')
  await shows('txtPriceAfterDiscount', '3550 SAR')

  press('tabBidding')
  screen.getByTestId('btnNext disabled')
  await shows('txtRecommendedBidPrice', '2840 SAR')
  press('iconIncrement')
  await shows('txtRecommendedBidPrice', '2850 SAR')
  press('btnNext enabled')
  expect(draft()).toMatchObject({ sell_price: 2850, isBiddingProduct: true })

  await act(async () => navigate('RecommendedPriceScreen'))
  press('btnBack')
  await waitFor(() => expect(stage.route()?.name).toBe('Photos'))
  expect(draft()).toMatchObject({ trade_in: true, sell_price: 100, questionAnswers: data })
})

test('a promo code is checked as typed, told about once its answer is there, and written with the price', async () => {
  const params = await open('RecommendedPriceScreen', '0500000001', false)
  await waitFor(() => expect(screen.getByTestId('priceInput').props.value).toBe('2240'))
  press('btnCollapsibleHeader')
  fireEvent.changeText(screen.getByTestId('inputCoupon'), 'A&B')
  press('btnApply')
  expect(screen.queryByTestId('txtPromoCodeNotFound')).toBeNull()
  await shows('txtPromoCodeNotFound', 'Sorry! could not find this promo code.')

  fireEvent.changeText(screen.getByTestId('inputCoupon'), 'SELL30')
  expect(screen.queryByTestId('txtPromoCodeNotFound')).toBeNull()
  press('btnApply')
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

  // Another visit with the same answers starts from this price, and can change it.
  await act(async () => navigate('Photos'))
  await go('RecommendedPriceScreen', params)
  await waitFor(() => expect(screen.getByTestId('priceInput').props.value).toBe('1900'))
  fireEvent.changeText(screen.getByTestId('priceInput'), '2500')
  press('btnNext enabled')
  expect(draft()).toMatchObject({ sell_price: 2500, recommendedPrice: { productPrice: 2500 } })

  // Other answers bring a price of their own.
  await act(async () => navigate('Photos'))
  await go('RecommendedPriceScreen', { ...params, data: [] })
  await waitFor(() => expect(screen.getByTestId('priceInput').props.value).toBe('2240'))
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
  await go('RecommendedPriceScreen', {
    editListingPrice: true,
    isNullPriceRange: true,
    productId: listing.id,
    varient_id: listing.variantId,
    productPrice: listing.price,
  })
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
