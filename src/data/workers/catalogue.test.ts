import { waitFor } from '@testing-library/react-native'

import { loadTexts } from '#/i18n/translate'
import { crash } from '#/platform/crash'

import { control, startMarketplace } from '../../../test/marketplace'
import { signIn } from '../../../test/signIn'
import * as actions from '../actions'
import * as older from '../older/actions'
import { createAppStore, type StoreAction } from '../store'
import type { Flag } from '../types'

const SELLER = '0500000001'

let marketplace: ReturnType<typeof startMarketplace>
let store: ReturnType<typeof createAppStore>
beforeEach(() => {
  loadTexts('en')
  marketplace = startMarketplace()
  store = createAppStore()
})

/** The slice once the request has been answered. */
async function ask(action: StoreAction, flag: Flag) {
  store.dispatch(action)
  expect(store.getState().params[flag]).toBe(true)
  await waitFor(() => expect(store.getState().params[flag]).toBe(false))
  return store.getState().params
}

test('the settings and the catalogue reach the store', async () => {
  const { settings } = await ask(actions.requestSettings(), 'settingsLoading')
  expect(settings).toContainEqual({ name: 'vat_percentage', value: 15 })

  const { categories } = await ask(actions.requestCategories(), 'requestCategoriesLoading')
  const [mobiles, laptops] = categories!
  expect(mobiles).toMatchObject({ category_name: 'Mobiles', category_id: mobiles!._id, isSelected: true })
  expect(laptops!.isSelected).toBeUndefined()

  const { brands } = await ask(actions.requestBrands(mobiles!._id), 'requestBrandsLoading')
  const [first, second] = brands.map(({ brand_id }) => brand_id)
  const modelsOf = (brand: string) => ask(actions.requestModels(mobiles!._id, brand), 'requestModelsLoading')
  await modelsOf(first!)
  const { models } = await modelsOf(second!)
  expect(new Set(models.map(({ brand_id }) => brand_id))).toEqual(new Set([first, second]))

  const once = actions.requestModelsOnce(mobiles!._id, first!)
  const replaced = (await ask(once, 'requestModelsLoading')).models
  expect(new Set(replaced.map(({ brand_id }) => brand_id))).toEqual(new Set([first]))

  const products = older.requestCategoryProducts(mobiles!._id)
  const { categoryProducts } = await ask(products, 'requestCategoryProductsLoading')
  expect(categoryProducts!.length).toBeGreaterThan(1)

  store.dispatch(older.requestApplyFilter(mobiles!._id, [first!], [replaced[0]!._id], '', ''))
  await waitFor(() => {
    const filtered = store.getState().params.categoryProducts!
    expect(filtered.map(({ id }) => id)).toEqual([replaced[0]!._id])
  })

  await signIn(marketplace, SELLER)
  const asked = actions.requestQuestionnaire(mobiles!._id, '', '')
  const { questionnaire } = await ask(asked, 'requestQuestionnaireLoading')
  expect(questionnaire!.questions.length).toBeGreaterThan(1)
})

test('a product comes with its answers, and its accessories come out of them', async () => {
  const { id } = marketplace.state.products.find(({ responses }) => responses.length)!
  const params = await ask(older.requestProductDetails(id), 'productDetailsLoading')
  expect(params.productDetails).toMatchObject({ _id: id })
  expect(params.product).toBe(params.productDetails)
  const box = params.questionData!.find(({ order }) => order === 4)!
  expect(params.accessoriesData).toEqual(box.answers[0]!.sub_choices)

  const { QuestionsList } = await ask(older.requestQuestionsList(id), 'QuestionsListLoading')
  expect(QuestionsList).toMatchObject({ status: 'success', responseData: params.questionData })
})

test('a seller answers a question, and hears when the answer is refused or lost', async () => {
  const user = await signIn(marketplace, SELLER)
  const product = marketplace.state.products.find((p) => p.sellerId === user.id && p.questions.length)!
  const question = product.questions[0]!
  const done = jest.fn()
  const failed = jest.fn()
  const answer = (text: string) =>
    ask(older.requestSellerAnswer(product.id, question.id, text, 3, done, failed), 'productDetailsLoading')

  await answer('It is.')
  expect(done).toHaveBeenCalledWith(3)
  expect(question.answerEn).toBe('It is.')

  await answer('Call 0500000001')
  expect(failed).toHaveBeenCalledWith('Contact details are not allowed.')
  expect(question.answerEn).toBe('It is.')

  await control(marketplace, 'fault', { path: 'product/answer', noReply: true })
  await answer('It is.')
  expect(failed).toHaveBeenLastCalledWith(expect.stringContaining("couldn't reach Velmo"))
  expect(done).toHaveBeenCalledTimes(1)
})

test('a refusal or a lost call leaves what was there, and the next request works again', async () => {
  const { settings } = await ask(actions.requestSettings(), 'settingsLoading')
  const recorded = jest.spyOn(crash, 'recordError')
  await control(marketplace, 'fault', { path: 'setting', status: 500, times: 1 })
  expect((await ask(actions.requestSettings(), 'settingsLoading')).settings).toBe(settings)
  expect(recorded).toHaveBeenCalledTimes(1)

  await control(marketplace, 'fault', { path: 'setting', noReply: true, times: 1 })
  expect((await ask(actions.requestSettings(), 'settingsLoading')).settings).toBe(settings)
  expect(recorded.mock.calls.length).toBeGreaterThan(1)

  const next = await ask(actions.requestSettings(), 'settingsLoading')
  expect(next.settings).not.toBe(settings)
})
