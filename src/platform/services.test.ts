/*
 * Runs the wrappers of the outside services against mocked packages, and checks what reaches those
 * packages and what becomes of their failures. Adjust and Freshchat run their real scripts over a
 * fake native module, while Mixpanel and Firebase are replaced as a whole. Failures are looked for
 * in the mocked `recordError` of Crashlytics. The push tests use the fake messaging service and
 * notifications from the shared test helpers.
 */
import AsyncStorage from '@react-native-async-storage/async-storage'
import { waitFor } from '@testing-library/react-native'
import { NativeModules } from 'react-native'

import { mixpanel } from './analytics'
import { adjustHelper, trackRevenue } from './attribution'
import { onPushMessage, onPushOpened, showNotification } from './push'
import { loadRemoteConfig } from './remoteConfig'
import { sdk } from './sdk'
import { addFreshChatUserInfo, initFreshChat, registerForPushNotifications } from './supportChat'
import { messaging, push, tapNotification } from '../../test/notifications'

// The support chat reads this once, while it loads, and passes on no user or token unless it is
// 'ios'.
jest.mock('./device', () => ({ platformName: 'ios' }))
// `sdk` loads a package only if its key is set. Without `MIXPANEL_KEY`, for example,
// `sdk.mixpanel` would be undefined and its test would fail.
jest.mock('./config', () => ({
  isProduction: true,
  config: {
    FIREBASE_ANDROID: 'google-services.json',
    MIXPANEL_KEY: 'mixpanel-key',
    ADJUST_APP_TOKEN: 'adjust-app',
    ADJUST_EVENT_REVENUE: 'revenue-event',
    FRESHCHAT_APP_ID: 'chat-app',
    FRESHCHAT_APP_KEY: 'chat-key',
  },
}))

// These two keep their own scripts, above a native side that only listens.
function mockNative(name: string, calls: string[], constants = {}) {
  // Turns the names into an object of mock functions. The two listener calls are added because
  // React Native's event emitter expects them of a native module.
  const native = [...calls, 'addListener', 'removeListeners'].map((call) => [call, jest.fn()])
  jest.requireActual('react-native').NativeModules[name] = { ...Object.fromEntries(native), ...constants }
}
// Jest lifts these factories above the imports and lets them use outer names only if they begin
// with `mock`, so `mockNative` can't be renamed freely. The fake native module has to be in place
// before the real script loads and looks for it.
jest.mock('react-native-adjust', () => {
  mockNative('Adjust', ['initSdk', 'trackEvent'])
  return jest.requireActual('react-native-adjust')
})
jest.mock('react-native-freshchat-sdk', () => {
  const calls = ['init', 'identifyUser', 'setUser', 'setUserProperties', 'setPushRegistrationToken']
  mockNative('RNFreshchatSdk', calls, {
    FilterType: {},
    NotificationPriority: {},
    NotificationImportance: {},
  })
  return jest.requireActual('react-native-freshchat-sdk')
})

// Every `new Mixpanel` answers this same client, because a constructor that returns an object
// yields that object. The test can so reach it through the mock's first result.
jest.mock('mixpanel-react-native', () => {
  const client = { init: jest.fn(), track: jest.fn() }
  return { Mixpanel: jest.fn(() => client) }
})
jest.mock('@react-native-firebase/crashlytics', () => ({
  getCrashlytics: () => 'crashes',
  recordError: jest.fn(),
}))
jest.mock('@react-native-firebase/remote-config', () => ({
  // `loadFromFirebase` spreads these settings and writes to the object, which is a new one for
  // each call.
  getRemoteConfig: () => ({ settings: { fetchTimeoutMillis: 60_000 } }),
  fetchAndActivate: jest.fn(),
  getAll: jest.fn(),
}))
jest.mock('@react-native-firebase/messaging', () => jest.requireActual('../../test/notifications').messaging)
jest.mock('@react-native-firebase/analytics', () => ({}))
jest.mock('@react-native-firebase/perf', () => ({}))

beforeEach(() => AsyncStorage.clear())
// Undoes the `spyOn` replacements, so that a start message or a throwing `getMessaging` doesn't
// carry over into another test.
afterEach(() => jest.restoreAllMocks())

/**
 * Waits, because a failure may be recorded only after a promise has settled. Only the last
 * recorded error is compared, so a later one would hide the expected one.
 */
const expectRecorded = (message: string) =>
  waitFor(() => expect(sdk.crashlytics!.recordError).toHaveBeenLastCalledWith('crashes', new Error(message)))

test('attribution reports to the live account, and a purchase with its sum', () => {
  adjustHelper()
  expect(NativeModules.Adjust.initSdk).toHaveBeenCalledWith(
    expect.objectContaining({ appToken: 'adjust-app', environment: 'production', logLevel: 'DEBUG' }),
  )
  trackRevenue('order-1', 1500, 'SAR')
  expect(NativeModules.Adjust.trackEvent).toHaveBeenCalledWith(
    expect.objectContaining({
      eventToken: 'revenue-event',
      callbackId: 'Velmo-IOS',
      revenue: 1500,
      currency: 'SAR',
      transactionId: 'order-1',
    }),
  )
})

test('the support team learns who writes, and its failures are recorded', async () => {
  const chat = NativeModules.RNFreshchatSdk
  initFreshChat()
  expect(chat.init).toHaveBeenCalledWith(expect.objectContaining({ appId: 'chat-app', appKey: 'chat-key' }))

  const user = { firstName: 'Sara', phoneCountryCode: '966', phone: '512345678' }
  addFreshChatUserInfo({ ...user, userId: 'user-1', userProperties: { profilePic: '' } })
  expect(chat.identifyUser).toHaveBeenCalledWith('user-1', null, expect.any(Function))
  expect(chat.setUser).toHaveBeenCalledWith(expect.objectContaining(user), expect.any(Function))
  // The SDK reports this failure through a callback, the second argument of the native call.
  // Calling it by hand runs `onError` of `addFreshChatUserInfo`, which joins the two fields to
  // 'setUser: no account'.
  chat.setUser.mock.calls[0][1]({ module: 'setUser', errorMessage: 'no account' })
  await expectRecorded('setUser: no account')

  // An empty token is turned away before the SDK is called.
  registerForPushNotifications('')
  expect(chat.setPushRegistrationToken).not.toHaveBeenCalled()
})

test('an event that product analytics refuses is recorded and goes no further', async () => {
  const { Mixpanel } = jest.mocked(sdk.mixpanel!)
  expect(Mixpanel).toHaveBeenCalledWith('mixpanel-key', true)
  // The test creates no client itself; it picks up the one that the imported modules have made.
  const client: { init: jest.Mock; track: jest.Mock } = Mixpanel.mock.results[0]!.value
  expect(client.init).toHaveBeenCalledTimes(1)
  // Throws for one call only, so later events pass. The error must not come out of
  // `mixpanel.track` below, or the test would end there.
  client.track.mockImplementationOnce(() => {
    throw new Error('not a valid event')
  })
  mixpanel.track('Search', { text: 'phone' })
  expect(client.track).toHaveBeenCalledWith('Search', { text: 'phone' })
  await expectRecorded('not a valid event')
})

test('remote values keep their kinds, also when only those of an earlier start are there', async () => {
  const value = (text: string) => ({ asString: () => text, asBoolean: () => text === 'true' })
  const service = jest.mocked(sdk.remoteConfig!)
  // The failed fetch is recorded, and `getAll` is still read. 'true' becomes a boolean because its
  // default is one, `cities` has no default and stays the text '{}', and `regions`, which the
  // service lacks, keeps 'sa'.
  service.fetchAndActivate.mockRejectedValue(new Error('offline'))
  service.getAll.mockReturnValue({ show_welcome_popup: value('true'), cities: value('{}') } as never)
  const values = await loadRemoteConfig({ show_welcome_popup: false, regions: 'sa' })
  expect(values).toEqual({ show_welcome_popup: true, regions: 'sa', cities: '{}' })
})

describe('a push message', () => {
  const message = { messageId: 'm1', notification: { title: 'Sold' }, data: { type: 'product', id: '42ab' } }

  test('that started the app is opened once, however often the systems tell of it', async () => {
    jest.spyOn(messaging, 'getInitialNotification').mockResolvedValue(message as never)
    const tapped = jest.spyOn(messaging, 'onNotificationOpenedApp')
    const opened = jest.fn()
    // The second start is one of the scripts only.
    for (let start = 1; start <= 2; start++) {
      const stop = onPushOpened(opened)
      // The handler that the newest `onPushOpened` has registered, taken from the second argument
      // of the last call.
      const [, tell] = tapped.mock.lastCall as unknown as [object, (tap: object) => Promise<void>]
      // Each round offers the same message both as the one that started the app and as a tap, yet
      // a single call is expected over both rounds.
      await tell(message)
      // Lets waiting promise callbacks run before the listener is stopped.
      await new Promise(setImmediate)
      stop()
    }
    expect(opened.mock.calls).toEqual([[message]])
  })

  test('in the foreground is shown, unless it is silent, and a tap on it opens it', async () => {
    const opened = jest.fn()
    const stops = [onPushMessage(showNotification), onPushOpened(opened)]
    // It has no `notification` part, so there is nothing to show.
    push({ messageId: 'silent', data: {} })
    push(message)
    await new Promise(setImmediate)
    tapNotification()
    await waitFor(() => expect(opened).toHaveBeenCalledWith(expect.objectContaining({ data: message.data })))
    // The one tap above used up the only notification. A second one here would mean that the
    // silent message had been shown too.
    expect(tapNotification).toThrow('No notification')
    stops.forEach((stop) => stop())
  })

  test('service that cannot start leaves the app running', () => {
    jest.spyOn(messaging, 'getMessaging').mockImplementation(() => {
      throw new Error('no account')
    })
    // Both functions must still return something to call for stopping, even though the service
    // threw.
    expect(() => [onPushMessage(jest.fn()), onPushOpened(jest.fn())].forEach((stop) => stop())).not.toThrow()
  })
})
