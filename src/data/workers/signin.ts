import { FireBase_Analytics, MixpanelParams } from '#/constants/events'
import { showError } from '#/design/showError'
import { translate } from '#/i18n/translate'
import { navigate, navigationRef, replaceScreen } from '#/navigation/navigate'
import type { Navigation, ReturnRoute } from '#/navigation/params'
import { showAlert } from '#/platform/alert'
import { mixpanel } from '#/platform/analytics'
import { logCustomEvent } from '#/platform/appAnalytics'
import { trackSignUp } from '#/platform/attribution'
import { crash } from '#/platform/crash'
import { setUserId, trackEvent } from '#/platform/engagement'
import { asyncWrite, readText, writeText } from '#/platform/storage'

import {
  failCompleteRegistration,
  failMobileOTP,
  failResendOTP,
  failVerifyOTP,
  maxAllowedOTP,
  requestUserProfile,
  successCompleteRegistration,
  successMobileOTP,
  successResedOTP,
  successVerifyOTP,
} from '../actions'
import { completeUser } from '../defaults'
import {
  answerOf,
  type ApiEnvelopeV1,
  type ApiError,
  codeOf,
  isTooMany,
  postAPI,
  SIGN_IN_SERVICE,
} from '../http'
import { introduceToCampaigns, introduceToChat, type Person, phoneOf } from '../introductions'
import { readPreferences } from '../preferences'
import { readProfile } from '../profile'
import type { ISODate, SignedInUser } from '../records'
import { closeSignIn, resumeSession, startAnew } from '../session'
import { readUser, saveUser, updateUser, type UserData, withoutTokens } from '../storedUser'
import { V1 } from '../url'
import { type PayloadOf, request, type Worker, worker, type WorkerApi } from './family'

/** What the sign-in service answers. */
type Answer<Data = unknown> = {
  status?: string
  data?: Data
  timestamp?: ISODate
  code?: number
  message?: string
  violations?: { code: number }[]
}
type CodeSent = Answer<{ checkCode: string }>
type Verified = Answer & { UserData?: SignedInUser }

const TOO_MANY = 429
const WRONG_CODE = ['Invalid OTP', 'INVALID_OTP', 'VERIFY_SMS_OTP_FAILED']

/** Refused, these calls would wait for the very sign-in that they belong to. */
const post = <Reply>(path: string, body: object) =>
  postAPI<Reply>(SIGN_IN_SERVICE + path, body, undefined, { opensSignIn: false })

const isAccepted = ({ status }: Answer) => status === 'success'
const isWrongCode = (reply: Answer) => codeOf(reply) === 400 || WRONG_CODE.includes(reply.message ?? '')

/** Since an answer got lost or came too late, the last code may be used up, or replaced by a newer one. */
let isCodeInDoubt = false

const codeRequest = {
  test: isAccepted,
  refused(reply: CodeSent, _payload: unknown, api: WorkerApi) {
    if (isTooMany(reply)) api.dispatch(maxAllowedOTP())
    else showError(reply.message)
  },
  failed({ code }: ApiError, _payload: unknown, api: WorkerApi) {
    if (code === TOO_MANY) return api.dispatch(maxAllowedOTP())
    isCodeInDoubt = true
    showError()
  },
}

export const signInWorkers: Worker[] = [
  request('REQUEST_MOBILE_OTP', {
    ...codeRequest,
    call: ({ mobileNumber }) => post<CodeSent>('sign-in', { mobileNumber }),
    success: successMobileOTP,
    fail: failMobileOTP,
    async then({ mobileNumber, routeName, shouldRemember, navigation }, reply) {
      await keepCheckCode(reply)
      if (isStillThere(routeName, navigation))
        navigate('PhoneVerification', { mobileNumber, routeName, shouldRemember })
    },
  }),

  request('RESEND_MOBILE_OTP', {
    ...codeRequest,
    call: ({ mobileNumber }) => post<CodeSent>('resend-code', { mobileNumber }),
    success: successResedOTP,
    fail: failResendOTP,
    then: (_payload, reply) => keepCheckCode(reply),
  }),

  worker('REQUEST_VERIFY_OTP', verifyCode, {
    latest: true,
    failed(_error, _payload, api) {
      api.dispatch(failVerifyOTP())
      showError()
    },
  }),

  request('REQUEST_COMPLETE_REGISTRATION', {
    call: ({ name, email }) =>
      postAPI<ApiEnvelopeV1<{ userData: Person }>>(`${V1}auth/complete-registration`, { name, email }),
    test: ({ userData }) => userData,
    success: successCompleteRegistration,
    fail: failCompleteRegistration,
    async then({ routeName, navigation, postSuccess }, { userData }, api) {
      await updateUser({ name: userData.name })
      postSuccess?.()
      introduce(userData, 'New User Login')
      api.dispatch(requestUserProfile())
      if (isStillThere(routeName, navigation)) navigate('AccountVerified', { routeName })
    },
    refused: ({ message }, { postFail = showError }) => postFail(message),
    failed: (_error, { postFail = showError }) => postFail(),
  }),
]

/** A user who has left the screen in the meantime isn't called back to the sign-in. */
const isStillThere = (routeName: ReturnRoute | undefined, navigation: Navigation) =>
  routeName !== 'guestRoute' && navigation.isFocused()

/** The code that goes back to the service together with the one that the user types. */
const CHECK_CODE = 'checkCode'
function keepCheckCode({ data }: Required<CodeSent>) {
  isCodeInDoubt = false
  return writeText(CHECK_CODE, data.checkCode)
}

async function verifyCode(payload: PayloadOf<'REQUEST_VERIFY_OTP'>, api: WorkerApi) {
  const { mobileNumber, otp, shouldRemember, routeName, navigation } = payload
  const checkCode = await readText(CHECK_CODE)
  const code = { mobileNumber, otp, shouldRemember, checkCode }
  const call = answerOf(post<Verified>('otp-verify', code), ({ UserData }) => UserData)
  call.catch(() => (isCodeInDoubt = true))
  const reply = await call
  const user = reply.UserData && { ...reply.UserData, ...completeUser(reply.UserData) }
  // Leaving the screen cancels the sign-in.
  if (routeName !== 'guestRoute' && !navigation.isFocused()) {
    isCodeInDoubt ||= Boolean(user)
    return api.dispatch(failVerifyOTP())
  }
  if (!user) return refuseCode(reply, api)

  api.cancelActiveListeners()
  const signedInAt = dateOf(reply)
  const last = await readUser()
  const isBack = last?._id === user._id
  const isRegistered = isBack || (!user.isNewUser && (routeName === 'guestRoute' || Boolean(user.name)))
  const isKept = await saveUser({
    ...user,
    lastTokenCreationDate: signedInAt,
    lastTokenRefreshDate: signedInAt,
    ...(last && !isRegistered && { registersNext: true }),
  })
  if (!isKept) throw new Error('The device could not keep the user.')
  // The open screens belong to somebody else.
  if (last && !isBack) return startAnew()
  void keepCheckDate()
  api.dispatch(successVerifyOTP())
  api.dispatch(requestUserProfile())

  mixpanel.track(MixpanelParams.Successful_SignIn_SignUp, { isNewUser: user.isNewUser })
  crash.log(MixpanelParams.Successful_SignIn_SignUp)
  introduceToChat(user)

  if (isRegistered) welcomeBack(user, routeName)
  else register(user)
  // Who is back in an ended session goes on with what they had pressed, and is asked another time.
  if (isRegistered && !isBack) askForEmail(routeName).catch(crash.recordError)
  resumeSession(user._id)
}

/** For a new user who has signed in where somebody else's session had ended: the app has started anew since. */
export async function registerNext() {
  const isDue = await updateUser({ registersNext: undefined }, ({ registersNext }) => Boolean(registersNext))
  const user = isDue && (await readUser())
  if (user) register(user)
}

function refuseCode(reply: Answer, api: WorkerApi) {
  if (api.signal.aborted) return // Another code was sent or accepted since.
  mixpanel.track(MixpanelParams.Failed_SignIn_SignUp)
  crash.log(MixpanelParams.Failed_SignIn_SignUp)
  if (isTooMany(reply)) api.dispatch(maxAllowedOTP())
  const [title, hint] = isCodeInDoubt
    ? [translate('codeNotValid'), translate('askForNewCode')]
    : [translate('otpInCorrect')]
  if (isWrongCode(reply)) showAlert(title, hint, [{ text: translate('ok') }])
  else if (!isTooMany(reply)) showError(reply.message)
  api.dispatch(failVerifyOTP())
}

/** Nothing that the way back doesn't need may hold it up: what follows it fails on its own. */
function welcomeBack(user: SignedInUser, routeName: ReturnRoute) {
  introduce(user, 'Existing User Login')
  returnTo(routeName)
  keepPreferences().catch(crash.recordError)
}

function register(user: UserData) {
  closeSignIn()
  navigate('UserNameScreen', { name: user.name })
  // Back leads home then: who is signed in has no use for the welcome screens.
  replaceScreen('Welcome', 'Home')
  logCustomEvent(FireBase_Analytics.SignUp, { user: withoutTokens(user) })
  trackSignUp()
  mixpanel.identify(user._id)
  setUserId(user._id)
}

function returnTo(routeName: ReturnRoute) {
  if (routeName === 'guestRoute') return
  closeSignIn()
  if (routeName === 'noRoute') navigate('Home')
  else if (routeName !== 'productStack') navigate(routeName)
}

async function keepPreferences() {
  const { preferences } = await readPreferences()
  await asyncWrite('skip_post_listing', preferences.skip_post_listing)
}

/** These two screens ask by themselves. */
const ASKING: ReturnRoute[] = ['ProfileScreen', 'MyOrdersScreen']

async function askForEmail(routeName: ReturnRoute) {
  if (ASKING.includes(routeName)) return
  const front = () => navigationRef.getRootState()?.routes.at(-1)?.key
  const screen = front()
  const { email, name } = await readProfile()
  // Who has gone on meanwhile isn't called away from there.
  if (!email && front() === screen) navigate('CompleteProfileScreen', { name, fromOtp: true, routeName })
}

function introduce(person: Person, event: string) {
  introduceToCampaigns(person)
  trackEvent(event, { 'User ID': person._id, 'User Name': person.name, 'Phone Number': phoneOf(person) })
}

function keepCheckDate() {
  return writeText('lastTokenCheckDate', new Date().toString())
}

const dateOf = ({ timestamp = '' }: Answer) => (Number.isNaN(Date.parse(timestamp)) ? null : timestamp)
