import AsyncStorage from '@react-native-async-storage/async-storage'
import { act, fireEvent, screen, waitFor, within } from '@testing-library/react-native'

import { APP_COLORS } from '#/design/tokens'
import { goBack, navigate } from '#/navigation/navigate'
import { serviceCalls } from '#/platform/recorder'

import { currentRoute, openApp, openLink } from '../../../../test/app'
import { control, startMarketplace } from '../../../../test/marketplace'
import { signIn } from '../../../../test/signIn'

const BUYER = '0500000011'
const SELLER = '0500000001'
const QUESTION = 'Is the battery original?'

let marketplace: ReturnType<typeof startMarketplace>

beforeEach(async () => {
  await AsyncStorage.clear()
  serviceCalls.length = 0
  marketplace = startMarketplace()
})

/** Opens a listing of the seller's that has this many questions, the newest of them unanswered. */
async function openProduct(count: number) {
  const { products, users } = marketplace.state
  const seller = users.find(({ mobileNumber }) => mobileNumber === SELLER)!
  const product = products.find(
    ({ sellerId, questions, expiresAt, saleStatus }) =>
      sellerId === seller.id && questions.length > 2 && saleStatus === 'Available' && expiresAt > Date.now(),
  )!
  product.questions.sort((a, b) => b.askedAt - a.askedAt).splice(count)
  if (product.questions[0]) Object.assign(product.questions[0], { answerEn: null, answerAr: null })
  await openApp()
  await act(async () => navigate('ProductDetailsScreen', { id: product.id }))
  await screen.findByTestId('txtHeaderQueriesTitle')
  return product
}

const field = () => screen.getByTestId('inputQuestionAnswer')
const type = (text: string) => fireEvent.changeText(field(), text)
const canSend = () => screen.queryAllByTestId('btnSendQuestionAnswer enabled').length === 1
const send = () => fireEvent.press(screen.getByText('Send to seller'))
const isRed = (testID: string) =>
  JSON.stringify(screen.getByTestId(testID).props.style).includes(APP_COLORS.errorRed)

test('says which questions can be sent', async () => {
  await openProduct(0)
  await screen.findByText('No questions so far, be the first to ask')
  const check = (text: string) => {
    type(text)
    return [canSend(), isRed('txtErrorInfoMsg1'), isRed('txtErrorInfoMsg2')]
  }
  expect(check('   ')).toEqual([false, false, false])
  expect(field().props.value).toBe('')
  expect(check('a'.repeat(101))).toEqual([false, true, false])
  expect(check('a'.repeat(100))).toEqual([true, false, false])
  expect(check('me@mail')).toEqual([false, false, true])
  expect(check('')).toEqual([false, false, true])
  expect(check(QUESTION)).toEqual([true, false, false])
})

test('a guest is asked to sign in, and keeps the question', async () => {
  const product = await openProduct(0)
  type(QUESTION)
  send()
  fireEvent.press(await screen.findByTestId('btnRegisterSignin'))
  await waitFor(() => expect(currentRoute()?.params).toEqual({ routeName: 'productStack' }))
  await act(async () => goBack())
  await waitFor(() => expect(field().props.value).toBe(QUESTION))
  expect(product.questions).toHaveLength(0)
  expect(serviceCalls.filter(({ args }) => args[0] === 'Buyer Ask a Question')).toHaveLength(0)
})

test('a typed question waits while a link shows another product', async () => {
  await openProduct(0)
  type(QUESTION)
  await openLink('https://velmo.example/spp/other')
  await waitFor(() => expect(currentRoute()?.params).toEqual({ id: 'other' }))
  await act(async () => goBack())
  await waitFor(() => expect(field().props.value).toBe(QUESTION))
})

test('tells a refused question from one that got no answer, and asks once when only the answer is lost', async () => {
  await signIn(marketplace, BUYER)
  const product = await openProduct(0)
  const failWith = (fault: object) =>
    control(marketplace, 'fault', { path: 'ask-seller', method: 'POST', times: 1, ...fault })

  type(QUESTION)
  await failWith({ noReply: true })
  send()
  await screen.findByText(/couldn't reach Velmo/)
  expect(isRed('txtErrorInfoMsg2')).toBe(false)

  await failWith({ status: 400, body: { status: 'fail', code: 400, message: 'This is your own product.' } })
  await waitFor(() => expect(canSend()).toBe(true))
  send()
  await waitFor(() => expect(isRed('txtErrorInfoMsg2')).toBe(true))
  expect(screen.getByTestId('txtErrorInfoMsg2')).toHaveTextContent('This is your own product.')
  expect(field().props.value).toBe(QUESTION)

  await waitFor(() => expect(canSend()).toBe(true))
  await failWith({ noReply: 'afterwards' })
  send()
  send()
  await screen.findByTestId('bannerSuccessQuestionAnswer')
  expect(field().props.value).toBe('')
  expect(product.questions.map(({ questionEn }) => questionEn)).toEqual([QUESTION])
})

test('the seller answers among all questions', async () => {
  await signIn(marketplace, SELLER)
  const product = await openProduct(3)
  expect(screen.queryByText('Send to seller')).toBeNull()
  fireEvent.press(await screen.findByTestId('txtViewAll'))
  const list = within(await screen.findByTestId('screenQuestionsAndAnswers'))
  await waitFor(() => expect(list.getAllByTestId('txtBuyerQuestion')).toHaveLength(3))

  fireEvent.press(list.getAllByTestId('btnAnswerQuestion')[0]!)
  fireEvent.changeText(list.getByTestId('inputQuestionAnswer'), 'Yes, it is.')
  fireEvent.press(list.getByText('Send Answer'))
  await list.findByTestId('bannerSuccessQuestionAnswer')
  expect(product.questions[0]).toMatchObject({ answerEn: 'Yes, it is.' })
  await waitFor(() => expect(list.getByText('Yes, it is.')).toBeTruthy())
  expect(list.queryByTestId('bannerSuccessQuestionAnswer')).toBeNull()
})

test('an answer given a moment ago is there when the product is opened again', async () => {
  const { id, questions } = await openProduct(1)
  await screen.findByTestId('txtBuyerQuestion')
  act(() => goBack())
  Object.assign(questions[0]!, { answerEn: 'Yes, it is.', answeredAt: Date.now() })
  act(() => navigate('ProductDetailsScreen', { id }))
  expect(await screen.findByText('Yes, it is.')).toBeOnTheScreen()
})

test('no questions are gone because they were asked for too often', async () => {
  await openProduct(3)
  const link = await screen.findByTestId('txtViewAll')
  const limit = { status: 429, body: { status: 'fail', code: 429, message: 'Too many requests' } }
  await control(marketplace, 'fault', { path: '/preview', ...limit })
  await control(marketplace, 'fault', { path: 'ask-seller', times: 1, ...limit })
  fireEvent.press(link)
  fireEvent.press(await screen.findByText('Try again'))
  const list = within(screen.getByTestId('screenQuestionsAndAnswers'))
  await waitFor(() => expect(list.getAllByTestId('txtBuyerQuestion')).toHaveLength(3))
  act(() => goBack())
  await waitFor(() => expect(screen.getAllByTestId('txtBuyerQuestion')).toHaveLength(2))
})

test.each([
  [2, false],
  [3, true],
])('of %s questions, a screen of their own: %s', async (count, hasLink) => {
  await openProduct(count)
  await waitFor(() => expect(screen.getAllByTestId('txtBuyerQuestion')).toHaveLength(2))
  await waitFor(() => expect(screen.queryAllByTestId('txtViewAll')).toHaveLength(hasLink ? 1 : 0))
  expect(screen.queryByTestId('btnAnswerQuestion')).toBeNull()
})
