import { QueryClient, QueryClientProvider } from '@tanstack/react-query'
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import type { ComponentType } from 'react'

import { updateSelling } from '#/data/actions'
import { postProductStatus } from '#/data/drafts'
import type { Question } from '#/data/records'
import { translate } from '#/i18n/translate'
import { navigate } from '#/navigation/navigate'

import { calculateProductVat, feesOf } from './fees'
import { conditionRating } from './listingTexts'
import { Questionnaire } from './Questionnaire'
import { ratingOf, scoreOf } from './score'
import { SellingDetail } from './SellingDetail'
import { Summary } from './Summary'
import { control, startMarketplace } from '../../../../test/marketplace'
import { signIn } from '../../../../test/signIn'
import { openStage } from '../../../../test/stage'

test.each([
  [1000, 0, 'sa', { commission: 50, vat: 7.5, net: 942.5 }],
  [1000, 20, undefined, { commission: 50, vat: 4.5, net: 965.5 }],
  [1000, 60, 'sa', { commission: 50, vat: 0, net: 1000 }],
  [1000, 0, 'AE', { commission: 50, vat: 2.5, net: 947.5 }],
  [999, 0, 'sa', { commission: 49.95, vat: 7.49, net: 941.56 }],
  [1030, 0, 'sa', { commission: 51.5, vat: 7.73, net: 970.77 }],
])('of %p with a discount of %p in %p', (price, discount, region, fees) => {
  expect(feesOf(price, discount, calculateProductVat({ region }))).toEqual(fees)
})

test.each([
  [3, conditionRating._1],
  [-0.5, undefined],
  [-10, conditionRating._2],
  [-26, conditionRating._4],
])('options that score %p', (score, rating) => {
  const options = [
    { score, isAnswer: true },
    { score: -50, isAnswer: false },
  ]
  const answers = [{ isAnswer: true, score: -50, sub_choices: options }]
  const question = { type: 'yes-no-with-options', answers } as unknown as Question
  expect(ratingOf(scoreOf([question]))).toBe(rating)
})

const queryClient = new QueryClient()
const within = <Props extends object>(Screen: ComponentType<Props>) =>
  ((props: Props) => (
    <QueryClientProvider client={queryClient}>
      <Screen {...props} />
    </QueryClientProvider>
  )) as ComponentType

test('all questions on one page lead to a price below the limit, and to a summary that posts once', async () => {
  const marketplace = startMarketplace()
  const seller = await signIn(marketplace, '0500000001')
  const { state } = marketplace
  const model = state.models.find(({ nameEn }) => nameEn === 'O9 Pro')!
  const variant = state.variants.find(({ modelId }) => modelId === model.id)!
  const stage = openStage(
    'Home',
    ['Questionnaire', within(Questionnaire)],
    ['SellingDetail', within(SellingDetail)],
    ['Summary', within(Summary)],
    'PersonalDetailsScreen',
    'ForceEnableNotification',
    'PostListingWalkthrough',
  )
  act(() => {
    stage.dispatch(
      updateSelling({
        category_id: model.categoryId,
        brand_id: model.brandId,
        model: { _id: model.id, model_name: model.nameEn } as never,
        capacity: { id: variant.id, modelId: model.id, currentPrice: 4000 } as never,
        photos: [{ uri: 'data:image/png;base64,iVBORw0KGgo=', mime: 'image/png', name: 'front.png' }],
      }),
    )
    navigate('Questionnaire')
  })

  for (const yes of await screen.findAllByTestId('btnYes')) fireEvent.press(yes)
  fireEvent.press(screen.getAllByTestId('cardSubChoice')[0]!)
  screen.getByTestId('btnNext disabled')
  for (const index of screen.getAllByTestId('btnChoiceQuestion').keys()) {
    fireEvent.press(screen.getAllByTestId('btnChoiceQuestion')[index]!)
    fireEvent.press((await screen.findAllByTestId('txtModalOption'))[0]!)
    await waitFor(() => expect(screen.queryByTestId('txtModalOption')).toBeNull())
  }
  fireEvent.press(screen.getByTestId('btnNext enabled'))

  const price = await screen.findByTestId('inputPrice')
  await screen.findByTestId('btnNext enabled')
  expect(screen.getByTestId('txtGrade')).toHaveTextContent('Good condition')
  fireEvent.changeText(price, '3801')
  screen.getByText(translate('sellingPriceHigherThanMarketPrice'))
  fireEvent.changeText(price, '3800')
  screen.getByTestId('btnNext disabled')
  fireEvent.changeText(price, '١٠٠١')
  expect(screen.getByTestId('txtNetAmountValue')).toHaveTextContent('943.44 SAR')
  fireEvent.changeText(screen.getByTestId('inputReasonOfSelling'), 'Call 0512345678')
  screen.getByTestId('btnNext disabled')
  fireEvent.changeText(screen.getByTestId('inputReasonOfSelling'), 'Hardly used')
  fireEvent.press(screen.getByTestId('btnNext enabled'))
  expect(stage.route()!.name).toBe('PersonalDetailsScreen')
  expect(stage.params().selling).toMatchObject({
    sell_price: 1001,
    bid_price: 800.8,
    description: 'Hardly used',
    cutPrice: '943.44',
    listingScore: 97,
  })

  act(() => navigate('Summary'))
  await screen.findByText('Light scratches on the screen')
  const next = screen.getByTestId('btnNext enabled')
  fireEvent.press(next)
  fireEvent.press(next)
  await waitFor(() => expect(postProductStatus(stage.params())).toBe('success'))
  const posted = state.products.filter(({ sellerId, price }) => sellerId === seller.id && price === 1001)
  expect(posted).toMatchObject([{ score: 97, descriptionEn: 'Hardly used', variantId: variant.id }])
})

test('a category without a price limit of its own has the usual one', async () => {
  const marketplace = startMarketplace()
  await signIn(marketplace, '0500000001')
  await control(marketplace, 'fault', { path: 'model/summary', status: 404 })
  const [variant] = marketplace.state.variants
  const stage = openStage('Home', ['SellingDetail', within(SellingDetail)])
  act(() => {
    stage.dispatch(updateSelling({ capacity: { id: variant!.id, currentPrice: 1000 } as never }))
    navigate('SellingDetail')
  })

  fireEvent.changeText(await screen.findByTestId('inputPrice'), '949')
  await screen.findByTestId('btnNext enabled')
  fireEvent.changeText(screen.getByTestId('inputPrice'), '950')
  screen.getByTestId('btnNext disabled')
})
