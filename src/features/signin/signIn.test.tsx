import AsyncStorage from '@react-native-async-storage/async-storage'
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import { Alert, StatusBar } from 'react-native'

import { requestDeleteUser, requestMobileOTP, requestVerifyOTP } from '#/data/actions'
import { store } from '#/data/store'
import { readUser } from '#/data/storedUser'
import { goBack, navigate, navigationRef } from '#/navigation/navigate'
import type { Navigation, ReturnRoute } from '#/navigation/params'
import { serviceCalls } from '#/platform/recorder'
import { restartApp } from '#/platform/restart'

import { currentRoute, openApp, openLink } from '../../../test/app'
import { control, holdAnswers, startMarketplace } from '../../../test/marketplace'
import { signIn } from '../../../test/signIn'

jest.mock('#/platform/restart')

const MEMBER = '0500000011'
const NEWCOMER = '0599999123'
const CODE = '123456'

let marketplace: ReturnType<typeof startMarketplace>

beforeEach(async () => {
  await AsyncStorage.clear()
  serviceCalls.length = 0
  jest.spyOn(Alert, 'alert').mockClear()
  jest.mocked(restartApp).mockClear()
  marketplace = startMarketplace()
})

const press = async (testID: string) => fireEvent.press(await screen.findByTestId(testID))
const type = async (testID: string, text: string) =>
  fireEvent.changeText(await screen.findByTestId(testID), text)

const expectRoute = (name: string) => waitFor(() => expect(currentRoute()?.name).toBe(name))
const stack = () => navigationRef.getRootState()!.routes.map(({ name }) => name)
const openSignIn = (routeName?: ReturnRoute) => act(async () => navigate('PhoneNumberScreen', { routeName }))

async function askForCode(number: string) {
  await type('inputPhoneNumber', number)
  await press('btnVerify')
  await expectRoute('PhoneVerification')
}

const pause = (duration = 200) => act(() => new Promise((resolve) => setTimeout(resolve, duration)))

/** Takes the e-mail of the person away, and answers how to read it. */
function withoutEmail(number: string) {
  const person = marketplace.state.users.find(({ mobileNumber }) => mobileNumber === number)!
  person.email = null
  return () => person.email
}

test('a first run leads over slides and welcome to a registered user at home', async () => {
  await openApp({ isKnownUser: false })
  await press('btnNext')
  await press('btnDone')
  await press('registerLoginBtn')
  await askForCode('٠٥٩٩ ٩٩٩ ١٢٣')
  await type('inputOTP', '١٢٣٤٥٦')
  await expectRoute('UserNameScreen')

  await type('name', 'Sara')
  expect(screen.getAllByTestId('textError')).toHaveLength(2)
  await type('name', 'Sara Ahmed')
  await type('email', 'sara@mail.example')
  expect(screen.getByText('Wrong email format')).toBeVisible()
  await type('email', 'sara@mail.example.com')
  expect(stack()).toEqual(['Home', 'UserNameScreen'])
  await press('completeProfile')
  await press('continueTxt')
  await expectRoute('ProductsScreen')

  expect(await readUser()).toMatchObject({ name: 'Sara Ahmed', accessToken: expect.any(String) })
  expect(marketplace.state.users.at(-1)).toMatchObject({ email: 'sara@mail.example.com', isNew: false })
  expect(await AsyncStorage.getItem('notFirstTimeUser')).toBe('true')
  expect(JSON.stringify(serviceCalls)).not.toContain((await readUser())!.accessToken)
})

test("a link to a seller's sales waits for sign-in and registration, and ends when they are left", async () => {
  const SALES = 'https://velmo.example/seller/sales'
  await openApp({ link: SALES })
  await expectRoute('PhoneNumberScreen')
  await act(async () => goBack())
  await openSignIn('productStack')
  await askForCode(MEMBER)
  await type('inputOTP', CODE)
  await pause()
  await expectRoute('ProductsScreen')
  screen.unmount()

  await AsyncStorage.removeItem('USER')
  await openApp()
  await openLink(SALES)
  await expectRoute('PhoneNumberScreen')
  await askForCode(NEWCOMER)
  await type('inputOTP', CODE)
  await expectRoute('UserNameScreen')
  await pause()
  await type('name', 'Sara Ahmed')
  await type('email', 'sara@mail.com')
  await press('completeProfile')
  await press('continueBtn')
  await expectRoute('MyAllProductsScreen')
})

test("the way from a link to a seller's sales leads back to them from the missing e-mail", async () => {
  withoutEmail(MEMBER)
  await openApp({ isKnownUser: false, link: 'https://velmo.example/seller/sales' })
  await askForCode(MEMBER)
  await type('inputOTP', CODE)
  await expectRoute('CompleteProfileScreen')
  await type('email', 'new@mail.com')
  await press('completeProfile')
  await expectRoute('MyAllProductsScreen')
  expect(stack()).toEqual(['Home', 'MyAllProductsScreen'])
})

test("the status bar has light icons only while the sign-in's blue is behind them", async () => {
  await openApp()
  const icons = () => screen.UNSAFE_getAllByType(StatusBar).at(-1)!.props.barStyle
  act(() => navigate('PhoneNumberScreen'))
  await waitFor(() => expect(icons()).toBe('light-content'))
  await openLink('https://velmo.example/spp/1')
  await waitFor(() => expect(icons()).toBe('dark-content'))
  act(() => goBack())
  await waitFor(() => expect(icons()).toBe('light-content'))
})

describe('a user who has left is not called back', () => {
  const leaveDuring = async (path: string, start: () => Promise<void>) => {
    const requests = jest.spyOn(global, 'fetch')
    const release = holdAnswers(path)
    await start()
    const sent = () => requests.mock.calls.findIndex(([url]) => String(url).includes(path))
    await waitFor(() => expect(sent()).toBeGreaterThanOrEqual(0))
    await act(async () => navigate('ExploreScreen'))
    release()
    await requests.mock.results[sent()]!.value
    await pause()
    await expectRoute('ExploreScreen')
  }

  test.each([MEMBER, NEWCOMER])('by the code of %s, which then signs nobody in', async (number) => {
    await openApp()
    await openSignIn()
    await askForCode(number)
    await leaveDuring('otp-verify', () => type('inputOTP', CODE))
    expect(await readUser()).toBeNull()
  })

  test('by the registration, which counts', async () => {
    await openApp()
    await openSignIn()
    await askForCode(NEWCOMER)
    await type('inputOTP', CODE)
    await type('name', 'Sara Ahmed')
    await type('email', 'sara@mail.com')
    await leaveDuring('complete-registration', () => press('completeProfile'))
    expect(marketplace.state.users.at(-1)).toMatchObject({ email: 'sara@mail.com', isNew: false })
  })
})

describe('a member returns', () => {
  test.each<{ routeName?: ReturnRoute; ends: string; above: string[] }>([
    { routeName: undefined, ends: 'ProductsScreen', above: [] },
    { routeName: 'SellNow', ends: 'SellNow', above: [] },
    { routeName: 'productStack', ends: 'ProductDetailsScreen', above: ['ProductDetailsScreen'] },
    {
      routeName: 'MyOrdersScreen',
      ends: 'MyOrdersScreen',
      above: ['ProductDetailsScreen', 'MyOrdersScreen'],
    },
    { routeName: 'ProfileScreen', ends: 'ProfileScreen', above: ['ProductDetailsScreen', 'ProfileScreen'] },
  ])('by $routeName to $ends, past the sign-in screens', async ({ routeName, ends, above }) => {
    await openApp()
    await act(async () => navigate('ProductDetailsScreen', { id: 'p1' }))
    await openSignIn(routeName)
    // Nothing that follows an accepted code may keep the user on its screen.
    await control(marketplace, 'fault', { path: 'user/preferences', noReply: true })
    // A profile that can't be read doesn't say that it lacks an e-mail.
    await control(marketplace, 'fault', { path: 'user/profile', status: 502 })
    await askForCode(MEMBER)
    await type('inputOTP', CODE)
    await expectRoute(ends)
    await pause(100)
    expect(stack()).toEqual(['Home', ...above])
  })

  test.each<{ routeName: ReturnRoute; ends: string }>([
    { routeName: 'productStack', ends: 'ProductDetailsScreen' },
    { routeName: 'guestRoute', ends: 'ProductDetailsScreen' },
    { routeName: 'noRoute', ends: 'ProductsScreen' },
  ])('by $routeName to $ends after adding the missing e-mail', async ({ routeName, ends }) => {
    const email = withoutEmail(MEMBER)
    await openApp()
    await act(async () => navigate('ProductDetailsScreen', { id: 'p1' }))
    if (routeName === 'guestRoute') {
      const navigation = {} as Navigation
      await act(async () => store.dispatch(requestMobileOTP(MEMBER, navigation, routeName)))
      await waitFor(() => expect(store.getState().params.isSuccess).toBe(true))
      await act(async () => store.dispatch(requestVerifyOTP(MEMBER, routeName, CODE, navigation)))
    } else {
      await openSignIn(routeName)
      await askForCode(MEMBER)
      await type('inputOTP', CODE)
    }
    await expectRoute('CompleteProfileScreen')

    await control(marketplace, 'fault', { path: 'user/profile', method: 'PUT', status: 502, times: 1 })
    await type('email', 'new@mail.com')
    await press('completeProfile')
    await screen.findByText(/couldn't reach Velmo/)
    await press('completeProfile')
    await expectRoute(ends)
    expect(email()).toBe('new@mail.com')
  })

  test('to the page that has asked last, also above an older sign-in', async () => {
    await openApp()
    await act(async () => navigate('PhoneNumberScreen'))
    await act(async () => navigate('ProductDetailsScreen', { id: 'p1' }))
    await act(async () => navigate('PhoneNumberScreen', { routeName: 'productStack' }))
    await askForCode(MEMBER)
    await type('inputOTP', CODE)
    await expectRoute('ProductDetailsScreen')
    expect(stack()).toEqual(['Home', 'ProductDetailsScreen'])
  })

  test('and leaves them alone there when the missing e-mail is noticed late', async () => {
    withoutEmail(MEMBER)
    await openApp()
    await openSignIn('noRoute')
    const release = holdAnswers('user/profile')
    await askForCode(MEMBER)
    await type('inputOTP', CODE)
    await expectRoute('ProductsScreen')
    await act(async () => navigate('HelpCenter'))
    release()
    await pause()
    await expectRoute('HelpCenter')
  })

  test('to where they are when they close the e-mail form before it is saved', async () => {
    const email = withoutEmail(MEMBER)
    await openApp()
    await act(async () => navigate('ProductDetailsScreen', { id: 'p1' }))
    await openSignIn('productStack')
    await askForCode(MEMBER)
    await type('inputOTP', CODE)
    await expectRoute('CompleteProfileScreen')
    const release = holdAnswers('user/profile')
    await type('email', 'new@mail.com')
    await press('completeProfile')
    await act(async () => goBack())
    release()
    await waitFor(() => expect(email()).toBe('new@mail.com'))
    await act(async () => {})
    expect(stack()).toEqual(['Home', 'ProductDetailsScreen'])
  })
})

describe('a failure leaves the user where they can go on:', () => {
  test('a number that nobody answers for, or that had too many codes', async () => {
    await openApp()
    await openSignIn()
    await type('inputPhoneNumber', NEWCOMER)
    await control(marketplace, 'fault', { path: 'authz/sign-in', noReply: true, times: 1 })
    await press('btnVerify')
    await screen.findByText(/couldn't reach Velmo/)

    await control(marketplace, 'codes', { mobileNumber: NEWCOMER, limit: true })
    await press('btnVerify')
    expect(await screen.findByText('You can request another OTP after one minute')).toBeVisible()

    await control(marketplace, 'codes', { mobileNumber: NEWCOMER, limit: false })
    await press('btnVerify')
    await expectRoute('PhoneVerification')
    expect(screen.queryByTestId('txtOtpLimit')).toBeNull()
  })

  test.each<[object, 'wrong' | 'too many' | 'no answer', number?]>([
    [{ message: 'INVALID_OTP' }, 'wrong'],
    [{ code: 400 }, 'wrong'],
    [{}, 'wrong', 400],
    [{ violations: [{ code: 429 }] }, 'too many'],
    [{ violations: [{ code: 429 }] }, 'too many', 400],
    [{ code: 400 }, 'no answer', 502],
  ])('a code that is answered %j reads as %s', async (body, told, status = 200) => {
    await openApp()
    await openSignIn()
    await askForCode(MEMBER)
    await control(marketplace, 'fault', { path: 'otp-verify', status, body })
    await type('inputOTP', CODE)
    if (told === 'wrong') await waitFor(() => expect(Alert.alert).toHaveBeenCalledTimes(1))
    else await screen.findByText(told === 'too many' ? /after one minute$/ : /couldn't reach Velmo/)
    expect(screen.queryAllByText(/couldn't reach Velmo/)).toHaveLength(told === 'no answer' ? 1 : 0)
    expect(Alert.alert).toHaveBeenCalledTimes(told === 'wrong' ? 1 : 0)
  })

  test('a wrong code, an old one, and one asked for too often', async () => {
    await openApp()
    await openSignIn()
    await askForCode(MEMBER)
    for (const code of ['111112', '11111']) await type('inputOTP', code)
    await pause(700)
    expect(Alert.alert).not.toHaveBeenCalled()
    await type('inputOTP', '111111')
    await waitFor(() => expect(Alert.alert).toHaveBeenCalledTimes(1))

    await control(marketplace, 'codes', { mobileNumber: MEMBER, minutes: 6 })
    await type('inputOTP', '')
    await type('inputOTP', CODE)
    await waitFor(() => expect(Alert.alert).toHaveBeenCalledTimes(2))
    expect(jest.mocked(Alert.alert).mock.calls[1]![0]).toBe('OTP is incorrect')
    expect(await readUser()).toBeNull()

    await press('resendCodeLink')
    await waitFor(() => expect(store.getState().params.resendOTPLoading).toBe(false))
    expect(screen.getByTestId('inputOTP').props.value).toBe('')
    await control(marketplace, 'codes', { mobileNumber: MEMBER, limit: true })
    await type('inputOTP', '1234')
    await press('resendCodeLink')
    expect(await screen.findByTestId('txtOtpLimit')).toBeVisible()
    expect(screen.getByTestId('inputOTP').props.value).toBe('1234')
    await type('inputOTP', CODE)
    await expectRoute('ProductsScreen')
  })

  test.each([
    ['of the code', 'otp-verify', () => type('inputOTP', CODE)],
    ['to another request', 'resend-code', () => press('resendCodeLink')],
  ])('a lost answer %s calls no right code wrong, and the next one signs in', async (_, path, send) => {
    await openApp()
    await openSignIn()
    await askForCode(MEMBER)
    await control(marketplace, 'fault', { path, noReply: 'afterwards', times: 1 })
    await send()
    await screen.findByText(/couldn't reach Velmo/)
    await type('inputOTP', '')
    await type('inputOTP', CODE)
    await waitFor(() => expect(Alert.alert).toHaveBeenCalledTimes(1))
    expect(jest.mocked(Alert.alert).mock.calls[0]![0]).toBe('The code is wrong or no longer valid')

    await press('resendCodeLink')
    await waitFor(() => expect(screen.getByTestId('inputOTP').props.value).toBe(''))
    await type('inputOTP', '123 456')
    await expectRoute('ProductsScreen')
  })

  test('a code that is corrected at once is sent once', async () => {
    const requests = jest.spyOn(global, 'fetch')
    await openApp()
    await openSignIn()
    await askForCode(MEMBER)
    for (const code of ['123455', '12345', CODE]) await type('inputOTP', code)
    await expectRoute('ProductsScreen')
    expect(requests.mock.calls.filter(([url]) => String(url).includes('otp-verify'))).toHaveLength(1)
    expect(Alert.alert).not.toHaveBeenCalled()
  })

  test.each([
    ['111111', 2],
    [CODE, 1],
  ])('the right code after %s, whose answer is slow, signs in without an alert', async (first, count) => {
    await openApp()
    await openSignIn()
    await askForCode(MEMBER)
    const release = holdAnswers('otp-verify', 1)
    const requests = jest.spyOn(global, 'fetch')
    const sent = () =>
      requests.mock.results.filter((_, at) => String(requests.mock.calls[at]![0]).includes('otp-verify'))
    await type('inputOTP', first)
    await waitFor(() => expect(sent()).toHaveLength(1))
    await type('inputOTP', '')
    await type('inputOTP', CODE)
    if (first === CODE) release()
    await expectRoute('ProductsScreen')
    release()
    await sent()[0]!.value
    await act(async () => {})
    expect(sent()).toHaveLength(count)
    expect(Alert.alert).not.toHaveBeenCalled()
  })
})

describe('whose session has ended', () => {
  const PHONE = '410617'

  async function buy() {
    const { id } = marketplace.state.products.find(({ number }) => number === PHONE)!
    await signIn(marketplace, MEMBER)
    await openApp()
    await act(async () => navigate('ProductDetailsScreen', { id }))
    await screen.findByTestId('buyNowBtn')
    await control(marketplace, 'session', { mobileNumber: MEMBER })
    await press('buyNowBtn')
    await screen.findByText('Your session has ended')
    expect(screen.queryByTestId('btnPhoneNumberScreenBack')).toBeNull()
  }

  test('hears it once, and buys on after signing in again', async () => {
    await buy()
    await askForCode(MEMBER)
    await control(marketplace, 'fault', { path: 'otp-verify', status: 401, times: 1 })
    await type('inputOTP', CODE)
    await screen.findByText('Fault')
    await type('inputOTP', '')
    await type('inputOTP', CODE)
    await expectRoute('OrderSummary')
    expect(stack()).toEqual(['Home', 'ProductDetailsScreen', 'OrderSummary'])
    expect(Alert.alert).not.toHaveBeenCalled()
    expect(restartApp).not.toHaveBeenCalled()
  })

  test.each([
    { minutes: 1, isDeleted: true },
    { minutes: 12, isDeleted: false },
  ])('signs in again after $minutes min to delete the account', async ({ minutes, isDeleted }) => {
    const { id } = await signIn(marketplace, MEMBER)
    await openApp()
    await control(marketplace, 'session', { mobileNumber: MEMBER })
    act(() => void store.dispatch(requestDeleteUser({ userId: id })))
    await expectRoute('PhoneNumberScreen')
    await waitFor(() => expect(screen.queryByLabelText('Loading')).toBeNull())
    const { now } = Date
    jest.spyOn(Date, 'now').mockImplementation(() => now() + minutes * 60_000)
    await askForCode(MEMBER)
    await type('inputOTP', CODE)
    if (isDeleted) await waitFor(() => expect(restartApp).toHaveBeenCalledTimes(1))
    else await waitFor(() => expect(Alert.alert).toHaveBeenCalledTimes(1))
    expect(marketplace.state.users.some(({ mobileNumber }) => mobileNumber === MEMBER)).toBe(!isDeleted)
    if (!isDeleted) expect(jest.mocked(Alert.alert).mock.calls[0]![0]).toBe("Your account wasn't deleted")
    jest.mocked(Date.now).mockRestore()
  })

  test('leaves their screens to nobody else, and a new user registers once the app has started anew', async () => {
    await buy()
    const owner = (await readUser())!.name
    await askForCode(NEWCOMER)
    await type('inputOTP', CODE)
    await waitFor(() => expect(restartApp).toHaveBeenCalledTimes(1))
    expect((await readUser())!.name).not.toBe(owner)
    expect(currentRoute()?.name).toBe('PhoneVerification')

    for (const route of ['UserNameScreen', 'ProductsScreen']) {
      screen.unmount()
      await openApp()
      await pause()
      await expectRoute(route)
    }
  })
})
